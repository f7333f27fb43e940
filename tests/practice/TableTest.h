#pragma once
#include "practice/PracticeTest.h"
#include "protocol/game/Betting.h"
#include "protocol/game/RoomState.h"
#include "protocol/lobby/RoomEntry.h"

// Scripted clients at the practice server's tables. Nobody comes or goes by chance.
class ServerTableTest : public PracticeTest {
protected:
    static constexpr int classic = 10101, points = 10501, indianPoker = 10502;

    using Entry = protocol::frontend::lobby::AcNetData_SCRes_RoomQuickEnter;
    Entry Enter(ScriptedClient& client, int mode = classic, int level = 101, int order = 0);

    // A table of their own, whose players sit in the order of the names, from seat 0 on.
    std::vector<ScriptedClient*> Gather(const std::vector<std::string>& names, int mode = classic);
    void SitWithOpponent(ScriptedClient& client, int mode, int level); // just the two of them, at seats 0 and 1

    void Deal(const std::vector<std::string>& hands); // by seat; then it is somebody's turn
    eGameResult Bet(ScriptedClient& client, eBettingType type, std::int64_t amount = 0);
    template <class Answer, class Request>
    eGameResult Ask(ScriptedClient& client, Request request)
    {
        request._roomIndex = table->RoomIndex();
        return client.Ask<Answer>(request)._result;
    }

    // What a client has heard of its table since the last call, a word a notice.
    std::string Story(ScriptedClient& client);

    practice::Tables::Room* room = nullptr;
    practice::Table* table = nullptr;

private:
    std::map<ScriptedClient*, std::size_t> _told;
};
