#pragma once
#include "foundation/Errors.h"
#include "foundation_ext/processing/IProcess.h"

namespace Orvo::Processing {

void NeedRunning(const IProcess& process);
void NeedIdle(const IProcess& process);

// The state that every process keeps.
template <class Interface>
class ProcessBase : public Interface {
public:
    void Stop() override
    {
        if (!_isRunning)
            return;
        Turn const turn{*this};
        ++_stops;
        _isRunning = _isFinished = false;
        OnStopped();
    }
    bool IsRunning() const override { return _isRunning; }
    bool IsFinished() const override { return _isFinished; }

protected:
    // One call into the process. Its hooks may stop it, start it again or let it go: it lives on to the call's end.
    class Turn {
    public:
        explicit Turn(ProcessBase& process)
            : _alive(process.weak_from_this().lock())
            , _process(process)
            , _stops(process._stops)
        {
        }
        bool WasStopped() const { return _process._stops != _stops; }

    private:
        std::shared_ptr<const void> _alive;
        const ProcessBase& _process;
        int _stops;
    };

    virtual void OnStopped() { }

    void Begin()
    {
        NeedIdle(*this);
        _isRunning = true;
        _isFinished = false;
    }

    bool _isRunning = false, _isFinished = false;

private:
    int _stops = 0;
};

// Open-ended work. By itself it finishes on its first update.
class Process : public ProcessBase<IProcess> {
public:
    void Start() override;
    void Update(float deltaTime) override;

protected:
    virtual void OnStart() { }
    virtual bool OnUpdateStart() { return false; } // before the first update; true: finished
    virtual bool OnUpdate(float) { return true; } // true: finished. The first one gets no time.
    virtual void OnFinished() { }

private:
    bool _wasUpdated = false;
};

// Work of a fixed duration. The steps that OnUpdate gets add up to exactly that.
class FiniteProcess : public ProcessBase<IFiniteProcess> {
public:
    explicit FiniteProcess(float duration);

    void Start() override { Start(false); }
    void Start(bool repeatStart) override;
    void Update(float deltaTime) override;
    float Duration() const override { return _duration; }
    float Elapsed() const override { return _elapsed; }
    float Normalized() const override { return _normalized; }

protected:
    virtual void OnStart() { }
    virtual bool OnUpdateStart() { return false; } // before the first update; true: finished
    virtual void OnUpdate(float) { }
    virtual void OnFinished() { }

private:
    void Finish(const Turn& turn);

    float _duration, _elapsed = 0, _normalized = 0;
    bool _wasUpdated = false, _repeatStart = false;
};

class IntervalProcess : public ProcessBase<IIntervalProcess> {
public:
    void Start() override;
    void Update(float) override { NeedRunning(*this); }
    void Finish() override;
    float Normalized() const override { return _normalized; }
    void SetNormalized(float normalized) override;

protected:
    virtual void OnStart() { }
    virtual void OnUpdate(float) { }
    virtual void OnFinished() { }

private:
    float _normalized = 0;
};

}
