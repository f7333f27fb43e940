#include "engine/controls/Button.h"
#include "engine/controls/Text.h"
#include "engine/input/Input.h"
#include "engine/Layout.h"

namespace {
// Names a key beside what it does, and presses it for whoever uses the mouse.
class KeyButton final : public Component {
    void Start() override
    {
        char const key = _key->at(0);
        _name->SetText(std::string(1, static_cast<char>(std::toupper(key))));
        _meaning->SetText(_does);
        _button->OnClick(this, [key] { Input::Current().Send(Input::Letter{key}); });
    }

    Setting<std::string> _key{this, "key"}, _does{this, "does"};
    Field<Text> _name{this, "_name"}, _meaning{this, "_meaning"};
    Field<Button> _button{this, "_button"};
};
Registered<KeyButton> const registerKeyButton{"KeyButton"};
}
