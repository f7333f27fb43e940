#include "engine/After.h"
#include "engine/controls/FlatScene.h"
#include "engine/input/Input.h"
#include "engine/Layout.h"
#include "engine/Tween.h"
#include "foundation/SceneSingleton.h"
#include "net/PlayerDataManager.h"
#include "progression/missions/MissionSlot.h"
#include "protocol/lobby/Mission.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

namespace {
// Whether nothing can be pressed where the toast would hang from the top, so far from the middle.
bool IsFree(const SceneObject& screen, const FlatScene& shown, Vec2 size, float fromMiddle)
{
    static constexpr float step = 50; // no button is smaller
    auto const top = screen.Area() * (Vec2{0.5f, 1} - screen.pivot);
    for (float x = -size.x / 2; x <= size.x / 2; x += step)
        for (float y = step / 2; y < size.y; y += step)
            if (Input::Listening(shown.Hit(screen.World().Point(top + Vec2{fromMiddle + x, -y}).Flat())))
                return false;
    return true;
}

// Comes down for a moment and tells of a mission that has just been finished. A press sends it away.
class MissionAlertSlot final : public Component {
public:
    void Start() override
    {
        _button->OnClick(this, [this] { sequence.Complete(); });
    }

    void SetSlot(const AcNetData_MissionInfo& info, std::function<void()> next)
    {
        FindPlace();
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
    // In the middle if it can be, or beside the button that leads back.
    void FindPlace()
    {
        static constexpr float backButton = 136;
        auto const& screen = *Object().Parent();
        FlatScene const shown{Application::Current().Root()};
        float const aside = (screen.Area().x - Object().size.x) / 2 - backButton;
        Object().position.x = 0;
        for (float const place : {0.f, -aside, aside})
            if (IsFree(screen, shown, Object().size, place)) {
                Object().position.x = place;
                return;
            }
    }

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
