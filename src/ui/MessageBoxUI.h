#pragma once
#include "ui/text/LocalizationText.h"
#include "ui/UIWindow.h"

namespace Brenvik::Dalmora {

struct MessageBox {
    std::string message, yesText, noText;
    std::function<void()> yesAction, noAction; // each closes the box itself
    bool yesButton, noButton; // which are shown
    bool isPopUp;
};

class MessageBoxUI final : public UIWindow {
public:
    void SetMessageBox(const MessageBox& box);

    void Show() override;
    void HideWindow() override;
    void ClickCloseButton() override;

private:
    void Hide() override; // back to the others
    void FitPanel();

    Field<LocalizationText> _message{this, "_message"};
    Field<Button> _noButton{this, "_noButton"}, _yesButton{this, "_yesButton"};
    Field<LocalizationText> _noText{this, "_noText"}, _yesText{this, "_yesText"};
    std::function<void()> closeAction;
};

}
