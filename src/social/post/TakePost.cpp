/*
 * Takes the item of one post and shows the gain or the refusal. TakePost finds the item and, for a
 * boost, lets UseBoost come before the request; AskForItem sends it and deals with the answer.
 */
#include "social/post/TakePost.h"
#include "account_view/UseBoost.h"
#include "data/tables/ItemBaseTable.h"
#include "net/AcNetResultExecute.h"
#include "net/PostRequests.h"
#include "ui/open/OpenGachaResult.h"
#include "ui/UIManager.h"
#include "ui/UnderOverlay.h"

namespace Brenvik::Dalmora {

using Items = std::vector<AcNetData_ItemAcquireInfo>;

// Only a random box and a boost are shown here; other items are taken without a word.
static void ShowGain(const Table::ItemBaseTableData& item, const Items& gained)
{
    if (item.ItemType == eItemType::TYPE_RANDOMBOX)
        UIManager::Instance().OpenUI(OpenGachaResult{gained, item.ItemIcon()});
    else if (item.ItemType == eItemType::TYPE_BUFF)
        TellInUse(item.Id);
}

// Nothing is left that one could try again right now.
static bool Ends(eGameResult result)
{
    using enum eGameResult;
    return result == RESULT_OK || result == RESULT_NOTEXIST || result == RESULT_POST_DATEEXPIRE
        || result == RESULT_CONTENTLOCK;
}

static void AskForItem(const std::string& postUId, const Table::ItemBaseTableData& item, const Callback<>& ended)
{
    // The item is held by reference until the answer, so its table row has to stay in place that
    // long.
    auto const answer = [&item, ended](eGameResult result, const Items& gained) {
        // Comes first, so that a window closed by the callback is gone before the gain opens
        // another. RESULT_CONTENTLOCK ends it too, yet is still told as a refusal.
        if (Ends(result))
            ended();
        if (result == eGameResult::RESULT_OK)
            ShowGain(item, gained);
        else
            TellRefusal(result, Wish::Collect);
    };
    // Bound to the UI manager and not to the view, which the list may fill again or close in the
    // meantime.
    SendPacket_req_postItemAcquire(postUId, UnderOverlay{&UIManager::Instance(), answer});
}

void TakePost(const AcNetData_PostInfo& post, Callback<> ended)
{
    auto const item = Table::ItemBaseTable::Instance().GetData(post._itemDataId);
    if (!item)
        return;
    // The id is copied, because the post is only a reference and a question may come in between.
    auto const ask = [postUId = post._uId, item, ended] { AskForItem(postUId, *item, ended); };
    if (item->ItemType == eItemType::TYPE_BUFF)
        UseBoost(*item, &UIManager::Instance(), ask, 110106);
    else
        ask();
}

}
