/*
 * Opens the roulette window and keeps a mark on its button while a spin can be had for free or
 * with a coupon. The click is announced before the lock is checked, so a press on a locked
 * roulette is announced as well.
 */
#include "engine/After.h"
#include "engine/Layout.h"
#include "net/IfOpen.h"
#include "progression/minigames/FreeSpin.h"
#include "ui/AppEvent.h"
#include "ui/UIManager.h"
#include "ui/widgets/NotiButton.h"

namespace Brenvik::Dalmora {
namespace {

// Leads to the roulette, with a mark while a spin costs nothing.
class RouletteButton final : public NotiButton {
    void Start() override
    {
        _button->OnClick(this, [this] {
            Announce(AppEvent{"Lobby_Menu_Touch_Roulette"});
            IfOpen(eContentMainLockType::TYPE_ROULETTE, this,
                [] { UIManager::Instance().OpenUI(eGameUI::Roulette_UI); });
        });
    }

    void OnEnable() override
    {
        disposalbles.Watch([this] { return IsEnable(); }, [this](bool isEnabled) { _newIcon->SetActive(isEnabled); });
    }

    bool IsEnable() const
    {
        static constexpr int noItem = 1;
        auto const machine = Table::SlotMachineBaseTable::Instance().GetData(slotIndex);
        // A machine without a row shows no mark, and a coupon id of 1 means that the machine takes
        // none.
        return machine
            && (HasFreeSpin(*machine)
                || (machine->CouponItemId != noItem && AcUserInfo::CountOfItem(machine->CouponItemId) > 0));
    }

    Setting<int> slotIndex{this, "machine", RouletteMachine};
    Field<SceneObject> _newIcon{this, "_newIcon"};
};

Registered<RouletteButton> const registerRouletteButton{"RouletteButton"};

}
}
