/*
 * Fades an amount in while it rises to its place, holds it for three seconds, fades it out and
 * switches its own object off.
 */
#include "indian_poker/PenaltyDepositEffect.h"
#include "engine/Layout.h"
#include "indian_poker/PointText.h"

namespace Brenvik::Dalmora {

static Registered<PenaltyDepositEffect> const registerPenaltyDepositEffect{"PenaltyDepositEffect"};

void PenaltyDepositEffect::OnEffect(std::int64_t value, eGamePlayGoodsType type)
{
    constexpr float start = 150, top = 214;
    // A run that is still going would otherwise fade and hide the new amount before its time.
    sequence.Kill();
    WritePoints(*_penaltyValue, type, value);
    _penaltyValue->SetText(_penaltyValue->GetText() + (type == eGamePlayGoodsType::TYPE_SQP ? "SQP" : "QP"));
    _balanceImage->SetImage(type);
    _rect->position.y = start;
    _rect->alpha = 0;
    Object().SetActive(true);
    sequence = Tween::Sequence()
                   .Append(Tween::Fade(_rect, 1, 0.5f))
                   .Join(Tween::PositionY(_rect, top, 0.5f))
                   .Wait(3)
                   .Append(Tween::Fade(_rect, 0, 0.5f))
                   .Then(this, [this] { Object().SetActive(false); });
}

}
