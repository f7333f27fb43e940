#pragma once
#include "data/tables/MissionBaseTable.h"
#include "protocol/records/SocialRecords.h"
#include <memory>

// What the client state knows of the player's missions.
namespace Brenvik::Dalmora {

std::shared_ptr<AcNetData_MissionInfo> FindMission(int missionDataId); // none if it has made way for another

// The points event: hands bring the player from tier to tier.
std::int64_t EventCount(); // of hands so far
std::size_t NextTier(
    const std::vector<const Table::MissionBaseTableData*>& tiers, std::int64_t count); // their number after the last
float PartOf(std::int64_t count, std::int64_t target); // from 0 to 1

}
