/*
 * Passes a player's moves on to the table: bets, looking at the cards, replies to a side show or
 * an all-in, sitting down and standing up. Most go through AtSeat, which hands the lambda the
 * table and the seat, while SitDown uses AtTable and gets the place. Apart from StandUp, each
 * lambda returns the verdict of Table or Tables, so no rule of the game is judged here.
 */
#include "practice/answers/AtTable.h"
#include "protocol/game/Betting.h"
#include "protocol/game/Hand.h"
#include "protocol/game/Seat.h"

using namespace protocol::frontend::game;

namespace practice {

static void Betting(Client& client, AcNetData_CSReq_Betting& request)
{
    AtSeat<AcNetData_SCRes_Betting>(client, request, [&](Table& table, int seat, AcNetData_SCRes_Betting& answer) {
        // Type and amount are echoed before Act judges them, so they stand in the answer whatever
        // the verdict is.
        answer._bettingType = request._bettingType;
        answer._chip = request._balance;
        return table.Act(seat, {request._bettingType, request._balance});
    });
}

static void CardSee(Client& client, AcNetData_CSReq_CardSee& request)
{
    AtSeat<AcNetData_SCRes_CardSee>(client, request, [](Table& table, int seat, auto&) { return table.See(seat); });
}

static void SideShowAccept(Client& client, AcNetData_CSReq_SideShowAccept& request)
{
    AtSeat<AcNetData_SCRes_SideShowAccept>(
        client, request, [&](Table& table, int seat, auto&) { return table.AnswerSideShow(seat, request._accept); });
}

static void AllInAccept(Client& client, AcNetData_CSReq_AllInAccept& request)
{
    AtSeat<AcNetData_SCRes_AllInAccept>(
        client, request, [&](Table& table, int seat, auto&) { return table.AnswerAllIn(seat, request._accept); });
}

static void SitDown(Client& client, AcNetData_CSReq_RoomSlotAttend& request)
{
    AtTable<AcNetData_SCRes_RoomSlotAttend>(client, request, [&](const Tables::Place& place, auto&) {
        return client.server.tables.SitDown(place, request._attendSlotNumber);
    });
}

static void StandUp(Client& client, AcNetData_CSReq_RoomSlotStandUp& request)
{
    AtSeat<AcNetData_SCRes_RoomSlotStandUp>(client, request, [](Table& table, int seat, auto&) {
        // The table's StandUp is called for its effect alone, so the lambda supplies the result
        // itself.
        table.StandUp(seat);
        return eGameResult::RESULT_OK;
    });
}

static Answers const playAnswers{Betting, CardSee, SideShowAccept, AllInAccept, SitDown, StandUp};

}
