/*
 * Sends developers' commands to the servers and posts reports to a chat; all of it exists in
 * developer builds only. A command is plain text, and words found in it decide whether it goes to
 * the lobby or to the game server of the main table. Either answer refreshes the inventory with
 * the items that changed. A report is built as a JSON body, reduced to ASCII and posted by a
 * routine that waits for the request frame by frame.
 */
#ifdef DEVELOPER_BUILD
#include "net/DeveloperRequests.h"
#include "engine/Json.h"
#include "engine/Web.h"
#include "foundation/Format.h"
#include "foundation/logging/Debug.h"
#include "net/AcNetFacade.h"
#include "net/AcNetworkBase.h"
#include "net/AcUserInfo.h"
#include "net/InventoryRequests.h"
#include "protocol/game/Talk.h"
#include "protocol/lobby/DebugCommand.h"

using namespace protocol::frontend;

static void ApplyLobbyCommand(lobby::AcNetData_SCRes_DebugCommand& answer)
{
    RefreshInventory(answer._itemChangeInfoList);
    // The text in the answer tells which command it belongs to, so nothing has to be remembered
    // between request and answer. Only the attendance command uses the date and the integer.
    if (answer._writeString.find("/attendanceset") == std::string::npos)
        return;
    AcUserInfo::User()._lastAttendanceDate = answer._dateTime;
    AcUserInfo::User()._attendanceAccumulateCount = answer._integerValue;
}

// Two of the commands are for the main table, all others for the lobby.
void SendPacket_req_DebugCommand(const std::string& command)
{
    bool const isForTable =
        command.find("/leaguepointadd") != std::string::npos || command.find("/applycardsetting") != std::string::npos;
    if (!isForTable) {
        lobby::AcNetData_CSReq_DebugCommand request;
        request._writeString = command;
        return void(AcNetFacade::Instance().Ask<lobby::AcNetData_SCRes_DebugCommand>(
            request, ResultCallback{}, ApplyLobbyCommand));
    }
    auto const& tables = AcUserInfo::Instance()._enterRoomDic;
    // The main table is the one with order 0. Without it there is no session key or room index to
    // send along, so the command is dropped silently.
    auto const main = std::ranges::find_if(tables, [](auto& table) { return table->_multiGameOrder == 0; });
    if (main == tables.end())
        return;
    game::AcNetData_CSReq_DebugCommand request;
    request._server_session_key = (*main)->_gameServerSessionKey;
    request._room_index = (*main)->_netData_room->_roomIndex;
    request._writeString = command;
    AcNetFacade::Instance().Ask<game::AcNetData_SCRes_DebugCommand>(
        request, ResultCallback{}, [](auto& answer) { RefreshInventory(answer._itemChangeInfoList); });
}

namespace {
struct AsSlackNotifyMessage_Attachment {
    std::string fallback, author_name, title, text, color;

    // Hands each field with its JSON key to the visitor. The keys are part of what the chat
    // service reads, so renaming a field must not change its string.
    void Members(auto& member)
    {
        member("fallback", fallback), member("author_name", author_name), member("title", title);
        member("text", text), member("color", color);
    }
};

struct AsSlackNotifyMessage_Body {
    std::vector<AsSlackNotifyMessage_Attachment> attachments;

    void Members(auto& member) { member("attachments", attachments); }
};
}

// One "?" for each letter that is not ASCII.
static std::string Ascii(const std::string& text)
{
    std::string ascii;
    // In UTF-8 a byte below 0x80 is a whole character, one from 0xC0 up starts a longer one, and
    // those from 0x80 to 0xBF continue it and are skipped. So the two bytes C3 A9 give a single
    // "?".
    for (unsigned char const byte : text)
        if (byte < 0x80)
            ascii += static_cast<char>(byte);
        else if (byte >= 0xC0)
            ascii += '?';
    return ascii;
}

// The strings are taken by value because the routine outlives the call: it is suspended between
// frames, when references to the caller's strings could already dangle.
Routine SendPacket_req_slackMessage(
    std::string channelId, std::string boardColor, std::string authorName, std::string title, std::string message)
{
    AsSlackNotifyMessage_Body body;
    auto& attachment = body.attachments.emplace_back();
    attachment.fallback = "Plan a vacation";
    attachment.author_name = authorName;
    attachment.title = title;
    attachment.text = Orvo::Format("{0:yyyy-MM-dd hh:mm:ss}\n", Application::Current().LocalTime()) + message;
    attachment.color = boardColor;
    // Ascii runs over the finished JSON. Its braces, quotes and keys are ASCII and pass unchanged,
    // so only the texts inside can lose letters.
    auto const request = WebRequest::Post(AcNetworkBase::Instance()._webhookAdress + channelId, Ascii(ToJson(body)));
    while (!request->IsDone())
        co_await NextFrame{};
    Debug::LogFormat("Report: {0}", request->Status()); // the address is a secret
}
#endif
