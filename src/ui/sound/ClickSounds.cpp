#include "data/tables/GameSoundTable.h"
#include "engine/controls/Button.h"
#include "engine/controls/Toggle.h"
#include "engine/Layout.h"
#include "ui/sound/UISoundManager.h"

// What buttons and toggles sound like. Layouts name these; the numbers are those of the sound table.
namespace Brenvik::Dalmora {
namespace {

void PlayRow(const Table::GameSoundTableData* row)
{
    if (row && UISoundManager::HasInstance())
        UISoundManager::Instance().Play(row->SoundResource);
}

// What a press does may lock or close the control, so whether it sounds is decided when the pointer lets go.
class ClickSound : public Component, public PressListener {
    void PointerUp(const PointerEvent&) final
    {
        auto const control = Object().Get<Selectable>();
        _sounds = control && control->Interactable();
    }
    void PointerClick(const PointerEvent&) final
    {
        if (_sounds)
            Sound();
    }
    virtual void Sound() = 0;

    bool _sounds = false;
};

class ButtonClickSound final : public ClickSound {
    void Start() override { data = Table::GameSoundTable::Instance().GetData(soundIndex); }
    void Sound() override { PlayRow(data); }

    Setting<int> soundIndex{this, "sound", 10001};
    const Table::GameSoundTableData* data = nullptr;
};

class ToggleClickSound final : public ClickSound {
    void Start() override
    {
        positiveData = Table::GameSoundTable::Instance().GetData(positiveSoundIndex);
        negativeData = Table::GameSoundTable::Instance().GetData(negativeSoundIndex);
    }
    void Sound() override
    {
        if (Object().Get<Toggle>()->IsOn())
            PlayRow(positiveData);
        else if (useNegative)
            PlayRow(negativeData);
    }

    Setting<int> positiveSoundIndex{this, "soundOn", 10001}, negativeSoundIndex{this, "soundOff", 10002};
    Setting<bool> useNegative{this, "soundsOff", true};
    const Table::GameSoundTableData *positiveData = nullptr, *negativeData = nullptr;
};

Registered<ButtonClickSound> const registerButtonClickSound{"ButtonClickSound"};
Registered<ToggleClickSound> const registerToggleClickSound{"ToggleClickSound"};

}
}
