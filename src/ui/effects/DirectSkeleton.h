#pragma once
#include "engine/animation/Figure.h"
#include "engine/Routine.h"

namespace Brenvik::Dalmora {

// Shows a figure, such as ui/parts/ResultBanner, while it plays one of its motions.
class DirectSkeleton final : public Component {
public:
    Routine OnSkeleton(std::string ani, bool loop, float dealyTime); // the caller starts it
    void CloseSkeleton();

private:
    void Play(const std::string& ani, bool loop);

    Field<Figure> _directSkeleton{this, "_directSkeleton"};
};

}
