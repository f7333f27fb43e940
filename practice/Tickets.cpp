/*
 * Checks whether an item in an account's inventory can pay for entering a room, and later takes
 * one of it away. FindTicket changes nothing, so it can be asked before entry is tried; UseTicket
 * then counts down, tells the client and saves. UseTicket does not search with care again: it
 * needs an item that FindTicket has accepted.
 */
#include "practice/Tickets.h"
#include "data/tables/GameIndianPokerTable.h"
#include "data/tables/GameRoomTable.h"
#include "data/tables/ItemBaseTable.h"
#include "practice/Belongings.h"
#include "practice/PracticeServer.h"
#include "protocol/lobby/Inventory.h"

using namespace Brenvik::Dalmora::Table;
using enum eGameResult;

namespace practice {

// A room id may be in either of two tables, and a table without it counts as not holding the item.
static bool Opens(int itemDataId, int roomDataId)
{
    auto const holds = [&](auto level) {
        return level && std::ranges::find(level->EntryItemIdList, itemDataId) != level->EntryItemIdList.end();
    };
    return holds(GameRoomTable::Instance().GetData(roomDataId))
        || holds(GameIndianPokerTable::Instance().GetData(roomDataId));
}

static auto Place(auto& items, const std::string& itemUId)
{
    return std::ranges::find_if(items, [&](auto& item) { return item->_uId == itemUId; });
}

Ticket FindTicket(const Account& account, const std::string& itemUId, int roomDataId, DateTime now)
{
    auto const& items = account.inventory._itemList;
    auto const item = Place(items, itemUId);
    // These refusals come before the date, so an ended ticket for another room gives
    // RESULT_NOTEXIST.
    if (item == items.end() || (*item)->_count < 1 || !Opens((*item)->_itemDataId, roomDataId))
        return {RESULT_NOTEXIST};
    if (HasEnded(**item, now))
        return {RESULT_ITEM_DATEEXPIRE};
    auto const kind = ItemBaseTable::Instance().GetData((*item)->_itemDataId);
    return {kind ? RESULT_OK : RESULT_NOTEXIST, kind ? kind->QuovaPointTicketValue : 0};
}

void UseTicket(Client& client, const std::string& itemUId)
{
    auto& items = client.account->inventory._itemList;
    auto const item = Place(items, itemUId);
    AcNetData_ItemChangeInfo change;
    change._itemUId = itemUId;
    change._itemDataId = (*item)->_itemDataId;
    // Counted down first, so the notice tells what is left: 3 becomes 2, while 1 becomes 0 and the
    // item is erased below.
    change._count = --(*item)->_count;
    change._timeLimitOn = (*item)->_timeLimitOn;
    change._timeLimitEndDate = (*item)->_timeLimitEndDate;
    if (change._count == 0)
        items.erase(item);
    protocol::frontend::lobby::AcNetData_SCNotify_UserInventoryChange notice;
    notice._itemChangeInfoList = {change};
    client.Notify(notice);
    client.server.accounts.Save();
}

}
