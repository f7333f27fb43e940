#include "data/tables/LocalizationSentenceTable.h"
#include "engine/After.h"
#include "engine/controls/Image.h"
#include "engine/Layout.h"
#include "foundation/Format.h"
#include "net/IfOpen.h"
#include "net/PlayerDataManager.h"
#include "progression/missions/PlayerMissions.h"
#include "progression/missions/QPEventSlot.h"
#include "startup/LoginManager.h"
#include "ui/AppEvent.h"
#include "ui/UIManager.h"
#include "ui/widgets/NotiButton.h"

namespace Brenvik::Dalmora {

namespace {
// How many hands the player has played for the points event, and what its tiers give.
class QPEventUI final : public UIWindow {
public:
    void Initialize() override
    {
        _tiers = Table::MissionBaseTable::Instance().GetTiers();
        std::size_t index = 0;
        for (auto& slot : _qpEventSlots) {
            bool const isUsed = index < _tiers.size();
            slot->Object().SetActive(isUsed);
            if (isUsed)
                slot->SetSlot(*_tiers[index++]);
        }
        index = 0;
        for (auto& mark : _marks) {
            bool const isUsed = ++index < _tiers.size();
            mark->SetActive(isUsed);
            if (isUsed)
                mark->position.x = MarkOf(index) * mark->Parent()->size.x;
        }
        _watches.WatchChanges(EventCount, [this](std::int64_t) { Refresh(); });
    }

    void Refresh() override
    {
        auto const count = EventCount();
        _currentTotalBetting->SetString(Orvo::Format(Table::Sentence(22320), count));
        if (Active())
            _gage->FillTo(Filled(count), 1);
        else
            _gage->fillAmount = Filled(count);
        for (std::size_t index = 0; index < std::min(_tiers.size(), _qpEventSlots.size()); ++index)
            _qpEventSlots[index].RefreshSlot();
    }

private:
    // Where the gauge stands when so many tiers are reached: three have their marks, others share it evenly.
    float MarkOf(std::size_t reached) const
    {
        static constexpr float gageTermValue[]{0, 0.192f, 0.562f, 1};
        return _tiers.size() + 1 == std::size(gageTermValue)
            ? gageTermValue[reached]
            : static_cast<float>(reached) / static_cast<float>(_tiers.size());
    }

    float Filled(std::int64_t count) const
    {
        auto const next = NextTier(_tiers, count);
        if (next == _tiers.size())
            return 1;
        auto const from = next ? _tiers[next - 1]->MissionCompleteValue : 0;
        auto const part = PartOf(count - from, _tiers[next]->MissionCompleteValue - from);
        return MarkOf(next) + part * (MarkOf(next + 1) - MarkOf(next));
    }

    Field<LocalizationText> _currentTotalBetting{this, "_currentTotalBetting"};
    Field<Image> _gage{this, "_gage"};
    FieldList<SceneObject> _marks{this, "_marks"}; // between the tiers
    FieldList<QPEventSlot> _qpEventSlots{this, "_qpEventSlots"};
    std::vector<const Table::MissionBaseTableData*> _tiers;
    WatchGroup _watches;
};
Registered<QPEventUI> const registerQPEventUI{"QPEventUI"};

// Leads to the event while the missions are open. Their answer may come after the lobby is there.
class QPEventButton final : public NotiButton {
public:
    void Start() override
    {
        _button->OnClick(this, [this] {
            Announce(AppEvent{"369EventMenu_Touch_Info"});
            auto const open = [] { UIManager::Instance().OpenUI(eGameUI::QPEvent_UI); };
            IfOpen(eContentMainLockType::TYPE_MISSION, this, open, 0, EventClosed);
        });
        _missions.Watch(
            [] { return LoginManager::Instance().IsMission; }, [this](bool areOpen) { Object().SetActive(areOpen); });
    }

    void OnEnable() override
    {
        disposalbles.Watch([] { return PlayerDataManager::Instance().isEventComplete; },
            [this](bool isNew) { _newIcon->SetActive(isNew); });
    }

private:
    Field<SceneObject> _newIcon{this, "_newIcon"};
    WatchGroup _missions; // also while the button is hidden
};
Registered<QPEventButton> const registerQPEventButton{"QPEventButton"};
}

}
