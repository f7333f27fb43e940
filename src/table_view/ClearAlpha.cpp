#include "engine/controls/FlatPart.h"
#include "engine/draw/Painter.h"
#include "engine/Field.h"
#include "engine/Layout.h"

namespace Brenvik::Dalmora {

namespace {
// Gives the whole picture one alpha, whatever was drawn into it: for one that is laid over something else.
class ClearAlpha final : public FlatPart {
    void Draw(Painter& painter, const Rect&, Colour) const override { painter.SetAlpha(alpha); }

    Setting<float> alpha{this, "alpha", 1};
};
}
static Registered<ClearAlpha> const registerClearAlpha{"ClearAlpha"};

}
