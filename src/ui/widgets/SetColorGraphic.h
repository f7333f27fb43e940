#pragma once
#include "engine/controls/Graphic.h"
#include "ui/NearField.h"

namespace Brenvik::Dalmora {

// Something with one colour for yes and one for no.
class SetColorGraphic final : public Component {
public:
    void SetColor(bool flag) { _graphic->colour = flag ? *_onColor : *_offColor; }

private:
    NearField<Graphic> _graphic{this, "_graphic"};
    Setting<Colour> _onColor{this, "onColour"}, _offColor{this, "offColour"};
};

}
