#include "progression/missions/QPEventSlot.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "engine/Layout.h"
#include "foundation/Format.h"
#include "net/AcUserInfo.h"
#include "net/MissionRequests.h"
#include "progression/missions/PlayerMissions.h"
#include "progression/RewardText.h"
#include "ui/text/ConvertNumber.h"
#include "ui/UnderOverlay.h"

namespace Brenvik::Dalmora {

static Registered<QPEventSlot> const registerQPEventSlot{"QPEventSlot"};

static std::string Sentence(int id) { return Table::LocalizationSentenceTable::Instance().GetString(id); }

void QPEventSlot::Start()
{
    _getButton->OnClick(this, [this] { Claim(); });
}

void QPEventSlot::SetSlot(const Table::MissionBaseTableData& tier)
{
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
    return !tier.ShareRewardOnOff || (shared && std::ranges::count(shared->_receiveRewardDataIdList, tier.Id) > 0);
}

void QPEventSlot::RefreshSlot()
{
    auto const info = FindMission(data->Id);
    bool const isReached = info && info->_missionCount >= data->MissionCompleteValue;
    bool const isClaimed = isReached && info->_missionComplete;
    bool const isDone = isClaimed && IsShared(*data);
    _disable->SetActive(!isReached);
    _on->SetActive(isReached);
    _get->SetActive(isReached && !isClaimed);
    _share->SetActive(isClaimed && !isDone);
    _complete->SetActive(isDone);
}

void QPEventSlot::Claim()
{
    auto const claimed = [this](eGameResult result, int, auto items) {
        if (result == eGameResult::RESULT_CONTENTLOCK)
            TellPlayer(EventClosed);
        if (result != eGameResult::RESULT_OK)
            return;
        RefreshSlot();
        TellReward(items);
    };
    SendPacket_req_missionRewardAcquire(data->Id, UnderOverlay{this, claimed});
}

void QPEventSlot::TellReward(const std::vector<AcNetData_ItemAcquireInfo>& items) const
{
    int const id = items.empty() ? data->MissionRewardItemId : items.front()._itemDataId;
    auto const item = Table::ItemBaseTable::Instance().GetData(id);
    if (!item)
        return;
    auto const count = items.empty() ? data->MissionRewardItemValue : items.front()._count;
    bool const isPoints = item->ItemType == eItemType::TYPE_QUOVAPOINT;
    TellPlayer(Orvo::Format(Sentence(110098), isPoints ? RewardText(*item, count) : Sentence(item->ItemTypeNameId)));
}

}
