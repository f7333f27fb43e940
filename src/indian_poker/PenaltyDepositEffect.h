#pragma once
#include "engine/controls/Text.h"
#include "engine/Tween.h"
#include "ui/widgets/BalanceImage.h"

namespace Brenvik::Dalmora {

// Tells for some seconds how much is held back for the penalty of packing.
class PenaltyDepositEffect final : public Component {
public:
    void OnEffect(std::int64_t value, eGamePlayGoodsType type);

    void OnDisable() override { sequence.Kill(); }

private:
    Field<SceneObject> _rect{this, "_rect"};
    Field<Text> _penaltyValue{this, "_penaltyValue"};
    Field<BalanceImage> _balanceImage{this, "_balanceImage"};
    Tween sequence;
};

}
