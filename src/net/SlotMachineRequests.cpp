#include "net/SlotMachineRequests.h"
#include "net/AcNetFacade.h"
#include "net/AcUserInfo.h"

using namespace protocol::frontend::lobby;

void SendPacket_req_slotMachineJackPotPoint(Callback<std::int64_t> callback)
{
    AcNetFacade::Instance().Ask<AcNetData_SCRes_SlotMachineJackPotPoint>(
        AcNetData_CSReq_SlotMachineJackPotPoint{}, [callback](auto& answer) { callback(answer._jackPotPoint); });
}

enum Machine { SlotMachine = 1, AttendanceMachine = 2, RouletteMachine = 3 };

// One request plays all machines; each has an answer of its own.
static AcNetData_CSReq_SlotMachinePlay Play(Machine machine)
{
    AcNetData_CSReq_SlotMachinePlay request;
    request._slotMachineDataId = machine;
    return request;
}

void SendPacket_req_slotMachinePlay(std::int64_t bettingPoint, PlayCallback<AcNetData_SCRes_SlotMachinePlay> callback)
{
    auto request = Play(SlotMachine);
    request._bettingPoint = bettingPoint;
    AcNetFacade::Instance().Ask<AcNetData_SCRes_SlotMachinePlay>(
        request, [callback](auto& answer) { callback(answer); });
}

void SendPacket_req_slotMachineAttendancePlay(PlayCallback<AcNetData_SCRes_SlotMachineAttendancePlay> callback)
{
    AcNetFacade::Instance().Ask<AcNetData_SCRes_SlotMachineAttendancePlay>(
        Play(AttendanceMachine), [callback](auto& answer) { callback(answer); },
        [](auto& answer) {
            auto& user = AcUserInfo::User();
            user._lastAttendanceDate = answer._lastAttendanceDate;
            user._attendanceSlotMachineEnableCount = answer._attendanceSlotMachineEnableCount;
            user._attendanceAccumulateCount = answer._attendanceAccumulateCount;
        });
}

void SendPacket_req_slotMachineRoulettePlay(PlayCallback<AcNetData_SCRes_SlotMachineRoulettePlay> callback)
{
    AcNetFacade::Instance().Ask<AcNetData_SCRes_SlotMachineRoulettePlay>(
        Play(RouletteMachine), [callback](auto& answer) { callback(answer); },
        [](auto& answer) {
            auto& user = AcUserInfo::User();
            user._rouletteFeverCount = answer._rouletteFeverCount;
            user._rouletteFreeCount = answer._rouletteFreeCount;
            user._rouletteFreeUpdateDateTime = answer._rouletteFreeUpdateDateTime;
        });
}

void SendPacket_req_slotMachinePlayReward(std::int64_t rewardUId, AmountCallback callback)
{
    AcNetData_CSReq_SlotMachinePlayReward request;
    request._rewardUid = rewardUId;
    AcNetFacade::Instance().Ask<AcNetData_SCRes_SlotMachinePlayReward>(
        request, [callback](auto& answer) { callback(answer._result, answer._acquireValue); });
}

void SendPacket_req_slotMachineRoulettePlayReward(std::int64_t rewardUId, AmountCallback callback)
{
    AcNetData_CSReq_SlotMachineRoulettePlayReward request;
    request._rewardUid = rewardUId;
    AcNetFacade::Instance().Ask<AcNetData_SCRes_SlotMachineRoulettePlayReward>(
        request, [callback](auto& answer) { callback(answer._result, answer._acquireValue); });
}
