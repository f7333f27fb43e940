#include "engine/device/Location.h"
#include "engine/Application.h"

Location& Location::Instance() { return Application::Current().Single<Location>(); }

void Location::AskPermission() { permitted = permitted || permitsWhenAsked; }

void Location::Start() { _startedAt = Application::Current().RealNow(); }

Location::Status Location::CurrentStatus() const
{
    if (_startedAt < 0)
        return Status::Stopped;
    if (Application::Current().RealNow() < _startedAt + secondsToFix)
        return Status::Starting;
    return fails ? Status::Failed : Status::Running;
}
