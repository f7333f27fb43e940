#include "table/StakesGoods.h"
#include "data/tables/GameModeTable.h"
#include "ui/text/ConvertNumber.h"

namespace Brenvik::Dalmora {

eGamePlayGoodsType GoodsOf(const Table::GameRoomTableData& stakes)
{
    auto const mode = Table::GameModeTable::Instance().GetData(stakes.GameModeId);
    if (!mode || mode->GamePlayGoodsType != eItemType::TYPE_QUOVAPOINT)
        return eGamePlayGoodsType::TYPE_CHIP;
    return stakes.PlayQPType == ePlayQPType::TYPE_QP ? eGamePlayGoodsType::TYPE_QP : eGamePlayGoodsType::TYPE_SQP;
}

std::string BootOf(const Table::GameRoomTableData& stakes)
{
    static constexpr const char* names[] = {"", "QP", "SQP"};
    auto const goods = GoodsOf(stakes);
    return ConvertNumber::GetBalanceNumber(goods, stakes.BootChip, 0, false) + names[static_cast<int>(goods)];
}

}
