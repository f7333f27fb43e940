/*
 * Runs one child again and again, a set number of times or until stopped. Update steps the child
 * and, when a run finishes, restarts it through GoOnWith and goes on within the same call.
 * RepeatBase gives each new run the full step, FiniteRepeatBase only the time that the last run
 * left. After the last counted run the child is left running until the whole is stopped.
 */
#include "foundation_ext/processing/Repeats.h"
#include <limits>

namespace Orvo::Processing {

static int AtLeastOne(int repeatCount)
{
    if (repeatCount < 1)
        throw ArgumentOutOfRangeError("1보다 작을 수 없습니다.", "repeatCount", repeatCount);
    return repeatCount;
}

template <class T>
static std::shared_ptr<T> Present(std::shared_ptr<T> process)
{
    if (!process)
        throw ArgumentNullError("process");
    return process;
}

RepeatBase::RepeatBase(int repeatCount, std::shared_ptr<IProcess> process) : _repeatCount(repeatCount)
{
    _child = Present(std::move(process));
}

Repeat::Repeat(int repeatCount, std::shared_ptr<IProcess> process)
    : RepeatBase(AtLeastOne(repeatCount), std::move(process))
{
}

void RepeatBase::Start()
{
    Begin();
    Turn const turn{*this};
    _currentRepeatCount = 0;
    _isFresh = true;
    StartChild(turn);
}

void RepeatBase::Update(float deltaTime)
{
    NeedRunning(*this);
    Turn const turn{*this};
    while (UpdateChild(turn, deltaTime) == After::Finished) {
        // With a count of 3, the third finished run ends it. Endless repeats are not counted, so
        // the counter cannot overflow.
        if (_repeatCount != Endless && ++_currentRepeatCount >= _repeatCount) {
            _isFinished = true;
            return;
        }
        // Still true if the run finished on its first update, since a run that goes on clears it
        // below. An endless repeat then waits for the next update, or such a child would keep the
        // loop turning for ever.
        bool const tookNoTime = std::exchange(_isFresh, true);
        if (!GoOnWith(turn, _child) || (tookNoTime && _repeatCount == Endless))
            return;
    }
    _isFresh = false;
}

FiniteRepeatBase::FiniteRepeatBase(int repeatCount, std::shared_ptr<IFiniteProcess> process) : _repeatCount(repeatCount)
{
    _child = Present(std::move(process));
    // A child of 2 run 3 times gives 6. Infinity makes ShowElapsed keep the progress at 0.
    _duration = repeatCount == Endless ? std::numeric_limits<float>::infinity()
                                       : _child->Duration() * static_cast<float>(repeatCount);
}

FiniteRepeat::FiniteRepeat(int repeatCount, std::shared_ptr<IFiniteProcess> process)
    : FiniteRepeatBase(AtLeastOne(repeatCount), std::move(process))
{
}

void FiniteRepeatBase::Start(bool repeatStart)
{
    Begin();
    Turn const turn{*this};
    _currentRepeatCount = 0;
    _childElapsed = 0;
    StartChild(turn, repeatStart);
}

void FiniteRepeatBase::Update(float deltaTime)
{
    NeedRunning(*this);
    Turn const turn{*this};
    // An endless child has no duration that could be multiplied; it never gets past its first run.
    auto const elapsedBefore = [this] {
        return _currentRepeatCount == 0 ? 0 : _child->Duration() * static_cast<float>(_currentRepeatCount);
    };
    // Take a child of 2, a count of 3 and a step of 5 at the beginning of a run that counts its
    // time: the first run leaves 3, the second 1, and the third stands at 1, so 4 + 1 = 5 is
    // shown.
    for (;;) {
        float const step = deltaTime;
        auto const after = UpdateChild(turn, deltaTime);
        if (after == After::Runs)
            ShowElapsed(elapsedBefore() + _child->Elapsed());
        if (after != After::Finished)
            return;
        // Counted before the time is shown, so that a run that skipped its end still adds its
        // whole duration.
        ++_currentRepeatCount;
        ShowElapsed(elapsedBefore());
        if (_currentRepeatCount == _repeatCount) {
            return Finish(deltaTime);
        }
        if (!GoOnWith(turn, _child) || (deltaTime >= step && _repeatCount == Endless))
            return; // one that takes no time would go on for ever
    }
}

}
