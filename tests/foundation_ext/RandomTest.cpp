/*
 * Checks random sources and what draws from them: ranges, shuffling and bags. Exact results come
 * from fixed seeds or from Fixed, which always lands at the same part of a span; real sources are
 * checked for bounds and completeness. Counting the draws shows where none may be spent.
 */
#include "foundation_ext/random/IRandomExtensionMethods.h"
#include "foundation_ext/random/Randomizer.h"
#include "foundation_ext/random/Range.h"
#include "foundation_ext/random/ShuffleBag.h"
#include "foundation_ext/random/SimpleRandom.h"
#include "support/EngineTest.h"
#include <climits>
#include <set>

using namespace Orvo;

namespace {
// Gives one part of each span, and counts its draws.
struct Fixed : RandomBase {
    explicit Fixed(double part) : part(part) { }
    double part;
    int draws = 0;

    using RandomBase::NextDouble;
    double NextDouble() override { return ++draws, part; }
    double NextDouble(double min, double max) override { return ++draws, min + (max - min) * part; }
};
}

TEST(SimpleRandom, RepeatsItsDrawsForASeed)
{
    struct {
        int seed;
        std::uint32_t first, second, third;
    } const cases[] = {{0, 88675226, 3267058603, 1291460570}, {1, 3414171684, 208826828, 2184391780}};
    SimpleRandom random;
    // Two rounds per seed show that SetSeed resets the whole state, not just part of it.
    for (auto const& [seed, first, second, third] : cases)
        for (int round = 0; round < 2; ++round) {
            random.SetSeed(seed);
            EXPECT_EQ(random.Sample(), first);
            EXPECT_EQ(random.Sample(), second);
            EXPECT_EQ(random.Sample(), third);
        }
    // The first draw for seed 1 divided by 2^32: 3414171684 / 4294967296 = 0.79492379.
    EXPECT_NEAR(SimpleRandom{1}.NextDouble(), 0.794923790730536, 1e-15);
    // Clock time alone would give both generators the same seed, so something more has to tell
    // them apart.
    EXPECT_NE(SimpleRandom{}.Sample(), SimpleRandom{}.Sample()) << "made in the same moment";
}

class RandomSources : public EngineTest { };
class Ranges : public EngineTest { };
class Shuffling : public EngineTest { };

TEST_F(RandomSources, StayWithinTheirBounds)
{
    // The drawn number is min + (max - min) * part, rounded down: for 0.4 that is -3 + 2.4 = -0.6,
    // so -1, where cutting off the fraction would give 0. The upper bound stays out, unless both
    // bounds are equal. From INT_MIN to INT_MAX the span is 2^32 - 1, too large for an int.
    struct {
        double part;
        int min, max, drawn;
    } const cases[] = {{0, -3, 3, -3}, {0.5, -3, 3, 0}, {0.4, -3, 3, -1}, {0.999999, -3, 3, 2}, {0.9, 5, 5, 5},
        {0, INT_MIN, INT_MAX, INT_MIN}, {1 - 1e-12, INT_MIN, INT_MAX, INT_MAX - 1}};
    for (auto const& [part, min, max, drawn] : cases)
        EXPECT_EQ(Fixed{part}.Next(min, max), drawn) << part;

    SimpleRandom simple{7};
    IRandom* const sources[] = {&simple, &EngineRandom::Instance()};
    for (auto const random : sources) {
        std::set<int> seen;
        for (int i = 0; i < 1000; ++i) {
            seen.insert(random->Next(-2, 2));
            EXPECT_LT(random->NextDouble(), 1);
            float const single = random->NextSingle(3, 4);
            // The upper end is accepted here, since rounding to float can lift a value just below
            // 4 to 4 itself.
            EXPECT_TRUE(single >= 3 && single <= 4);
        }
        EXPECT_EQ(seen, (std::set<int>{-2, -1, 0, 1}));
        EXPECT_EQ(random->Next(0), 0);
    }
}

TEST_F(RandomSources, FillBytesFourAtATime)
{
    SimpleRandom random{3}, twin{3};
    std::uint8_t bytes[6]{};
    random.NextBytes(bytes);
    // The twin has the same seed and repeats the draws. Bytes 0 to 3 come from the first, lowest
    // byte first; bytes 4 and 5 are the two lowest bytes of a second draw.
    auto const whole = static_cast<std::uint32_t>(twin.Next(INT_MIN, INT_MAX)), rest = std::uint32_t(twin.Next());
    for (int i = 0; i < 6; ++i)
        EXPECT_EQ(bytes[i], std::uint8_t((i < 4 ? whole >> 8 * i : rest >> 8 * (i - 4)))) << i;
    Fixed counting{0};
    counting.NextBytes({});
    EXPECT_EQ(counting.draws, 0);
}

TEST_F(Ranges, InterpolateAndDraw)
{
    using namespace IRangeExtensionMethods;
    Range const range{2, 6};
    EXPECT_TRUE(Contains(range, 2) && Contains(range, 6) && !Contains(range, 6.1f));
    EXPECT_EQ(IRangeExtensionMethods::Lerp(range, 2), 6);
    EXPECT_EQ(LerpUnclamped(range, 2), 10);
    // Goes the short way round: from 10 to 350 degrees is -20, and half of that leads to 0, not to
    // 180.
    EXPECT_EQ(LerpAngle(Range{10, 350}, 0.5), 0);
    Fixed source{0.25};
    EXPECT_EQ(GetRandomValue(range, &source), 3);
    EXPECT_EQ(GetRandomValue(Range{1, 1}, &source), 1);
    // Equal ends leave nothing to choose, so only the first range has cost a draw.
    EXPECT_EQ(source.draws, 1);
    EXPECT_TRUE(Contains(range, GetRandomValue(range)));
}

TEST_F(Ranges, RefuseAnEndBelowTheBegin)
{
    Range range{1, 3};
    try {
        range.Set(2.5f, 1);
        ADD_FAILURE();
    } catch (const ArgumentOutOfRangeError& error) {
        EXPECT_STREQ(error.what(), "begin은 end보다 작거나 같아야 합니다.");
        EXPECT_EQ(error.Name(), "begin");
        EXPECT_EQ(error.Value(), 2.5);
    }
    // The refused Set must leave the old ends, 1 and 3, untouched.
    EXPECT_EQ(range.Length(), 2);
    EXPECT_THROW((RangeSliderAttribute{NAN, 1}), ArgumentError);
    EXPECT_THROW((RangeSliderAttribute{2, 1}), ArgumentOutOfRangeError);
}

TEST_F(Shuffling, KeepsEveryItem)
{
    std::vector<int> list{1, 2, 3, 4, 5}, one{1};
    Fixed lowest{0};
    IRandomExtensionMethods::Shuffle(lowest, list);
    // Swapping from the back with index 0 each time gives 5 2 3 4 1, then 4 2 3 5 1, 3 2 4 5 1 and
    // 2 3 4 5 1. A list of one item needs no draw.
    EXPECT_EQ(list, (std::vector<int>{2, 3, 4, 5, 1}));
    lowest.draws = 0;
    IRandomExtensionMethods::Shuffle(lowest, one);
    EXPECT_EQ(lowest.draws, 0);
    EXPECT_EQ(IRandomExtensionMethods::Choice(lowest, list), 2);
    EXPECT_THROW(IRandomExtensionMethods::Choice(lowest, std::vector<int>{}), InvalidOperationError);

    G::Util::Randomizer::Shuffle(list);
    EXPECT_EQ(std::set(list.begin(), list.end()).size(), 5u);
    EXPECT_THROW(G::Util::Randomizer::Next(-1), ArgumentOutOfRangeError);
    EXPECT_EQ(G::Util::Randomizer::Next(4, 4), 4);
}

TEST_F(Shuffling, GivesEachItemOnceInACycle)
{
    SimpleRandom random{5};
    ShuffleBag<std::string> bag{random};
    EXPECT_THROW(bag.Next(), InvalidOperationError);
    bag.Add("a");
    EXPECT_EQ(bag.Next() + bag.Next(), "aa");
    bag.Add("b");
    bag.Add("c", 2);
    for (int cycle = 0; cycle < 20; ++cycle) {
        std::multiset<std::string> drawn;
        // One pass over the bag is one cycle. The weight 2 puts c in twice, so each cycle holds
        // four items.
        for (auto const& item : bag)
            drawn.insert(item);
        EXPECT_EQ(drawn, (std::multiset<std::string>{"a", "b", "c", "c"}));
    }
    // One item is already drawn when d joins. The next five draws must hold a and d once each, as
    // a fresh cycle over all five items does; finishing the old cycle first could miss a or repeat
    // one.
    bag.Next();
    bag.Add("d");
    std::multiset<std::string> drawn;
    for (int i = 0; i < 5; ++i)
        drawn.insert(bag.Next());
    EXPECT_EQ(drawn.size(), 5u);
    EXPECT_EQ(drawn.count("a") + drawn.count("d"), 2u);
    EXPECT_THROW(bag.Add("x", 0), ArgumentError);
    EXPECT_THROW(bag.Start().Reset(), NotSupportedError);
}
