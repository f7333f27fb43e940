#pragma once
#include "engine/controls/Toggle.h"
#include "protocol/records/Enumerations.h"
#include "ui/text/LocalizationText.h"
#include "ui/UIWindow.h"

namespace Brenvik::Dalmora {

// Asks for consent to the terms of service and the privacy policy. There is no way past it but to accept.
class TermsUI final : public UIWindow {
public:
    static bool IsAccepted(); // on this device

    void Init(eAccountLinkType type, std::function<void()> action); // the action follows once the player accepts
    void Start() override;

private:
    void ShowNames();
    void FollowToggles();
    void Accept();

    Field<Button> _serviceButton{this, "_serviceButton"}, _policyButton{this, "_policyButton"},
        _okButton{this, "_okButton"};
    Field<Toggle> _selectAllToggle{this, "_selectAllToggle"}, _serviceToggle{this, "_serviceToggle"},
        _policyToggle{this, "_policyToggle"};
    Field<LocalizationText> _serviceText{this, "_serviceText"}, _policyText{this, "_policyText"},
        _titleText{this, "_titleText"};
    Field<SceneObject> _guestMessage{this, "_guestMessage"};
    std::function<void()> action;
};

}
