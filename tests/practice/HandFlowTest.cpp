#include "practice/PracticeTest.h"
#include "practice/tables/TeenPatti.h"
#include "protocol/game/Hand.h"
#include "protocol/game/RoomEntry.h"
#include "protocol/game/RoomState.h"
#include "protocol/game/Seat.h"
#include "protocol/lobby/RoomEntry.h"

using namespace protocol::frontend;
using namespace practice;
using enum eGameResult;

namespace {

constexpr int classicMode = 10101;

struct HandFlow : PracticeTest {
    lobby::AcNetData_SCRes_RoomQuickEnter Enter(ScriptedClient& client, int mode = classicMode, int level = 101)
    {
        lobby::AcNetData_CSReq_RoomQuickEnter request;
        request._gameModeDataInfoId = mode;
        request._gameDataId = level;
        auto const answer = client.Ask<lobby::AcNetData_SCRes_RoomQuickEnter>(request);
        client.tableKey = answer._game_server_session_key;
        return answer;
    }
};

// What a message is called in the expected order; empty for what may come at any place.
std::string Word(const ScriptedClient::Bytes& message)
{
    using Client = ScriptedClient;
    auto const id = Client::IdOf(message);
    if (id == game::AcNetData_SCNotify_RoomStateChange::_packet_id_())
        return "room " + std::to_string(int(Client::Read<game::AcNetData_SCNotify_RoomStateChange>(message)._roomState))
            + ", ";
    if (id == game::AcNetData_SCNotify_RoundState::_packet_id_())
        return "round " + std::to_string(int(Client::Read<game::AcNetData_SCNotify_RoundState>(message)._roundState))
            + ", ";
    if (id == game::AcNetData_SCNotify_Betting::_packet_id_())
        return "bet " + std::to_string(int(Client::Read<game::AcNetData_SCNotify_Betting>(message)._bettingType))
            + ", ";
    static const std::map<std::uint32_t, std::string> words{
        {game::AcNetData_SCNotify_RoomSlotStateChange::_packet_id_(), "seats"},
        {game::AcNetData_SCNotify_RoomGameStart::_packet_id_(), "start"},
        {game::AcNetData_SCNotify_CurrentTurn::_packet_id_(), "turn"},
        {game::AcNetData_SCNotify_CardReceive::_packet_id_(), "cards"},
        {game::AcNetData_SCNotify_CardSee::_packet_id_(), "seen"},
        {game::AcNetData_SCNotify_ShowDownType::_packet_id_(), "show-down type"},
        {game::AcNetData_SCNotify_GameResult::_packet_id_(), "result"},
        {game::AcNetData_SCNotify_RoomSlotUserBalanceInfo::_packet_id_(), "balances"},
        {game::AcNetData_SCNotify_RoomGameEnd::_packet_id_(), "end"},
    };
    auto const found = words.find(id);
    return found == words.end() ? "" : found->second + ", ";
}

}

TEST_F(HandFlow, TellsAHandInTheOrderThatClientsNeed)
{
    auto& asha = Client("asha");
    auto const entry = Enter(asha);
    ASSERT_EQ(entry._result, RESULT_OK);
    auto& room = *server->tables.At(entry._roomInfo->_roomIndex);
    auto const seat = room.table->SeatOf(asha.uid);
    ASSERT_GE(seat, 0);
    room.opponents->comeAndGo = false;
    auto const other = (seat + 1) % 5;
    for (int each = 0; each < 5; ++each)
        if (each != seat && each != other)
            room.table->StandUp(each);
    room.opponents->Fill(2);
    room.opponents->Plan(other, {Move::Call, Move::Call, Move::Call, Move::Call});
    ASSERT_TRUE(Until([&] { return room.table->IsAwaited(seat); }));
    EXPECT_EQ(Make(*room.table, seat, Move::See), RESULT_OK);
    EXPECT_EQ(Make(*room.table, seat, Move::Show), RESULT_OK);
    ASSERT_TRUE(Until([&] { return room.table->State() == eRoomState::STATE_WAIT; }));
    asha.Poll();

    std::string words;
    for (auto& message : asha.heard)
        words += Word(message);
    EXPECT_EQ(words,
        "room 1, round 13, seats, room 2, start, round 1, " // ready, and a clean table
        "round 2, bet 1, bet 1, round 3, " // the boot, then the cards
        "round 4, turn, bet 2, turn, cards, seen, bet 5, "
        "show-down type, cards, cards, round 8, result, balances, round 10, round 11, end, seats, room 0, ");
}
