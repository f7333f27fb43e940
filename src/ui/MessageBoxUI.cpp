#include "ui/MessageBoxUI.h"
#include "engine/Layout.h"
#include "ui/MessageBoxManager.h"

namespace Brenvik::Dalmora {

static Registered<MessageBoxUI> const registerMessageBoxUI{"MessageBoxUI"};

void MessageBoxUI::SetMessageBox(const MessageBox& box)
{
    _isPopUp = box.isPopUp;
    _message->SetText(box.message);
    _yesText->SetText(box.yesText);
    _noText->SetText(box.noText);
    _yesButton->RemoveAll();
    _noButton->RemoveAll();
    _yesButton->OnClick(this, box.yesAction);
    _noButton->OnClick(this, box.noAction);
    _yesButton->Object().SetActive(box.yesButton);
    _noButton->Object().SetActive(box.noButton);
    closeAction = box.noAction;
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

void MessageBoxUI::Hide() { MessageBoxManager::Instance().EnqueueMessageBoxUI(*this); }

static std::ptrdiff_t LettersOf(std::string_view text)
{
    return std::ranges::count_if(text, [](char byte) { return (byte & 0xC0) != 0x80; });
}

// The width comes first, for the height follows from it.
void MessageBoxUI::FitPanel()
{
    _panel->size.x = LettersOf(_message->GetText()) <= 60 ? 800 : 1000;
    _panel->size.y = _message->PreferredHeight() + 300;
}

}
