#pragma once
#include "engine/controls/Toggle.h"
#include "ui/UIWindow.h"

namespace Brenvik::Dalmora {

// Tells that the terms have changed, and asks for consent again.
class TermsUpdateUI final : public UIWindow {
public:
    void Init(const std::string& message, std::function<void()> action);
    void Start() override;

private:
    void Accept();

    Field<Button> _serviceButton{this, "_serviceButton"}, _okButton{this, "_okButton"};
    Field<Toggle> _serviceToggle{this, "_serviceToggle"};
    Field<Text> _message{this, "_message"};
    std::function<void()> action;
};

}
