/*
 * Sends the requests that bring the player to a table: creating a private one, entering a known
 * one, quick entry, and moving on from a table already held. The handlers put the answer's room
 * into AcUserInfo, and when moving they first remove the room that is left. The caller's callback
 * gets the result and the new room's index. Most requests have one answer, but switching has two
 * and so registers for the second separately.
 */
#include "net/AcNetFacade.h"
#include "net/AcUserInfo.h"
#include "net/TableRequests.h"
#include "protocol/lobby/RoomEntry.h"

using namespace protocol::frontend;

// A table that is held already stays as the notices have made it.
static void EnterTable(auto& answer)
{
    int order = 0;
    // Decided at compile time, so one template serves answers with and without this field. Those
    // without it enter their table with order 0, which is the main table's.
    if constexpr (requires { answer._multiGameOrder; })
        order = answer._multiGameOrder;
    AcUserInfo::Instance().AddEnterRoom(answer._game_server_session_key, order, answer._roomInfo);
}

static void ChangeTable(auto& answer)
{
    // The old room goes before the new one is added, so the two are never held side by side. Which
    // room that is comes from the answer, not from the request.
    AcUserInfo::Instance().RemoveEnterRoom(answer._leaveRoomIndex);
    EnterTable(answer);
}

static auto TellNewTable(RoomCallback callback)
{
    // The callback is copied into the lambda because the answer arrives after the sending function
    // has returned. The overload is picked by the callback's type; the one for EntryCallback also
    // passes on the recommended room data id.
    return [callback](auto& answer) { callback(answer._result, answer._roomInfo->_roomIndex); };
}
static auto TellNewTable(EntryCallback callback)
{
    return [callback](auto& answer) {
        callback(answer._result, answer._roomInfo->_roomIndex, answer._recommendGameRoomDataId);
    };
}

void SendPacket_req_roomPrivateCreate(const PrivateRoom& room, RoomCallback callback)
{
    using Answer = lobby::AcNetData_SCRes_RoomPrivateCreate;
    lobby::AcNetData_CSReq_RoomPrivateCreate request;
    request._gameModeDataInfoId = room.gameModeDataId;
    request._isAutoBootChip = room.isAutoBootChip;
    request._gameRoomDataInfoId = room.gameRoomDataId;
    request._turnLimitSecond = room.turnLimitSecond;
    request._blindLimitCount = room.blindLimitCount;
    request._isPotLimit = room.isPotLimit;
    request._latitude = room.latitude;
    request._longitude = room.longitude;
    AcNetFacade::Instance().Ask<Answer>(request, TellNewTable(callback), EnterTable<Answer>);
}

void SendPacket_req_roomEnter(const KnownRoom& room, RoomCallback callback)
{
    using Answer = lobby::AcNetData_SCRes_RoomEnter;
    lobby::AcNetData_CSReq_RoomEnter request;
    request._userId = AcUserInfo::User()._userId;
    request._roomIndex = room.roomIndex;
    // The order travels as a single byte, so it has to lie between 0 and 255.
    request._multiGameOrder = static_cast<std::uint8_t>(room.multiGameOrder);
    request._buyInChip = room.buyIn;
    request._latitude = room.latitude;
    request._longitude = room.longitude;
    AcNetFacade::Instance().Ask<Answer>(request, TellNewTable(callback), EnterTable<Answer>);
}

void SendPacket_req_roomQuickEnter(const QuickEntry& entry, EntryCallback callback)
{
    using Answer = lobby::AcNetData_SCRes_RoomQuickEnter;
    lobby::AcNetData_CSReq_RoomQuickEnter request;
    request._multiGameOrder = static_cast<std::uint8_t>(entry.multiGameOrder);
    request._gameModeDataInfoId = entry.gameModeDataId;
    request._gameDataId = entry.gameRoomDataId;
    request._buyInBalance = entry.buyIn;
    request._ticketItemUId = entry.ticketItemUId;
    request._latitude = entry.latitude;
    request._longitude = entry.longitude;
    AcNetFacade::Instance().Ask<Answer>(request, TellNewTable(callback), EnterTable<Answer>);
}

// Unlike the entries above, this is a request of the game protocol, so it carries the session key
// of a game server. ChangeTable then swaps the tables.
void SendPacket_req_roomRecommendEnter(
    std::uint64_t sessionKey, int multiGameOrder, int gameModeDataId, int gameRoomDataId, RoomCallback callback)
{
    using Answer = game::AcNetData_SCRes_RoomRecommendEnter;
    game::AcNetData_CSReq_RoomRecommendEnter request;
    request._server_session_key = sessionKey;
    request._multiGameOrder = static_cast<std::uint8_t>(multiGameOrder);
    request._gameModeDataId = gameModeDataId;
    request._gameRoomDataId = gameRoomDataId;
    AcNetFacade::Instance().Ask<Answer>(request, TellNewTable(callback), ChangeTable<Answer>);
}

// One request, two answers: the first says whether the switch can take place and goes to `middle`,
// the second brings the new table and goes to `final_`.
void SendPacket_req_roomSwitchingEnter(std::uint64_t sessionKey, std::int64_t roomIndex, bool gradeUpSwitching,
    ResultCallback middle, EntryCallback final_)
{
    using NewTable = game::AcNetData_SCRes_RoomSwitchingEnter;
    game::AcNetData_CSReq_RoomSwitchingEnter request;
    request._server_session_key = sessionKey;
    request._roomIndex = roomIndex;
    request._gradeUpSwitching = gradeUpSwitching;
    auto& facade = AcNetFacade::Instance();
    facade.Ask<game::AcNetData_SCRes_RoomSwitchingEnterEnable>(request, [roomIndex, middle](auto& answer) {
        // After a refusal no new table follows, so the expectation registered below is withdrawn.
        // Left in place, it would go on waiting for this room.
        if (answer._result != eGameResult::RESULT_OK)
            AcNetFacade::Instance().Forget(NewTable::_packet_id_(), roomIndex);
        middle(answer._result);
    });
    // Marked with the room the player switches from, which is the same index that Forget is given
    // above. This keeps the switches of several tables apart.
    facade.Expect<NewTable>(TellNewTable(final_), ChangeTable<NewTable>).room = roomIndex;
}
