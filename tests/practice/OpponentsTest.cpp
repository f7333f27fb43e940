/*
 * Measures how the server's own players bet and behave. Evening plays a table directly, with the
 * first seat following a test's strategy and the others choosing by Decide, and gives the average
 * win per hand. The other tests watch the opponents in a server room over a longer time and look
 * at their appearance, their coming and going, and their talk.
 */
#include "practice/tables/TeenPatti.h"
#include "practice/TableTest.h"
#include "protocol/game/Hand.h"
#include "protocol/game/Seat.h"
#include "protocol/game/Talk.h"
#include <set>

using namespace practice;
using namespace protocol::frontend::game;

namespace {

// A table of people with much money, one of whom does as a test says.
struct Evening {
    // Declared before the table, whose callback adds to it.
    int hands = 0;
    TeenPatti table;
    std::vector<std::shared_ptr<OwnPurse>> purses;
    Random random{3};

    explicit Evening(const Rules& rules)
        : table({.rules = rules, .tell = [this](const Notice& notice) {
                     // Adds 1 for a result notice and 0 for any other.
                     hands += notice.id == AcNetData_SCNotify_GameResult::_packet_id_();
                 }})
    {
        table.pace = 0;
        for (int seat = 0; seat < table.SeatCount(); ++seat) {
            AcNetData_UserSimpleInfo shown;
            shown._uId = seat + 1;
            table.Sit(seat, {shown, purses.emplace_back(std::make_shared<OwnPurse>(100'000'000))});
        }
    }

    // Good for one run per Evening, since neither the hand count nor the purses are reset.
    double Play(const std::function<Move()>& first, int wanted) // gives what the first seat wins a hand, in boots
    {
        std::vector<Manner> manners(purses.size());
        std::ranges::generate(manners, [&] { return PickManner(random); });
        for (double now = 0; hands < wanted; now += 1) {
            table.Step(now);
            for (int seat = 0; seat < table.SeatCount(); ++seat)
                if (table.IsAwaited(seat)) {
                    auto const move = seat == 0
                        ? first()
                        : Decide(table.RoomFor(seat), seat, table.GetRules(), manners[seat], random);
                    // If the chosen move is refused, the next ones are tried until one is
                    // accepted, so a strategy may ask for a move that doesn't fit the moment
                    // without holding up the table.
                    for (auto const next : {move, Move::Call, Move::Pack, Move::Refuse})
                        if (Make(table, seat, next) == eGameResult::RESULT_OK)
                            break;
                }
        }
        // Losing 100'000 over 2000 hands at a boot of 100, for example, gives -0.5.
        return static_cast<double>(purses[0]->Balance() - 100'000'000) / wanted
            / static_cast<double>(table.GetRules().boot);
    }
};

struct OpponentsAtATable : ServerTableTest { };

}

TEST_F(OpponentsAtATable, WinAgainstWhoeverDoesNotMindTheCards)
{
    // A copy, so switching off the all-in doesn't touch the rules that others look up.
    auto rules = *FindRules(classic, 101);
    rules.hasAllIn = false;
    // Careless play must cost more than half a boot a hand, over 1000 boots in 2000 hands.
    EXPECT_LT((Evening{rules}.Play([] { return Move::Call; }, 2000)), -0.5);
    Random random{5};
    auto const byChance = [&] { return Move(Pick(random, int(Move::Call), int(Move::Pack))); };
    EXPECT_LT((Evening{rules}.Play(byChance, 2000)), -0.5);
}

TEST_F(OpponentsAtATable, LookUnlikeEachOtherAndThePlayer)
{
    Enter(Client("asha"));
    room->opponents->Fill(5);
    std::set<int> looks;
    for (auto& seat : table->RoomFor(-1)._slotList)
        looks.insert(std::max(1, int(seat->_userInfo._avatarDataId))); // who has not chosen any looks like the first
    // The player counts as one of the five, so no opponent may share the player's look either.
    EXPECT_EQ(looks.size(), 5u);
}

TEST_F(OpponentsAtATable, LiveTheirOwnLives)
{
    auto& asha = Client("asha");
    Enter(asha);
    std::set<std::int64_t> faces;
    // Half an hour on the clock, with the seats looked at once a minute.
    for (int minute = 0; minute < 30; ++minute) {
        Pass(60);
        for (auto& seat : table->RoomFor(-1)._slotList)
            if (seat->_userInfo._uId)
                faces.insert(seat->_userInfo._uId);
        // The reply isn't checked; if no seat could be had, the next minute tries again.
        if (table->SeatOf(asha.uid) < 0) {
            AcNetData_CSReq_RoomSlotAttend sit; // those who do not play must stand up
            sit._attendSlotNumber = static_cast<std::uint8_t>(table->FreeSeat());
            Ask<AcNetData_SCRes_RoomSlotAttend>(asha, sit);
        }
    }
    // More different people than the five of a full table, the player included.
    EXPECT_GT(faces.size(), 5u) << "nobody came or went";
    EXPECT_GT(asha.All<AcNetData_SCNotify_GameResult>().size(), 20u);
    EXPECT_FALSE(asha.All<AcNetData_SCNotify_RoomTalk>().empty());
    EXPECT_FALSE(asha.All<AcNetData_SCNotify_Animation>().empty());
}
