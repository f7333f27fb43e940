#pragma once
#include "engine/Field.h"
#include "engine/models/Model.h"
#include "table_view/chips/ChipCount.h"
#include "ui/text/eGamePlayGoodsType.h"

namespace Brenvik::Dalmora {

// Equal chips, one on the other: a single model, as a table shows hundreds of them.
class Chip final : public Component {
public:
    void SetChip(ChipCount chips); // none: hidden
    void SetMaterial(eGamePlayGoodsType type);

private:
    void ShowFace();

    Field<Model> _rend{this, "_rend"};
    ChipCount _chips;
    eGamePlayGoodsType _type{};
};

}
