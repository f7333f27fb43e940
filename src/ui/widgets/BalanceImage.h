#pragma once
#include "engine/controls/Image.h"
#include "protocol/records/RoomRecords.h"
#include "ui/NearField.h"
#include "ui/text/eGamePlayGoodsType.h"

namespace Brenvik::Dalmora {

// The sign of what is played for. A kind without a sign leaves the picture as it is.
class BalanceImage final : public Component {
public:
    void SetImage(eGameCategory gameCategory, int gameRoomDataId);
    void SetImage(eGamePlayGoodsType type);

private:
    NearField<Image> _icon{this, "_icon"};
    Setting<Sprite> _chip{this, "chip"}, _qp{this, "qp"}, _sqp{this, "sqp"};
};

}
