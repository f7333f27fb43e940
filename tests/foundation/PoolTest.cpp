#include "foundation/Pool.h"
#include "support/EngineTest.h"

using Orvo::Pool;

namespace {
struct Row : Component { };
Registered<Row> const registerRow{"PoolTestRow"};

class PoolTest : public EngineTest {
protected:
    SceneObject& list = application->Scene().Add(BuildLayoutText("<panel><panel component='PoolTestRow'/></panel>"));
    SceneObject& parking = application->Scene().AddChild("parking");
    Pool<Row> pool{list.Children()[0]->Get<Row>(), &parking};
};
}

TEST_F(PoolTest, TheOldestFreeRowComesFirst)
{
    auto const first = pool.Get(), second = pool.Get(list);
    EXPECT_EQ(first->Object().Parent(), &application->Scene());
    EXPECT_EQ(second->Object().Parent(), &list);
    pool.Release(second);
    pool.Release(first);
    pool.Release(second);
    EXPECT_EQ(first->Object().Parent(), &parking);
    EXPECT_EQ(pool.Get(list), second);
    EXPECT_EQ(second->Object().Parent(), &parking);
    EXPECT_EQ(pool.Get(list), first);
    EXPECT_NE(pool.Get(list), second);
}

TEST_F(PoolTest, ClearsEveryRowAndGoesOn)
{
    auto const used = pool.Get(list), free = pool.Get(list);
    pool.Release(free);
    pool.Clear();
    EXPECT_FALSE(used || free);
    auto const next = pool.Get(list);
    EXPECT_TRUE(next);
    next->Object().Destroy();
    pool.Release(next);
    EXPECT_TRUE(pool.Get(list));
}
