#pragma once
#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "engine/Tween.h"

namespace Brenvik::Dalmora {

// Warns of a low balance: a mark that pulses beside a red amount.
class AlretEffect final : public Component {
public:
    void OnSequence();
    void OffSequence();

private:
    Field<Image> _image{this, "_image"};
    OptionalField<Text> _text{this, "_text"};
    Setting<Colour> _noneColor{this, "noneColour"}, _alretColor{this, "alertColour", {1, 0, 0}};
    Tween sequence;
};

}
