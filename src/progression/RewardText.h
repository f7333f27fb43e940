#pragma once
#include "data/tables/ItemBaseTable.h"
#include <string>

namespace Brenvik::Dalmora {

// How much of an item is given: chips and diamonds as numbers, points as such, and pieces of all else.
std::string RewardText(const Table::ItemBaseTableData& item, std::int64_t count);
std::string NamedReward(const Table::ItemBaseTableData& item, std::int64_t count); // where no picture says what it is

}
