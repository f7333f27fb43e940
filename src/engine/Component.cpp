#include "engine/Application.h"
#include "engine/Routine.h"

void Component::SetEnabled(bool on)
{
    _switchedOn = on;
    if (_object)
        Sync();
}

void Component::Sync()
{
    auto& application = Application::Current();
    if (_object->_active && !_awake) {
        _awake = true;
        application.Guard(this, [this] { Awake(); });
    }
    bool const active = _object->_active && _switchedOn && !Doomed();
    if (active == _enabled)
        return;
    _enabled = active;
    if (!active) {
        if (std::exchange(_runsRoutines, false))
            RoutineHandle::StopAllOf(*this);
        return application.Guard(this, [this] { OnDisable(); });
    }
    if (!_started)
        application._starting.emplace_back(this);
    application.Guard(this, [this] { OnEnable(); });
}
