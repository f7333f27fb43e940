#pragma once
#include "engine/Component.h"
#include "engine/Field.h"
#include "engine/Routine.h"
#include "engine/Tween.h"

namespace Brenvik::Dalmora {

// Banners: each child of `_directSkeleton` is one, hidden at first and named after its animation. It springs up, and
// vanishes after a while or, in a loop, beats until it is closed.
class DirectSkeleton final : public Component {
public:
    Routine OnSkeleton(std::string ani, bool loop, float dealyTime); // the caller starts it
    void CloseSkeleton();

private:
    void Play(const std::string& ani, bool loop);

    Field<SceneObject> _directSkeleton{this, "_directSkeleton"};
    Setting<float> _seconds{this, "seconds", 1.5f};
    Tween _playing;
};

}
