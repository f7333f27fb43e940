#pragma once
#include "protocol/lobby/LobbyMessage.h"

namespace protocol::frontend::lobby {
struct AcNetData_CSReq_SlotMachineJackPotPoint
    : UserRequest<AcNetData_CSReq_SlotMachineJackPotPoint, e_offset::CSReq_SlotMachineJackPotPoint> { };

struct AcNetData_SCRes_SlotMachineJackPotPoint
    : LobbyMessage<AcNetData_SCRes_SlotMachineJackPotPoint, e_offset::SCRes_SlotMachineJackPotPoint> {
    std::int64_t _jackPotPoint{};

    void Fields(auto& wire) { wire(_jackPotPoint); }
};

// Plays any of the three machines; each has an answer of its own.
struct AcNetData_CSReq_SlotMachinePlay : UserRequest<AcNetData_CSReq_SlotMachinePlay, e_offset::CSReq_SlotMachinePlay> {
    std::int32_t _slotMachineDataId{}; // a row of the table of machines
    std::int64_t _bettingPoint{}; // of the slot machine only

    void Fields(auto& wire) { wire(_uId, _slotMachineDataId, _bettingPoint); }
};

struct AcNetData_SCRes_SlotMachinePlay
    : LobbyMessage<AcNetData_SCRes_SlotMachinePlay, e_offset::SCRes_SlotMachinePlay> {
    std::vector<std::int32_t> _symbolDataIdList; // row by row, three reels each
    std::vector<std::int32_t> _rewardDataIdList; // one a pay line, 0 where it won nothing
    std::int64_t _rewardUId{};
    std::int64_t _acquireChip{};

    void Fields(auto& wire)
    {
        if (_result == eGameResult::RESULT_OK)
            wire(_symbolDataIdList, _rewardDataIdList, _rewardUId, _acquireChip);
    }
};

struct AcNetData_SCRes_SlotMachineAttendancePlay
    : LobbyMessage<AcNetData_SCRes_SlotMachineAttendancePlay, e_offset::SCRes_SlotMachineAttendancePlay> {
    std::vector<std::int32_t> _symbolDataIdList;
    DateTime _lastAttendanceDate;
    std::int32_t _attendanceSlotMachineEnableCount{};
    std::int32_t _attendanceAccumulateCount{};
    std::int64_t _rewardUId{};
    std::int64_t _acquireChip{};

    void Fields(auto& wire)
    {
        if (_result != eGameResult::RESULT_OK)
            return;
        wire(_symbolDataIdList, _lastAttendanceDate, _attendanceSlotMachineEnableCount, _attendanceAccumulateCount,
            _rewardUId);
        if (_rewardUId > 0)
            wire(_acquireChip);
    }
};

struct AcNetData_SCRes_SlotMachineRoulettePlay
    : LobbyMessage<AcNetData_SCRes_SlotMachineRoulettePlay, e_offset::SCRes_SlotMachineRoulettePlay> {
    std::int32_t _symbolDataId{};
    std::int32_t _rouletteFeverCount{};
    std::int32_t _rouletteFreeCount{};
    DateTime _rouletteFreeUpdateDateTime;
    std::int64_t _rewardUId{};
    std::int64_t _acquireValue{};

    void Fields(auto& wire)
    {
        if (_result != eGameResult::RESULT_OK)
            return;
        wire(_symbolDataId, _rouletteFeverCount, _rouletteFreeCount, _rouletteFreeUpdateDateTime, _rewardUId);
        if (_rewardUId != 0) // a negative one counts here, unlike in the attendance slot's answer
            wire(_acquireValue);
    }
};

// Claims what a play of the slot machine or the attendance slot won.
struct AcNetData_CSReq_SlotMachinePlayReward
    : UserRequest<AcNetData_CSReq_SlotMachinePlayReward, e_offset::CSReq_SlotMachinePlayReward> {
    std::int64_t _rewardUid{};

    void Fields(auto& wire) { wire(_uId, _rewardUid); }
};

struct AcNetData_SCRes_SlotMachinePlayReward
    : LobbyMessage<AcNetData_SCRes_SlotMachinePlayReward, e_offset::SCRes_SlotMachinePlayReward> {
    std::int64_t _acquireValue{};

    void Fields(auto& wire)
    {
        if (_result == eGameResult::RESULT_OK)
            wire(_acquireValue);
    }
};

struct AcNetData_CSReq_SlotMachineRoulettePlayReward
    : UserRequest<AcNetData_CSReq_SlotMachineRoulettePlayReward, e_offset::CSReq_SlotMachineRoulettePlayReward> {
    std::int64_t _rewardUid{};

    void Fields(auto& wire) { wire(_uId, _rewardUid); }
};

struct AcNetData_SCRes_SlotMachineRoulettePlayReward
    : LobbyMessage<AcNetData_SCRes_SlotMachineRoulettePlayReward, e_offset::SCRes_SlotMachineRoulettePlayReward> {
    std::int64_t _acquireValue{}; // there whatever the result is

    void Fields(auto& wire) { wire(_acquireValue); }
};
}
