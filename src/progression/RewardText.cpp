#include "progression/RewardText.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "ui/text/ConvertNumber.h"

namespace Brenvik::Dalmora {

std::string RewardText(const Table::ItemBaseTableData& item, std::int64_t count)
{
    using enum eItemType;
    auto const number = ConvertNumber::GetItemNumber(item.ItemType, count, 0, false);
    if (item.ItemType == TYPE_QUOVAPOINT)
        return number + "QP";
    return item.ItemType == TYPE_CHIP || item.ItemType == TYPE_DIAMOND ? number : "X" + number;
}

std::string NamedReward(const Table::ItemBaseTableData& item, std::int64_t count)
{
    auto const amount = RewardText(item, count);
    auto const name = Table::LocalizationSentenceTable::Instance().GetString(item.ItemNameId);
    return item.ItemType == eItemType::TYPE_QUOVAPOINT ? amount : amount + " " + name;
}

}
