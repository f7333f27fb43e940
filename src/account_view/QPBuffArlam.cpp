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
        if (Active() && !_multi)
            OnEffect(boosted.points);
    });
}

void QPBuffArlam::OnEffect(std::int64_t value)
{
    _valueText->SetText("+" + ConvertNumber::GetQPNumber(value, static_cast<int>(_valueText->fontSize), true));
    sequence.Restart();
}

}
