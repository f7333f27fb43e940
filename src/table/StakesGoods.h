#pragma once
#include "data/tables/GameRoomTable.h"
#include "ui/text/eGamePlayGoodsType.h"
#include <string>

namespace Brenvik::Dalmora {

// What one plays for at these stakes: chips, or points of one kind or the other.
eGamePlayGoodsType GoodsOf(const Table::GameRoomTableData& stakes);
// As texts, with the name of the points.
std::string AmountOf(eGamePlayGoodsType goods, std::int64_t amount);
std::string BootOf(const Table::GameRoomTableData& stakes);

}
