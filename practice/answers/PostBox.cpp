/*
 * Serves the player's post: listing, reading, removing, and taking the item that comes with a
 * letter. All handlers work on the list of posts in the account's progress, and all but the
 * listing find their letter by uid through FindPost. Reading only marks a letter, while taking
 * uses it up.
 */
#include "practice/PostBox.h"
#include "data/tables/ItemBaseTable.h"
#include "practice/Answers.h"
#include "practice/Belongings.h"
#include "practice/Boosts.h"
#include "practice/PracticeServer.h"
#include "protocol/lobby/Post.h"

using namespace protocol::frontend::lobby;
using Brenvik::Dalmora::Table::ItemBaseTable;
using enum eGameResult;

namespace practice {

static eGameResult PostBox(Client& client, AcNetData_CSReq_PostBoxInfo&, AcNetData_SCRes_PostBoxInfo& answer)
{
    answer._postBoxInfo._postList = client.account->progress.posts;
    return RESULT_OK;
}

// Hands out the shared pointer itself, or null if no uid matches. Callers can thus erase by it and
// go on using the letter after it has left the list.
static std::shared_ptr<AcNetData_PostInfo> FindPost(Client& client, const std::string& postUId)
{
    auto const& posts = client.account->progress.posts;
    auto const post = std::ranges::find_if(posts, [&](auto& post) { return post->_uId == postUId; });
    return post == posts.end() ? nullptr : *post;
}

static eGameResult TakePost(
    Client& client, AcNetData_CSReq_PostItemAcquire& request, AcNetData_SCRes_PostItemAcquire& answer)
{
    answer._acquirePostUId = request._postUId;
    auto const post = FindPost(client, request._postUId);
    if (!post)
        return RESULT_NOTEXIST;
    // The letter leaves the list before its date is looked at, so an expired one goes too. The
    // local pointer keeps it alive for the steps below.
    std::erase(client.account->progress.posts, post);
    // Only the limited type can expire. The comparison is strict, so a letter that ends at this
    // very moment still counts.
    if (post->_periodType == ePostPeriodType::TYPE_LIMITED && post->_endDate < client.server.Date())
        return RESULT_POST_DATEEXPIRE;
    Belongings belongings{client};
    // Give gets the count that StartBoosts returns and not the letter's own, so StartBoosts
    // decides how many pieces reach the belongings.
    belongings.Give(post->_itemDataId, StartBoosts(client, post->_itemDataId, post->_itemCount));
    belongings.Fill(answer);
    client.server.accounts.Save();
    return RESULT_OK;
}

static eGameResult RemovePost(Client& client, AcNetData_CSReq_PostRemove& request, AcNetData_SCRes_PostRemove& answer)
{
    answer._postUId = request._postUId;
    // For an unknown uid FindPost gives null, which equals no letter in the list. Nothing is
    // erased then, and the count of 0 becomes RESULT_NOTEXIST.
    auto const isGone = std::erase(client.account->progress.posts, FindPost(client, request._postUId));
    client.server.accounts.Save();
    return isGone ? RESULT_OK : RESULT_NOTEXIST;
}

static eGameResult ReadPost(Client& client, AcNetData_CSReq_PostRead& request, AcNetData_SCRes_PostRead& answer)
{
    answer._postUId = request._postUId;
    auto const post = FindPost(client, request._postUId);
    if (!post)
        return RESULT_NOTEXIST;
    post->_postRead = true;
    client.server.accounts.Save();
    return RESULT_OK;
}

static Answers const postAnswers{PostBox, TakePost, RemovePost, ReadPost};

}
