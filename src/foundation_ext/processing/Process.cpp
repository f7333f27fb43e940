/*
 * Drives the life of a process: Start resets its state, Update calls the hooks until the work is
 * finished, and it then stays running until Stop. A Turn is held while hooks run, so that a hook
 * may stop or release the process; the updates ask it before they mark the work as finished.
 */
#include "foundation_ext/processing/Process.h"
#include <utility>

namespace Orvo::Processing {

void NeedRunning(const IProcess& process)
{
    if (!process.IsRunning())
        throw InvalidOperationError("실행 중이 아닐 때 호출할 수 없습니다.");
}

void NeedIdle(const IProcess& process)
{
    if (process.IsRunning())
        throw InvalidOperationError("실행 중에 호출할 수 없습니다.");
}

void Process::Start()
{
    Begin();
    Turn const turn{*this};
    _wasUpdated = false;
    OnStart();
}

void Process::Update(float deltaTime)
{
    NeedRunning(*this);
    Turn const turn{*this};
    bool const isFirst = !std::exchange(_wasUpdated, true);
    // If OnUpdateStart already reports the end, OnUpdate is not called at all.
    bool const isDone = isFirst ? OnUpdateStart() || OnUpdate(0) : OnUpdate(deltaTime);
    if (!isDone || turn.WasStopped())
        return;
    _isFinished = true;
    OnFinished();
}

FiniteProcess::FiniteProcess(float duration) : _duration(duration)
{
    // Put as a negation so that NaN is refused too.
    if (!(duration >= 0))
        throw ArgumentOutOfRangeError("0보다 작을 수 없습니다.", "duration", duration);
}

void FiniteProcess::Start(bool repeatStart)
{
    Begin();
    Turn const turn{*this};
    _elapsed = _normalized = 0;
    _wasUpdated = false;
    _repeatStart = repeatStart;
    OnStart();
}

void FiniteProcess::Update(float deltaTime)
{
    NeedRunning(*this);
    Turn const turn{*this};
    if (!std::exchange(_wasUpdated, true)) {
        if (OnUpdateStart())
            return Finish(turn);
        deltaTime = _repeatStart ? deltaTime : 0;
    }
    // A duration of 0 with a step of 0 already ends here, before the division below.
    if (_elapsed + deltaTime >= _duration) {
        _normalized = 1;
        // With a duration of 3 and 2 elapsed, a step of 5 hands on just 1, and Elapsed already
        // reads 3 inside the hook.
        OnUpdate(_duration - std::exchange(_elapsed, _duration));
        return Finish(turn);
    }
    _elapsed += deltaTime;
    _normalized = _elapsed / _duration;
    OnUpdate(deltaTime);
}

void FiniteProcess::Finish(const Turn& turn)
{
    if (turn.WasStopped())
        return;
    _isFinished = true;
    OnFinished();
}

void IntervalProcess::Start()
{
    Begin();
    Turn const turn{*this};
    OnStart();
}

void IntervalProcess::Finish()
{
    Turn const turn{*this};
    _isFinished = true;
    OnFinished();
}

void IntervalProcess::SetNormalized(float normalized)
{
    Turn const turn{*this};
    _normalized = normalized;
    OnUpdate(normalized);
}

}
