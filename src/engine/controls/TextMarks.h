#pragma once
#include "engine/controls/FlatPart.h"
#include <cstddef>

// The cursor and the selected part of the text on the same object.
class TextMarks final : public FlatPart {
public:
    std::size_t cursor = 0, anchor = 0; // bytes; what lies between them is selected
    bool shown = false;
    void Rest(); // the cursor stands still for a while after each change

    void Draw(Painter& painter, const Rect& area, Colour tint) const override;

private:
    double _since = 0;
};
