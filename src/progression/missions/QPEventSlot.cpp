/*
 * Shows one tier of the points event and collects its two rewards, one for reaching it and one for
 * sharing it. SetSlot must come first, since RefreshSlot and both claims read the tier it stores.
 * RefreshSlot then draws the state from the client's records, and runs again after each claim made
 * from the slot that succeeds. Sharing goes from Share through FacebookManager to ClaimShared.
 */
#include "progression/missions/QPEventSlot.h"
#include "data/AssetBundleManager.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "engine/Layout.h"
#include "foundation/Format.h"
#include "net/AcNetFacade.h"
#include "net/AcNetResultExecute.h"
#include "net/AcUserInfo.h"
#include "net/FacebookManager.h"
#include "net/IfOpen.h"
#include "net/MissionRequests.h"
#include "progression/missions/PlayerMissions.h"
#include "progression/RewardText.h"
#include "ui/TellPlayer.h"
#include "ui/text/ConvertNumber.h"
#include "ui/UIManager.h"
#include "ui/UnderOverlay.h"

namespace Brenvik::Dalmora {

static Registered<QPEventSlot> const registerQPEventSlot{"QPEventSlot"};

using Table::Sentence;

void QPEventSlot::Start()
{
    _getButton->OnClick(this, [this] { Claim(); });
    _shareButton->OnClick(this, [this] { Share(); });
}

void QPEventSlot::SetSlot(const Table::MissionBaseTableData& tier)
{
    // Only the address is kept, so the row has to outlive the slot's use of it.
    data = &tier;
    for (auto& text : _betChip)
        text->SetText(ConvertNumber::GetChipNumber(tier.MissionCompleteValue));
    if (auto const item = Table::ItemBaseTable::Instance().GetData(tier.MissionRewardItemId))
        for (auto& text : _rewardQP)
            text->SetText(RewardText(*item, tier.MissionRewardItemValue));
    _extraReward->SetIndex(tier.ShareDescId);
    _extraRewardChip->SetString(
        Orvo::Format(Sentence(390006), ConvertNumber::GetChipNumber(tier.ShareRewardItemValue)));
}

static bool IsShared(const Table::MissionBaseTableData& tier)
{
    auto const& shared = AcUserInfo::Instance()._shareRewardInfo;
    // A tier without a share reward counts as shared, so claiming alone completes it. Without a
    // list of received rewards, the others count as not shared.
    return !tier.ShareRewardOnOff || (shared && std::ranges::count(shared->_receiveRewardDataIdList, tier.Id) > 0);
}

static bool IsLinked() { return AcUserInfo::User()._accountLinkType == eAccountLinkType::TYPE_FACEBOOK; }

void QPEventSlot::RefreshSlot()
{
    auto const info = FindMission(data->Id);
    // No record means not reached. Each flag below builds on the one before, so exactly one of
    // _disable, _get, _share and _complete is on.
    bool const isReached = info && info->_missionCount >= data->MissionCompleteValue;
    bool const isClaimed = isReached && info->_missionComplete;
    bool const isDone = isClaimed && IsShared(*data);
    _disable->SetActive(!isReached);
    _on->SetActive(isReached);
    _get->SetActive(isReached && !isClaimed);
    _share->SetActive(isClaimed && !isDone);
    // A guest's press opens the window for linking, so without that window the button would lead
    // nowhere.
    _shareButton->Object().SetActive(IsLinked() || UIManager::HasWindow(eGameUI::InviteFaceBook_UI));
    _complete->SetActive(isDone);
}

void QPEventSlot::Claim()
{
    auto const claimed = [this](eGameResult result, int, auto items) {
        if (result != eGameResult::RESULT_OK)
            return TellRefusal(result, Wish::Collect, EventClosed);
        RefreshSlot();
        TellReward(items);
    };
    SendPacket_req_missionRewardAcquire(data->Id, UnderOverlay{this, claimed});
}

// `rewarded` runs before the player is told.
static void ClaimShared(int tier, Ref<const Living> owner, std::function<void()> rewarded)
{
    auto const claimed = [rewarded = std::move(rewarded)](eGameResult result) {
        if (result != eGameResult::RESULT_OK)
            return TellRefusal(result, Wish::Collect, EventClosed);
        rewarded();
        TellPlayer(110099);
    };
    SendPacket_req_shareRewardAcquire(tier, UnderOverlay{owner, claimed});
}

// Only a linked account can share; a guest is asked to link first.
void QPEventSlot::Share()
{
    if (!IsLinked())
        return UIManager::Instance().OpenUI(eGameUI::InviteFaceBook_UI);
    auto const share = [this] {
        // Taken by value, as data may point to another tier by the time the sharing is over.
        int const tier = data->Id;
        Callback<> const shared{this, [this, tier] { ClaimShared(tier, this, [this] { RefreshSlot(); }); }};
        // Holds no pointer to the slot and gives AcNetFacade as the owner, so it doesn't depend on
        // this window. Instead of refreshing the slot, it opens the event's window.
        auto const sharedAtTable = [tier] {
            ClaimShared(tier, &AcNetFacade::Instance(), [] { UIManager::Instance().OpenUI(eGameUI::QPEvent_UI); });
        };
        FacebookManager::Instance().FaceBookShare(
            {.picture = AssetBundleManager::Instance().patchAddress + *_imageAdress}, shared, sharedAtTable);
    };
    IfOpen(eContentMainLockType::TYPE_MISSION, this, share, 0, EventClosed);
}

void QPEventSlot::TellReward(const std::vector<AcNetData_ItemAcquireInfo>& items) const
{
    // The first item of the answer counts; the table row stands in when the answer lists none.
    int const id = items.empty() ? data->MissionRewardItemId : items.front()._itemDataId;
    auto const item = Table::ItemBaseTable::Instance().GetData(id);
    if (!item)
        return;
    auto const count = items.empty() ? data->MissionRewardItemValue : items.front()._count;
    bool const isPoints = item->ItemType == eItemType::TYPE_QUOVAPOINT;
    // Points are told with their amount, any other item just by the name of its type.
    TellPlayer(Orvo::Format(Sentence(110098), isPoints ? RewardText(*item, count) : Sentence(item->ItemTypeNameId)));
}

}
