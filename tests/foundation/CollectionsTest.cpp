/*
 * Checks read-only views over standard containers and the helpers that remove, add, look up and
 * swap entries. The views keep a pointer to the container, so it must outlive them.
 */
#include "foundation/functional/CollectionExtensions.h"
#include <gmock/gmock.h>
#include <string>

using namespace Orvo::Collections;
using testing::ElementsAre;

TEST(Collections, ViewsShowLaterChanges)
{
    std::vector<int> list;
    ReadOnlyList<int> const view{&list};
    list.push_back(5);
    EXPECT_EQ(view.Count(), 1);
    EXPECT_EQ(view[0], 5);
    EXPECT_THROW(view[-1], std::out_of_range);
    EXPECT_THROW(ReadOnlyList<int>{nullptr}, Orvo::ArgumentNullError);

    std::map<std::string, int> map{{"a", 1}, {"b", 2}};
    ReadOnlyDictionary const dictionary{&map};
    EXPECT_EQ(dictionary["b"], 2);
    int value = 0;
    // The failed lookup of "c" comes second and leaves the value found for "a" in place.
    EXPECT_TRUE(dictionary.TryGetValue("a", value) && !dictionary.TryGetValue("c", value));
    EXPECT_EQ(value, 1);
    EXPECT_EQ(dictionary.Keys().front(), "a");
    EXPECT_EQ(GetOrDefault(dictionary, "c", 7), 7);
}

TEST(Collections, RemovesByMovingTheLast)
{
    std::vector<int> list{1, 2, 3};
    // The last item takes the place of the removed one, which avoids shifting but changes the
    // order: 1, 2, 3 becomes 3, 2.
    RemoveAtSwap(list, 0);
    EXPECT_THAT(list, ElementsAre(3, 2));
    EXPECT_FALSE(RemoveSwap(list, 9));
    EXPECT_TRUE(RemoveSwap(list, 2));
    EXPECT_THAT(list, ElementsAre(3));
    // With one item left, 1 is the first index past the end.
    for (int index : {-1, 1})
        EXPECT_THROW(RemoveAtSwap(list, index), Orvo::ArgumentOutOfRangeError);
}

TEST(Collections, MakesAValueOnlyWhenItIsMissing)
{
    std::map<std::string, int> map{{"a", 1}, {"b", 2}};
    int made = 0;
    auto const make = [&] { return ++made * 10; };
    EXPECT_EQ(GetOrAdd(map, "a", make), 1);
    // The default is made but not stored, so GetOrAdd has to call the function again and gets 20.
    EXPECT_EQ(GetOrDefault(map, "c", make), 10);
    EXPECT_EQ(GetOrAdd(map, "c", make), 20);
    EXPECT_EQ(GetOrAdd(map, "c", 5), 20);
    EXPECT_EQ(GetOrDefault(map, "d"), 0);
    EXPECT_THROW(Add(map, {"a", 3}), Orvo::ArgumentError);
    // Exchanges the values and leaves the keys where they are.
    Swap(map, "a", "b");
    EXPECT_EQ(map["a"], 2);
}
