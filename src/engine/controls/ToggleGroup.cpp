/*
 * Lists the toggles that joined and turns them off through SetIsOn, so that each sends its event,
 * while Toggle::Set asks it whether the last one may go off.
 */
#include "engine/controls/ToggleGroup.h"
#include "engine/controls/Toggle.h"
#include "engine/Layout.h"

static Registered<ToggleGroup> registerToggleGroup{"ToggleGroup"};

std::vector<Ref<Toggle>> ToggleGroup::ActiveToggles() const
{
    std::vector<Ref<Toggle>> on;
    for (auto& toggle : _toggles)
        if (toggle && toggle->IsOn())
            on.push_back(toggle);
    return on;
}

void ToggleGroup::SetAllOff()
{
    bool const before = _mayAllBeOff;
    // Otherwise Toggle::Set would put the last one on again.
    _mayAllBeOff = true;
    // Goes through a copy, as a listener may make toggles join or leave meanwhile.
    for (auto& toggle : std::vector(_toggles))
        if (toggle)
            toggle->SetIsOn(false);
    _mayAllBeOff = before;
}

void ToggleGroup::Join(Toggle& toggle)
{
    // Prevents a second entry when a toggle joins twice.
    Leave(toggle);
    _toggles.emplace_back(&toggle);
}

void ToggleGroup::Leave(Toggle& toggle) { std::erase(_toggles, Ref<Toggle>{&toggle}); }

void ToggleGroup::TurnOthersOff(Toggle& on)
{
    for (auto& toggle : std::vector(_toggles))
        if (toggle && toggle.Get() != &on)
            toggle->SetIsOn(false);
}
