/*
 * Shows one mission with its progress and lets the player collect its reward. SetSlot keeps the
 * player's record and the table row together and watches the record, so the button and the claimed
 * mark follow its count and flag. A press sends the claim; an OK answer first tells the reward and
 * then hands the slot to the follow-up mission, again through SetSlot.
 */
#include "progression/missions/MissionSlot.h"
#include "data/ResourcesManager.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "engine/Layout.h"
#include "foundation/Format.h"
#include "net/AcNetResultExecute.h"
#include "net/MissionRequests.h"
#include "progression/missions/PlayerMissions.h"
#include "progression/RewardText.h"
#include "ui/text/FontManager.h"
#include "ui/ToastManager.h"
#include "ui/UnderOverlay.h"

namespace Brenvik::Dalmora {

static Registered<MissionSlot> const registerMissionSlot{"MissionSlot"};

static void Write(Text& text, int sentence)
{
    FontManager::Instance().ConvertText(text, Table::Sentence(sentence), text.font);
}

void MissionTexts::Show(const Table::MissionBaseTableData& row, std::int64_t count)
{
    Write(*_name, row.MissionNameId);
    _missionCount->SetText(std::to_string(count) + "/" + std::to_string(row.MissionCompleteValue));
    // At least 1, so a row with target 0 never divides by zero. A count of 3 out of 4 fills 0.75
    // of the bar, and 6 out of 4 is capped at 1.
    auto const target = static_cast<float>(std::max<std::int64_t>(1, row.MissionCompleteValue));
    _progress->fillAmount = std::min(1.f, static_cast<float>(count) / target);
    auto const item = Table::ItemBaseTable::Instance().GetData(row.MissionRewardItemId);
    _itemIcon->Object().SetActive(item != nullptr);
    _itemCount->SetText(item ? RewardText(*item, row.MissionRewardItemValue) : "");
    if (item)
        _itemIcon->sprite = ResourcesManager::Instance().GetSprite(item->ItemIcon());
}

void MissionSlot::Start()
{
    _getButton->OnClick(this, [this] { Claim(); });
}

void MissionSlot::SetSlot(std::shared_ptr<AcNetData_MissionInfo> info, const Table::MissionBaseTableData& row)
{
    _info = std::move(info);
    _row = &row;
    Write(*_dec, row.MissionDescId);
    // The slot is used again for other missions, so the former watch has to go or two would write
    // to the same texts.
    disposable.Clear();
    disposable.Watch(
        [this] {
            return std::pair{_info->_missionCount, _info->_missionComplete};
        },
        [this](auto& state) {
            auto const [count, isClaimed] = state;
            _texts.Show(*_row, count);
            _getButton->Object().SetActive(count >= _row->MissionCompleteValue && !isClaimed);
            _complete->SetActive(isClaimed);
        });
}

void MissionSlot::Claim()
{
    auto const claimed = [this](eGameResult result, int, auto) {
        if (result != eGameResult::RESULT_OK)
            return TellRefusal(result, Wish::Collect);
        // This reads _row, which ShowFollowUp may replace. The other way round, the toast would
        // name the next mission's reward.
        TellReward();
        ShowFollowUp();
    };
    SendPacket_req_missionRewardAcquire(_info->_missionDataId, UnderOverlay{this, claimed});
}

void MissionSlot::TellReward() const
{
    auto const& sentences = Table::LocalizationSentenceTable::Instance();
    if (auto const item = Table::ItemBaseTable::Instance().GetData(_row->MissionRewardItemId))
        ToastManager::Instance().ShowToast(
            Orvo::Format(sentences.GetString(110098), NamedReward(*item, _row->MissionRewardItemValue)), 3);
}

void MissionSlot::ShowFollowUp()
{
    auto const next = Table::MissionBaseTable::Instance().GetData(_row->FollowUpMissionId);
    // Without a follow-up row, or without a record of it among the player's missions, the slot
    // stays on the claimed one.
    if (auto const info = next ? FindMission(next->Id) : nullptr)
        SetSlot(info, *next);
}

}
