/*
 * Lets a player who still holds a place at a table find it again. The place is looked up by room
 * index and session key, and the answer describes the room together with the visit's key and
 * order.
 */
#include "practice/Answers.h"
#include "practice/PracticeServer.h"
#include "protocol/game/RoomEntry.h"

using namespace protocol::frontend::game;

namespace practice {

// The table at which the player still sits, under the key that the login gave for it.
static void ReconnectionInfo(Client& client, AcNetData_CSReq_ReconnectionInfo& request)
{
    AcNetData_SCRes_ReconnectionInfo answer;
    // Set first and lifted only when a place is found, so a wrong index and a wrong key get the
    // same reply.
    answer._result = eGameResult::RESULT_NOTEXIST;
    answer._room_index = request._room_index;
    if (auto& tables = client.server.tables;
        auto const place = tables.Find(*client.account, request._room_index, request._server_session_key)) {
        answer._result = eGameResult::RESULT_OK;
        answer._server_session_key = place.visit->sessionKey;
        // Both lists get exactly one entry, so the order and the room belong together.
        answer._reconnectionInfo._roomInfoNumberList = {place.visit->order};
        answer._reconnectionInfo._roomInfoList = {std::make_shared<AcNetData_RoomInfo>(tables.RoomFor(place))};
    }
    client.Send(answer);
}

static Answers const reconnectionAnswers{ReconnectionInfo};

}
