#pragma once
#include "engine/controls/Button.h"
#include "ui/text/LocalizationText.h"

namespace Brenvik::Dalmora {

// A small box beside the own seat. It tells something, or asks and goes with the answer.
class BetEventBox final : public Component {
public:
    using Action = std::function<void()>;
    void OnEventBox(const std::string& text, Ref<const Living> owner, Action yes, Action no);
    void OnEventBox(const std::string& text);
    void ClickYesButton() { _yesButton->Click(); }
    void ClickNoButton() { _noButton->Click(); }

private:
    void SetAnswer(Button& button, Ref<const Living> owner, const Action& action);

    Field<LocalizationText> _message{this, "_message"};
    OptionalField<Button> _yesButton{this, "_yesButton"}, _noButton{this, "_noButton"}; // of one that asks
};

}
