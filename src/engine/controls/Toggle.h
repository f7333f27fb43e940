#pragma once
#include "engine/controls/Selectable.h"
#include <optional>

class ToggleGroup;

// Children with the field "on" or "off" show with that value. A click flips it.
class Toggle : public Selectable {
public:
    bool IsOn() const { return _isOn; }
    void SetIsOn(bool on) { Set(on, Notice::Send); } // tells the listeners only if it really changes
    void SetSilently(bool on) { Set(on, Notice::None); }

    void OnChange(Ref<const Living> owner, std::function<void(bool)> run) { _change.Add(owner, std::move(run)); }
    void RemoveAll() { _change.Clear(); }

    ToggleGroup* Group() const { return _group ? _group->Get() : nullptr; }
    void SetGroup(Ref<ToggleGroup> group); // none: it stands alone

    void OnEnable() override;
    void OnDisable() override;
    void PointerClick(const PointerEvent& event) override;
    void Arrange() override;

protected:
    virtual void ShowValue(Pace pace); // each time that the value changes, and when enabled

private:
    enum class Notice { Send, None };
    void Set(bool on, Notice notice);

    Setting<bool> _isOn{this, "isOn"};
    FieldList<SceneObject> _on{this, "on"}, _off{this, "off"};
    Handlers<bool> _change;
    std::optional<Ref<ToggleGroup>> _group; // the nearest one around it, unless another was given
    Fader _part; // its alpha is how far it shows as on
};
