#include "engine/controls/Button.h"
#include "engine/Layout.h"

static Registered<Button> registerButton{"Button"};

void Button::Click()
{
    if (Active() && Interactable())
        _click();
}
