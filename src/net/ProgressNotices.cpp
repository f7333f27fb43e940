/*
 * Applies the server's notices of progress to the client state and starts what follows from them:
 * alerts, the mission badge, a request for new missions or the claim of a tutorial gift. A handler
 * returns false where it leaves the state as it was, such as for a failed notice or a step already
 * known. The handlers take effect once RegisterProgressNotices has given them to the dispatcher.
 */
#include "data/tables/TutorialBaseTable.h"
#include "net/AcNetPacket_dispatcher_lobby.h"
#include "net/AcUserInfo.h"
#include "net/MissionRequests.h"
#include "net/PlayerDataManager.h"
#include "net/TutorialRequests.h"
#include "protocol/lobby/Mission.h"

using namespace protocol::frontend::lobby;
using namespace Brenvik::Dalmora::Table;

// How far the player has come, in missions and in the tutorial.

// A mission is shown each time its count reaches the target, and again only after it has fallen below.
static void AlertIfReached(const std::shared_ptr<AcNetData_MissionInfo>& mission, bool isClaimed)
{
    bool const isReached = IsReached(*mission);
    // The flag remembers that the alert was queued. With a target of 10, a count going from 9 to
    // 10 queues one, another notice at 10 queues none, and a fall to 3 clears the flag for the
    // next time. A claimed mission keeps its flag even below the target.
    if (!mission->_noticePopUp && isReached) {
        mission->_noticePopUp = true;
        PlayerDataManager::Instance().AddMission(mission);
    } else if (mission->_noticePopUp && !isReached && !isClaimed)
        mission->_noticePopUp = false;
}

static bool NotifyMissionInfoUpdate(AcNetData_SCNotify_MissionInfoUpdate& notice)
{
    auto& missions = AcUserInfo::Instance()._missionInfoList;
    if (notice._result != eGameResult::RESULT_OK || !missions)
        return false;
    // Set by a mission not held yet or by a count that fell, say from 7 to 0. However many there
    // are, the new missions are asked for once, after the loop.
    bool isAnew = false;
    for (auto& news : notice._missionUpdateList) {
        auto const found = std::ranges::find_if(*missions, [&](auto& mission) { return mission->_uId == news->_uId; });
        if (found == missions->end()) {
            missions->push_back(news);
            isAnew = true;
            continue;
        }
        // The held record is changed in place. Replacing it would lose its alert flag and leave
        // the alert queue with an outdated copy.
        auto const held = *found;
        // Compared before the next line overwrites the old count.
        isAnew |= news->_missionCount < held->_missionCount;
        held->_missionCount = news->_missionCount;
        held->_missionComplete = news->_missionComplete;
        AlertIfReached(held, news->_missionComplete);
    }
    if (isAnew)
        AskForNewMissions();
    PlayerDataManager::Instance().CheckMissionComplete();
    return true;
}

static bool Reach(int step, std::vector<int>& reached)
{
    // Each step is kept once, so a repeated notice neither grows the list nor claims the gift
    // again.
    if (std::ranges::count(reached, step))
        return false;
    reached.push_back(step);
    return true;
}

// The mascot hands over some of the gifts; the others are claimed without a word.
static bool NotifyTutorialBaseEnableComplete(AcNetData_SCNotify_TutorialBaseEnableComplete& notice)
{
    int const step = notice._tutorialBaseDataId;
    if (!Reach(step, AcUserInfo::Instance()._tutorialCompleteInfo._tutorialEnableCompleteBaseIdList))
        return false;
    auto const row = TutorialBaseTable::Instance().GetData(step);
    // A step without a row stays recorded as reached, but nothing is claimed for it.
    if (row && row->DururarAction == "None")
        SendPacket_req_tutorialBaseRewardAcquire(step);
    return true;
}

static bool NotifyTutorialDururarEnableComplete(AcNetData_SCNotify_TutorialDururarEnableComplete& notice)
{
    return Reach(notice._tutorialDururarDataId,
        AcUserInfo::Instance()._tutorialCompleteInfo._tutorialEnableCompleteDururarIdList);
}

void AcNetPacket_dispatcher_lobby::RegisterProgressNotices()
{
    Register(NotifyMissionInfoUpdate, NotifyTutorialBaseEnableComplete, NotifyTutorialDururarEnableComplete);
}
