#pragma once
#include "protocol/game/GameMessage.h"
#include "protocol/records/RoomRecords.h"

// Sitting down, standing up, and what a seat holds.
namespace protocol::frontend::game {
struct AcNetData_CSReq_RoomSlotAttend : TableRequest<AcNetData_CSReq_RoomSlotAttend, e_offset::CSReq_RoomSlotAttend> {
    std::uint8_t _attendSlotNumber{};

    void Fields(auto& wire) { wire(_uid, _roomIndex, _attendSlotNumber); }
};

struct AcNetData_SCRes_RoomSlotAttend : TableMessage<AcNetData_SCRes_RoomSlotAttend, e_offset::SCRes_RoomSlotAttend> {
};

struct AcNetData_CSReq_RoomSlotStandUp
    : TableRequest<AcNetData_CSReq_RoomSlotStandUp, e_offset::CSReq_RoomSlotStandUp> { };

struct AcNetData_SCRes_RoomSlotStandUp
    : TableMessage<AcNetData_SCRes_RoomSlotStandUp, e_offset::SCRes_RoomSlotStandUp> { };

struct AcNetData_SCNotify_RoomSlotInfo
    : TableMessage<AcNetData_SCNotify_RoomSlotInfo, e_offset::SCNotify_RoomSlotInfo> {
    std::shared_ptr<AcNetData_RoomSlotInfo> _roomSlotInfo = std::make_shared<AcNetData_RoomSlotInfo>();

    void Fields(auto& wire) { wire(_roomIndex, _roomSlotInfo); }
};

struct AcNetData_SCNotify_RoomSlotStateChange
    : TableMessage<AcNetData_SCNotify_RoomSlotStateChange, e_offset::SCNotify_RoomSlotStateChange> {
    std::vector<AcNetData_RoomSlotStateInfo> _roomSlotStateInfo;

    void Fields(auto& wire) { wire(_roomIndex, _roomSlotStateInfo); }
};

// The server made a player stand up; one notice for each reason.
struct AcNetData_SCNotify_RoomSlotLackBalanceStandUp
    : SeatNotice<AcNetData_SCNotify_RoomSlotLackBalanceStandUp, e_offset::SCNotify_RoomSlotLackBalanceStandUp> { };

struct AcNetData_SCNotify_RoomSlotLackMultiTimeStandUp
    : SeatNotice<AcNetData_SCNotify_RoomSlotLackMultiTimeStandUp, e_offset::SCNotify_RoomSlotLackMultiTimeStandUp> { };

struct AcNetData_SCNotify_RoomSlotAutoStandUp
    : SeatNotice<AcNetData_SCNotify_RoomSlotAutoStandUp, e_offset::SCNotify_RoomSlotAutoStandUp> { };

struct AcNetData_SCNotify_RoomSlotUserBalanceInfo
    : TableMessage<AcNetData_SCNotify_RoomSlotUserBalanceInfo, e_offset::SCNotify_RoomSlotUserBalanceInfo> {
    std::vector<AcNetData_RoomSlotUserBalanceInfo> _roomSlotUserBalanceInfoList;

    void Fields(auto& wire) { wire(_roomIndex, _roomSlotUserBalanceInfoList); }
};

struct AcNetData_SCNotify_RoomSlotTicketBalanceInfo
    : TableMessage<AcNetData_SCNotify_RoomSlotTicketBalanceInfo, e_offset::SCNotify_RoomSlotTicketBalanceInfo> {
    std::int32_t _slotNumber{}; // wider than in the other notices
    std::int64_t _userUId{};
    bool _ticketBalance{};

    void Fields(auto& wire) { wire(_roomIndex, _slotNumber, _userUId, _ticketBalance); }
};

struct AcNetData_SCNotify_RoomSlotUserBalanceMaxLimitFix
    : TableMessage<AcNetData_SCNotify_RoomSlotUserBalanceMaxLimitFix,
          e_offset::SCNotify_RoomSlotUserBalanceMaxLimitFix> { };
}
