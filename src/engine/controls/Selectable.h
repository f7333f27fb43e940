#pragma once
#include "engine/controls/Fader.h"
#include "engine/controls/FlatPart.h"
#include "engine/Field.h"
#include "engine/Handlers.h"
#include "engine/input/PressListener.h"

// Base of all controls: what can be touched, with its states. The state's colour lies over everything below the
// control.
class Selectable : public FlatPart, public PressListener {
public:
    enum class State { Normal, Pressed, Disabled };

    bool Interactable() const { return _interactable; }
    void SetInteractable(bool on);
    State CurrentState() const;

    // While the control can be used.
    void OnPointerDown(Ref<const Living> owner, std::function<void()> run) { _down.Add(owner, std::move(run)); }
    void OnPointerUp(Ref<const Living> owner, std::function<void()> run) { _up.Add(owner, std::move(run)); }

    void OnEnable() override;
    void PointerDown(const PointerEvent& event) override;
    void PointerUp(const PointerEvent& event) override;
    void PointerOver(bool over) override;

    void Change(FlatPlace& place, const Rect& area) const override;
    bool TakesPress() const override { return true; }

protected:
    enum class Pace { Instant, Faded };
    virtual void ShowState(State state, Pace pace); // each time that the state changes, and when enabled

private:
    void Refresh();

    Setting<bool> _interactable{this, "interactable", true};
    Setting<Colour> _pressedColour{this, "pressedColour", {0.8f, 0.8f, 0.8f}};
    Setting<Colour> _disabledColour{this, "disabledColour", {0.52f, 0.56f, 0.54f}};
    Handlers<> _down, _up;
    Fader _tint;
    State _shown = State::Normal;
    bool _isDown = false, _isOver = false;
};
