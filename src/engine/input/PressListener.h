#pragma once
#include "engine/Math.h"

struct PointerEvent {
    Vec2 at; // on the screen, from its middle
    Vec2 moved{}; // since the event before
};

// Mixed into a component that hears the pointer on its object, and on anything below it that does not listen itself.
// All listeners of one object hear each event, in the order of the components.
class PressListener {
public:
    virtual ~PressListener() = default;
    virtual void PointerDown(const PointerEvent&) { }
    virtual void PointerUp(const PointerEvent&) { } // wherever the pointer is by then
    virtual void PointerOver(bool) { } // the pressing pointer leaves the object or comes back
    virtual void PointerClick(const PointerEvent&) { } // let go where it was pressed
    virtual void Selected() { } // has become the one control that was last touched
    virtual void Deselected() { }
};

// The same for a pointer that is drawn along. Once it has moved a little, the press no longer ends in a click.
class DragListener {
public:
    virtual ~DragListener() = default;
    virtual bool Drags(Vec2) const { return true; } // whether a movement in this direction is for it
    virtual void BeginDrag(const PointerEvent&) { }
    virtual void Drag(const PointerEvent&) { }
    virtual void EndDrag(const PointerEvent&) { }
    virtual void Wheel(Vec2) { }
};
