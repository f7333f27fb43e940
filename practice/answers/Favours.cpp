/*
 * Handles what players do at a table besides playing their hand: talking, throwing things, tipping
 * the dealer, looking at profiles, and starting or stopping a private table. Most handlers find
 * the visit by its session key through PlaceOf, let the table decide and send its result. Without
 * a place, what needs a table fails and nothing is changed.
 */
#include "practice/answers/AtTable.h"
#include "practice/Profile.h"
#include "protocol/game/RoomState.h"
#include "protocol/game/Talk.h"

using namespace protocol::frontend::game;
using enum eGameResult;

namespace practice {

// These answers name no table, so only the key tells which one is meant.
static Tables::Place PlaceOf(Client& client, const AcNetData_base& request)
{
    return client.server.tables.FindByKey(*client.account, request._server_session_key);
}

static void Talk(Client& client, AcNetData_CSReq_RoomTalk& request)
{
    AcNetData_SCRes_RoomTalk answer;
    auto const place = PlaceOf(client, request);
    answer._result = place ? place.room->table->Talk(place.Seat(), request._talkStr) : RESULT_FAIL;
    client.Send(answer);
}

static void Throw(Client& client, AcNetData_CSReq_Animation& request)
{
    AcNetData_SCRes_Animation answer;
    answer._dstSlotNumber = request._dstSlotNumber;
    auto const place = PlaceOf(client, request);
    // The table gets both the thrower's seat and the target's, and its verdict becomes the result.
    answer._result =
        place ? place.room->table->Throw(place.Seat(), request._dstSlotNumber, request._animationId) : RESULT_FAIL;
    client.Send(answer);
}

static void TipDealer(Client& client, AcNetData_CSReq_DealerTip& request)
{
    AcNetData_SCRes_DealerTip answer;
    auto const place = PlaceOf(client, request);
    answer._result = place ? place.room->table->TipDealer(place.Seat()) : RESULT_FAIL;
    // RESULT_OK is possible only with a place, so it can be used here without another check. On a
    // points table the accepted tip is also added up in the purse: two tips of 50 make 100.
    // Refused tips do not count.
    if (answer._result == RESULT_OK && place.room->table->GetRules().isForPoints)
        place.visit->purse->tippedPoints += place.room->table->GetRules().dealerTip;
    client.Send(answer);
}

static void Profile(Client& client, AcNetData_CSReq_UserProfileInfo& request)
{
    AcNetData_SCRes_UserProfileInfo answer;
    auto const place = PlaceOf(client, request);
    auto const account = client.server.accounts.Find(request._targetUserUId);
    auto const player = place ? place.room->table->FindPlayer(request._targetUserUId) : nullptr;
    // The account comes first. The player at the table is the second choice, for those who sit
    // there without an account, so without a place only accounts can be shown.
    if (account)
        answer._userProfileInfo = ProfileOf(*account);
    else if (player)
        answer._userProfileInfo = ProfileOf(*player);
    else
        answer._result = RESULT_NOTEXIST;
    client.Send(answer);
}

static void StartOrStop(Client& client, AcNetData_CSReq_RoomPrivatePlayStateChange& request)
{
    AtTable<AcNetData_SCRes_RoomPrivatePlayStateChange>(client, request, [&](const Tables::Place& place, auto&) {
        auto& table = *place.room->table;
        // Only the master of the table may change its state; for others the result is RESULT_FAIL
        // and the table is not asked.
        return table.Master() == client.account->user._uId ? table.SetPlayState(request._privateRoomPlayState)
                                                           : RESULT_FAIL;
    });
}

static Answers const favourAnswers{Talk, Throw, TipDealer, Profile, StartOrStop};

}
