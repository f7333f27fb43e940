/*
 * Sends the requests of the post box and applies their answers to the box in the client state. The
 * last argument of each request takes over what an answer brings, while the caller's callback is
 * wrapped so that a refused post leaves the box before the caller hears of it. The box may not
 * have been loaded yet, so whatever changes a single post looks for it first.
 */
#include "net/PostRequests.h"
#include "net/AcNetFacade.h"
#include "net/AcUserInfo.h"
#include "net/HeldRecords.h"
#include "protocol/lobby/Post.h"

using namespace protocol::frontend::lobby;

void SendPacket_req_postBoxInfo(ResultCallback callback)
{
    AcNetData_CSReq_PostBoxInfo const request;
    AcNetFacade::Instance().Ask<AcNetData_SCRes_PostBoxInfo>(request, callback, [](auto& answer) {
        // Ascending by registration date. The sort is stable, so posts with equal dates keep the
        // order of the answer.
        std::ranges::stable_sort(answer._postBoxInfo._postList, {}, [](auto& post) { return post->_regDate; });
        auto& postBox = AcUserInfo::Instance()._netData_postbox;
        // This needs the old list and the new one side by side, so it has to come before the
        // assignment below.
        if (postBox)
            KeepHeld(postBox->_postList, answer._postBoxInfo._postList);
        postBox = answer._postBoxInfo;
    });
}

static void RemovePost(const std::string& postUId)
{
    if (auto& postBox = AcUserInfo::Instance()._netData_postbox)
        std::erase_if(postBox->_postList, [&](auto& post) { return post->_uId == postUId; });
}

// A refusal does not name the post, so only whoever still waits knows which one has expired or was gone already.
static bool IsGone(eGameResult result)
{
    return result == eGameResult::RESULT_NOTEXIST || result == eGameResult::RESULT_POST_DATEEXPIRE;
}

static auto OrForget(const std::string& postUId, auto tell)
{
    // The id is copied into the handler, because the answer comes after the caller's reference may
    // have ended.
    return [postUId, tell](auto& answer) {
        // Removed before the caller is told, so a callback that draws the box again no longer
        // finds the post.
        if (IsGone(answer._result))
            RemovePost(postUId);
        tell(answer);
    };
}

static auto TellResult(ResultCallback callback)
{
    // Turns a callback that wants only the result into one that accepts a whole answer, which is
    // what OrForget calls.
    return [callback](auto& answer) { callback(answer._result); };
}

void SendPacket_req_postItemAcquire(const std::string& postUId, AcquireCallback callback)
{
    AcNetData_CSReq_PostItemAcquire request;
    request._postUId = postUId;
    AcNetFacade::Instance().Order<AcNetData_SCRes_PostItemAcquire>(
        request, OrForget(postUId, TellGain(callback)), [](auto& answer) {
            // The post is taken out by the id in the answer, and the items it held go to the
            // client state in the same step.
            RemovePost(answer._acquirePostUId);
            TakeItems(answer);
        });
}

void SendPacket_req_postRemove(const std::string& postUId, ResultCallback callback)
{
    AcNetData_CSReq_PostRemove request;
    request._postUId = postUId;
    AcNetFacade::Instance().Order<AcNetData_SCRes_PostRemove>(
        request, OrForget(postUId, TellResult(callback)), [](auto& answer) { RemovePost(answer._postUId); });
}

static void MarkRead(AcNetData_SCRes_PostRead& answer)
{
    auto& postBox = AcUserInfo::Instance()._netData_postbox;
    if (!postBox)
        return;
    auto const post =
        std::ranges::find_if(postBox->_postList, [&](auto& post) { return post->_uId == answer._postUId; });
    // An answer for a post that has left the box in the meantime changes nothing.
    if (post != postBox->_postList.end())
        (*post)->_postRead = true;
}

void SendPacket_req_postRead(const std::string& postUId, ResultCallback callback)
{
    AcNetData_CSReq_PostRead request;
    request._postUId = postUId;
    AcNetFacade::Instance().Ask<AcNetData_SCRes_PostRead>(request, OrForget(postUId, TellResult(callback)), MarkRead);
}
