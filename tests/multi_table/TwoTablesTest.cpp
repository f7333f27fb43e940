/*
 * Plays the whole game against the practice server through the window of two tables: tests press
 * controls by their scene path, let time run and compare what is shown with the client's slots and
 * the server's tables. All but one begin with OpenTwoTables, and those that need a seat call Enter
 * next. Run passes a fixed time, while Until waits for something that depends on the server and
 * gives up at its limit. Befall makes the server delay or refuse a chosen request.
 */
#include "multi_table/TwoTables.h"
#include "account_view/BoostedPoints.h"
#include "data/PlayerPrefsManager.h"
#include "engine/After.h"
#include "multi_table/AutoHistoryManager.h"
#include "multi_table/MultiTables.h"
#include "practice/tables/Move.h"
#include "protocol/game/RoomEntry.h"
#include "protocol/lobby/MultiTable.h"
#include "table/TeenPattiPlayer.h"
#include "table_view/ObjectTransform.h"
#include "table_view/seats/TeenPattiNetPlayerInfo.h"
#include "table_view/TeenPattiRoomInfo.h"

using namespace Brenvik::Dalmora;
using enum eGameUI;

namespace {
struct TwoTablesTest : TwoTables {
    static bool IsMulti() { return PlayerPrefsManager::Instance().isPlayMulti; }
    void OpenWindow()
    {
        UIManager::Instance().OpenUI(MultiBigRoom_UI);
        Run(0.3);
    }
    // Looks into the room and its main player unchecked, so it is for use after WaitForOwnTurn has
    // succeeded.
    bool IsOwnTurn(int order) { return Slot(order).room->mainPlayer->currentPlayerState == ePlayerState::STATE_TURN; }
    // Gives a table time to play by itself, which the tests do before they press its _autoToggle.
    // The message box that answers is closed again, so that the next PressBack meets the window
    // and not the box.
    void UseTicket(int order)
    {
        Press(order ? "secondTable/_freeButton" : "firstTable/_freeButton");
        ASSERT_TRUE(Until([this] { return !BoxText().empty(); }));
        Run(0.3);
        PressBack();
        Run(0.3);
    }
};
}

TEST_F(TwoTablesTest, GoOnWhileTheWindowIsClosed)
{
    OpenTwoTables();
    PressBack();
    Run(0.3);
    // With no table entered, closing the window must also end the multi-table state; with two
    // tables running, further down, it must not.
    EXPECT_FALSE(IsMulti()) << "there is no table";
    OpenWindow();
    Enter(0);
    Enter(1);
    // These handles turn empty once their room is destroyed, so the check of both after closing
    // shows that the rooms outlive the window.
    auto const first = Slot(0).room, second = Slot(1).room;
    PressBack();
    Run(0.5);
    EXPECT_TRUE(IsMulti());
    EXPECT_FALSE(Slot(0).room);
    ASSERT_TRUE(first && second);
    // The room lives on without a view: its slot has let go of it and no room info is attached.
    EXPECT_TRUE(first->roomInfoList.empty());
    OpenWindow();
    // Opening again must attach the rooms that were running, not enter new ones.
    EXPECT_EQ(Slot(0).room, first);
    EXPECT_EQ(Slot(1).room, second);
}

TEST_F(TwoTablesTest, TellAtThePressThatTheSecondHasNoTime)
{
    // Logs in directly, because OpenTwoTables would give the second table its time.
    LogIn();
    Run(0.3);
    OpenWindow();
    Press("secondTable/smallClassic");
    Run(0.5);
    EXPECT_EQ(BoxText(), Sentence(110008));
}

TEST_F(TwoTablesTest, ShowBoostedPointsInTheBarAbove)
{
    OpenTwoTables();
    constexpr std::int64_t lessThanIsShown = 600; // of a hundredth
    auto const before = TextOf("_qPBuffArlam/_valueText");
    Announce(BoostedPoints{lessThanIsShown});
    Run(0.5);
    EXPECT_EQ(TextOf("_qPBuffArlam/_valueText"), before);
    // One announcement of 600 leaves the text alone, but the second makes 1,200 and changes it. So
    // amounts too small to show have to add up rather than be dropped.
    Announce(BoostedPoints{lessThanIsShown});
    Run(0.5);
    EXPECT_NE(TextOf("_qPBuffArlam/_valueText"), before);
    EXPECT_TRUE(Sees("_qPBuffArlam/_valueText"));
    PressBack();
    Run(0.3);
    EXPECT_FALSE(Sees("_qPBuffArlam/_valueText"));
}

TEST_F(TwoTablesTest, ArePlayedByHand)
{
    OpenTwoTables();
    Enter(0);
    Enter(1);
    // The second table goes first, so a press that always reached the first table would be
    // noticed.
    for (int const order : {1, 0}) {
        std::string const table = order ? "secondTable" : "firstTable";
        ASSERT_TRUE(WaitForOwnTurn(order));
        Press(table + "/_blindToggle");
        EXPECT_TRUE(Until([&] { return !IsOwnTurn(order); }, 3)) << table;
    }
}

TEST_F(TwoTablesTest, CanBeEnlargedSwitchedAndLeft)
{
    OpenTwoTables();
    // The ticket is for the second table, whose _autoToggle is pressed below in the enlarged view.
    UseTicket(1);
    Enter(0);
    Enter(1);
    Press("secondTable/_openButton");
    Run(0.3);
    Press("secondTable/_ingameButton");
    Run(0.5);
    EXPECT_TRUE(UIManager::Instance().IsActiveSelf(InGame_UI));
    EXPECT_FALSE(UIManager::Instance().IsActiveSelf(MultiBigRoom_UI));
    auto const full = UIManager::Instance().GetGameSlot(eGameCategory::CATEGORY_TEENPATTI);
    // The enlarged slot must have taken over the second table, so its order is 1.
    EXPECT_EQ(full->oder, 1);
    EXPECT_EQ(full->room->roomInfoList.size(), 2u) << "it is also shown small";
    Press("_autoToggle");
    EXPECT_TRUE(SlotRecord(1)->_autoUse);
    // Switches the automatic play off again, so that it does not act in the rest of the test.
    Press("_autoToggle");
    Press("_multiButton");
    Run(0.5);
    EXPECT_FALSE(UIManager::Instance().IsActiveSelf(InGame_UI));
    ASSERT_TRUE(Slot(1).room);

    auto const before = Slot(1).room->roomInfo->_netData_room->_roomIndex;
    auto const fullTable = application->Scene().Find("secondTable")->Find("_ingameButton")->Get<Selectable>();
    // Holds back one answer, which leaves a span without a table in which the disabled button can
    // be observed.
    server->Befall<protocol::frontend::game::AcNetData_CSReq_RoomSwitchingEnter>({.delay = 1, .times = 1});
    Press("secondTable/_switchRoomButton");
    EXPECT_TRUE(Until([&] { return !fullTable->Interactable(); })) << "there is none for a while";
    // The slot may have no room during the switch, so that is tested before the index is read.
    EXPECT_TRUE(Until([&] { return Slot(1).room && Slot(1).room->roomInfo->_netData_room->_roomIndex != before; }));
    Run(0.5);
    EXPECT_TRUE(fullTable->Interactable());
    EXPECT_TRUE(Sees("secondTable/_packToggle"));
    Press("secondTable/_exitRoomButton");
    EXPECT_TRUE(Until([this] { return Sees("secondTable/smallClassic"); }));
    EXPECT_TRUE(Slot(0).room) << "the other one goes on";
}

TEST_F(TwoTablesTest, ShowTheOwnCardsSmallEvenIfTheDealEndsMeanwhile)
{
    using enum eRoundState;
    OpenTwoTables();
    Enter(0);
    auto const room = Slot(0).room;
    // Slows the table down from the 0.1 of OpenTwoTables, to leave time for enlarging it while the
    // cards are still being dealt.
    server->tables.pace = 1;
    ASSERT_TRUE(Until([&] { return room->roomInfo->_currentRoundState == STATE_DEFAULTCARDRECEIVE; }, 200));
    Press("firstTable/_openButton");
    Run(0.3);
    Press("firstTable/_ingameButton");
    // Only the enlarged view has a _packToggle, so a view without one is the small one.
    auto const isSmall = [](auto& view) { return !view->Object().Find("_packToggle"); };
    // Steps at most 30 times 0.01, stopping as soon as the small view exists, so that the deal is
    // not over before the test can end it itself.
    for (int frame = 0; frame < 30 && std::ranges::none_of(room->roomInfoList, isSmall); ++frame)
        application->Step(0.01);
    ASSERT_EQ(room->roomInfo->_currentRoundState, STATE_DEFAULTCARDRECEIVE);
    // Ends the deal by hand, while the small view is new. Both the stored state and SetRoundState
    // are needed for the room and its views to agree.
    room->roomInfo->_currentRoundState = STATE_USERTURN;
    room->SetRoundState(STATE_USERTURN, false);
    Run(1);
    auto const small = std::ranges::find_if(room->roomInfoList, isSmall);
    ASSERT_NE(small, room->roomInfoList.end());
    EXPECT_LT((*small)->Object().Find("_mainPlayerCards")->Find("_image")->position.y, 100) << "undealt, it lies above";
}

TEST_F(TwoTablesTest, LetThePlayerStandUpAndSitDownAgain)
{
    OpenTwoTables();
    Enter(0);
    Press("firstTable/_standButton");
    ASSERT_TRUE(Until([&] { return !Slot(0).room->AttendMe; }, 60));
    Run(0.3);
    EXPECT_FALSE(Sees("firstTable/_packToggle"));
    Press("firstTable/_seatButton");
    EXPECT_TRUE(Until([&] { return Slot(0).room->AttendMe; }));
}

TEST_F(TwoTablesTest, TellWhyASeatWasFreedBeforeTheyClose)
{
    OpenTwoTables();
    Enter(0);
    auto& table = *server->tables.At(Slot(0).room->roomInfo->_netData_room->_roomIndex)->table;
    // Frees the player's seat from the server's side, as after missed turns, and expects the
    // reason at the table. It is used twice, for the two ways of closing tried below.
    auto const sendAway = [&] {
        table.StandUp(table.SeatOf(AcUserInfo::User()._uId), practice::StandUpReason::MissedTurns);
        Run(0.5);
        EXPECT_EQ(TextOf("firstTable/_standUpMessage"), Sentence(110043));
    };
    sendAway();
    // The first press of back takes away only the message; the window has to stay open.
    PressBack();
    Run(0.5);
    EXPECT_FALSE(Sees("_standUpMessage"));
    ASSERT_TRUE(UIManager::Instance().IsActiveSelf(MultiBigRoom_UI));
    Press("firstTable/_seatButton");
    ASSERT_TRUE(Until([&] { return Slot(0).room->AttendMe; }));
    sendAway();
    // The close button, unlike back, closes the window even while the message is up, and nothing
    // may be left open.
    Press("MultiBigRoom_UI/_closeButton");
    Run(0.5);
    EXPECT_EQ(UIManager::Instance().UICount(), 0);
}

TEST_F(TwoTablesTest, AreOverOnceTheServersSendThePlayerAwayFromTheLast)
{
    OpenTwoTables();
    Enter(0);
    Press("firstTable/_openButton");
    Run(0.5);
    Press("firstTable/_ingameButton");
    Run(1);
    // The enlarged slot is kept by reference, since the same one is used for the ordinary table
    // entered later.
    auto& full = *UIManager::Instance().GetGameSlot(eGameCategory::CATEGORY_TEENPATTI);
    auto& room = *server->tables.At(full.room->roomInfo->_netData_room->_roomIndex);
    server->tables.SendAway({&room, &room.visits.front()}, eUserRoomLeaveType::TYPE_FORCE);
    Run(2);
    UIManager::Instance().AllCloseUI(); // what the stay has brought
    Run(0.5);
    Press("classic");
    ASSERT_TRUE(Until([&] { return full.room && full.room->AttendMe; }));
    Run(1);
    PressBack(); // the rules
    Run(0.5);
    Press("_menuButton");
    Run(0.5);
    // The new stay has to be an ordinary one, with the way out in its menu, and not a leftover of
    // the two tables.
    EXPECT_TRUE(Sees("_exitRoomButton"));
}

TEST_F(TwoTablesTest, AskAgainAboutAnAllInAfterACutLink)
{
    OpenTwoTables();
    Enter(0);
    auto& served = *server->tables.At(Slot(0).room->roomInfo->_netData_room->_roomIndex);
    auto const own = [&] { return served.table->SeatOf(AcUserInfo::User()._uId); };
    // Waits for the pause between hands, so that the seats can be emptied without disturbing a
    // hand.
    ASSERT_TRUE(Until([&] { return served.table->State() == eRoomState::STATE_WAIT; }, 200));
    for (int seat = 0; seat < 5; ++seat)
        if (seat != own() && served.table->IsTaken(seat))
            served.table->StandUp(seat);
    // Enter had filled the table with 5; a smaller table brings the planned all-in to the player
    // sooner.
    served.opponents->Fill(2);
    auto const plan = [&](const std::deque<practice::Move>& moves) {
        // Every seat gets the same plan, so the test need not know where the opponents sit.
        for (int seat = 0; seat < 5; ++seat)
            served.opponents->Plan(seat, moves);
    };
    // Opponents call at first, so that the hand lasts until the player's turn.
    plan({practice::Move::Call});
    ASSERT_TRUE(WaitForOwnTurn(0));
    Press("firstTable/_seeButton");
    // The plan has to be in place before the player's move on the next line, because the opponent
    // may answer it at once.
    plan({practice::Move::See, practice::Move::AllIn});
    Press("firstTable/_blindToggle");
    ASSERT_TRUE(Until([&] { return Sees("firstTable/_yesButton"); }, 30));
    auto const before = Slot(0).room;
    facade->DisconnectServer("bye");
    // The handle turns empty when the old room is destroyed. Without this wait the next one could
    // be met by the table from before the cut.
    ASSERT_TRUE(Until([&] { return !before; }));
    ASSERT_TRUE(Until([this] { return Waits("03.Game") && Sees("firstTable/_packToggle"); }, 60));
    Run(0.5);
    EXPECT_TRUE(Sees("firstTable/_yesButton"));
}

TEST_F(TwoTablesTest, StayPressableWhenLeavingIsRefused)
{
    OpenTwoTables();
    Enter(0);
    // Only the first attempt is refused: the room must stay, and the second press of the same
    // button must get through.
    server->Befall<protocol::frontend::game::AcNetData_CSReq_RoomLeave>(
        {.result = eGameResult::RESULT_FAIL, .times = 1});
    Press("firstTable/_exitRoomButton");
    Run(0.5);
    EXPECT_TRUE(Slot(0).room);
    Press("firstTable/_exitRoomButton");
    EXPECT_TRUE(Until([this] { return Sees("firstTable/smallClassic"); }));
}

TEST_F(TwoTablesTest, PlayByThemselvesUntilTheirTimeEnds)
{
    OpenTwoTables();
    EXPECT_FALSE(SlotRecord(0)->_autoUse);
    UseTicket(0);
    Enter(0);
    ASSERT_TRUE(WaitForOwnTurn(0));
    Press("firstTable/_autoToggle"); // takes over this same turn
    EXPECT_TRUE(SlotRecord(0)->_autoUse);
    EXPECT_TRUE(Until([&] { return !IsOwnTurn(0); }, 5));
    // With the end 3 seconds ahead, automatic play is still on after 2 seconds and off after 4.
    SlotRecord(0)->_autoEndDateTime = AcUserInfo::ServerDateTime().AddSeconds(3);
    Run(2);
    EXPECT_TRUE(SlotRecord(0)->_autoUse);
    Run(2);
    EXPECT_FALSE(SlotRecord(0)->_autoUse);
    EXPECT_TRUE(Sees("firstTable/_none"));
}

TEST_F(TwoTablesTest, ComeBackAfterACutLinkAndPlayOn)
{
    OpenTwoTables();
    UseTicket(0);
    Enter(0);
    Enter(1);
    // Only the first table plays by itself, so that after the new login the two tables can be told
    // apart.
    Press("firstTable/_autoToggle");
    facade->DisconnectServer("bye");
    // The old window must be seen to go first, or the next wait would be met by it at once.
    // HasInstance is asked because the manager itself may be gone meanwhile.
    ASSERT_TRUE(
        Until([] { return !UIManager::HasInstance() || !UIManager::Instance().IsActiveSelf(MultiBigRoom_UI); }));
    ASSERT_TRUE(Until([this] { return Waits("03.Game") && UIManager::Instance().IsActiveSelf(MultiBigRoom_UI); }, 60));
    Run(0.5);
    ASSERT_TRUE(Slot(0).room && Slot(1).room);
    EXPECT_TRUE(SlotRecord(0)->_autoUse);
    EXPECT_FALSE(SlotRecord(1)->_autoUse);
    ASSERT_TRUE(WaitForOwnTurn(0));
    // Nothing is pressed here: the turn has to end through the automatic play that was restored.
    EXPECT_TRUE(Until([&] { return !IsOwnTurn(0); }, 5));
    PressBack();
    Run(0.3);
    EXPECT_FALSE(UIManager::Instance().IsActiveSelf(MultiBigRoom_UI));
}

TEST_F(TwoTablesTest, StandInTheHallOfTheirStakes)
{
    OpenTwoTables();
    // The halls are siblings of the slot, so they are looked up from its parent.
    auto& half = *Slot(0).Object().Parent();
    EXPECT_TRUE(half.Find("Room_Royal")->Active()) << "the usual one";
    Enter(0);
    Run(0.1);
    EXPECT_TRUE(half.Find("Room_Green")->Active());
    EXPECT_FALSE(half.Find("Room_Royal")->Active());
}

TEST_F(TwoTablesTest, KeepEverybodyInPlaceWhenTheScreenChangesItsShape)
{
    OpenTwoTables();
    Enter(0);
    // Waits for a full table, so that every seat is measured.
    ASSERT_TRUE(Until([this] { return Slot(0).room->AttendPlayerCount == 5; }));
    auto const& table = *Slot(0).Object().GetBelow<TeenPattiRoomInfo>().front();
    // One shape is wider and one narrower: 2667 / 1200 is about 2.2, 1920 / 1440 about 1.3.
    for (Vec2 const shape : {Vec2{2667, 1200}, Vec2{1920, 1440}}) {
        application->Root().size = shape;
        Run(0.1);
        for (auto& panel : table.Object().GetBelow<TeenPattiNetPlayerInfo>(SceneObject::Which::Active)) {
            auto const place = table.SeatPlace(panel->player->slotNumber)->WorldPosition();
            // The panel's place goes by slotNumber but its cards by slotInfo->_number; the two
            // must still end up beside each other.
            auto const cards = PlacesOf(table).Seat(panel->player->slotInfo->_number)->Object().WorldPosition();
            EXPECT_LT((panel->Object().WorldPosition() - place).Length(), 1) << shape.x;
            EXPECT_LT((cards - place).Length(), 200) << shape.x;
        }
    }
}

TEST_F(TwoTablesTest, CallAStyleOfAutoPlayByOneName)
{
    OpenTwoTables();
    Press("_autoSettingButton");
    Run(0.3);
    auto const name = TextOf("AutoSelect_UI/_name");
    Press("_editButton");
    Run(0.3);
    EXPECT_EQ(TextOf("_subTitle"), name);
}

TEST_F(TwoTablesTest, KeepAPresetThatCannotBeStored)
{
    OpenTwoTables();
    // Records one win for this preset, so that it can be seen whether the history survives.
    AutoHistoryManager::Instance().AddAutoHistory(0, 10101, true);
    Press("_autoSettingButton");
    Run(0.3);
    // Flips one switch and goes back, which is what sends the preset to the server.
    auto const edit = [this] {
        Press("_editButton");
        Run(0.3);
        Press("_switchingTable");
        PressBack();
        Run(0.5);
    };
    auto const follows = [] {
        return PresetNumber(0)->_setAutoValueInfoDic[eSetAutoType::TYPE_AUTOSWITCHINGTABLE]._autoValue;
    };
    // Refuses only the first save, so the second edit goes through.
    server->Befall<protocol::frontend::lobby::AcNetData_CSReq_SetAutoInfoSave>(
        {.result = eGameResult::RESULT_FAIL, .times = 1});
    edit();
    EXPECT_EQ(BoxText(), Sentence(90113));
    // A refused save must leave the preset at 0 and the win in place. The second edit then flips 0
    // to 1 and clears the history.
    EXPECT_EQ(follows(), 0);
    EXPECT_EQ(AutoHistoryManager::Instance().Total(0).win, 1);
    PressBack();
    Run(0.3);
    edit();
    EXPECT_EQ(follows(), 1);
    EXPECT_EQ(AutoHistoryManager::Instance().Total(0).win, 0) << "it was another way to play";
}
