/*
 * Plays a timed reveal of boosted points: the content lights up after 0.3 s, the icons move, the
 * number is set, and 0.8 s later the close button appears. OnEffect restarts the one tween that
 * Build makes on first use, and OnDisable rewinds it.
 */
#include "account_view/ResultBuffGetQP.h"
#include "engine/Layout.h"
#include <utility>

namespace Brenvik::Dalmora {

static Registered<ResultBuffGetQP> const registerResultBuffGetQP{"ResultBuffGetQP"};

void ResultBuffGetQP::OnEffect(std::int64_t value)
{
    if (!std::exchange(isInit, true))
        Build();
    // Stored before the restart, because the tween's callback reads this member when it fires.
    this->value = value;
    Object().SetActive(true);
    sequence.Restart();
}

void ResultBuffGetQP::Build()
{
    sequence = Tween::Sequence()
                   .Wait(0.3f)
                   .Call(this, [this] { _obj->SetActive(true); })
                   .Append(Tween::Scale(_frontIcon, 1, 0.1f).Ease(Easing::InBack))
                   .Append(Tween::Scale(&_backIcon->Object(), 3, 0.2f).Ease(Easing::OutSine))
                   .Join(_backIcon->FadeTo(0, 0.2f).Ease(Easing::OutSine))
                   .Call(this, [this] { _qPValue->SetQPValue(value); })
                   .Wait(0.8f)
                   .Then(this, [this] { _closeButton->SetActive(true); })
                   .Paused();
}

void ResultBuffGetQP::OnDisable()
{
    _obj->SetActive(false);
    _qPValue->FixQPValue(0);
    sequence.Rewind();
}

}
