/*
 * Finds neighbours on the ladder of enabled steps by OrderNumber, so the id of a switched-off step
 * still works: with 1 and 3 on and 2 off, step 2 leads up to 3 and falls back to 1.
 */
#include "data/tables/ShopPayTMRewardTable.h"

namespace Brenvik::Dalmora::Table {

ShopPayTMRewardTable::Rows ShopPayTMRewardTable::GetDataOnList() const
{
    return Ordered(Where(&ShopPayTMRewardTableData::UseOnOffType, true), &ShopPayTMRewardTableData::OrderNumber);
}

void ShopPayTMRewardTable::Derive()
{
    auto const ladder = GetDataOnList();
    if (ladder.empty())
        throw std::invalid_argument("a wallet exchange needs a step");
    _lastIndex = First(&ShopPayTMRewardTableData::OrderNumber, ladder.back()->OrderNumber)->Id;
}

int ShopPayTMRewardTable::OrderOf(int id) const
{
    auto const step = GetData(id);
    return step ? step->OrderNumber : 0;
}

int ShopPayTMRewardTable::GetNextValidIndex(int id) const
{
    // An unknown id counts as order 0, which leads to the first enabled step numbered above 0.
    int const order = OrderOf(id);
    for (auto step : GetDataOnList())
        if (step->OrderNumber > order)
            return step->Id;
    return id;
}

int ShopPayTMRewardTable::GetValidIndex(int id) const
{
    auto const step = GetData(id);
    // Starting at -1 lets a step numbered 0 qualify.
    int found = 0, order = -1;
    for (auto below : GetDataOnList())
        if (step && below->OrderNumber <= step->OrderNumber && below->OrderNumber > order) {
            found = below->Id;
            order = below->OrderNumber;
        }
    return found;
}

}
