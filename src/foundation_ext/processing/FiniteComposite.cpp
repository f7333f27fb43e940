/*
 * Does the time keeping for composites of finite processes: UpdateChild turns a step into what the
 * child left of it, and the others reset, show or complete the progress.
 */
#include "foundation_ext/processing/Composite.h"
#include <algorithm>
#include <cmath>

namespace Orvo::Processing {

FiniteComposite::After FiniteComposite::UpdateChild(const Turn& turn, float& deltaTime)
{
    auto const child = _child;
    auto const after = Composite::UpdateChild(turn, deltaTime);
    if (after == After::Over)
        return after;
    // A child that goes from 2 to 4 in a step of 5 used 2, so 3 are left for the next.
    float const used = child->Elapsed() - std::exchange(_childElapsed, child->Elapsed());
    auto const composite = dynamic_cast<const FiniteComposite*>(&*child);
    if (composite && after == After::Finished)
        deltaTime = composite->_left; // what one of its own has skipped counts as elapsed, but took no time
    else
        deltaTime = std::clamp(deltaTime - used, 0.f, std::max(deltaTime, 0.f)); // one that skips its end uses less
    return after;
}

bool FiniteComposite::GoOnWith(const Turn& turn, std::shared_ptr<IFiniteProcess> next)
{
    _childElapsed = 0;
    return Composite::GoOnWith(turn, std::move(next), true);
}

void FiniteComposite::Finish(float left)
{
    _normalized = 1;
    _left = left;
    _isFinished = true;
}

void FiniteComposite::ShowElapsed(float elapsed)
{
    _elapsed = elapsed;
    // A zero or infinite duration shows 0 until Finish sets 1.
    _normalized = _duration > 0 && std::isfinite(_duration) ? elapsed / _duration : 0;
}

}
