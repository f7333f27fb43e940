#include "ui/widgets/BalanceImage.h"
#include "data/tables/GameModeTable.h"
#include "data/tables/GameRoomTable.h"
#include "engine/Layout.h"

namespace Brenvik::Dalmora {

static Registered<BalanceImage> const registerBalanceImage{"BalanceImage"};

// Rooms of both categories stand in one table.
void BalanceImage::SetImage(eGameCategory, int gameRoomDataId)
{
    auto const room = Table::GameRoomTable::Instance().GetData(gameRoomDataId);
    auto const mode = room ? Table::GameModeTable::Instance().GetData(room->GameModeId) : nullptr;
    if (!mode)
        return;
    if (mode->GamePlayGoodsType == eItemType::TYPE_CHIP)
        SetImage(eGamePlayGoodsType::TYPE_CHIP);
    else if (mode->GamePlayGoodsType == eItemType::TYPE_QUOVAPOINT)
        SetImage(room->PlayQPType == ePlayQPType::TYPE_QP ? eGamePlayGoodsType::TYPE_QP : eGamePlayGoodsType::TYPE_SQP);
}

void BalanceImage::SetImage(eGamePlayGoodsType type)
{
    switch (type) {
    case eGamePlayGoodsType::TYPE_CHIP:
        _icon->sprite = *_chip;
        break;
    case eGamePlayGoodsType::TYPE_QP:
        _icon->sprite = *_qp;
        break;
    case eGamePlayGoodsType::TYPE_SQP:
        _icon->sprite = *_sqp;
        break;
    }
}

}
