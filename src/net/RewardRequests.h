#pragma once
#include "net/RequestPeer.h"

// Small gifts of chips and points. The callbacks take how much it was.

using AmountCallback = Callback<eGameResult, std::int64_t>;

// The mascot's pocket: tips go in, points come out.
void SendPacket_req_dururarTip(ResultCallback callback);
void SendPacket_req_dururarPocketConvertQP(AmountCallback callback);

void SendPacket_req_aDRewardRewardAcquire(AmountCallback callback); // for an advert

// For a player who has run out of chips; doubled after an advert.
void SendPacket_req_emptyChipRewardRewardAcquire(AmountCallback callback);
void SendPacket_req_emptyChipDoubleRewardRewardAcquire(AmountCallback callback);
