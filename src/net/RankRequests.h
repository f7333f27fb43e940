#pragma once
#include "net/InventoryRequests.h"
#include "protocol/rank/League.h"

// The rankings and the league.

void SendPacket_req_rankUserList(ResultCallback callback);
void SendPacket_req_chipRankUserList(ResultCallback callback);
void SendPacket_req_leagueGroupInfo(ResultCallback callback);

using SimpleLeagueCallback = Callback<const protocol::frontend::rank::AcNetData_SCRes_SimpleLeagueGroupInfo&>;
void SendPacket_req_simpleLeagueGroupInfo(SimpleLeagueCallback callback);

// The prize of the last league: chips, points and items. If its answer is late or lost, `settle` runs once the user
// record tells whether it was paid.
using PrizeCallback = Callback<eGameResult, std::int64_t, std::int64_t, std::vector<AcNetData_ItemAcquireInfo>>;
void SendPacket_req_leagueRewardAcquire(PrizeCallback callback, std::function<void()> settle = {});
