/*
 * Checks lazy sequences, the queries that consume them and the chaining style built on both.
 * Operations such as Map and Take only describe a walk; a cursor from Start performs it, one
 * Advance at a time. An endless source logs each number it yields and its own release, which shows
 * how far a walk read and when it let go. Consumers such as ToList, First and Join walk at once.
 */
#include "foundation/functional/Chaining.h"
#include "foundation/Unicode.h"
#include <gmock/gmock.h>

using namespace Orvo;
using namespace Orvo::Functional;
using testing::ElementsAre;
using Numbers = std::vector<int>;

static bool Even(int number) { return number % 2 == 0; }
static bool OddIndex(char, int index) { return index % 2 == 1; }

// Yields 1, 2, 3... and writes down what becomes of the walk.
static Cursor<int> Endless(std::string* log)
{
    // Lives in the coroutine's frame, so its destructor tells when a walk is given up. It exists
    // only once the first step was taken, so a walk that never began logs nothing.
    struct Watch {
        std::string* log;
        ~Watch() { *log += " released"; }
    } const watch{log};
    for (int i = 1;; ++i) {
        *log += std::to_string(i);
        co_yield i;
    }
}
// Each walk runs the coroutine anew from 1. The log is held by pointer and must outlive the
// sequence.
static Sequence<int> Counted(std::string& log) { return Sequence<int>::Lazy(Endless, &log); }

TEST(Functional, SelectsAndMaps)
{
    Numbers const numbers{1, 2, 3, 4};
    EXPECT_EQ(ToList(Filter(numbers, Even)), (Numbers{2, 4}));
    EXPECT_EQ(ToList(Reject(numbers, Even)), (Numbers{1, 3}));
    // Predicates and mappers may take the item's index as a second argument.
    EXPECT_EQ(Join(Filter(std::string("abcd"), OddIndex)), "bd");
    EXPECT_EQ(ToList(Map(numbers, [](int n, int index) { return n * index; })), (Numbers{0, 2, 6, 12}));
    // The parentheses make n copies of n, so 2 gives two items, 4 gives four and odd numbers give
    // none.
    EXPECT_EQ(ToList(FlatMap(numbers, [](int n) { return Numbers(Even(n) ? n : 0, n); })), (Numbers{2, 2, 4, 4, 4, 4}));
    EXPECT_EQ(ToList(Concat(Take(numbers, 2), Skip(numbers, 3))), (Numbers{1, 2, 4}));
    EXPECT_EQ(ToList(Skip(numbers, 5)), Numbers{});
    EXPECT_EQ(ToList(Rest(Push(Numbers{}, 7))), Numbers{});
    EXPECT_EQ(
        ToList(std::map<int, char>{{2, 'b'}, {1, 'a'}}, [](const auto& pair) { return pair.first; }), (Numbers{1, 2}));
}

TEST(Functional, ReadsNoMoreThanItHandsOut)
{
    std::string log;
    // Take must stop without asking for a third number, or the log would read "123 released".
    EXPECT_EQ(ToList(Take(Counted(log), 2)), (Numbers{1, 2}));
    EXPECT_EQ(log, "12 released");

    log.clear();
    // Taking nothing does not even start the source, so there is no release either.
    EXPECT_EQ(ToList(Take(Counted(log), 0)), Numbers{});
    EXPECT_EQ(log, "");

    auto const doubled = Map(Counted(log), [](int n) { return 2 * n; });
    EXPECT_EQ(log, "");
    // Reads 1 and 2, since 2 * 2 is the first above 3, and releases the source at once. The next
    // First begins a new walk.
    EXPECT_EQ(First(doubled, [](int n) { return n > 3; }), 4);
    EXPECT_EQ(First(doubled), 2);
    EXPECT_EQ(log, "12 released1 released");
}

TEST(Functional, ReleasesASourceWhenItsWalkEnds)
{
    std::string log;
    // Passes 1 through and throws at 2.
    auto const fails = [](int n) { return n < 2 ? n : throw std::runtime_error("two"); };
    auto mapped = Map(Counted(log), fails).Start();
    EXPECT_TRUE(mapped.Advance());
    EXPECT_THROW(mapped.Advance(), std::runtime_error);
    // The exception has already released the source although the cursor is still alive.
    EXPECT_EQ(log, "12 released");
    EXPECT_FALSE(mapped.Advance());

    log.clear();
    {
        // An ordinary end differs from a failure: the source is held until the cursor itself goes,
        // which the inner block brings about.
        auto taken = Take(Counted(log), 1).Start();
        EXPECT_TRUE(taken.Advance());
        EXPECT_FALSE(taken.Advance());
        EXPECT_EQ(log, "1");
        // A walk cannot be rewound; another Start begins a new one.
        EXPECT_THROW(taken.Reset(), NotSupportedError);
    }
    EXPECT_EQ(log, "1 released");
}

TEST(Functional, ChecksLazyArgumentsAtTheFirstStep)
{
    // A sequence made without a source stands for null.
    Sequence<int> const none;
    Numbers const one{1};
    std::function<int(int)> const noFunction;
    // Where several arguments are wrong, the first one is reported: the source before the function
    // or the count, and the first sequence before the second.
    struct {
        Sequence<int> sequence;
        const char* name;
    } const cases[] = {
        {Filter(none, noFunction), "source"},
        {Reject(one, noFunction), "predicate"},
        {Map(one, noFunction), "mapper"},
        {FlatMap(one, std::function<Numbers(int)>{}), "mapper"},
        {Take(one, -1), "n"},
        {Skip(none, -1), "source"},
        {Concat(none, none), "first"},
        {Concat(one, none), "second"},
        {Push(none, 1), "source"},
        {Chaining<int>{}.Map(std::negate{}), "source"},
    };
    for (auto& [sequence, name] : cases) {
        // Start must not throw yet; the arguments are checked by the first Advance. After the
        // failure the cursor counts as finished.
        auto cursor = sequence.Start();
        try {
            cursor.Advance();
            ADD_FAILURE() << name;
        } catch (const ArgumentError& error) {
            EXPECT_EQ(error.Name(), name);
        }
        EXPECT_FALSE(cursor.Advance());
    }
    // These calls are not lazy and check at once. Times refuses an empty function even when it
    // would call it zero times.
    EXPECT_THROW(Rest(none), ArgumentNullError);
    EXPECT_THROW(Chain(none), ArgumentNullError);
    EXPECT_THROW(Count(none), ArgumentNullError);
    EXPECT_THROW(Times(0, std::function<void()>{}), ArgumentNullError);
}

TEST(Functional, SeesAListThatGrows)
{
    Numbers list{1, 2}, values;
    auto const all = [](int) { return true; };
    // Filter settles the length at its first step, when the list has 3 items, and ignores what is
    // added later. Push keeps reading to the current end: 99 items from the list and then the one
    // from the values.
    auto fixed = Filter(list, all).Start();
    auto pushed = Push(list, values).Start();
    list.push_back(3);
    EXPECT_TRUE(fixed.Advance() && pushed.Advance());
    // So many additions make the vector move its storage in the middle of both walks.
    for (int i = 4; i < 100; ++i)
        list.push_back(i);
    values.push_back(100);
    // Both counts begin at 1 for the step taken above.
    int fixedCount = 1, pushedCount = 1;
    for (; fixed.Advance(); ++fixedCount) { }
    for (; pushed.Advance(); ++pushedCount) { }
    EXPECT_EQ(fixedCount, 3);
    EXPECT_EQ(pushedCount, 100);

    int sum = 0;
    list = {1};
    // The sum reads n after the list may have moved its storage, so n must not refer into the
    // list. The items visited are 1, then the added 0, 1 and 2.
    Each(list, [&](const int& n, int index) {
        if (index < 3)
            list.push_back(index);
        sum += n;
    });
    EXPECT_EQ(sum, 1 + 0 + 1 + 2);
}

TEST(Functional, MakesRanges)
{
    // The length is the distance divided by the size of the step, rounded down. From 0 to 10 by 3
    // gives three items, without 9, and from 3 to 0 with the default step gives three items
    // counting up. The widest range has a distance that does not fit an int.
    struct {
        Chaining<int> range;
        Numbers numbers;
    } const cases[] = {
        {Range(5), {0, 1, 2, 3, 4}},
        {Range(5, 5), {}},
        {Range(10, 0, -2), {10, 8, 6, 4, 2}},
        {Range(0, 10, 3), {0, 3, 6}},
        {Range(3, 0), {3, 4, 5}},
        {Range(0, 3, 0), {}},
        {Repeat(2, 7), {7, 7}},
        {Repeat(-3, 7), {}},
        {Construct(4), {4}},
        {Construct(Numbers{1, 2}), {1, 2}},
        {Range(INT_MIN, INT_MAX).Take(1), {INT_MIN}},
    };
    for (auto& [range, numbers] : cases)
        EXPECT_EQ(range.ToArray(), numbers);
    EXPECT_EQ(Empty<int>(), Empty<int>());
    // Chains compare by identity, not by their items, while the empty chain is equal to itself.
    EXPECT_NE(Chain(Numbers{1}), Chain(Numbers{1}));
}

TEST(Functional, AnswersQueries)
{
    Numbers const numbers{1, 2, 3, 4}, empty;
    // Without a starting value the first item serves as one, which is why an empty list throws
    // further below.
    EXPECT_EQ(Reduce(numbers, std::plus{}), 10);
    EXPECT_EQ(Reduce(empty, 5, std::plus{}), 5);
    // On an empty list All holds and Any does not.
    EXPECT_TRUE(All(empty, Even) && !Any(empty) && None_(empty) && None_(std::string()) && !All(numbers, Even));
    EXPECT_EQ(Count(numbers) + Count(numbers, Even), 6);
    EXPECT_EQ(FirstOrDefault(empty), 0);
    EXPECT_EQ(FirstOrDefault(
                  numbers, [](int n) { return n > 9; }, 8),
        8);
    // The plus signs turn the lambdas into plain function pointers, giving both the one type the
    // list needs.
    for (auto query :
        {+[](const Numbers& n) { return First(n); }, +[](const Numbers& n) { return Reduce(n, std::plus{}); }})
        EXPECT_THROW(query(empty), InvalidOperationError);
    EXPECT_EQ(Join(numbers, ", "), "1, 2, 3, 4");
    EXPECT_EQ(Join(empty, ", ", "<", ">"), "<>");
    EXPECT_THAT(ToSet(Numbers{1, 1, 2}), ElementsAre(1, 2));
}

TEST(Functional, MakesDictionaries)
{
    std::vector<std::string> const names{"a", "A"};
    auto const size = [](const std::string& name) { return name.size(); };
    auto const sizes = ToDictionary(names, std::identity{}, size);
    EXPECT_EQ(sizes.at("A"), 1u);
    // Both names have length 1, so the second meets a key that is already taken. Ignoring case
    // below does the same to "a" and "A".
    EXPECT_THROW(ToDictionary(names, size), ArgumentError);
    EXPECT_THROW(ToDictionary(names, std::identity{}, OrdinalIgnoreCase), ArgumentError);
}

TEST(Functional, TurnsAnOrderIntoAComparisonAndBack)
{
    // Two items are equal when neither comes before the other.
    auto const comparison = ToComparison(std::less{});
    EXPECT_EQ(comparison(1, 2), -1);
    EXPECT_EQ(comparison(2, 1), 1);
    EXPECT_EQ(comparison(2, 2), 0);
    EXPECT_EQ(ToComparer(comparison).Compare(1, 2), -1);
    EXPECT_TRUE(Not(Even)(3));
}

// This is how a data table finds its columns.
TEST(Chaining, NamesTheColumnsThatAreMissing)
{
    std::vector<std::string> const header{"id", "Name", "rate"}, names{"rate", "name", "id", "chip"};
    // The search minds case, so "name" does not match "Name". The columns come out as 2, -1, 0,
    // -1, where -1 marks a missing one.
    auto const columns = Chain(names).Map([&](const std::string& name) { return Collections::IndexOf(header, name); });
    // Pairs each column with its wanted name by index, because filtering would otherwise lose
    // track of which name was missing.
    auto const missing = columns.Map([&](int column, int index) { return Pair(column, names[index]); })
                             .Filter([](const auto& pair) { return pair.first == -1; })
                             .Map([](const auto& pair) { return pair.second; })
                             .Join(", ");
    EXPECT_EQ(missing, "name, chip");
    // The columns are walked a second time here, so header and names, held by reference, must
    // still exist.
    EXPECT_EQ(columns.ToArray(), (Numbers{2, -1, 0, -1}));
}
