#include "net/MissionRequests.h"
#include "data/tables/MissionBaseTable.h"
#include "engine/After.h"
#include "net/AcNetFacade.h"
#include "net/AcUserInfo.h"
#include "net/HeldRecords.h"
#include "net/PlayerDataManager.h"
#include "protocol/lobby/Mission.h"
#include "protocol/lobby/Reward.h"

using namespace protocol::frontend::lobby;
using Brenvik::Dalmora::Table::MissionBaseTable;

bool IsReached(const AcNetData_MissionInfo& mission)
{
    auto const row = MissionBaseTable::Instance().GetData(mission._missionDataId);
    return row && mission._missionCount >= row->MissionCompleteValue;
}

void SendPacket_req_missionList(ResultCallback callback)
{
    AcNetData_CSReq_MissionList const request;
    AcNetFacade::Instance().Ask<AcNetData_SCRes_MissionList>(request, callback, [](auto& answer) {
        auto& missions = AcUserInfo::Instance()._missionInfoList;
        if (missions)
            KeepHeld(*missions, answer._missionInfoList);
        missions = answer._missionInfoList;
        for (auto& mission : *missions)
            mission->_noticePopUp = IsReached(*mission); // that is no news
    });
}

// A claimed mission gives way to its follow-up, the last of a row stays. Screens that still hold one see its values.
static void TakeMission(
    const std::shared_ptr<AcNetData_MissionInfo>& news, std::vector<std::shared_ptr<AcNetData_MissionInfo>>& missions)
{
    auto const found = std::ranges::find_if(missions, [&](auto& mission) { return mission->_uId == news->_uId; });
    if (found == missions.end())
        return missions.push_back(news);
    auto const held = *found;
    if (news->_missionComplete && !news->_endMission)
        missions.erase(found);
    held->_missionCount = news->_missionCount;
    held->_missionComplete = news->_missionComplete;
}

static void TakeReward(AcNetData_SCRes_MissionRewardAcquire& answer)
{
    if (auto& missions = AcUserInfo::Instance()._missionInfoList) {
        for (auto& news : answer._missionChangeInfoList)
            TakeMission(news, *missions);
        PlayerDataManager::Instance().CheckMissionComplete();
    }
    TakeItems(answer);
}

void AskForNewMissions()
{
    SendPacket_req_missionList({&AcNetFacade::Instance(), [](eGameResult) {
                                    PlayerDataManager::Instance().CheckMissionComplete();
                                    Announce(MissionsBeganAnew{});
                                }});
}

void SendPacket_req_missionRewardAcquire(int missionDataId, ClaimCallback callback)
{
    AcNetData_CSReq_MissionRewardAcquire request;
    request._missionDataId = missionDataId;
    AcNetFacade::Instance().Order<AcNetData_SCRes_MissionRewardAcquire>(
        request,
        [callback](auto& answer) { callback(answer._result, answer._missionDataId, answer._itemAcquireInfoList); },
        TakeReward);
}

void SendPacket_req_missionRefresh()
{
    AcNetData_CSReq_MissionRefresh request;
    AcNetFacade::Instance().Tell(request);
}

void SendPacket_req_shareRewardInfo(ResultCallback callback)
{
    AcNetData_CSReq_ShareRewardInfo const request;
    AcNetFacade::Instance().Ask<AcNetData_SCRes_ShareRewardInfo>(
        request, callback, [](auto& answer) { AcUserInfo::Instance()._shareRewardInfo = answer._shareRewardInfo; });
}

void SendPacket_req_shareRewardAcquire(int missionDataId, ResultCallback callback)
{
    AcNetData_CSReq_ShareRewardAcquire request;
    request._missionDataId = missionDataId;
    AcNetFacade::Instance().Order<AcNetData_SCRes_ShareRewardAcquire>(request, callback, [](auto& answer) {
        if (auto& shared = AcUserInfo::Instance()._shareRewardInfo)
            shared->_receiveRewardDataIdList.push_back(answer._missionDataId);
        PlayerDataManager::Instance().CheckMissionComplete();
    });
}
