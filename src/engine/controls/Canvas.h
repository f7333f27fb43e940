#pragma once
#include "engine/controls/FlatPart.h"
#include "engine/Field.h"

// What a canvas does on a screen of another shape than the reference screen: Expand shows all of that and more beside
// it, Shrink fills the screen and leaves out what does not fit.
enum class ScreenMatch { Expand, Shrink };
void ReadValue(std::string_view text, ScreenMatch& value); // expand, shrink

// What is below it lies above every canvas of a lower order, in the picture and for the pointer.
class Canvas final : public FlatPart {
public:
    Setting<int> order{this, "order"};
    Setting<ScreenMatch> match{this, "match", ScreenMatch::Expand}; // Shrink only where it fills the screen

    void Arrange() override;
    void Change(FlatPlace& place, const Rect& area) const override;

private:
    bool _isShrunk = false;
};

// What is below it shows only within its area.
class Clip final : public FlatPart {
public:
    void Change(FlatPlace& place, const Rect& area) const override;
};

// Decides whether presses reach anything below it.
class CanvasGroup final : public FlatPart {
public:
    Setting<bool> takesPress{this, "takesPress", true};
    void Change(FlatPlace& place, const Rect&) const override { place.takesPress = place.takesPress && takesPress; }
};

// Nothing to see, but no press gets past it.
class Blocker final : public FlatPart {
public:
    bool TakesPress() const override { return true; }
};

// Leaves out the edges of the screen that a camera or a round corner covers. It fills its parent, which fills the
// screen.
class SafeArea final : public FlatPart {
public:
    void Arrange() override;
};
