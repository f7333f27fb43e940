/*
 * Brings scripted clients to a table of the practice server and drives a hand there. Enter, Gather
 * and SitWithOpponent choose the table and leave it in room and table, which Deal, Bet and Ask
 * then work on, so one of the three has to come first. Story turns the notices a client has heard
 * into short words, so that a test can compare the course of a hand with one line of text.
 */
#include "practice/TableTest.h"
#include "protocol/game/Hand.h"
#include "protocol/game/RoomEntry.h"
#include "protocol/game/Seat.h"

using namespace protocol::frontend;
using namespace practice;
using enum eGameResult;

ServerTableTest::Entry ServerTableTest::Enter(ScriptedClient& client, int mode, int level, int order)
{
    lobby::AcNetData_CSReq_RoomQuickEnter request;
    request._gameModeDataInfoId = mode;
    request._gameDataId = level;
    request._multiGameOrder = static_cast<std::uint8_t>(order);
    auto const answer = client.Ask<Entry>(request);
    client.tableKey = answer._game_server_session_key;
    room = server->tables.At(answer._roomInfo->_roomIndex);
    // An entry may end without a room, and table is null then, so look at the answer's _result
    // before using it.
    table = room ? room->table.get() : nullptr;
    return answer;
}

// The first name creates a private table and the others enter it by its index, one after the
// other, which gives them their order. There has to be at least one name.
std::vector<ScriptedClient*> ServerTableTest::Gather(const std::vector<std::string>& names, int mode)
{
    std::vector<ScriptedClient*> clients{&Client(names.front())};
    lobby::AcNetData_CSReq_RoomPrivateCreate request;
    request._gameModeDataInfoId = mode;
    request._gameRoomDataInfoId = practice::LevelsOf(mode).front();
    request._turnLimitSecond = 15;
    request._blindLimitCount = 4;
    request._isPotLimit = true;
    auto const made = clients[0]->Ask<lobby::AcNetData_SCRes_RoomPrivateCreate>(request);
    EXPECT_EQ(made._result, RESULT_OK);
    clients[0]->tableKey = made._game_server_session_key;
    room = server->tables.At(made._roomInfo->_roomIndex);
    table = room->table.get();
    for (auto& name : std::vector(names.begin() + 1, names.end())) {
        lobby::AcNetData_CSReq_RoomEnter enter;
        enter._roomIndex = table->RoomIndex();
        auto& client = *clients.emplace_back(&Client(name));
        auto const answer = client.Ask<lobby::AcNetData_SCRes_RoomEnter>(enter);
        EXPECT_EQ(answer._result, RESULT_OK);
        // As in Enter, the key of the table is stored with the client before it asks anything else
        // there.
        client.tableKey = answer._game_server_session_key;
    }
    return clients;
}

void ServerTableTest::SitWithOpponent(ScriptedClient& client, int mode, int level)
{
    // A failed ASSERT leaves only this method. The test that called it goes on, with whatever
    // table Enter has found.
    ASSERT_EQ(Enter(client, mode, level)._result, RESULT_OK);
    // This comes before the seats are emptied, so that nobody takes one of them by chance in the
    // meantime.
    room->opponents->comeAndGo = false;
    // The client stands up as well. When it sits down again at the empty table it gets seat 0, and
    // the opponent that Fill adds gets seat 1.
    for (int seat = 0; seat < table->SeatCount(); ++seat)
        table->StandUp(seat);
    game::AcNetData_CSReq_RoomSlotAttend request;
    EXPECT_EQ((Ask<game::AcNetData_SCRes_RoomSlotAttend>(client, request)), RESULT_OK);
    room->opponents->Fill(2);
}

void ServerTableTest::Deal(const std::vector<std::string>& hands)
{
    // The place in the list is the seat. The cards have to be set before play starts, because the
    // deal that follows uses them.
    for (std::size_t seat = 0; seat < hands.size(); ++seat)
        table->SetNextCards(static_cast<int>(seat), ReadCards(hands[seat]));
    table->SetPlayState(ePrivateRoomPlayState::STATE_PLAY);
    // Waits until the betting is open, so that a Bet right after Deal does not come too early. If
    // that takes too long, the failure is noted and the test still goes on.
    EXPECT_TRUE(Until([&] { return table->Round() == eRoundState::STATE_USERTURN; }));
}

eGameResult ServerTableTest::Bet(ScriptedClient& client, eBettingType type, std::int64_t amount)
{
    game::AcNetData_CSReq_Betting request;
    request._bettingType = type;
    request._balance = amount;
    return Ask<game::AcNetData_SCRes_Betting>(client, request);
}

// Empty for what does not belong to a hand.
static std::string Word(const ScriptedClient::Bytes& message)
{
    using Client = ScriptedClient;
    // Notices with a number that matters are read and the number is added, so a turn of seat 2
    // becomes "turn of 2". For the rest the id alone picks the word.
    auto const id = Client::IdOf(message);
    if (id == game::AcNetData_SCNotify_RoomStateChange::_packet_id_())
        return "room "
            + std::to_string(int(Client::Read<game::AcNetData_SCNotify_RoomStateChange>(message)._roomState));
    if (id == game::AcNetData_SCNotify_RoundState::_packet_id_())
        return "round " + std::to_string(int(Client::Read<game::AcNetData_SCNotify_RoundState>(message)._roundState));
    if (id == game::AcNetData_SCNotify_Betting::_packet_id_()) {
        auto const bet = Client::Read<game::AcNetData_SCNotify_Betting>(message);
        return "bet " + std::to_string(int(bet._bettingType)) + " of " + std::to_string(bet._slotNumber);
    }
    if (id == game::AcNetData_SCNotify_CardReceive::_packet_id_())
        return "cards of " + std::to_string(Client::Read<game::AcNetData_SCNotify_CardReceive>(message)._slotNumber);
    if (id == game::AcNetData_SCNotify_CurrentTurn::_packet_id_())
        return "turn of "
            + std::to_string(Client::Read<game::AcNetData_SCNotify_CurrentTurn>(message)._currentTurnSlotNumber);
    static const std::map<std::uint32_t, std::string> words{
        {game::AcNetData_SCNotify_RoomSlotStateChange::_packet_id_(), "seats"},
        {game::AcNetData_SCNotify_RoomGameStart::_packet_id_(), "start"},
        {game::AcNetData_SCNotify_CardSee::_packet_id_(), "seen"},
        {game::AcNetData_SCNotify_ForceCardSee::_packet_id_(), "must see"},
        {game::AcNetData_SCNotify_SideShowAccept::_packet_id_(), "side show"},
        {game::AcNetData_SCNotify_AllInAccept::_packet_id_(), "all-in answer"},
        {game::AcNetData_SCNotify_ShowDownType::_packet_id_(), "show-down type"},
        {game::AcNetData_SCNotify_GameResult::_packet_id_(), "result"},
        {game::AcNetData_SCNotify_RoomSlotUserBalanceInfo::_packet_id_(), "balances"},
        {game::AcNetData_SCNotify_RoomGameEnd::_packet_id_(), "end"},
        {game::AcNetData_SCNotify_RoomSlotAutoStandUp::_packet_id_(), "away"},
        {game::AcNetData_SCNotify_RoomForceLeave::_packet_id_(), "sent away"},
    };
    auto const found = words.find(id);
    // An id that is not in the list gives an empty word, which Story leaves out.
    return found == words.end() ? "" : found->second;
}

std::string ServerTableTest::Story(ScriptedClient& client)
{
    client.Poll();
    std::string story;
    // The position is a reference into _told, so the loop itself moves it on. With 7 messages told
    // and 10 heard it reads 7, 8 and 9 and leaves 10 for the next call. A new client starts at 0.
    // Clearing heard between two calls would make the next one skip messages.
    for (auto& at = _told[&client]; at < client.heard.size(); ++at)
        if (auto const word = Word(client.heard[at]); !word.empty())
            story += (story.empty() ? "" : ", ") + word;
    return story;
}
