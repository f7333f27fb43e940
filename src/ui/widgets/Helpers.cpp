#include "engine/controls/Image.h"
#include "engine/controls/InputField.h"
#include "engine/controls/Text.h"
#include "engine/controls/Toggle.h"
#include "engine/Layout.h"
#include "engine/Watch.h"
#include "ui/NearField.h"

// Small habits of controls. Layouts name these; nobody calls them.
namespace Brenvik::Dalmora {
namespace {

// A panel as wide as the text on it, and a little more.
class WidthText final : public Component {
    void Start() override
    {
        _subscriptions.Watch(
            [this] { return _text->GetText(); }, [this](auto&) { Object().size.x = _text->PreferredWidth() + 15; });
    }

    Field<Text> _text{this, "_text"};
    WatchGroup _subscriptions;
};

// A picture that was downloaded, in a layout that can do without: <image downloaded="league_gold"/>
class DownloadedSprite final : public Component {
    void Awake() override { _image->sprite = FindSprite(*_downloaded); }

    NearField<Image> _image{this, "_image"};
    Setting<std::string> _downloaded{this, "downloaded"};
};

// A row of tabs that starts on its first one each time it is shown.
class ToggleGroupAssist final : public Component {
    void OnEnable() override
    {
        for (auto& toggle : Object().GetBelow<Toggle>())
            toggle->SetIsOn(false);
        _baseToggle->SetIsOn(true);
    }

    Field<Toggle> _baseToggle{this, "_baseToggle"};
};

// Fills a field anew each time the player turns to it.
class InputFieldSelecter final : public Component, public PressListener {
    void Selected() override { _inputField->SetText(str); }

    NearField<InputField> _inputField{this, "_inputField"};
    Setting<std::string> str{this, "fill"};
};

Registered<DownloadedSprite> const registerDownloadedSprite{"DownloadedSprite", "downloaded"};
Registered<WidthText> const registerWidthText{"WidthText"};
Registered<ToggleGroupAssist> const registerToggleGroupAssist{"ToggleGroupAssist"};
Registered<InputFieldSelecter> const registerInputFieldSelecter{"InputFieldSelecter"};

}
}
