#pragma once
#include "practice/Answers.h"
#include "practice/PracticeServer.h"

namespace practice {

// Answers a request about a table with what became of it there. Whoever is not at that table, or has no seat where one
// is needed, changes nothing.
template <class Answer, class Request>
void AtTable(Client& client, const Request& request, auto act)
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
void AtSeat(Client& client, const Request& request, auto act)
{
    AtTable<Answer>(client, request, [&](const Tables::Place& place, Answer& answer) {
        auto& table = *place.room->table;
        auto const seat = table.SeatOf(client.account->user._uId);
        return seat < 0 ? eGameResult::RESULT_FAIL : act(table, seat, answer);
    });
}

}
