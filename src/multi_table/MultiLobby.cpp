/*
 * Refreshes the lobby in one half of the window: the slot above it, the lock and the shop cards.
 * RefreshSlot is the common entry for the slot's watch, its timer and the lobby's own OnEnable.
 */
#include "multi_table/MultiLobby.h"
#include "data/tables/ShopBaseTable.h"
#include "multi_table/MultiTables.h"
#include "net/AcUserInfo.h"
#include "table/BaseGameSlot.h"

namespace Brenvik::Dalmora {

static Registered<MultiLobby> const registerMultiLobby{"MultiLobby"};

void MultiLobby::RefreshSlot()
{
    // The slot is looked up among the parents on each call; outside of one there is nothing to
    // refresh.
    auto const table = Object().GetInParents<BaseGameSlot>();
    if (!table)
        return;
    table->Refresh();
    int const order = table->oder;
    auto const record = SlotRecord(order);
    // Table 0 is never locked. Another is locked if it has no record or its end lies before the
    // server's time.
    if (_lock)
        _lock->SetActive(order != 0 && (!record || record->_multiEndDateTime < AcUserInfo::ServerDateTime()));
    static constexpr eShopType goods[] = {eShopType::TYPE_MAIN, eShopType::TYPE_MULTI1, eShopType::TYPE_MULTI2};
    // Goods exist for orders 0 to 2 only; for another order the cards are hidden instead of
    // reading past the array.
    if (order < 0 || order >= std::ssize(goods))
        return slots.Hide();
    slots.Show(*_slot, Table::ShopBaseTable::Instance().GetData(goods[order]),
        [this, order](AutoChargeSlot& card, auto row) { card.SetSlot(*this, order, *row); });
}

}
