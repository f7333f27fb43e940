#include "inventory/CharRot.h"
#include "engine/Layout.h"

namespace Brenvik::Dalmora {

static Registered<CharRot> const registerCharRot{"CharRot"};

// The side that faces the player follows the pointer.
void CharRot::Drag(const PointerEvent& event)
{
    float const degrees = event.moved.x * 0.5f;
    _turned += degrees;
    if (tChar)
        tChar->rotation.y += degrees;
}

void CharRot::ResetRot()
{
    if (tChar)
        tChar->rotation.y -= _turned;
    _turned = 0;
}

}
