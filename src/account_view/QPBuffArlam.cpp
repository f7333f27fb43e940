/*
 * Adds up boosted points until they are enough to read as more than zero, then pops them up: the
 * panel grows in 0.1 s, stays for 2 s and shrinks again. Points that arrive while the component is
 * inactive or set to multi are dropped, not saved up.
 */
#include "account_view/QPBuffArlam.h"
#include "account_view/BoostedPoints.h"
#include "engine/After.h"
#include "engine/Layout.h"
#include "ui/text/ConvertNumber.h"

namespace Brenvik::Dalmora {

static Registered<QPBuffArlam> const registerQPBuffArlam{"QPBuffArlam"};

void QPBuffArlam::Awake()
{
    _panel->scale = {};
    sequence = Tween::Sequence()
                   .Append(Tween::Scale(_panel, 1, 0.1f).Ease(Easing::InBack))
                   .Wait(2)
                   .Append(Tween::Scale(_panel, 0, 0.1f).Ease(Easing::InBack))
                   .Paused();
    After<BoostedPoints>().Add(this, [this](const BoostedPoints& boosted) {
        if (!Active() || _multi)
            return;
        _unread += boosted.points;
        // The texts are compared, not the numbers, because the formatting decides what can be
        // seen.
        if (TextOf(_unread) != TextOf(0)) // a small bet's part waits for the next ones
            OnEffect(std::exchange(_unread, 0));
    });
}

std::string QPBuffArlam::TextOf(std::int64_t points) const
{
    return ConvertNumber::GetQPNumber(points, static_cast<int>(_valueText->fontSize), true);
}

void QPBuffArlam::OnEffect(std::int64_t value)
{
    _valueText->SetText("+" + TextOf(value));
    sequence.Restart();
}

}
