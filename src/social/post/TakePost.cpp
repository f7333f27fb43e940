#include "social/post/TakePost.h"
#include "account_view/UseBoost.h"
#include "data/tables/ItemBaseTable.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "foundation/Format.h"
#include "net/AcNetResultExecute.h"
#include "net/PostRequests.h"
#include "ui/open/OpenGachaResult.h"
#include "ui/TellPlayer.h"
#include "ui/UIManager.h"
#include "ui/UnderOverlay.h"

namespace Brenvik::Dalmora {

using Items = std::vector<AcNetData_ItemAcquireInfo>;

static void ShowGain(const Table::ItemBaseTableData& item, const Items& gained)
{
    if (item.ItemType == eItemType::TYPE_RANDOMBOX)
        UIManager::Instance().OpenUI(OpenGachaResult{gained, item.ItemIcon()});
    else if (item.ItemType == eItemType::TYPE_BUFF) {
        auto const& sentences = Table::LocalizationSentenceTable::Instance();
        TellPlayer(Orvo::Format(sentences.GetString(110084), sentences.GetString(item.ItemNameId)));
    }
}

static void AskForItem(const std::string& postUId, const Table::ItemBaseTableData& item, const Callback<>& answered)
{
    auto const answer = [&item, answered](eGameResult result, const Items& gained) {
        answered();
        if (result == eGameResult::RESULT_OK)
            ShowGain(item, gained);
        else
            TellRefusal(result, Wish::Collect);
    };
    SendPacket_req_postItemAcquire(postUId, UnderOverlay{&UIManager::Instance(), answer});
}

void TakePost(const AcNetData_PostInfo& post, Callback<> answered)
{
    auto const item = Table::ItemBaseTable::Instance().GetData(post._itemDataId);
    if (!item)
        return;
    auto const ask = [postUId = post._uId, item, answered] { AskForItem(postUId, *item, answered); };
    if (item->ItemType == eItemType::TYPE_BUFF)
        UseBoost(*item, &UIManager::Instance(), ask, 110106);
    else
        ask();
}

}
