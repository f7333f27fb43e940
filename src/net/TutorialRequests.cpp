#include "net/TutorialRequests.h"
#include "net/AcNetFacade.h"
#include "net/AcNetResultExecute.h"
#include "net/AcUserInfo.h"
#include "protocol/lobby/Tutorial.h"

using namespace protocol::frontend::lobby;
using enum eGameResult;

// To the caller every answer counts as success: a login does not end because of the tutorial.
void SendPacket_req_tutorialCompleteInfo(ResultCallback callback)
{
    using Answer = AcNetData_SCRes_TutorialCompleteInfo;
    AcNetData_CSReq_TutorialCompleteInfo const request;
    auto const tell = [callback](Answer& answer) {
        callback(answer._result == RESULT_NETWORKERROR ? RESULT_NETWORKERROR : RESULT_OK);
    };
    AcNetFacade::Instance().Ask<Answer>(
        request, tell, [](Answer& answer) { AcUserInfo::Instance()._tutorialCompleteInfo = answer; });
}

static void Claim(int step, std::vector<int>& reached, std::vector<int>& claimed)
{
    std::erase(reached, step);
    claimed.push_back(step);
}

// Without an answer nobody knows whether it was paid. The next login tells; until then it is not asked for again.
static void LeaveForNow(eGameResult result, int step, std::vector<int>& reached)
{
    if (IsUnanswered(result))
        std::erase(reached, step);
}

void SendPacket_req_tutorialBaseRewardAcquire(int tutorialBaseDataId, ClaimCallback callback)
{
    AcNetData_CSReq_TutorialBaseRewardAcquire request;
    request._tutorialBaseDataId = tutorialBaseDataId;
    AcNetFacade::Instance().Order<AcNetData_SCRes_TutorialBaseRewardAcquire>(
        request,
        [=](auto& answer) {
            LeaveForNow(answer._result, tutorialBaseDataId,
                AcUserInfo::Instance()._tutorialCompleteInfo._tutorialEnableCompleteBaseIdList);
            callback(answer._result, answer._tutorialBaseDataId, answer._itemAcquireInfoList);
        },
        [](auto& answer) {
            auto& progress = AcUserInfo::Instance()._tutorialCompleteInfo;
            Claim(answer._tutorialBaseDataId, progress._tutorialEnableCompleteBaseIdList,
                progress._tutorialCompleteBaseIdList);
            TakeItems(answer);
        });
}

void SendPacket_req_tutorialDururarRewardAcquire(int tutorialDururarDataId, ClaimCallback callback)
{
    AcNetData_CSReq_TutorialDururarRewardAcquire request;
    request._tutorialDururarDataId = tutorialDururarDataId;
    AcNetFacade::Instance().Order<AcNetData_SCRes_TutorialDururarRewardAcquire>(
        request,
        [=](auto& answer) {
            LeaveForNow(answer._result, tutorialDururarDataId,
                AcUserInfo::Instance()._tutorialCompleteInfo._tutorialEnableCompleteDururarIdList);
            callback(answer._result, answer._tutorialDururarDataId, answer._itemAcquireInfoList);
        },
        [](auto& answer) {
            auto& progress = AcUserInfo::Instance()._tutorialCompleteInfo;
            Claim(answer._tutorialDururarDataId, progress._tutorialEnableCompleteDururarIdList,
                progress._tutorialCompleteDururarIdList);
            TakeItems(answer);
        });
}
