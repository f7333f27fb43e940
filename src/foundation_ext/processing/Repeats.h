#pragma once
#include "foundation_ext/processing/Composite.h"

namespace Orvo::Processing {

constexpr int Endless = 0;

// Runs a process again and again, each time afresh.
class RepeatBase : public Composite<IProcess> {
public:
    void Start() override;
    void Update(float deltaTime) override;

protected:
    RepeatBase(int repeatCount, std::shared_ptr<IProcess> process);
    int const _repeatCount;

private:
    int _currentRepeatCount = 0;
    bool _isFresh = false; // not updated since it started
};

class Repeat : public RepeatBase {
public:
    Repeat(int repeatCount, std::shared_ptr<IProcess> process);
    int RepeatCount() const { return _repeatCount; }
};

// Until it is stopped. A process that takes no time runs once in each update.
class RepeatInfinity : public RepeatBase {
public:
    explicit RepeatInfinity(std::shared_ptr<IProcess> process) : RepeatBase(Endless, std::move(process)) { }
};

// Like those above, but no time is lost from one run to the next.
class FiniteRepeatBase : public FiniteComposite {
public:
    using FiniteComposite::Start;
    void Start(bool repeatStart) override;
    void Update(float deltaTime) override;

protected:
    FiniteRepeatBase(int repeatCount, std::shared_ptr<IFiniteProcess> process);
    int const _repeatCount;

private:
    int _currentRepeatCount = 0;
};

class FiniteRepeat : public FiniteRepeatBase {
public:
    FiniteRepeat(int repeatCount, std::shared_ptr<IFiniteProcess> process);
    int RepeatCount() const { return _repeatCount; }
};

class FiniteRepeatInfinity : public FiniteRepeatBase {
public:
    explicit FiniteRepeatInfinity(std::shared_ptr<IFiniteProcess> process)
        : FiniteRepeatBase(Endless, std::move(process))
    {
    }
};

}
