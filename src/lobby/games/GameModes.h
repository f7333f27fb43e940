#pragma once
#include "data/tables/GameModeTable.h"

namespace Brenvik::Dalmora {

using GameModes = std::vector<const Table::GameModeTableData*>;

// Those of a list that this client has a table window for.
GameModes PlayableModes(GameModes modes);
std::vector<int> IdsOf(const GameModes& modes);

}
