#include "net/RewardRequests.h"
#include "net/AcNetFacade.h"
#include "net/AcUserInfo.h"
#include "protocol/lobby/Mission.h"
#include "protocol/lobby/Post.h"
#include "protocol/lobby/Reward.h"
#include "protocol/lobby/Tutorial.h"

using namespace protocol::frontend::lobby;
using enum eGameResult;

void SendPacket_req_postBoxInfo(ResultCallback callback)
{
    AcNetData_CSReq_PostBoxInfo const request;
    AcNetFacade::Instance().Ask<AcNetData_SCRes_PostBoxInfo>(request, callback, [](auto& answer) {
        std::ranges::stable_sort(answer._postBoxInfo._postList, {}, [](auto& post) { return post->_regDate; });
        AcUserInfo::Instance()._netData_postbox = answer._postBoxInfo;
    });
}

void SendPacket_req_missionList(ResultCallback callback)
{
    AcNetData_CSReq_MissionList const request;
    AcNetFacade::Instance().Ask<AcNetData_SCRes_MissionList>(
        request, callback, [](auto& answer) { AcUserInfo::Instance()._missionInfoList = answer._missionInfoList; });
}

void SendPacket_req_shareRewardInfo(ResultCallback callback)
{
    AcNetData_CSReq_ShareRewardInfo const request;
    AcNetFacade::Instance().Ask<AcNetData_SCRes_ShareRewardInfo>(
        request, callback, [](auto& answer) { AcUserInfo::Instance()._shareRewardInfo = answer._shareRewardInfo; });
}

// Whatever the server answers is the progress; to the caller that counts as success.
void SendPacket_req_tutorialCompleteInfo(ResultCallback callback)
{
    using Answer = AcNetData_SCRes_TutorialCompleteInfo;
    AcNetData_CSReq_TutorialCompleteInfo const request;
    AcNetFacade::Instance().Ask<Answer>(request, [callback](Answer& answer) {
        if (answer._result == RESULT_NETWORKERROR)
            return callback(RESULT_NETWORKERROR);
        AcUserInfo::Instance()._tutorialCompleteInfo = answer;
        callback(RESULT_OK);
    });
}
