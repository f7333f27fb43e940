#pragma once
#include "engine/Field.h"

class Toggle;

// At most one of its toggles is on. Toggles below it belong to it while they are shown, and so does any other that was
// given to it by Toggle::SetGroup.
class ToggleGroup : public Component {
public:
    bool AllowsAllOff() const { return _mayAllBeOff; }
    void SetAllowsAllOff(bool allows) { _mayAllBeOff = allows; }

    std::vector<Ref<Toggle>> ActiveToggles() const; // those that are on
    bool AnyOn() const { return !ActiveToggles().empty(); }
    void SetAllOff(); // each with its event, even where not all may be off

private:
    friend class Toggle;
    void Join(Toggle& toggle);
    void Leave(Toggle& toggle);
    void TurnOthersOff(Toggle& on);

    Setting<bool> _mayAllBeOff{this, "allowsAllOff"};
    std::vector<Ref<Toggle>> _toggles;
};
