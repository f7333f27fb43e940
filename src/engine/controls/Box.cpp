#include "engine/controls/Box.h"
#include "engine/draw/Painter.h"
#include "engine/Layout.h"

static Registered<Box> registerBox{"Box"};

void Box::Draw(Painter& painter, const Rect& area, Colour tint) const
{
    auto const shown = Shown(tint);
    painter.DrawBox(area,
        {*top * shown, *bottom * shown, radius, border, *borderColour * shown,
            {*shadowColour * shown, shadow, shadowOffset}});
}
