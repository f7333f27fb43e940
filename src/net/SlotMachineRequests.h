#pragma once
#include "net/RewardRequests.h"
#include "protocol/lobby/SlotMachine.h"

// The machines of chance. A play costs its stake at once; what it has won comes with the claim of its _rewardUId. If
// nobody waits for the answer any more, its win is claimed by itself.

void SendPacket_req_slotMachineJackPotPoint(AmountCallback callback);

template <class Answer>
using PlayCallback = Callback<const Answer&>;
void SendPacket_req_slotMachinePlay(
    std::int64_t bettingPoint, PlayCallback<protocol::frontend::lobby::AcNetData_SCRes_SlotMachinePlay> callback);
void SendPacket_req_slotMachineAttendancePlay(
    PlayCallback<protocol::frontend::lobby::AcNetData_SCRes_SlotMachineAttendancePlay> callback);
void SendPacket_req_slotMachineRoulettePlay(
    PlayCallback<protocol::frontend::lobby::AcNetData_SCRes_SlotMachineRoulettePlay> callback);

void SendPacket_req_slotMachinePlayReward(std::int64_t rewardUId, AmountCallback callback); // of the first two
void SendPacket_req_slotMachineRoulettePlayReward(std::int64_t rewardUId, AmountCallback callback);
