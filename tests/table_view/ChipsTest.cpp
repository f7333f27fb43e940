/*
 * Checks how an amount becomes chips and how these move over the table. ChipCount is plain
 * arithmetic and needs no scene; the rest takes chips from a pool, sends them off and looks where
 * they are as time passes. A bet counts in the pot only when it arrives, and the chips go back to
 * the pool afterwards.
 */
#include "support/Content.h"
#include "support/EngineTest.h"
#include "table_view/chips/BetChips.h"
#include "table_view/chips/PrivateChips.h"
#include "table_view/ObjectPoolManager.h"
#include "table_view/ObjectTransform.h"
#include "ui/sound/UISoundManager.h"

using namespace Brenvik::Dalmora;

TEST(ChipCount, ShowsAnAmountByFewChips)
{
    // The key chooses the chip and the amount how many. Into 60 fits the 50, and the second step
    // down is 10, so six chips. What the chip cannot express is dropped: 4,999 is nine of 500.
    // With key 100, 650 makes thirteen chips of 50, but 700, which would need fourteen, shows
    // twelve. Nothing, a debt or a sum beyond the range gives no chips.
    struct {
        std::int64_t amount, key;
        int steps;
        std::int64_t value;
        int count;
    } const cases[] = {{100, 100, 2, 50, 2}, {60, 60, 2, 10, 6}, {3, 3, 2, 1, 3}, {4999, 4999, 2, 500, 9},
        {5000, 5000, 2, 1000, 5}, {650, 100, 2, 50, 13}, {700, 100, 2, 50, 12}, {500, 500, 3, 50, 10}, {0, 0, 2, 0, 0},
        {-5, -5, 2, 0, 0}, {5'000'000'000'000'000, 5'000'000'000'000'000, 2, 0, 0}};
    for (auto [amount, key, steps, value, count] : cases) {
        auto const chips = ChipCount::Of(amount, key, steps);
        EXPECT_EQ(chips.value, value) << amount;
        EXPECT_EQ(chips.count, count) << amount;
    }
}

// A table in 3D with its pools, and nobody at it.
class Chips : public EngineTest {
protected:
    Chips()
    {
        LoadContent({"gameobject"});
        application->Scene().Add(BuildLayoutText("<panel component='AudioSource UISoundManager'/>"));
        pools = &application->Scene().AddChild("pools").Add<ObjectPoolManager>();
        table = Instantiate("ui/parts/TableAnchors", application->Scene()).Get<ObjectTransform>();
    }

    // Starts a bet at seat 3. InitChip has to come first, since it sets the goal and the value
    // that MoveBet uses. The reference may be used after the flight, because a pooled object is
    // switched off and kept.
    BetChips& Throw(std::int64_t value, eBettingType type)
    {
        auto const& seat = *table->Seat(3);
        auto& chips = *pools->GetObject("Chips", *seat._privateChipPos)->Get<BetChips>();
        chips.InitChip(*table, value, *seat._betPos, type, nullptr);
        chips.MoveBet(true);
        return chips;
    }
    std::int64_t Pot() const { return table->_centerChip->CurrentValue(); }

    ObjectPoolManager* pools;
    ObjectTransform* table;
};

TEST_F(Chips, GoFromThePlayerToThePotAndBackToTheirPool)
{
    auto& chips = Throw(250, eBettingType::TYPE_CALL);
    // At 0.9 the chips lie in front of the player, and by 1.3 they have reached the pot.
    Run(0.9);
    Vec3 const place = table->Seat(3)->_betPos->WorldPosition();
    EXPECT_LT((chips.Object().WorldPosition() - place).Length(), 0.01f);
    Run(0.4);
    EXPECT_EQ(Pot(), 250);
    EXPECT_FALSE(chips.Object().Active());
    Throw(100, eBettingType::TYPE_CALL);
    Run(2);
    EXPECT_EQ(Pot(), 350);
    // The second bet took the object that the first had given back.
    EXPECT_EQ(pools->Count("Chips"), 1);
}

TEST_F(Chips, AsATipGoToTheDealer)
{
    // A bet without a type is a tip, so the pot must stay empty.
    auto& chips = Throw(50, eBettingType::TYPE_NONE);
    Run(2.5);
    EXPECT_FALSE(chips.Object().Active());
    EXPECT_EQ(Pot(), 0);
}

TEST_F(Chips, ThatComeTooLateVanish)
{
    Throw(250, eBettingType::TYPE_CALL);
    // The chips are still under way when the pot is paid out and set to zero. Their 250 must not
    // turn up in the next hand.
    Run(0.5);
    table->_centerChip->PayOut();
    table->_centerChip->Init(0, 0);
    Run(2);
    EXPECT_EQ(Pot(), 0);
}

TEST_F(Chips, FollowTheHandUnseenUntilTheyAreShown)
{
    auto& hand = application->Scene().AddChild("hand");
    hand.position = {1, 1, 0};
    auto& chips = *pools->GetObject("Chips", hand)->Get<BetChips>();
    // With a hand given, the chips follow it and stay hidden until SetVisible. They hang 0.02
    // below it, so 1 becomes 0.98.
    chips.InitChip(*table, 100, *table->Seat(0)->_betPos, eBettingType::TYPE_CALL, &hand);
    EXPECT_TRUE(chips.Object().GetBelow<Model>(SceneObject::Which::Active).empty());
    chips.SetVisible(true);
    hand.position = {0.5f, 1, 0};
    Run(0.1);
    EXPECT_FALSE(chips.Object().GetBelow<Model>(SceneObject::Which::Active).empty());
    EXPECT_NEAR(chips.Object().WorldPosition().x, 0.5f, 1e-4f);
    EXPECT_NEAR(chips.Object().WorldPosition().y, 0.98f, 1e-4f) << "two chips, held from above";
}

TEST_F(Chips, OfAPlayerStandInThreePiles)
{
    auto& chips = *pools->GetObject("PrivateChips", *table->Seat(0)->_privateChipPos)->Get<PrivateChips>();
    // Counts the piles by their own switch, whether or not something above them is hidden.
    auto const piles = [&] {
        std::size_t count = 0;
        for (auto& pile : chips.Object().GetBelow<Chip>())
            count += pile->Object().SelfActive();
        return count;
    };
    struct {
        std::int64_t value;
        std::size_t piles;
    } const cases[] = {{2300, 2}, {0, 0}, {123'456, 3}};
    // The same object is set again, so piles of the value before must vanish at 0 and return for
    // the next.
    for (auto [value, count] : cases) {
        chips.Init(value);
        EXPECT_EQ(piles(), count) << value;
    }
}
