/*
 * Compares the last rewarded level with the reward table, and lets AdvertisementManager show a
 * film and claim the next level. ShowAd passes it three functions: the request that claims, the
 * one that reads where the player stands, and the one that takes the result.
 */
#include "social/AdvertLadder.h"
#include "data/tables/ItemBaseTable.h"
#include "net/AcNetResultExecute.h"
#include "net/AcUserInfo.h"
#include "net/AdvertisementManager.h"
#include "ui/text/ConvertNumber.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

// With a maxLevel of 5, level 4 still leaves one to earn and level 5 none.
bool AdvertLadder::IsOpen()
{
    return AcUserInfo::ADRewardLastRewardLevel() < Table::GameAdRewardTable::Instance().maxLevel;
}

// Handed over as a function and not as a value, so the stand can be read at the moment it is
// needed.
static AdvertisementManager::Reward::Stand StandOfLadder()
{
    auto const& user = AcUserInfo::User();
    return {user._aDRewardLastRewardLevel, user._aDRewardLastUpdateDateTime};
}

// A refusal is told and leaves the windows as they are. After a success an open ladder window must
// be refreshed by hand, as it does not watch the level.
static void ShowLadder(eGameResult result, std::int64_t)
{
    if (result != eGameResult::RESULT_OK)
        return TellRefusal(result, Wish::Collect);
    auto& windows = UIManager::Instance();
    if (windows.IsActiveSelf(eGameUI::ADAchieve_UI))
        windows.GetUIWindow(eGameUI::ADAchieve_UI).Refresh();
    else
        windows.OpenUI(eGameUI::ADAchieve_UI);
}

void AdvertLadder::ShowAd()
{
    AdvertisementManager::Instance().ShowAd({SendPacket_req_aDRewardRewardAcquire, StandOfLadder, ShowLadder});
}

std::string AdvertLadder::RewardText(const Table::GameAdRewardTableData& level, const Text& text)
{
    auto const item = Table::ItemBaseTable::Instance().GetData(level.RewardItemId);
    // An item that is not in the table counts as TYPE_NONE, so the reward still gets a text and no
    // null is read.
    return ConvertNumber::GetItemNumber(
        item ? item->ItemType : eItemType::TYPE_NONE, level.RewardValue, static_cast<int>(text.fontSize), true);
}

}
