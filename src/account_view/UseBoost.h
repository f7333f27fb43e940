#pragma once
#include "data/tables/ItemBaseTable.h"
#include "engine/Living.h"

namespace Brenvik::Dalmora {

// Runs `use` for an item that starts a boost, unless one of its kind runs already: then the player is told that it
// can't be used now, or is asked what to do about the other. A boost that begins as soon as the player takes it asks
// with this sentence otherwise.
void UseBoost(const Table::ItemBaseTableData& item, Ref<const Living> owner, std::function<void()> use,
    int sentenceOtherwise = 0);
void TellInUse(int itemDataId); // of a boost or a ticket that has just begun

}
