/*
 * A press starts a wait and the release stops it, so the held handlers run only if the press lasts
 * for the set seconds.
 */
#include "progression/minigames/HoldButton.h"
#include "engine/Layout.h"

namespace Brenvik::Dalmora {

static Registered<HoldButton> const registerHoldButton{"HoldButton"};

void HoldButton::Start()
{
    auto& button = *Object().Get<Button>();
    button.OnPointerDown(this, [this] { _waiting = StartRoutine(Wait()); });
    button.OnPointerUp(this, [this] { _waiting.Stop(); });
}

Routine HoldButton::Wait()
{
    co_await Seconds(_seconds);
    _held();
}

}
