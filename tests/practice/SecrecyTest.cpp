/*
 * Lets four scripted clients and one of the server's own opponents make random moves at one table,
 * and checks each message a client hears against the cards it may see at that moment. Eyes keeps
 * that permission per client and must be fed the messages in the order they came, because an
 * earlier notice decides whether a later one is allowed. FourPlayers adds up the chips of
 * everybody, the pot and the house, and the sum must stay the same after each round of moves.
 */
#include "practice/TableTest.h"
#include "protocol/game/Hand.h"
#include "protocol/game/Seat.h"
#include <set>

using namespace protocol::frontend::game;
using practice::Move;

namespace {

// Reads a client's messages as they came, and knows whose cards it may see at that moment.
struct Eyes {
    int ownSeat;
    // Seats whose cards may be shown now. It is empty until a hand starts, so cards that are heard
    // before that fail the test.
    std::set<int> allowed;

    void operator()(const ScriptedClient::Bytes& message)
    {
        using Client = ScriptedClient;
        auto const id = Client::IdOf(message);
        // A new hand takes back whatever the last one had opened, down to the client's own seat.
        if (id == AcNetData_SCNotify_RoomGameStart::_packet_id_())
            allowed = {ownSeat};
        else if (id == AcNetData_SCNotify_ShowDownType::_packet_id_())
            allowed = {0, 1, 2, 3, 4};
        else if (id == AcNetData_SCNotify_Betting::_packet_id_()) {
            auto const bet = Client::Read<AcNetData_SCNotify_Betting>(message);
            // A side show opens two hands, but only to the two who take part. Between seats 1 and
            // 3, seat 1 may then see both, while seat 2 still sees only its own.
            std::set<int> const pair{bet._sideShowSrcSlotNumber, bet._sideShowDstSlotNumber};
            if (bet._bettingType == eBettingType::TYPE_SIDESHOW && pair.contains(ownSeat))
                allowed.insert(pair.begin(), pair.end());
        } else if (id == AcNetData_SCNotify_CardReceive::_packet_id_()) {
            auto const seat = int(Client::Read<AcNetData_SCNotify_CardReceive>(message)._slotNumber);
            EXPECT_TRUE(allowed.contains(seat)) << "seat " << ownSeat << " sees the cards of " << seat;
        } else if (id == AcNetData_SCNotify_RoomSlotInfo::_packet_id_())
            Look(*Client::Read<AcNetData_SCNotify_RoomSlotInfo>(message)._roomSlotInfo);
    }
    void Look(const AcNetData_RoomSlotInfo& seat) const
    {
        EXPECT_TRUE(seat._deckList.empty());
        // The clients log in with names that hold this word, so finding it in a seat's user id
        // means that a login name went out to the table.
        EXPECT_EQ(seat._userInfo._userId.find("secret"), std::string::npos) << "one could log in with it";
    }
};

struct FourPlayers : ServerTableTest {
    std::int64_t CountChips()
    {
        auto chips = table->Pot() + table->house;
        for (auto const name : {"secret a", "secret b", "secret c", "secret d"})
            chips += server->accounts.Find(name)->user.Chip();
        // Players with an account were counted above and would count twice. Whoever sits here
        // without one is counted by the balance of the seat.
        for (auto& seat : table->RoomFor(-1)._slotList)
            if (!server->accounts.Find(seat->_userInfo._uId))
                chips += seat->_userInfo._balance;
        return chips;
    }
};

}

TEST_F(FourPlayers, SeeNoCardsBeforeTheirTimeAndLoseNoChips)
{
    std::vector<ScriptedClient*> players{&Client("secret a")};
    Enter(*players[0]);
    // Somebody who came or left during the test would bring or take chips, and the sum would no
    // longer hold.
    room->opponents->comeAndGo = false;
    for (int seat = 0; seat < 5; ++seat)
        if (seat != table->SeatOf(players[0]->uid))
            table->StandUp(seat);
    // The first client and one opponent make two, and the three clients that follow fill the five
    // seats.
    room->opponents->Fill(2);
    for (auto const name : {"secret b", "secret c", "secret d"})
        Enter(*players.emplace_back(&Client(name)));
    ASSERT_EQ(table->PlayerCount(), 5) << "all at one table";

    server->tables.pace = 0;
    auto const chips = CountChips();
    practice::Random random{11};
    constexpr Move moves[] = {Move::See, Move::Call, Move::Raise, Move::SideShow, Move::Show, Move::Pack, Move::Accept};
    std::map<ScriptedClient*, Eyes> eyes;
    // The seat is taken over once and not updated, so the clients have to keep their seats to the
    // end.
    for (auto player : players)
        eyes[player] = {table->SeatOf(player->uid), {}};
    int sideShows = 0;
    // The count grows in the loop's body, when the first client hears a result, so each hand
    // counts once and not once per player.
    for (int hands = 0; hands < 300;) {
        Pass(0.05);
        for (auto player : players) {
            if (auto const seat = table->SeatOf(player->uid); seat >= 0 && table->IsAwaited(seat))
                Make(*table, seat, moves[practice::Pick(random, 0, std::size(moves) - 1)]);
            player->Poll();
            for (auto& message : player->heard) {
                eyes[player](message);
                // This adds one for each client that hears the notice, not one per side show,
                // which is enough for a check against zero.
                sideShows += ScriptedClient::IdOf(message) == AcNetData_SCNotify_SideShowAccept::_packet_id_();
                hands += player == players[0]
                    && ScriptedClient::IdOf(message) == AcNetData_SCNotify_GameResult::_packet_id_();
            }
            player->heard.clear();
        }
        ASSERT_EQ(CountChips(), chips);
    }
    EXPECT_GT(sideShows, 0) << "cards were never compared";
}
