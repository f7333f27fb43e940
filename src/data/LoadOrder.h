#pragma once
#include "data/ITable.h"
#include <vector>

namespace Brenvik::Dalmora::Table {

// Every data table, in the order in which they load.
std::vector<ITable*> LoadOrder();

// Loads them all; a table that fails stays empty, and the next ones load.
void LoadTables(const TableText& textOf);

}
