#pragma once
#include <memory>

// Work that unfolds over time and is driven from outside: its owner starts it, updates it with each step of time and
// watches whether it is finished. A finished process runs on until it is stopped. Time is in whatever unit the owner
// uses.
namespace Orvo::Processing {

class IProcess : public std::enable_shared_from_this<IProcess> {
public:
    virtual ~IProcess() = default;
    virtual void Start() = 0;
    virtual void Update(float deltaTime) = 0;
    virtual void Stop() = 0;
    virtual bool IsRunning() const = 0;
    virtual bool IsFinished() const = 0;
};

class IFiniteProcess : public IProcess {
public:
    using IProcess::Start;
    // A repeated start comes in the middle of a step, right behind another run: the first update then counts its time,
    // which it otherwise does not.
    virtual void Start(bool repeatStart) = 0;
    virtual float Duration() const = 0;
    virtual float Elapsed() const = 0;
    virtual float Normalized() const = 0; // from 0 to 1
};

// Its progress is set from outside.
class IIntervalProcess : public IProcess {
public:
    virtual void Finish() = 0;
    virtual float Normalized() const = 0;
    virtual void SetNormalized(float normalized) = 0;
};

}
