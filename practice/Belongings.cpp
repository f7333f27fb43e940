/*
 * Adds to and takes from what an account owns, balances as well as item records. Give looks the
 * kind up in the item table: boxes are opened until currencies and plain items are left, balances
 * go through SetBalance and items through Hold. Pay and PayWith compare before they touch
 * anything. A new balance is sent at once, whereas item changes gather in NoteChange until Fill
 * copies them into an answer or TellChanges sends them.
 */
#include "practice/Belongings.h"
#include "data/tables/ItemBaseTable.h"
#include "data/tables/ItemRandomItemBoxTable.h"
#include "practice/PracticeServer.h"
#include "protocol/lobby/Inventory.h"
#include "protocol/lobby/User.h"

using namespace protocol::frontend::lobby;
using namespace Brenvik::Dalmora::Table;
using enum eGameResult;

namespace practice {

Belongings::Belongings(Client& client) : Belongings(client.server, *client.account) { }

// An item that ends exactly now is still held, and one without a time limit does not end.
bool HasEnded(const AcNetData_ItemInfo& item, DateTime now)
{
    return item._timeLimitOn && item._timeLimitEndDate < now;
}

static bool IsCurrency(eItemType type)
{
    return type == eItemType::TYPE_CHIP || type == eItemType::TYPE_DIAMOND || type == eItemType::TYPE_QUOVAPOINT;
}

static eItemType TypeOf(int itemDataId)
{
    auto const row = ItemBaseTable::Instance().GetData(itemDataId);
    return row ? row->ItemType : eItemType::TYPE_NONE;
}

// Chips are those in the first safe, which must exist. Whatever is neither chips nor diamonds is
// read as points, so callers check IsCurrency first.
std::int64_t Belongings::Balance(eItemType currency) const
{
    auto const& user = _account.user;
    return currency == eItemType::TYPE_CHIP   ? user._safeInfoList.front().Chip()
        : currency == eItemType::TYPE_DIAMOND ? user.Diamond()
                                              : user.QuovaPoint();
}

// The notice carries the new total, not the difference.
void Belongings::SetBalance(eItemType currency, std::int64_t balance)
{
    auto& user = _account.user;
    AcNetData_SCNotify_UserStatChange notice;
    notice._userUId = user._uId;
    notice._updateValue = balance;
    if (currency == eItemType::TYPE_CHIP) {
        user._safeInfoList.front().SetChip(balance);
        notice._updateType = eUserUpdateType::TYPE_CHIP;
    } else if (currency == eItemType::TYPE_DIAMOND) {
        user.SetDiamond(balance);
        notice._updateType = eUserUpdateType::TYPE_DIAMOND;
    } else {
        user.SetQuovaPoint(balance);
        notice._updateType = eUserUpdateType::TYPE_QUOVAPOINT;
    }
    _server.Notify(_account, notice);
    _server.accounts.Save();
}

// A negative amount is refused because subtracting it would add to the balance. With 500 diamonds,
// paying 200 sets 300, while paying 600 changes nothing and says which currency falls short.
eGameResult Belongings::Pay(eItemType currency, std::int64_t amount)
{
    if (!IsCurrency(currency) || amount < 0)
        return RESULT_FAIL;
    if (Balance(currency) < amount)
        return currency == eItemType::TYPE_CHIP   ? RESULT_LACKCHIP
            : currency == eItemType::TYPE_DIAMOND ? RESULT_LACKDIAMOND
                                                  : RESULT_LACKQUOVAPOINT;
    SetBalance(currency, Balance(currency) - amount);
    return RESULT_OK;
}

eGameResult Belongings::PayWith(int itemDataId, std::int64_t amount)
{
    if (IsCurrency(TypeOf(itemDataId)))
        return Pay(TypeOf(itemDataId), amount);
    // Pieces come from a single record, the first of its kind that has not ended.
    auto const item = FindKind(itemDataId);
    if (!item || item->_count < amount)
        return RESULT_LACKITEMCOUNT;
    Take(*item, amount);
    return RESULT_OK;
}

AcNetData_ItemInfo* Belongings::Find(const std::string& itemUId)
{
    auto const& items = _account.inventory._itemList;
    auto const item = std::ranges::find_if(items, [&](auto& item) { return item->_uId == itemUId; });
    return item == items.end() ? nullptr : item->get();
}

AcNetData_ItemInfo* Belongings::FindKind(int itemDataId)
{
    auto const& items = _account.inventory._itemList;
    auto const item = std::ranges::find_if(
        items, [&](auto& item) { return item->_itemDataId == itemDataId && !HasEnded(*item, _server.Date()); });
    return item == items.end() ? nullptr : item->get();
}

// A record that has ended is not taken up again; a fresh one is added beside it.
AcNetData_ItemInfo& Belongings::Hold(int itemDataId)
{
    if (auto const held = FindKind(itemDataId))
        return *held;
    return Add(itemDataId);
}

AcNetData_ItemInfo& Belongings::Add(int itemDataId)
{
    auto& item = *_account.inventory._itemList.emplace_back(std::make_shared<AcNetData_ItemInfo>());
    // The counter belongs to the account and goes up first: user 1001 with a last number of 4 gets
    // "1001-5".
    item._uId = std::to_string(_account.user._uId) + "-" + std::to_string(++_account.progress.lastNumber);
    item._itemDataId = itemDataId;
    item._newItem = true;
    item._regDate = _server.Date();
    return item;
}

// The lists in answers leave the time of held items alone, so this is told apart.
void Belongings::Prolong(AcNetData_ItemInfo& item, int minutes)
{
    // A running limit is extended from its end, not from now: 30 minutes left and 60 more make 90.
    auto const from = item._timeLimitOn ? item._timeLimitEndDate : _server.Date();
    item._timeLimitOn = true;
    item._timeLimitEndDate = from.AddSeconds(60.0 * minutes);
    NoteChange(item);
    TellChanges();
}

// A package holds all of its content, a box one thing by chance.
void Belongings::Unpack(const ItemBaseTableData& box)
{
    auto const content = ItemRandomItemBoxTable::Instance().GetDataList(box.Id);
    if (content.empty())
        return;
    // Every row of the box is as likely as the next. The check for empty content above also keeps
    // the remainder from dividing by zero.
    if (box.ItemType == eItemType::TYPE_RANDOMBOX) {
        auto const& drawn = content[_server.random() % content.size()];
        return Give(drawn->RewardItemBaseId, drawn->RandomMinValue);
    }
    for (auto const& thing : content)
        Give(thing->RewardItemBaseId, thing->RandomMinValue);
}

void Belongings::Give(int itemDataId, std::int64_t count)
{
    auto const row = ItemBaseTable::Instance().GetData(itemDataId);
    if (!row || count <= 0)
        return;
    if (row->ItemType == eItemType::TYPE_PACKAGE || row->ItemType == eItemType::TYPE_RANDOMBOX) {
        // One box at a time, so that three random boxes are three draws. Unpack calls Give again,
        // which opens boxes found inside boxes too.
        for (; count > 0; --count)
            Unpack(*row);
        return;
    }
    // Boxes have returned by now, so what is listed as gained is their content and not the box.
    _gained.emplace_back()._itemDataId = itemDataId;
    _gained.back()._count = count;
    if (IsCurrency(row->ItemType))
        return SetBalance(row->ItemType, Balance(row->ItemType) + count);
    auto& item = Hold(itemDataId);
    bool const isLent = row->UsePeriodLimitType;
    // A lent costume stays a single piece however often it is given. Other items add up: 2 held
    // and 3 given make 5.
    item._count = isLent && row->ItemType == eItemType::TYPE_COSTUME ? 1 : item._count + count; // just for longer
    // The count has to be set before this, because Prolong sends the change with the count in it.
    if (isLent)
        Prolong(item, row->TimeLimitMinute);
    NoteChange(item);
    _server.accounts.Save();
}

// Skips the item table: a box stays closed, no time limit is set, and nothing is added to the list
// of things gained.
void Belongings::GiveApart(int itemDataId, std::int64_t count)
{
    auto& item = Add(itemDataId);
    item._count = count;
    NoteChange(item);
    _server.accounts.Save();
}

// Blanks the entry instead of erasing it, so that the other worn items keep their positions.
static void TakeOff(AcNetData_ItemEquipInfo& outfit, const std::string& itemUId)
{
    for (auto& [place, worn] : outfit._itemEquipDic)
        std::ranges::replace(worn, itemUId, std::string{});
}

void Belongings::Take(AcNetData_ItemInfo& item, std::int64_t count)
{
    // Taking 5 from 3 leaves 0, not a negative count.
    item._count -= std::min(item._count, count);
    // Noted while the record still exists, so that the client hears of a count of 0. After the
    // erase below, the reference may no longer be used.
    NoteChange(item);
    if (!item._count) {
        TakeOff(_account.inventory._itemEquipInfo, item._uId);
        std::erase_if(_account.inventory._itemList, [&](auto& held) { return held.get() == &item; });
    }
    _server.accounts.Save();
}

std::int64_t Belongings::CountOf(int itemDataId) const
{
    std::int64_t held = 0;
    for (auto& item : _account.inventory._itemList)
        held += item->_itemDataId == itemDataId && !HasEnded(*item, _server.Date()) ? item->_count : 0;
    return held;
}

// Searches anew each round, since Take may have erased the record. Taking 5 from records of 3 and
// 4 empties the first and leaves 2 in the second. Take also erases a record that is already at 0,
// so the loop moves on.
void Belongings::TakeKind(int itemDataId, std::int64_t count)
{
    for (auto item = FindKind(itemDataId); item && count > 0; item = FindKind(itemDataId)) {
        auto const taken = std::min(count, item->_count);
        Take(*item, taken);
        count -= taken;
    }
}

void Belongings::NoteChange(const AcNetData_ItemInfo& item)
{
    // One entry per item, with its latest state. It is a copy and outlives the record.
    std::erase_if(_changes, [&](auto& change) { return change._itemUId == item._uId; });
    auto& change = _changes.emplace_back();
    change._itemUId = item._uId;
    change._itemDataId = item._itemDataId;
    change._count = item._count;
    change._timeLimitOn = item._timeLimitOn;
    change._timeLimitEndDate = item._timeLimitEndDate;
}

void Belongings::TellChanges()
{
    AcNetData_SCNotify_UserInventoryChange notice;
    // The list is not emptied, so a later Fill still includes these changes.
    notice._itemChangeInfoList = _changes;
    if (!_changes.empty())
        _server.Notify(_account, notice);
}

void SetEndedAside(PracticeServer& server, Account& account)
{
    // Both passes over the items use this one moment, so none can end in between and be erased
    // without having been set aside.
    auto const now = server.Date(), lastWeek = now.AddDays(-7);
    auto& inventory = account.inventory;
    for (auto& item : inventory._itemList)
        if (HasEnded(*item, now)) {
            TakeOff(inventory._itemEquipInfo, item->_uId);
            // The shared record itself moves to the other list, which is why this loop comes
            // before the erase.
            inventory._itemRemoveList.push_back(item);
        }
    std::erase_if(inventory._itemList, [=](auto& item) { return HasEnded(*item, now); });
    // What ended 6 days ago is still named, what ended 8 days ago is dropped. Boosts are kept
    // equally long.
    std::erase_if(inventory._itemRemoveList, [=](auto& item) { return HasEnded(*item, lastWeek); });
    std::erase_if(account.progress.buffs, [=](auto& boost) { return boost->_endDateTime < lastWeek; });
    server.accounts.Save();
}

}
