#pragma once
#include "data/tables/ItemBaseTable.h"
#include "engine/Living.h"

namespace Brenvik::Dalmora {

// Runs `use` for an item that starts a boost, unless one of its kind runs already: then the player is told that it can't
// be used now, or is asked what to do about the other.
void UseBoost(const Table::ItemBaseTableData& item, Ref<const Living> owner, std::function<void()> use);

}
