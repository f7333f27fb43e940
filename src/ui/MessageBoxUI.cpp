#include "ui/MessageBoxUI.h"
#include "engine/Layout.h"
#include "ui/MessageBoxManager.h"

namespace Brenvik::Dalmora {

static Registered<MessageBoxUI> const registerMessageBoxUI{"MessageBoxUI"};

void MessageBoxUI::SetMessageBox(const MessageBox& box)
{
    _isPopUp = box.entrance == MessageBox::Entrance::PopUp;
    _message->SetString(box.message);
    SetAnswer(*_yesButton, *_yesText, box.yes);
    SetAnswer(*_noButton, *_noText, box.no);
    closeAction = box.no.action;
}

void MessageBoxUI::SetAnswer(Button& button, LocalizationText& text, const MessageBox::Answer& answer)
{
    text.SetString(answer.text);
    button.RemoveAll();
    button.OnClick(this, answer.action);
    button.Object().SetActive(!answer.text.empty());
}

void MessageBoxUI::Show()
{
    FitPanel();
    UIWindow::Show();
}

void MessageBoxUI::HideWindow()
{
    Move(Way::Out, _isPopUp ? Tween::Scale(_panel, 0, 0.2f).Ease(Easing::InBack) : Tween::Sequence());
    if (!_isPopUp)
        FinishHiding(); // at once
}

void MessageBoxUI::ClickCloseButton()
{
    auto const action = closeAction; // which may close this box and put the next question into it
    action();
}

void MessageBoxUI::Hide() { MessageBoxManager::Instance().EnqueueMessageBoxUI(*this); }

// As the texts' limits count them: in 16-bit units.
static std::ptrdiff_t LengthOf(std::string_view text)
{
    return std::ranges::count_if(text, [](char byte) { return (byte & 0xC0) != 0x80; })
        + std::ranges::count_if(text, [](char byte) { return (byte & 0xF8) == 0xF0; });
}

// The width comes first, for the height follows from it.
void MessageBoxUI::FitPanel()
{
    auto const& text = _message->TargetText();
    _panel->size.x = LengthOf(text.GetText()) <= 60 ? 800 : 1000;
    _panel->size.y = text.PreferredHeight() + 300;
}

}
