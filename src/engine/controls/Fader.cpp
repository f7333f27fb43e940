#include "engine/controls/Fader.h"
#include "engine/Application.h"

void Fader::To(Colour colour, float seconds)
{
    _from = Now();
    _to = colour;
    _start = Application::Current().RealNow();
    _seconds = seconds;
}

Colour Fader::Now() const
{
    if (_seconds <= 0)
        return _to;
    auto const part = static_cast<float>((Application::Current().RealNow() - _start) / _seconds);
    return Lerp(_from, _to, std::clamp(part, 0.f, 1.f));
}
