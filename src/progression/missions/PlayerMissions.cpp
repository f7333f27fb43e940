/*
 * Looks up the player's missions and event count in the client state, and turns counts into tiers
 * and parts of a bar.
 */
#include "progression/missions/PlayerMissions.h"
#include "net/AcUserInfo.h"
#include "net/PlayerDataManager.h"

namespace Brenvik::Dalmora {

std::shared_ptr<AcNetData_MissionInfo> FindMission(int missionDataId)
{
    auto const& missions = AcUserInfo::Instance()._missionInfoList;
    if (missions)
        for (auto& mission : *missions)
            if (mission->_missionDataId == missionDataId)
                return mission;
    return nullptr;
}

std::int64_t EventCount()
{
    auto const& info = PlayerDataManager::Instance().info;
    return info ? info->_missionCount : 0;
}

std::size_t NextTier(const std::vector<const Table::MissionBaseTableData*>& tiers, std::int64_t count)
{
    // Searches from the end, so the tiers must ascend by MissionCompleteValue. With 10, 20 and 50,
    // a count of 20 gives 2 and 50 gives 3.
    auto next = tiers.size();
    while (next > 0 && count < tiers[next - 1]->MissionCompleteValue)
        --next;
    return next;
}

float PartOf(std::int64_t count, std::int64_t target)
{
    // A target of zero or less counts as reached.
    return target > 0 ? std::clamp(static_cast<float>(count) / static_cast<float>(target), 0.f, 1.f) : 1;
}

}
