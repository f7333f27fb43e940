/*
 * Checks who may start and stop a private table, and what becomes of it when somebody leaves. The
 * game plays through its buttons, while a second, scripted client sends its requests straight to
 * the server, so refusals can be tested that the view would not offer. Controls sums up which
 * master's buttons the game shows, and the tests compare it after each change of players or play
 * state. A scripted client must have entered through EnterBy, or created the table itself, before
 * it asks anything of that table.
 */
#include "net/TableRequests.h"
#include "protocol/game/RoomEntry.h"
#include "protocol/game/RoomState.h"
#include "protocol/lobby/RoomEntry.h"
#include "table/InGameManager.h"
#include "table_view/FullTable.h"

using namespace Brenvik::Dalmora;
using namespace protocol::frontend;
using enum ePrivateRoomPlayState;

namespace {
// The game, and another client that knows the table's index as if it was invited.
struct PrivateTable : FullTable {
    void SetUp() override
    {
        LogIn();
        // A tenth of the pace that the countdown test sets for itself, where the countdown has to
        // last long enough to be watched.
        server->tables.pace = 0.1;
        other = &OtherClient("asha");
    }

    bool Sits()
    {
        auto& slot = *UIManager::Instance().GetGameSlot(eGameCategory::CATEGORY_TEENPATTI);
        // The result is kept first, because the rules are put away in either case before it is
        // returned. They would otherwise lie over the buttons.
        bool const sits = Until([&] { return slot.room && slot.room->AttendMe; }, 5);
        Run(0.5);
        if (Sees("_localTitle"))
            PressBack(); // the rules
        Run(0.5);
        return sits;
    }
    void Create()
    {
        Press("privateTable");
        ASSERT_TRUE(Until([] { return UIManager::Instance().IsActiveSelf(eGameUI::Private_UI); }, 3));
        Run(0.3);
        Press("_startButton");
        ASSERT_TRUE(Sits());
    }
    static void EnterBy(ScriptedClient& client, std::int64_t roomIndex)
    {
        // A failed ASSERT ends this helper and not the test that called it. The key is stored
        // after the result is checked, so a refused entry leaves the old one in place.
        lobby::AcNetData_CSReq_RoomEnter request;
        request._roomIndex = roomIndex;
        auto const answer = client.Ask<lobby::AcNetData_SCRes_RoomEnter>(request);
        ASSERT_EQ(answer._result, eGameResult::RESULT_OK);
        client.tableKey = answer._game_server_session_key;
    }
    template <class Answer, class Request>
    eGameResult OtherAsks(Request request)
    {
        // The table's index comes from the game's own record, so the game and the other client
        // have to be at the same table. The caller names the answer type, the request type follows
        // from the argument.
        request._roomIndex = Record()._roomIndex;
        return other->Ask<Answer>(request)._result;
    }
    eGameResult OtherSets(ePrivateRoomPlayState state)
    {
        game::AcNetData_CSReq_RoomPrivatePlayStateChange request;
        request._privateRoomPlayState = state;
        return OtherAsks<game::AcNetData_SCRes_RoomPrivatePlayStateChange>(request);
    }
    // The other one calls whenever the table waits for it.
    void PlayToOwnTurn()
    {
        auto& table = *Room()->table;
        auto const seat = table.SeatOf(other->uid);
        // Waits until the table expects one of the two. If it is the other one, a single call at
        // the server's own price hands the turn to us; if it is already ours, nothing is sent.
        ASSERT_TRUE(Until([&] { return table.IsAwaited(Seat()) || table.IsAwaited(seat); }));
        if (table.IsAwaited(seat)) {
            game::AcNetData_CSReq_Betting request;
            request._bettingType = eBettingType::TYPE_CALL;
            request._balance = table.Price(seat, practice::Prices::Call);
            EXPECT_EQ(OtherAsks<game::AcNetData_SCRes_Betting>(request), eGameResult::RESULT_OK);
        }
        ASSERT_TRUE(WaitForOwnTurn());
        Run(0.2);
    }
    eGameResult OtherLeaves() { return OtherAsks<game::AcNetData_SCRes_RoomLeave>(game::AcNetData_CSReq_RoomLeave{}); }
    void Leave()
    {
        Press("_menuButton");
        Run(0.5);
        Press("_exitRoomButton");
        ASSERT_TRUE(Until([] { return InGameManager::Instance().IsLobbyShown(); }));
    }
    // What the master may do now.
    std::string Controls()
    {
        Run(0.3);
        // Empty when neither button is shown, and startstop if both were, which no test expects.
        return std::string{Sees("_gameStartButton") ? "start" : ""} + (Sees("_gameStopToggle") ? "stop" : "");
    }
    bool Waits()
    {
        // A stopped table first plays its hand to the end, hence the long limit.
        return Until([this] { return Record()._state == eRoomState::STATE_WAIT; }, 60);
    }

    ScriptedClient* other = nullptr;
};
}

TEST_F(PrivateTable, PlaysWhileItsMasterWantsIt)
{
    Create();
    // Kept for the last check, when the game has left the table and its record can no longer be
    // asked.
    auto const index = Record()._roomIndex;
    EXPECT_EQ(Controls(), "") << "alone";
    EnterBy(*other, index);
    EXPECT_EQ(Controls(), "start");
    Run(10);
    EXPECT_EQ(Record()._state, eRoomState::STATE_WAIT) << "nobody has started it";
    // Sent past the view, so it is the server itself that turns the guest down.
    EXPECT_EQ(OtherSets(STATE_PLAY), eGameResult::RESULT_FAIL) << "a guest";

    Press("_gameStartButton");
    ASSERT_TRUE(WaitForRound(eRoundState::STATE_USERTURN));
    EXPECT_EQ(Controls(), "stop");
    PlayToOwnTurn();
    Press("_blindToggle");
    // Pressed in the middle of a hand. The play state changes at once, while the room stays in
    // play until the hand is over.
    Press("_gameStopToggle");
    Run(0.3);
    EXPECT_EQ(Record()._privateRoomPlayState, STATE_STOP);
    EXPECT_EQ(Record()._state, eRoomState::STATE_GAMEPLAY) << "the hand is played to its end";
    PlayToOwnTurn();
    Press("_showToggle");
    ASSERT_TRUE(WaitForRound(eRoundState::STATE_GAMEEND));
    ASSERT_TRUE(Waits());
    EXPECT_EQ(Controls(), "start");
    Run(10);
    EXPECT_EQ(Record()._state, eRoomState::STATE_WAIT) << "stopped";

    Press("_gameStartButton");
    ASSERT_TRUE(WaitForRound(eRoundState::STATE_USERTURN));
    EXPECT_EQ(OtherLeaves(), eGameResult::RESULT_OK);
    ASSERT_TRUE(Waits());
    EXPECT_EQ(Controls(), "") << "alone again";
    Leave();
    Run(0.2);
    // The last player has gone, so the server no longer has a table under this index.
    EXPECT_EQ(server->tables.At(index), nullptr);
}

TEST_F(PrivateTable, GoesToAGuestWhenItsMasterLeaves)
{
    lobby::AcNetData_CSReq_RoomPrivateCreate request;
    request._gameModeDataInfoId = classic;
    request._gameRoomDataInfoId = 101;
    request._turnLimitSecond = 15;
    request._blindLimitCount = 4;
    auto const created = other->Ask<lobby::AcNetData_SCRes_RoomPrivateCreate>(request);
    ASSERT_EQ(created._result, eGameResult::RESULT_OK);
    other->tableKey = created._game_server_session_key;

    auto& slot = *UIManager::Instance().GetGameSlot(eGameCategory::CATEGORY_TEENPATTI);
    // Enters by index, as an invitation would. The callback then leads the slot to the table that
    // the server has already granted.
    SendPacket_req_roomEnter({created._roomInfo->_roomIndex, 0}, {&slot, [&slot](eGameResult, std::int64_t) {
                                                                      slot.SetOder(0);
                                                                      slot.SwitchingRoomEnter(0, false);
                                                                  }});
    ASSERT_TRUE(Sits());
    EXPECT_EQ(Controls(), "") << "a guest";
    // A third player keeps the table going when the master leaves. With the game alone there, no
    // button would be shown, and the change of master could not be seen.
    EnterBy(OtherClient("ravi"), Record()._roomIndex);
    EXPECT_EQ(OtherSets(STATE_PLAY), eGameResult::RESULT_OK);
    ASSERT_TRUE(WaitForRound(eRoundState::STATE_USERTURN));
    EXPECT_EQ(Controls(), "");
    EXPECT_EQ(OtherLeaves(), eGameResult::RESULT_OK);
    EXPECT_EQ(Controls(), "stop") << "the master now";
    Press("_gameStopToggle");
    ASSERT_TRUE(Waits());
    EXPECT_EQ(Controls(), "start");
}

TEST_F(PrivateTable, CountsDownAgainAfterACountdownWasStopped)
{
    server->tables.pace = 1;
    Create();
    EnterBy(*other, Record()._roomIndex);
    Run(0.3);
    // Twice, because the second countdown has to show its text again after the first was cut
    // short. Each pass ends in the waiting state with the start button back, which the next one
    // needs.
    for (int time = 0; time < 2; ++time) {
        Press("_gameStartButton");
        ASSERT_TRUE(Until([this] { return Record()._state == eRoomState::STATE_COUNTDOWN; }, 3));
        Run(0.5);
        EXPECT_TRUE(Sees("_starting")) << time;
        Press("_gameStopToggle");
        ASSERT_TRUE(Waits());
        EXPECT_EQ(Controls(), "start");
        EXPECT_FALSE(Sees("_starting"));
    }
}
