#pragma once
#include "ui/text/LocalizationText.h"
#include "ui/UIWindow.h"

namespace Brenvik::Dalmora {

struct MessageBox {
    struct Answer {
        std::string text{}; // empty: no such button
        std::function<void()> action{}; // closes the box itself, mostly first of all; without one the box just closes
    };
    std::string message;
    Answer yes, no{}; // the back key does what "no" does, even if that has no button
    enum class Entrance { PopUp, AtOnce } entrance = Entrance::PopUp;
};

class MessageBoxUI final : public UIWindow {
public:
    void SetMessageBox(const MessageBox& box);

    void Show() override;
    void HideWindow() override;
    void ClickCloseButton() override;

private:
    void Hide() override; // back to the others
    void SetAnswer(Button& button, LocalizationText& text, const MessageBox::Answer& answer);
    void FitPanel();

    Field<LocalizationText> _message{this, "_message"};
    Field<Button> _noButton{this, "_noButton"}, _yesButton{this, "_yesButton"};
    Field<LocalizationText> _noText{this, "_noText"}, _yesText{this, "_yesText"};
    std::function<void()> closeAction;
};

}
