#include "data/PlayerPrefsManager.h"
#include "practice/Missions.h"
#include "table_view/FullTable.h"
#include "ui/open/OpenGameResult.h"

using namespace Brenvik::Dalmora;

namespace {
struct TableWindows : FullTable {
    void SetUp() override { LogIn(); }
};
}

TEST_F(TableWindows, LetsThePlayerStandUpAndSitDownElsewhere)
{
    Enter(classic);
    Press("_menuButton");
    Run(0.5);
    Press("_standButton");
    ASSERT_TRUE(Until([&] { return !Table().AttendMe; }, 60));
    Run(0.5);
    EXPECT_FALSE(Sees("_packToggle"));
    for (int seat = 0; seat < 5; ++seat)
        if (Room()->table->IsTaken(seat))
            Room()->table->StandUp(seat);
    ASSERT_TRUE(Until([&] { return Sees("_seatButton"); }));
    Press("_seatButton");
    ASSERT_TRUE(Until([&] { return Table().AttendMe; }));
    Run(0.5);
    EXPECT_FALSE(Sees("_seatButton"));
}

// Over the table and its chat, but not before the player is done with other windows.
TEST_F(TableWindows, TellsWhyTheSeatWasFreed)
{
    Enter(classic);
    Press("_chatButton");
    Run(0.5);
    UIManager::Instance().OpenUI(eGameUI::Option_UI);
    Run(0.5);
    Room()->table->StandUp(Seat(), practice::StandUpReason::MissedTurns);
    Run(0.5);
    EXPECT_FALSE(Sees("_standUpMessage"));
    PressBack();
    Run(0.5);
    EXPECT_EQ(TextOf("_standUpMessage"), Sentence(110043));
    PressBack();
    Run(0.5);
    EXPECT_FALSE(Sees("_standUpMessage"));
    EXPECT_TRUE(UIManager::Instance().IsActiveSelf(eGameUI::Chat_UI));
}

TEST_F(TableWindows, OffersTheShopToWhoRunsOutOfChipsButNotOfPoints)
{
    server->accounts.Find(AcUserInfo::User()._userId)->user.SetQuovaPoint(50'000'000);
    struct {
        int mode, level;
        std::int64_t low;
    } const cases[] = {{10501, 304, 300'000}, {classic, 101, 1'000}};
    for (auto [mode, level, low] : cases) {
        Enter(mode, level);
        PlayWith(1);
        ASSERT_TRUE(WaitForOwnTurn());
        Room()->table->SetBalance(Seat(), low);
        Run(0.3);
        EXPECT_TRUE(Sees("_chipAlret")) << mode;
        EXPECT_EQ(Sees("_playEmptyGoods"), mode == classic);
        Table().roomInfoList.front()->_gameSlot->LeaveGame(false);
        Run(0.5);
    }
}

TEST_F(TableWindows, MarksAMissionWhoseRewardWaits)
{
    Enter(classic);
    EXPECT_FALSE(Sees("_missionNew"));
    auto& account = *server->accounts.Find(AcUserInfo::User()._userId);
    auto const mission = practice::OpenMissions(account).front()->_missionDataId;
    practice::CountMission(*server, account, mission, 1'000'000);
    Run(0.3);
    EXPECT_TRUE(Sees("_missionNew"));
}

TEST_F(TableWindows, TipsTheDealerAndOpensRulesAndHistory)
{
    Run(0.1);
    PlayerPrefsManager::Instance().SetPlayMulti(true); // only then hands are remembered
    Enter(classic);
    auto const before = AcUserInfo::User().Chip();
    Press("_dealerTipButton");
    ASSERT_TRUE(Until([&] { return AcUserInfo::User().Chip() < before; }, 5));
    Press("_gameInfoButton");
    Run(6);
    EXPECT_TRUE(Sees("_dealerTipValue")) << "opened by hand it stays";
    PressBack();
    Run(0.5);
    Press("_historyButton");
    Run(0.5);
    EXPECT_TRUE(UIManager::Instance().IsActiveSelf(eGameUI::History_UI));
}

TEST_F(TableWindows, TellsPointsAfterAForcedLeaveFromATableForPoints)
{
    constexpr int points = 10501;
    server->accounts.Find(AcUserInfo::User()._userId)->user.SetQuovaPoint(10'000'000);
    Enter(points, 301);
    EXPECT_FALSE(Sees("_historyButton"));
    ASSERT_TRUE(WaitForOwnTurn());
    server->tables.SendAway({Room(), &Room()->visits.front()}, eUserRoomLeaveType::TYPE_FORCE);
    ASSERT_TRUE(Until([&] { return Sees("_balanceValue"); }, 3));
    EXPECT_TRUE(Sees("_qPIcon"));
}

TEST_F(TableWindows, GoesOnAtAnotherTable)
{
    Enter(classic, 101);
    auto const before = Record()._roomIndex;
    Press("_menuButton");
    Run(0.5);
    Press("_switchRoomButton");
    auto const& slot = *UIManager::Instance().GetGameSlot(eGameCategory::CATEGORY_TEENPATTI);
    ASSERT_TRUE(Until([&] { return slot.room && slot.room->roomInfo->_netData_room->_roomIndex != before; }));
    Run(0.5);
    if (Sees("_localTitle"))
        PressBack();
    Run(0.3);
    ASSERT_TRUE(WaitForOwnTurn());
    Press("_blindToggle");
    EXPECT_TRUE(Until([&] { return Record()._currentTurnSlotNumber != Seat(); }));
}

TEST_F(TableWindows, TellsWhatAStayHasBrought)
{
    struct {
        OpenGameResult result;
        int title, label;
        const char* amount;
        bool isGrey;
    } const cases[] = {
        {{eGameCategory::CATEGORY_TEENPATTI, eUserUpdateType::TYPE_CHIP, -2'500, 0, 0, 0}, 440001, 440005, "2,500",
            true},
        {{eGameCategory::CATEGORY_TEENPATTI, eUserUpdateType::TYPE_CHIP, 1, 5, 0, 0}, 440002, 440006, "1", false},
        {{eGameCategory::CATEGORY_TEENPATTI, eUserUpdateType::TYPE_CHIP, 0, 0, 0, 0}, 440001, 440005, "0", true},
    };
    for (auto& [result, title, label, amount, isGrey] : cases) {
        UIManager::Instance().OpenUI(result);
        Run(0.5);
        EXPECT_EQ(TextOf("_localTitle"), Sentence(title));
        EXPECT_EQ(TextOf("_balanceText"), Sentence(label));
        EXPECT_EQ(TextOf("_balanceValue"), amount);
        EXPECT_EQ(Sees("_disable"), isGrey);
        Press("_closeButton");
        Run(0.5);
    }
    UIManager::Instance().OpenUI(
        OpenGameResult{eGameCategory::CATEGORY_TEENPATTI, eUserUpdateType::TYPE_QUOVAPOINT, 1, 9, 7, 0});
    Run(0.5);
    EXPECT_FALSE(Sees("_closeButton")) << "the boost is counted first";
    Run(1.5);
    EXPECT_TRUE(Sees("_closeButton"));
}

TEST_F(TableWindows, LetOnlyTheMasterOfAPrivateTableStartAndStop)
{
    Enter(classic);
    serverHangs = true;
    Run(0.2);
    auto& table = *Table().roomInfo->_netData_room;
    table._roomOpenType = eRoomOpenType::TYPE_PRIVATE;
    table._state = eRoomState::STATE_WAIT;
    auto const me = AcUserInfo::User()._uId;
    using enum ePrivateRoomPlayState;
    struct {
        std::int64_t master;
        int players;
        ePrivateRoomPlayState state;
        bool start, stop;
    } const cases[] = {{me, 1, STATE_STOP, false, false}, {me, 2, STATE_STOP, true, false},
        {me, 2, STATE_PLAY, false, true}, {me + 1, 2, STATE_STOP, false, false}};
    for (auto [master, players, state, start, stop] : cases) {
        table._masterUserUId = master;
        table._privateRoomPlayState = state;
        Table().AttendPlayerCount = players;
        Run(0.1);
        EXPECT_EQ(Sees("_gameStartButton"), start) << players << int(state);
        EXPECT_EQ(Sees("_gameStopToggle"), stop) << players << int(state);
    }
    serverHangs = false;
}
