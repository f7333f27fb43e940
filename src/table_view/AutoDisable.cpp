#include "table_view/AutoDisable.h"
#include "engine/Layout.h"

namespace Brenvik::Dalmora {

static Registered<AutoDisable> const registerAutoDisable{"AutoDisable"};

void AutoDisable::OnEnable()
{
    if (_fTotalTime != -1)
        StartRoutine(End());
}

Routine AutoDisable::End()
{
    co_await Seconds{_fTotalTime};
    Hide();
}

// Hidden with something around it, it must not come back with that.
void AutoDisable::OnDisable()
{
    if (Object().SelfActive())
        Hide();
}

void AutoDisable::Hide()
{
    Object().SetActive(false);
    if (_parent)
        _parent->SetActive(false);
}

}
