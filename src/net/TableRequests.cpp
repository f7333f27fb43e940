#include "net/TableRequests.h"
#include "net/AcNetFacade.h"
#include "net/AcUserInfo.h"
#include "protocol/game/Hand.h"
#include "protocol/game/RoomState.h"
#include "protocol/game/Seat.h"
#include "protocol/game/Talk.h"
#include "protocol/lobby/MultiTable.h"

using namespace protocol::frontend;

template <class Request>
static Request AtTable(std::uint64_t sessionKey, std::int64_t roomIndex)
{
    Request request;
    request._server_session_key = sessionKey;
    request._roomIndex = roomIndex;
    return request;
}

static auto TellRoom(RoomCallback callback)
{
    return [callback](auto& answer) { callback(answer._result, answer._roomIndex); };
}

// The log names the operation that called this.
template <class Answer>
static void AskTable(auto request, RoomCallback callback, std::source_location sentBy = std::source_location::current())
{
    AcNetFacade::Instance().Ask<Answer>(std::move(request), TellRoom(callback), {}, sentBy);
}

void SendPacket_req_leaveRoom(std::uint64_t sessionKey, std::int64_t roomIndex, LeaveCallback callback)
{
    AcNetFacade::Instance().Ask<game::AcNetData_SCRes_RoomLeave>(
        AtTable<game::AcNetData_CSReq_RoomLeave>(sessionKey, roomIndex), [callback](auto& answer) { callback(answer); },
        [](auto& answer) { AcUserInfo::Instance().RemoveEnterRoom(answer._roomIndex); });
}

void SendPacket_req_enableEnterChannelInfo(int gameModeDataId, ChannelCallback callback)
{
    support::AcNetData_CSReq_EnableEnterChannelInfo request;
    request._gameModeDataId = gameModeDataId;
    AcNetFacade::Instance().Ask<support::AcNetData_SCRes_EnableEnterChannelInfo>(request, [callback](auto& answer) {
        callback(answer._result, answer._gameModeDataId, answer._enableEnterChannelInfoList);
    });
}

void SendPacket_req_enableEnterHighGradeChannel(
    std::uint64_t sessionKey, std::int64_t roomIndex, Callback<eGameResult, int, int> callback)
{
    AcNetFacade::Instance().Ask<game::AcNetData_SCRes_EnableEnterHighGradeChannel>(
        AtTable<game::AcNetData_CSReq_EnableEnterHighGradeChannel>(sessionKey, roomIndex),
        [callback](auto& answer) { callback(answer._result, answer._gameModeDataId, answer._gameDataId); });
}

void SendPacket_req_RoomSlotAttend(
    std::uint64_t sessionKey, std::int64_t roomIndex, int attendSlotNumber, RoomCallback callback)
{
    auto request = AtTable<game::AcNetData_CSReq_RoomSlotAttend>(sessionKey, roomIndex);
    request._attendSlotNumber = static_cast<std::uint8_t>(attendSlotNumber);
    AskTable<game::AcNetData_SCRes_RoomSlotAttend>(request, callback);
}

void SendPacket_req_roomSlotStandUp(std::uint64_t sessionKey, std::int64_t roomIndex, ResultCallback callback)
{
    AcNetFacade::Instance().Ask<game::AcNetData_SCRes_RoomSlotStandUp>(
        AtTable<game::AcNetData_CSReq_RoomSlotStandUp>(sessionKey, roomIndex), callback);
}

void SendPacket_req_roomTalk(
    std::uint64_t sessionKey, std::int64_t roomIndex, const std::string& talkStr, ResultCallback callback)
{
    auto request = AtTable<game::AcNetData_CSReq_RoomTalk>(sessionKey, roomIndex);
    request._talkStr = talkStr;
    AcNetFacade::Instance().Ask<game::AcNetData_SCRes_RoomTalk>(request, callback).reportsLoss = true;
}

void SendPacket_req_roomPrivatePlayStateChange(std::uint64_t sessionKey, std::int64_t roomIndex,
    ePrivateRoomPlayState privateRoomPlayState, ResultCallback callback)
{
    auto request = AtTable<game::AcNetData_CSReq_RoomPrivatePlayStateChange>(sessionKey, roomIndex);
    request._privateRoomPlayState = privateRoomPlayState;
    AcNetFacade::Instance().Ask<game::AcNetData_SCRes_RoomPrivatePlayStateChange>(request, callback);
}

void SendPacket_req_betting(std::uint64_t sessionKey, std::int64_t roomIndex, eBettingType bettingType,
    std::int64_t balance, RoomCallback callback)
{
    auto request = AtTable<game::AcNetData_CSReq_Betting>(sessionKey, roomIndex);
    request._bettingType = bettingType;
    request._balance = balance;
    AskTable<game::AcNetData_SCRes_Betting>(request, callback);
}

void SendPacket_req_cardSee(std::uint64_t sessionKey, std::int64_t roomIndex, RoomCallback callback)
{
    AskTable<game::AcNetData_SCRes_CardSee>(AtTable<game::AcNetData_CSReq_CardSee>(sessionKey, roomIndex), callback);
}

void SendPacket_req_sideShowAccept(std::uint64_t sessionKey, std::int64_t roomIndex, bool accept, RoomCallback callback)
{
    auto request = AtTable<game::AcNetData_CSReq_SideShowAccept>(sessionKey, roomIndex);
    request._accept = accept;
    AskTable<game::AcNetData_SCRes_SideShowAccept>(request, callback);
}

void SendPacket_req_allInAccept(std::uint64_t sessionKey, std::int64_t roomIndex, bool accept, RoomCallback callback)
{
    auto request = AtTable<game::AcNetData_CSReq_AllInAccept>(sessionKey, roomIndex);
    request._accept = accept;
    AskTable<game::AcNetData_SCRes_AllInAccept>(request, callback);
}

void SendPacket_req_animation(
    std::uint64_t sessionKey, std::int64_t roomIndex, int dstSlotNumber, int animationId, ResultCallback callback)
{
    auto request = AtTable<game::AcNetData_CSReq_Animation>(sessionKey, roomIndex);
    request._animationId = static_cast<std::int16_t>(animationId);
    request._dstSlotNumber = static_cast<std::uint8_t>(dstSlotNumber);
    AcNetFacade::Instance().Ask<game::AcNetData_SCRes_Animation>(request, callback);
}

void SendPacket_req_dealerTip(std::uint64_t sessionKey, std::int64_t roomIndex, ResultCallback callback)
{
    AcNetFacade::Instance().Ask<game::AcNetData_SCRes_DealerTip>(
        AtTable<game::AcNetData_CSReq_DealerTip>(sessionKey, roomIndex), callback);
}

void SendPacket_req_autoSave(int number, bool isAuto)
{
    lobby::AcNetData_CSReq_AutoInfoSave request;
    request._number = static_cast<std::uint8_t>(number);
    request._auto = isAuto;
    AcNetFacade::Instance().Tell(request);
    for (auto& slot : AcUserInfo::User()._multiSlotInfoList)
        if (slot->_number == number)
            slot->_autoUse = isAuto;
}
