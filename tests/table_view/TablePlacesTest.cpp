#include "support/Content.h"
#include "support/EngineTest.h"
#include "table_view/ObjectPoolManager.h"
#include "table_view/ObjectTransform.h"

using namespace Brenvik::Dalmora;

struct TablePlaces : EngineTest {
    TablePlaces() : table(*Instantiate("ui/parts/TableAnchors", application->Scene()).Get<ObjectTransform>()) { }

    ObjectTransform& table;
};

static void ExpectSame(Vec3 a, Vec3 b) { EXPECT_LT((a - b).Length(), 1e-4f); }

TEST_F(TablePlaces, TurnWithTheOwnSeatInFront)
{
    int const places[] = {3, 4, 0, 1, 2}; // of somebody at seat 4
    table.SetPlayerTransform(places);
    for (int seat = 0; seat < 5; ++seat) {
        auto const& place = table._player5Transform[std::size_t(places[seat])];
        ExpectSame(table.Seat(seat)->Object().WorldPosition(), place.WorldPosition());
        ExpectSame(table.Seat(seat)->Object().World().Direction({0, 0, 1}), place.World().Direction({0, 0, 1}));
    }
    EXPECT_GT(table.Seat(4)->_cardsParent->WorldPosition().z, 0) << "near the player who looks on";
    EXPECT_EQ(table.Seat(5), nullptr);
}

TEST_F(TablePlaces, KeepTheDealersMarkClearOfEverybodysChipsAndCards)
{
    int const places[] = {0, 1, 2, 3, 4};
    table.SetPlayerTransform(places);
    for (int dealer = 0; dealer < 5; ++dealer)
        for (int seat = 0; seat < 5; ++seat) {
            auto const mark = table.Seat(dealer)->_dealerMarkPos->WorldPosition();
            auto const& other = *table.Seat(seat);
            EXPECT_GT((other._privateChipPos->WorldPosition() - mark).Length(), 0.17f) << dealer << " " << seat;
            EXPECT_GT((other._betPos->WorldPosition() - mark).Length(), 0.12f) << dealer << " " << seat;
            for (auto& card : other._cardDealPos)
                EXPECT_GT((card->WorldPosition() - mark).Length(), 0.12f) << dealer << " " << seat;
        }
}

TEST_F(TablePlaces, PileUpCardsThatAreOut)
{
    Vec3 const origin = table._originCardPos->WorldPosition();
    for (int i = 0; i < 9; ++i)
        table.GetTempCardPos();
    Vec3 const tenth = table.GetTempCardPos().WorldPosition();
    EXPECT_NEAR(tenth.y, origin.y + 0.01f, 1e-5f);
    EXPECT_LE(std::abs(tenth.x - origin.x), 0.081f);
    table.ResetTempCardPos();
    ExpectSame(table._tempCardPos->WorldPosition(), origin);
}

struct TablePools : EngineTest {
    TablePools()
    {
        LoadContent({"gameobject"});
        pools = &application->Scene().AddChild("pools").Add<ObjectPoolManager>();
    }

    ObjectPoolManager* pools;
};

TEST_F(TablePools, HandOutWhatWasHiddenBeforeTheyMakeMore)
{
    SceneObject const anchor{"anchor"};
    auto const first = pools->GetObject("Chips", {1, 2, 3}, {});
    ExpectSame(first->WorldPosition(), {1, 2, 3});
    auto const second = pools->GetObject("Chips", anchor, {2, 2, 2});
    EXPECT_NE(first, second);
    first->SetActive(false);
    auto& seat = application->Scene().AddChild("seat");
    EXPECT_EQ(pools->GetObject("Chips", seat, anchor), first);
    EXPECT_EQ(first->Parent(), &seat);
    seat.Destroy();
    Run(0.1);
    EXPECT_TRUE(pools->GetObject("Chips", anchor)) << "although one went with its seat";
    EXPECT_EQ(pools->Count("Chips"), 2);
}

TEST_F(TablePools, AreMadeForWhatTheTablesName)
{
    EXPECT_EQ(pools->Count("TomatoVolley"), 1);
    EXPECT_EQ(pools->Count("MaskDonkey"), 0) << "masks are no objects of their own";
    EXPECT_FALSE(pools->GetObject("NoSuchThing", {}, {}));
}
