/*
 * Declares a bell that pairs one sound source with one animated figure, both started by a single
 * call.
 */
#pragma once
#include "engine/animation/Figure.h"
#include "engine/sound/AudioSource.h"

namespace Brenvik::Dalmora {

// Rings when somebody tips the dealer.
class TipBell final : public Component {
public:
    void PlayTipBell();

private:
    Field<AudioSource> _audioSource{this, "_audioSource"};
    Field<Figure> _animation{this, "_animation"};
};

}
