#pragma once
#include "ui/open/OpenChipAllIn.h"
#include "ui/Opens.h"
#include "ui/text/LocalizationText.h"
#include "ui/UIWindow.h"

namespace Brenvik::Dalmora {

// How often the player has cleared the all-in event. Each time is shown once.
class ChipAllInUI final : public UIWindow, public Opens<OpenChipAllIn> {
public:
    void Take(const OpenChipAllIn& data) override;
    void ClickCloseButton() override;

private:
    FieldList<SceneObject> _complete{this, "_complete"};
    Field<LocalizationText> _countMessage{this, "_countMessage"};
    std::function<void()> closeAction;
};

}
