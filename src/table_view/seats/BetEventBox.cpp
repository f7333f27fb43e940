/*
 * Shows a text in a box, with or without a question; a click on either button runs its action and
 * hides the box.
 */
#include "table_view/seats/BetEventBox.h"
#include "engine/Layout.h"

namespace Brenvik::Dalmora {

static Registered<BetEventBox> const registerBetEventBox{"BetEventBox"};

void BetEventBox::OnEventBox(const std::string& text)
{
    Object().SetActive(true);
    _message->SetString(text);
}

void BetEventBox::OnEventBox(const std::string& text, Ref<const Living> owner, Action yes, Action no)
{
    SetAnswer(*_yesButton, owner, yes);
    SetAnswer(*_noButton, owner, no);
    OnEventBox(text);
}

void BetEventBox::SetAnswer(Button& button, Ref<const Living> owner, const Action& action)
{
    // The box is used again and again; without this, the answers to earlier questions would run
    // too.
    button.RemoveAll();
    button.OnClick(owner, action);
    button.OnClick(this, [this] { Object().SetActive(false); });
}

}
