#include "engine/After.h"
#include "engine/Layout.h"
#include "engine/Tween.h"
#include "foundation/SceneSingleton.h"
#include "net/PlayerDataManager.h"
#include "progression/missions/MissionSlot.h"
#include "protocol/lobby/Mission.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

namespace {
// Comes down for a moment and tells of a mission that has just been finished. A press sends it away.
class MissionAlertSlot final : public Component {
public:
    void Start() override
    {
        _button->OnClick(this, [this] { sequence.Complete(); });
    }

    void SetSlot(const AcNetData_MissionInfo& info, std::function<void()> next)
    {
        Object().SetActive(true);
        if (auto const row = Table::MissionBaseTable::Instance().GetData(info._missionDataId))
            _texts.Show(*row, info._missionCount);
        float const away = Object().size.y;
        Object().position.y = away;
        sequence = Tween::Sequence()
                       .Append(Tween::PositionY(&Object(), 0, 0.2f))
                       .Wait(2)
                       .Append(Tween::PositionY(&Object(), away, 0.2f))
                       .Then(this, [this, next = std::move(next)] {
                           Object().SetActive(false);
                           next();
                       });
    }

private:
    MissionTexts _texts{this};
    Field<Button> _button{this, "_button"};
    Tween sequence;
};
Registered<MissionAlertSlot> const registerMissionAlertSlot{"MissionAlertSlot"};

// Finished missions wait here for the toast, one after the other. At a Teen Patti table, the points event tells of its
// tiers itself.
class MissionAlertManager final : public Orvo::SceneSingleton<MissionAlertManager> {
public:
    bool IsGlobal() const override { return false; }

    void Awake() override
    {
        SceneSingleton::Awake();
        After<protocol::frontend::lobby::AcNetData_SCNotify_MissionInfoUpdate>().Add(
            this, [this](auto&) { TakeMissions(); });
    }

private:
    void TakeMissions()
    {
        bool const isEventShown = UIManager::Instance().IsActiveSelf(eGameUI::InGame_UI);
        std::erase_if(PlayerDataManager::Instance().missionQueue, [&](auto& mission) {
            if (isEventShown && Table::MissionBaseTable::Instance().IsTier(mission->_missionDataId))
                return false;
            missionQueue.push_back(mission);
            return true;
        });
        OnAlert();
    }

    void OnAlert()
    {
        if (_slot->Object().Active() || missionQueue.empty())
            return;
        auto const mission = missionQueue.front();
        missionQueue.pop_front();
        _slot->SetSlot(*mission, [this] { OnAlert(); });
    }

    Field<MissionAlertSlot> _slot{this, "_slot"};
    std::deque<std::shared_ptr<AcNetData_MissionInfo>> missionQueue;
};
Registered<MissionAlertManager> const registerMissionAlertManager{"MissionAlertManager"};
}

}
