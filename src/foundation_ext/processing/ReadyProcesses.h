/*
 * Offers small processes to build with: a function call, a wait with callbacks, and a wrapper that
 * scales time. The first two work through the hooks of FiniteProcess, while TimeScale keeps no
 * running state of its own and asks the process it holds.
 */
#pragma once
#include "foundation_ext/processing/Process.h"
#include <functional>

namespace Orvo::Processing {

// Its duration of 0 is reached on the first update, so the work is done there and not in Start.
class InstantProcess : public FiniteProcess {
public:
    InstantProcess() : FiniteProcess(0) { }

protected:
    void OnUpdate(float) override { OnUpdate(); }
    virtual void OnUpdate() { }
};

class CallFunction : public InstantProcess {
public:
    explicit CallFunction(std::function<void()> fn);

protected:
    void OnUpdate() override { _fn(); }

private:
    std::function<void()> _fn;
};

class Wait : public FiniteProcess {
public:
    explicit Wait(float waitTime, std::function<void()> onFinished = {}, std::function<void()> onStopped = {})
        : FiniteProcess(waitTime)
        , _onFinished(std::move(onFinished))
        , _onStopped(std::move(onStopped))
    {
    }

protected:
    void OnFinished() override
    {
        if (_onFinished)
            _onFinished();
    }
    // A finished wait still runs until it is stopped, so one run can call both callbacks.
    void OnStopped() override
    {
        if (_onStopped)
            _onStopped();
    }

private:
    std::function<void()> _onFinished, _onStopped;
};

// Lets time pass faster or slower for another process.
class TimeScale : public IProcess {
public:
    explicit TimeScale(std::shared_ptr<IProcess> process);

    float Scale() const { return _scale; }
    void SetScale(float scale);

    void Start() override { Kept()->Start(); }
    // At a scale of 0.5, a step of 2 arrives as 1.
    void Update(float deltaTime) override { Kept()->Update(deltaTime * _scale); }
    void Stop() override { Kept()->Stop(); }
    bool IsRunning() const override { return _process->IsRunning(); }
    bool IsFinished() const override { return _process->IsFinished(); }

private:
    // The returned copy lasts until the call made through it has ended.
    std::shared_ptr<IProcess> Kept() const { return _process; } // over a call in which this one is let go

    std::shared_ptr<IProcess> _process;
    float _scale = 1;
};

}
