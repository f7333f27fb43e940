/*
 * Decides what a table's stakes are played for and writes amounts with the matching suffix.
 */
#include "table/StakesGoods.h"
#include "data/tables/GameModeTable.h"
#include "ui/text/ConvertNumber.h"

namespace Brenvik::Dalmora {

eGamePlayGoodsType GoodsOf(const Table::GameRoomTableData& stakes)
{
    auto const mode = Table::GameModeTable::Instance().GetData(stakes.GameModeId);
    // Chips also stand in when the mode has no table entry; PlayQPType counts only for point
    // modes.
    if (!mode || mode->GamePlayGoodsType != eItemType::TYPE_QUOVAPOINT)
        return eGamePlayGoodsType::TYPE_CHIP;
    return stakes.PlayQPType == ePlayQPType::TYPE_QP ? eGamePlayGoodsType::TYPE_QP : eGamePlayGoodsType::TYPE_SQP;
}

static std::string Named(eGamePlayGoodsType goods, std::int64_t amount, bool dot)
{
    // Indexed by the enum's value, so the order here must match it; the empty text is for chips.
    static constexpr const char* names[] = {"", "QP", "SQP"};
    return ConvertNumber::GetBalanceNumber(goods, amount, 0, dot) + names[static_cast<int>(goods)];
}

std::string AmountOf(eGamePlayGoodsType goods, std::int64_t amount) { return Named(goods, amount, true); }
std::string BootOf(const Table::GameRoomTableData& stakes) { return Named(GoodsOf(stakes), stakes.BootChip, false); }

}
