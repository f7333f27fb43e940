/*
 * Handles leaving a table and changing to another one, either by a plain switch, by one to a
 * higher stake, or by following a recommendation. Each handler finds the player's place with the
 * session key from the request and sends its own answer. MaySwitch is asked before each Switch,
 * and Switch returns the new place, from which the new key, order and room are read. MayMoveUp
 * moves nobody; it only tells whether a higher table is open to the player.
 */
#include "practice/Answers.h"
#include "practice/PracticeServer.h"

using namespace protocol::frontend::game;
using enum eGameResult;

namespace practice {

static void Leave(Client& client, AcNetData_CSReq_RoomLeave& request)
{
    auto& tables = client.server.tables;
    AcNetData_SCRes_RoomLeave answer;
    answer._roomIndex = request._roomIndex;
    if (auto const place = tables.Find(*client.account, request._roomIndex, request._server_session_key)) {
        // The pointer to the purse is taken before the visit ends, because the totals are read
        // after Leave. Whatever Leave itself still books in the purse is then part of them.
        auto const purse = place.visit->purse;
        tables.Leave(place);
        answer._totalChangeBalance = purse->change;
        answer._totalChangeQP = purse->earnedPoints;
        answer._totalChangeBuffQP = purse->boostedPoints;
        answer._totalDealerCostQP = purse->tippedPoints;
    } else
        answer._result = RESULT_NOTEXIST;
    client.Send(answer);
}

// The first answer tells whether the switch goes ahead. If it does not, no second one comes and the player stays.
static void Switch(Client& client, AcNetData_CSReq_RoomSwitchingEnter& request)
{
    auto& tables = client.server.tables;
    auto const place = tables.Find(*client.account, request._roomIndex, request._server_session_key);
    // A level is worked out from the money at this table only when a move up is asked for;
    // otherwise it is 0. Testing place first keeps the dereferences from running on an empty one.
    auto const level = place && request._gradeUpSwitching
        ? BestLevel(place.room->table->GetRules().gameModeId, place.visit->purse->Balance())
        : 0;
    AcNetData_SCRes_RoomSwitchingEnterEnable first;
    // MaySwitch gets the same level as Switch does below, so that what was allowed is what is
    // carried out.
    first._result = place ? tables.MaySwitch(place, level) : RESULT_NOTEXIST;
    client.Send(first);
    if (first._result != RESULT_OK)
        return;
    auto const next = tables.Switch(place, level);
    AcNetData_SCRes_RoomSwitchingEnter answer;
    answer._game_server_session_key = next.visit->sessionKey;
    answer._multiGameOrder = static_cast<std::uint8_t>(next.visit->order);
    // The room that was left is named by the index from the request, while the other fields
    // describe the new visit.
    answer._leaveRoomIndex = request._roomIndex;
    *answer._roomInfo = tables.RoomFor(next);
    client.Send(answer);
}

// To the stake level that was recommended at the entry.
static void FollowRecommendation(Client& client, AcNetData_CSReq_RoomRecommendEnter& request)
{
    auto& tables = client.server.tables;
    // The key alone finds the place here, so the answer's index of the old room has to come from
    // the table.
    auto const place = tables.FindByKey(*client.account, request._server_session_key);
    AcNetData_SCRes_RoomRecommendEnter answer;
    // The level comes from the request and not from the balance, so MaySwitch is the one check on
    // it.
    answer._result = place ? tables.MaySwitch(place, request._gameRoomDataId) : RESULT_NOTEXIST;
    if (answer._result == RESULT_OK) {
        // Read before the switch, while place still describes the table that the player is
        // leaving.
        answer._leaveRoomIndex = place.room->table->RoomIndex();
        auto const next = tables.Switch(place, request._gameRoomDataId);
        answer._game_server_session_key = next.visit->sessionKey;
        answer._multiGameOrder = static_cast<std::uint8_t>(next.visit->order);
        *answer._roomInfo = tables.RoomFor(next);
    }
    client.Send(answer);
}

static void MayMoveUp(Client& client, AcNetData_CSReq_EnableEnterHighGradeChannel& request)
{
    auto& tables = client.server.tables;
    AcNetData_SCRes_EnableEnterHighGradeChannel answer;
    // Failure is the default, and it covers a place that is not found as well.
    answer._result = RESULT_FAIL;
    if (auto const place = tables.Find(*client.account, request._roomIndex, request._server_session_key)) {
        auto const& now = place.room->table->GetRules();
        auto const best = FindRules(now.gameModeId, BestLevel(now.gameModeId, place.visit->purse->Balance()));
        // The best level counts only if its boot is higher than the present one. At a boot of 100,
        // a best level with 100 or 50 is no move up. FindRules may yield nothing, so best is
        // tested first.
        if (best && best->boot > now.boot && tables.MaySwitch(place, best->roomDataId) == RESULT_OK) {
            answer._result = RESULT_OK;
            answer._gameModeDataId = best->gameModeId;
            answer._gameDataId = best->roomDataId;
        }
    }
    client.Send(answer);
}

static Answers const leavingAnswers{Leave, Switch, FollowRecommendation, MayMoveUp};

}
