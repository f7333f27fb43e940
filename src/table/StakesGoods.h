#pragma once
#include "data/tables/GameRoomTable.h"
#include "ui/text/eGamePlayGoodsType.h"
#include <string>

namespace Brenvik::Dalmora {

// What one plays for at these stakes: chips, or points of one kind or the other.
eGamePlayGoodsType GoodsOf(const Table::GameRoomTableData& stakes);
std::string BootOf(const Table::GameRoomTableData& stakes); // as a text, with the name of the points

}
