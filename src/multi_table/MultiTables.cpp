#include "multi_table/MultiTables.h"
#include "data/tables/GameModeTable.h"
#include "data/tables/GameRoomTable.h"
#include "net/AcUserInfo.h"

namespace Brenvik::Dalmora {

static auto FindNumber(const auto& records, int number)
{
    auto const found = std::ranges::find_if(records, [number](auto& record) { return record->_number == number; });
    return found == records.end() ? nullptr : *found;
}

std::shared_ptr<AcNetData_MultiSlotInfo> SlotRecord(int order)
{
    return FindNumber(AcUserInfo::User()._multiSlotInfoList, order);
}

int TitleOf(int order) { return order == 0 ? 90008 : order == 1 ? 90001 : 0; }

std::shared_ptr<AcNetData_SetAutoInfo> PresetNumber(int number)
{
    return FindNumber(AcUserInfo::User()._setAutoInfoList, number);
}

int GameModeOf(const AcEnterRoomInfo& table)
{
    auto const& room = *table._netData_room;
    if (room._gameCategory != eGameCategory::CATEGORY_TEENPATTI)
        return 0; // its stakes stand in another table, where the same ids mean something else
    auto const stakes = Table::GameRoomTable::Instance().GetData(room._roomDataId);
    return stakes ? stakes->GameModeId : 0;
}

bool PlaysForChips(const AcEnterRoomInfo& table)
{
    auto const mode = Table::GameModeTable::Instance().GetData(GameModeOf(table));
    return mode && mode->GamePlayGoodsType == eItemType::TYPE_CHIP;
}

std::shared_ptr<AcEnterRoomInfo> HeldChipTable(int order)
{
    for (auto& table : AcUserInfo::Instance()._enterRoomDic)
        if (table->_multiGameOrder == order && PlaysForChips(*table))
            return table;
    return nullptr;
}

}
