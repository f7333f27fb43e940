#include "engine/controls/Button.h"
#include "engine/Application.h"
#include "engine/Layout.h"

static Registered<Button> registerButton{"Button"};

void Button::Click()
{
    if (Active() && Interactable() && Application::Current().RealNow() >= _restsUntil)
        _click();
}

void Button::Rest(float seconds) { _restsUntil = Application::Current().RealNow() + seconds; }
