/*
 * Reduces the interactable setting and the pointer's down and over flags to one state, and tints
 * what is drawn to match. The setter and the pointer methods call Refresh, which passes only a
 * different state on to ShowState. That sets the fader, and Change multiplies the fader's present
 * colour into each place.
 */
#include "engine/controls/Selectable.h"

static constexpr float fade = 0.1f;

void Selectable::SetInteractable(bool on)
{
    _interactable = on;
    Refresh();
}

Selectable::State Selectable::CurrentState() const
{
    if (!_interactable)
        return State::Disabled;
    // Sliding off a held control shows Normal and sliding back shows Pressed again, because
    // _isDown lasts until PointerUp.
    return _isDown && _isOver ? State::Pressed : State::Normal;
}

void Selectable::Refresh()
{
    auto const state = CurrentState();
    if (state == _shown || !Active())
        return;
    _shown = state;
    // A press is answered at once, and fades away.
    ShowState(state, state == State::Pressed ? Pace::Instant : Pace::Faded);
}

void Selectable::ShowState(State state, Pace pace)
{
    auto const colour = state == State::Normal ? Colour{}
        : state == State::Pressed              ? *_pressedColour
                                               : *_disabledColour;
    _tint.To(colour, pace == Pace::Instant ? 0 : fade);
}

void Selectable::OnEnable()
{
    // A control disabled in mid-press would otherwise come back pressed.
    _isDown = _isOver = false;
    _shown = CurrentState();
    ShowState(_shown, Pace::Instant);
}

void Selectable::PointerDown(const PointerEvent&)
{
    _isDown = _isOver = true;
    Refresh();
    if (_interactable)
        _down();
}

void Selectable::PointerUp(const PointerEvent&)
{
    _isDown = false;
    Refresh();
    if (_interactable)
        _up();
}

void Selectable::PointerOver(bool over)
{
    _isOver = over;
    Refresh();
}

void Selectable::Change(FlatPlace& place, const Rect&) const { place.tint = place.tint * _tint.Now(); }
