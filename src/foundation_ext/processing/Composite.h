#pragma once
#include "foundation_ext/processing/Process.h"

namespace Orvo::Processing {

// A process made of others, one of which runs at a time. They are shared with whoever made them.
template <class Interface>
class Composite : public ProcessBase<Interface> {
protected:
    using typename ProcessBase<Interface>::Turn;
    enum class After { Runs, Finished, Over }; // the child, or all of it

    After UpdateChild(const Turn& turn, float deltaTime)
    {
        auto const child = _child;
        bool const wasFinished = this->_isFinished; // then the last step is only taken once more
        child->Update(deltaTime);
        if (turn.WasStopped() || (wasFinished && child->IsRunning()))
            return After::Over;
        if (child->IsRunning())
            return child->IsFinished() ? After::Finished : After::Runs;
        this->_isRunning = this->_isFinished = false;
        return After::Over;
    }

    // False if a hook stopped all of it.
    bool GoOnWith(const Turn& turn, std::shared_ptr<Interface> next, auto... start)
    {
        std::exchange(_child, next)->Stop();
        return !turn.WasStopped() && StartChild(turn, start...);
    }

    // One that stops right there takes all of it along.
    bool StartChild(const Turn& turn, auto... start)
    {
        auto const child = _child;
        child->Start(start...);
        if (turn.WasStopped())
            return false;
        if (!child->IsRunning())
            this->_isRunning = this->_isFinished = false;
        return this->_isRunning;
    }

    void OnStopped() override
    {
        if (auto const child = _child; child && child->IsRunning())
            child->Stop();
    }

    std::shared_ptr<Interface> _child; // the one whose turn it is
};

// Hands on what is left of a step when a child ends within it, so that long steps lose no time.
class FiniteComposite : public Composite<IFiniteProcess> {
public:
    void Start() override { Start(false); }
    void Start(bool repeatStart) override = 0;
    float Duration() const override { return _duration; }
    float Elapsed() const override { return _elapsed; }
    float Normalized() const override { return _normalized; }

protected:
    // Takes the time that the child used away from the step.
    After UpdateChild(const Turn& turn, float& deltaTime);
    bool GoOnWith(const Turn& turn, std::shared_ptr<IFiniteProcess> next);
    void ShowElapsed(float elapsed);
    void Finish(float left);

    float _duration = 0, _elapsed = 0, _normalized = 0;
    float _left = 0; // of the step in which it has finished
    float _childElapsed = 0; // after its last update, for a child may show an old time until its first
};

}
