/*
 * Plays a short showing of the points event's progress on a panel that is otherwise hidden. A
 * watch on EventCount leads to Counted, while Update takes reached tiers from PlayerDataManager's
 * missionQueue and leads to Reached. Both set the starting state with ShowTarget and then run
 * through Play, which ends whatever was playing. The count last shown is kept in
 * PlayerDataManager's currentTotalBet, not here, so it outlasts this component.
 */
#include "data/PlayerPrefsManager.h"
#include "data/ResourcesManager.h"
#include "engine/controls/Image.h"
#include "engine/Layout.h"
#include "engine/Tween.h"
#include "engine/Watch.h"
#include "net/PlayerDataManager.h"
#include "progression/missions/PlayerMissions.h"
#include "progression/RewardText.h"
#include "ui/text/ConvertNumber.h"
#include "ui/text/Numbering.h"

namespace Brenvik::Dalmora {

namespace {
// Beside the event's button at a table: comes up for a moment when a hand was counted, and longer when a tier is
// reached.
class QPEventArlam final : public Component {
public:
    void OnEnable() override
    {
        _panel->SetActive(false);
        auto const count = EventCount();
        auto& shown = PlayerDataManager::Instance().currentTotalBet;
        // Growth since the last showing is written to the hidden panel and noted as shown, so
        // Counted doesn't play it afterwards.
        if (!PlayerPrefsManager::Instance().isPlayMulti && shown < count) {
            ShowCount(count);
            shown = count;
        }
        _watches.Watch(EventCount, [this](std::int64_t now) { Counted(now); });
    }

    void OnDisable() override
    {
        _watches.Clear();
        // This can cut a showing off with the panel still up, which is why OnEnable hides it
        // first.
        sequence.Kill();
    }

    // A tier that was reached comes before the next count, and a later one takes its place.
    void Update() override
    {
        auto& queue = PlayerDataManager::Instance().missionQueue;
        if (queue.empty())
            return;
        auto const reached = queue.front();
        // Popped before the row is looked up, so a mission without a row can't hold up the queue.
        queue.pop_front();
        if (auto const tier = Table::MissionBaseTable::Instance().GetData(reached->_missionDataId))
            Reached(*tier, reached->_missionCount);
    }

private:
    void Counted(std::int64_t count)
    {
        auto& shown = PlayerDataManager::Instance().currentTotalBet;
        auto const tiers = Table::MissionBaseTable::Instance().GetTiers();
        auto const next = NextTier(tiers, count);
        // Nothing to play for a count already shown, or once the last tier is reached and there is
        // no next target.
        if (count <= shown || next == tiers.size())
            return;
        // The old count is where the bar starts. From 20 to 25 with a target of 50, it begins at
        // 0.4 and fills to 0.5.
        auto const before = std::exchange(shown, count);
        ShowReward(*tiers[next]);
        ShowTarget(tiers[next]->MissionCompleteValue, before);
        Play(2, [this, count, part = PartOf(count, tiers[next]->MissionCompleteValue)] {
            _gage->FillTo(part, 1);
            _currentTotalBetting->SetValue(count);
        });
    }

    void Reached(const Table::MissionBaseTableData& tier, std::int64_t count)
    {
        // Noting the count here makes Counted return for the same number, so it can't cut this
        // longer showing short.
        auto const before = std::exchange(PlayerDataManager::Instance().currentTotalBet, count);
        ShowReward(tier);
        // The count serves as its own target, so the bar ends full: from 40 to 50 it starts at
        // 0.8.
        ShowTarget(count, before);
        Play(4, [this, count] {
            _currentTotalBetting->SetValue(count);
            _gage->FillTo(1, 1).Then(this, [this] { _complete->SetActive(true); });
        });
    }

    void ShowCount(std::int64_t count)
    {
        auto const tiers = Table::MissionBaseTable::Instance().GetTiers();
        if (auto const next = NextTier(tiers, count); next < tiers.size())
            ShowTarget(tiers[next]->MissionCompleteValue, count);
    }

    void ShowTarget(std::int64_t target, std::int64_t count)
    {
        _maxValue->SetText("/" + ConvertNumber::GetChipNumber(target));
        _currentTotalBetting->FixValue(count);
        _gage->fillAmount = PartOf(count, target);
        _complete->SetActive(false);
    }

    void ShowReward(const Table::MissionBaseTableData& tier)
    {
        auto const item = Table::ItemBaseTable::Instance().GetData(tier.MissionRewardItemId);
        if (!item)
            return;
        _rewardQP->SetText(RewardText(*item, tier.MissionRewardItemValue));
        _itemIcon->sprite = ResourcesManager::Instance().GetSprite(item->ItemIcon());
    }

    void Play(float hold, std::function<void()> endAction)
    {
        // An earlier sequence would go on scaling the same panel and hide it in the middle of the
        // new showing.
        sequence.Kill();
        _panel->scale = {};
        _panel->SetActive(true);
        sequence = Tween::Sequence()
                       .Append(Tween::Scale(_panel, 1, 1).Ease(Easing::OutBounce))
                       .Call(this, std::move(endAction))
                       .Wait(hold)
                       .Append(Tween::Scale(_panel, 0, 0.5f).Ease(Easing::InOutBack))
                       .Then(this, [this] { _panel->SetActive(false); });
    }

    Field<Numbering> _currentTotalBetting{this, "_currentTotalBetting"};
    Field<Text> _maxValue{this, "_maxValue"}, _rewardQP{this, "_rewardQP"};
    Field<Image> _gage{this, "_gage"}, _itemIcon{this, "_itemIcon"};
    Field<SceneObject> _panel{this, "_panel"}, _complete{this, "_complete"};
    Tween sequence;
    WatchGroup _watches;
};
Registered<QPEventArlam> const registerQPEventArlam{"QPEventArlam"};
}

}
