#include "practice/Answers.h"
#include "practice/PracticeServer.h"
#include "protocol/game/Betting.h"
#include "protocol/game/Hand.h"
#include "protocol/game/Seat.h"

using namespace protocol::frontend::game;

namespace practice {

// Answers a request about a table with what became of it there. Whoever is not at that table, or has no seat where one
// is needed, changes nothing.
template <class Answer, class Request>
static void AtTable(Client& client, const Request& request, auto act)
{
    Answer answer;
    answer._roomIndex = request._roomIndex;
    answer._result = eGameResult::RESULT_FAIL;
    auto const place = client.server.tables.Find(*client.account, request._roomIndex, request._server_session_key);
    if (place)
        answer._result = act(place, answer);
    client.Send(answer);
}

template <class Answer, class Request>
static void AtSeat(Client& client, const Request& request, auto act)
{
    AtTable<Answer>(client, request, [&](const Tables::Place& place, Answer& answer) {
        auto& table = *place.room->table;
        auto const seat = table.SeatOf(client.account->user._uId);
        return seat < 0 ? eGameResult::RESULT_FAIL : act(table, seat, answer);
    });
}

static void Betting(Client& client, AcNetData_CSReq_Betting& request)
{
    AtSeat<AcNetData_SCRes_Betting>(client, request, [&](Table& table, int seat, AcNetData_SCRes_Betting& answer) {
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
        return place.room->table->Sit(request._attendSlotNumber, {Shown(*client.account), place.visit->purse});
    });
}

static void StandUp(Client& client, AcNetData_CSReq_RoomSlotStandUp& request)
{
    AtSeat<AcNetData_SCRes_RoomSlotStandUp>(client, request, [](Table& table, int seat, auto&) {
        table.StandUp(seat);
        return eGameResult::RESULT_OK;
    });
}

static Answers const playAnswers{Betting, CardSee, SideShowAccept, AllInAccept, SitDown, StandUp};

}
