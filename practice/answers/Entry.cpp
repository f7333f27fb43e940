#include "practice/Answers.h"
#include "practice/PracticeServer.h"
#include "protocol/game/RoomEntry.h"
#include "protocol/lobby/RoomEntry.h"

using namespace protocol::frontend;

namespace practice {

static void Fill(auto& answer, Tables& tables, const Tables::Place& place)
{
    answer._game_server_session_key = place.visit->sessionKey;
    *answer._roomInfo = tables.RoomFor(place);
}

static void QuickEnter(Client& client, lobby::AcNetData_CSReq_RoomQuickEnter& request)
{
    auto& tables = client.server.tables;
    lobby::AcNetData_SCRes_RoomQuickEnter answer;
    auto const entry = tables.QuickEnter(*client.account,
        {request._gameModeDataInfoId, request._gameDataId, request._multiGameOrder, request._buyInBalance});
    answer._result = entry.result;
    answer._multiGameOrder = request._multiGameOrder;
    if (entry.place)
        Fill(answer, tables, entry.place);
    client.Send(answer);
}

static void Leave(Client& client, game::AcNetData_CSReq_RoomLeave& request)
{
    auto& tables = client.server.tables;
    game::AcNetData_SCRes_RoomLeave answer;
    answer._roomIndex = request._roomIndex;
    auto const place = tables.Find(*client.account, request._roomIndex, request._server_session_key);
    if (place) {
        auto const purse = place.visit->purse;
        tables.Leave(place);
        answer._totalChangeBalance = purse->Change();
    } else
        answer._result = eGameResult::RESULT_NOTEXIST;
    client.Send(answer);
}

static Answers const entryAnswers{QuickEnter, Leave};

}
