/*
 * Each enabling slides a text leftward once while a mark pulses, then the object switches itself
 * off.
 */
#include "table_view/seats/ChipAlretEffect.h"
#include "engine/Layout.h"

namespace Brenvik::Dalmora {

static Registered<ChipAlretEffect> const registerChipAlretEffect{"ChipAlretEffect"};

void ChipAlretEffect::OnEnable()
{
    auto& text = _chipAlretText->Object();
    text.position.x = 200;
    // A longer text travels further in the same 10 seconds: a width of 300 ends at -497.
    _run = Tween::PositionX(&text, -197 - _chipAlretText->PreferredWidth(), 10).Ease(Easing::Linear).Then(this, [this] {
        Object().SetActive(false);
    });
    _alretEffect->OnSequence();
}

void ChipAlretEffect::OnDisable()
{
    _run.Kill();
    _alretEffect->OffSequence();
}

}
