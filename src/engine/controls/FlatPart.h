#pragma once
#include "engine/Component.h"
#include "engine/draw/Rect.h"
#include "engine/Math.h"

class Painter;

// How an object shows on the screen. What is below it begins with the same.
struct FlatPlace {
    Matrix world; // from the object's pivot to the middle of the screen
    Rect clip{-1e6f, -1e6f, 2e6f, 2e6f}; // upright on the screen
    Colour tint; // laid over every colour, alpha included
    int order = 0; // the higher ones lie above
    bool takesPress = true;

    void ClipTo(const Rect& area);
};

// A component with a part in the flat picture: a size that it has by itself, what it shows, how it places what is below
// it. `area` is always the object's own, seen from its pivot.
class FlatPart : public Component {
public:
    FlatPart* AsFlatPart() final { return this; }
    // The size that it takes where the layout gives none, if it may be so wide. Zero leaves that side open.
    virtual Vec2 NaturalSize(float) const { return {}; }
    virtual bool HasOwnSize() const { return false; } // so that it does not fill its parent by itself
    virtual void Arrange() { } // places its children; its own size is settled by then
    virtual bool SizesChildren() const { return false; } // or each has the size that it asks for
    virtual void Change(FlatPlace&, const Rect&) const { } // how it and everything below it shows
    virtual void Draw(Painter&, const Rect&, Colour) const { }
    virtual bool TakesPress() const { return false; }
};
