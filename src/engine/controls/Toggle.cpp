/*
 * Keeps an on or off value, shows it by fading marks and settles it with a group. Clicks and
 * setters end in Set, which lets the group turn the others off before this toggle sends its own
 * event. It is in the group's list only while it is active.
 */
#include "engine/controls/Toggle.h"
#include "engine/controls/ToggleGroup.h"
#include "engine/Layout.h"

static Registered<Toggle> registerToggle{"Toggle"};

void Toggle::Set(bool on, Notice notice)
{
    static std::uint64_t turns = 0;
    if (on == _isOn)
        return;
    // Must come before the group is asked: where not all may be off, the others can go off only
    // because AnyOn already finds this one on.
    _isOn = on;
    if (on)
        _turnedOn = ++turns;
    if (auto const group = Group(); group && Active() && (on || (!group->AllowsAllOff() && !group->AnyOn()))) {
        _isOn = true; // the last one stays on where not all may be off
        // The others send their events even if this one was set silently.
        group->TurnOthersOff(*this);
    }
    ShowValue(Pace::Faded);
    if (notice == Notice::Send)
        _change(_isOn);
}

void Toggle::SetGroup(Ref<ToggleGroup> group)
{
    if (auto const before = Group())
        before->Leave(*this);
    _group = group;
    _hasGivenGroup = true;
    if (group && Active())
        group->Join(*this);
}

void Toggle::OnEnable()
{
    Selectable::OnEnable();
    // A group once given is kept, even if it is none; otherwise each enabling searches the parents
    // again.
    if (!_hasGivenGroup)
        _group = Object().GetInParents<ToggleGroup>();
    if (auto const group = Group())
        group->Join(*this);
    ShowValue(Pace::Instant);
}

void Toggle::OnDisable()
{
    if (auto const group = Group())
        group->Leave(*this);
}

void Toggle::PointerClick(const PointerEvent&)
{
    if (Interactable())
        SetIsOn(!_isOn);
}

void Toggle::ShowValue(Pace pace) { _part.To({1, 1, 1, _isOn ? 1.f : 0.f}, pace == Pace::Instant ? 0 : 0.1f); }

void Toggle::Arrange()
{
    float const part = _part.Now().a;
    for (auto& mark : _on)
        mark->alpha = part;
    for (auto& mark : _off)
        mark->alpha = 1 - part;
}
