/*
 * Lists the open missions and pays for them, once for completing and once for sharing. Both claims
 * look the mission up among those from OpenMissions, and the completion mark links them:
 * ClaimMission sets it and ClaimShared demands it, so the shared reward can only come second. Paid
 * shares are remembered by row id in the account's progress.
 */
#include "practice/Missions.h"
#include "data/tables/MissionBaseTable.h"
#include "practice/Answers.h"
#include "practice/Belongings.h"
#include "practice/PracticeServer.h"
#include "protocol/lobby/Mission.h"
#include "protocol/lobby/Reward.h"

using namespace protocol::frontend::lobby;
using namespace Brenvik::Dalmora::Table;
using enum eGameResult;

namespace practice {

static eGameResult Missions(Client& client, AcNetData_CSReq_MissionList&, AcNetData_SCRes_MissionList& answer)
{
    answer._missionInfoList = OpenMissions(*client.account);
    return RESULT_OK;
}

// A claimed mission makes way for the one that follows, the last of a row stays with its mark.
static eGameResult ClaimMission(
    Client& client, AcNetData_CSReq_MissionRewardAcquire& request, AcNetData_SCRes_MissionRewardAcquire& answer)
{
    answer._missionDataId = request._missionDataId;
    auto const row = MissionBaseTable::Instance().GetData(request._missionDataId);
    // The list is held in a variable because mission is an iterator into it. Its entries are
    // pointers, so the mark is set on the mission itself.
    auto const open = OpenMissions(*client.account);
    auto const mission =
        std::ranges::find_if(open, [&](auto& mission) { return mission->_missionDataId == request._missionDataId; });
    if (!row || mission == open.end())
        return RESULT_NOTEXIST;
    // The mark stops a second payment, and the count must have reached the goal: with a goal of 5,
    // a count of 4 fails and 5 passes.
    if ((*mission)->_missionComplete || (*mission)->_missionCount < row->MissionCompleteValue)
        return RESULT_FAIL;
    (*mission)->_missionComplete = true;
    // The finished mission comes first in the list of changes and its successor after it. A
    // follow-up id of 0 means that there is none.
    answer._missionChangeInfoList = {*mission};
    if (row->FollowUpMissionId)
        answer._missionChangeInfoList.push_back(AddMission(*client.account, row->FollowUpMissionId));
    Belongings belongings{client};
    belongings.Give(row->MissionRewardItemId, row->MissionRewardItemValue);
    belongings.Fill(answer);
    // Saved last, so that the mark, the follow-up mission and the reward are written together.
    client.server.accounts.Save();
    return RESULT_OK;
}

static eGameResult Shared(Client& client, AcNetData_CSReq_ShareRewardInfo&, AcNetData_SCRes_ShareRewardInfo& answer)
{
    answer._shareRewardInfo._uId = client.account->user._uId;
    answer._shareRewardInfo._receiveRewardDataIdList = client.account->progress.sharedMissions;
    return RESULT_OK;
}

static eGameResult ClaimShared(
    Client& client, AcNetData_CSReq_ShareRewardAcquire& request, AcNetData_SCRes_ShareRewardAcquire& answer)
{
    auto& shared = client.account->progress.sharedMissions;
    auto const row = MissionBaseTable::Instance().GetData(request._missionDataId);
    auto const open = OpenMissions(*client.account);
    bool const isClaimed = std::ranges::any_of(open,
        [&](auto& mission) { return mission->_missionDataId == request._missionDataId && mission->_missionComplete; });
    // Four things stop the reward: an unknown mission, a row that gives nothing for sharing, a
    // mission not yet claimed, and an id that is already among the shared ones.
    if (!row || !row->ShareRewardOnOff || !isClaimed || std::ranges::count(shared, row->Id))
        return RESULT_FAIL;
    // Noted before the reward is given, so a repeated request finds the id and is refused.
    shared.push_back(row->Id);
    answer._missionDataId = row->Id;
    Belongings belongings{client};
    belongings.Give(row->ShareRewardItemId, row->ShareRewardItemValue);
    // The changed belongings are told apart from the answer, in which only the mission id is set.
    belongings.TellChanges();
    return RESULT_OK;
}

static Answers const missionAnswers{
    Missions, ClaimMission, Shared, ClaimShared, Ignore<AcNetData_CSReq_MissionRefresh>};

}
