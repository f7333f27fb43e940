/*
 * Opens the attendance machine if its content is open, and ties the button's mark to the count of
 * free spins left.
 */
#include "engine/Layout.h"
#include "net/AcUserInfo.h"
#include "net/IfOpen.h"
#include "ui/UIManager.h"
#include "ui/widgets/NotiButton.h"

namespace Brenvik::Dalmora {
namespace {

// Leads to the daily gift, with a mark while a free spin is left.
class AttendButton final : public NotiButton {
    void Start() override
    {
        _button->OnClick(this, [this] {
            IfOpen(eContentMainLockType::TYPE_ATTENDANCE, this,
                [] { UIManager::Instance().OpenUI(eGameUI::AttendSlot_UI); });
        });
    }

    void OnEnable() override
    {
        // The watch hands over whether the count is above 0, so the mark needs no call from the
        // machine's window.
        disposalbles.Watch(IsAttendance, [this](bool isLeft) { _newIcon->SetActive(isLeft); });
    }

    static bool IsAttendance() { return AcUserInfo::AttendanceSlotMachineEnableCount() > 0; }

    Field<SceneObject> _newIcon{this, "_newIcon"};
};

Registered<AttendButton> const registerAttendButton{"AttendButton"};

}
}
