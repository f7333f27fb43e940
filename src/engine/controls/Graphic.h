#pragma once
#include "engine/controls/Fader.h"
#include "engine/controls/FlatPart.h"

class Tween;
#include "engine/Field.h"

// Something that is seen: it has a colour, and stops presses unless told otherwise.
class Graphic : public FlatPart {
public:
    Setting<Colour> colour{this, "colour"};
    Setting<bool> pressable{this, "pressable", true};

    void SetAlpha(float alpha) { colour = colour->WithAlpha(alpha); }
    Tween FadeTo(float alpha, float seconds);
    Tween ColourTo(Colour to, float seconds);
    // Lays a colour over its own, as a control does when its state changes.
    void CrossFade(Colour tint, float seconds) { _tint.To(tint, seconds); }

    bool TakesPress() const override { return pressable; }

protected:
    Colour Shown(Colour tint) const { return *colour * _tint.Now() * tint; }

private:
    Fader _tint;
};
