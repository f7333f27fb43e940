#include "engine/controls/Box.h"
#include "engine/draw/Painter.h"
#include "engine/Layout.h"

static Registered<Box> registerBox{"Box"};

void Box::Draw(Painter& painter, const Rect& area, Colour tint) const
{
    auto const shown = Shown(tint);
    BoxStyle style{*top * shown, *bottom * shown, radius, border, *borderColour * shown, {}};
    if (shadow > 0)
        style.shadow = {*shadowColour * shown, shadow, shadowOffset};
    painter.DrawBox(area, style);
}
