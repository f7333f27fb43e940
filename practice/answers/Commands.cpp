/*
 * Runs commands that a client sends as text, either at a table or in the lobby. Both ways work
 * only while the server takes commands. A command that throws std::invalid_argument is told
 * through server.Say, and the client gets just RESULT_FAIL. Other exceptions are not caught here.
 */
#include "practice/Answers.h"
#include "practice/LobbyCommands.h"
#include "practice/PracticeServer.h"
#include "practice/SocialCommands.h"
#include "protocol/game/Talk.h"
#include "protocol/lobby/DebugCommand.h"
#include <sstream>

using namespace protocol::frontend::game;

namespace practice {

// "/applycardsetting AS 10H 2C": the own cards of the next hand.
static void RunCommand(const Tables::Place& place, const std::string& text)
{
    std::istringstream words{text};
    std::string name, cards;
    words >> name;
    std::getline(words, cards);
    // A visitor without a seat has a negative seat number and is refused like an unknown command,
    // as there is no hand to set.
    if (name != "/applycardsetting" || place.Seat() < 0)
        throw std::invalid_argument("no such command here");
    place.room->table->SetNextCards(place.Seat(), ReadCards(cards));
}

static void DebugCommand(Client& client, AcNetData_CSReq_DebugCommand& request)
{
    auto& server = client.server;
    auto const place = server.tables.Find(*client.account, request._room_index, request._server_session_key);
    AcNetData_SCRes_DebugCommand answer;
    answer._result = eGameResult::RESULT_FAIL;
    answer._writeString = request._writeString;
    if (place && server.takesCommands)
        try {
            // The answer starts as RESULT_FAIL and turns to RESULT_OK only once the command has
            // returned without throwing.
            RunCommand(place, request._writeString);
            answer._result = eGameResult::RESULT_OK;
        } catch (const std::invalid_argument& error) {
            server.Say(error.what());
        }
    client.Send(answer);
}

// What the console runs as "lobby COMMAND..." or, with its first word, as "social COMMAND...".
static eGameResult CommandLobby(Client& client, protocol::frontend::lobby::AcNetData_CSReq_DebugCommand& request,
    protocol::frontend::lobby::AcNetData_SCRes_DebugCommand& answer)
{
    if (!client.server.takesCommands)
        return eGameResult::RESULT_FAIL;
    answer._writeString = request._writeString;
    try {
        constexpr std::string_view social = "social ";
        // "social list" runs "list" as a social command, while "list" goes whole to the lobby. The
        // space belongs to the prefix, so "social" alone is a lobby command too.
        bool const isSocial = request._writeString.starts_with(social);
        std::istringstream words{request._writeString.substr(isSocial ? social.size() : 0)};
        // The text that the command returns is dropped; only success or failure reaches the
        // client.
        isSocial ? RunSocialCommand(client.server, words) : RunLobbyCommand(client.server, words);
        return eGameResult::RESULT_OK;
    } catch (const std::invalid_argument& error) {
        client.server.Say(error.what());
        return eGameResult::RESULT_FAIL;
    }
}

static Answers const commandAnswers{DebugCommand, CommandLobby};

}
