/*
 * Keeps two lists of item ids that the player has not looked at yet, one for the inventory and one
 * for costumes, with a badge flag for each. Changes end in a store method, which writes the whole
 * list to the device's preferences and derives the flag from it, so list, text and flag stay in
 * step. Costumes are recognised by looking the id up among the user's items, so an item has to be
 * there before it is marked.
 */
#include "data/tables/ItemBaseTable.h"
#include "net/AcUserInfo.h"
#include "net/EquipPlace.h"

using Brenvik::Dalmora::Table::ItemBaseTable;

static bool IsMarked(const NewInvenList& marks, const std::string& itemUId)
{
    return std::ranges::find(marks._itemList, itemUId) != marks._itemList.end();
}

// The table's row of a costume that the user owns; none for anything else.
static auto CostumeOf(const std::string& itemUId)
{
    auto const items = AcUserInfo::Instance().ItemInfoList();
    auto const item = std::ranges::find(items, itemUId, [](auto& item) { return item->_uId; });
    // The end check comes first, because only a found item may be dereferenced. An item whose data
    // id has no row ends up as none too.
    auto const row = item == items.end() ? nullptr : ItemBaseTable::Instance().GetData((*item)->_itemDataId);
    return row && row->ItemType == eItemType::TYPE_COSTUME ? row : nullptr;
}

void PlayerDataManager::StoreNewInvenList()
{
    Store("NewInvenList", newInvenList);
    isNewIvenItem = !newInvenList._itemList.empty();
}

void PlayerDataManager::StoreNewCustomList()
{
    Store("NewCustomList", newCustomList);
    isNewCustomItem = !newCustomList._itemList.empty();
}

// Marks of items that are gone go too.
void PlayerDataManager::CheckNewItems()
{
    // The user's items must have come before this runs: with an empty list every mark would be
    // erased and the loss stored.
    auto const items = AcUserInfo::Instance().ItemInfoList();
    for (auto marks : {&newInvenList, &newCustomList})
        std::erase_if(marks->_itemList, [&](const std::string& itemUId) {
            return std::ranges::none_of(items, [&](auto& item) { return item->_uId == itemUId; });
        });
    // Stored even if nothing was erased, since this is also what sets both badge flags from the
    // lists.
    StoreNewInvenList();
    StoreNewCustomList();
}

void PlayerDataManager::AddNewItem(const std::string& itemUId)
{
    if (!IsNewInvenList(itemUId)) {
        newInvenList._itemList.push_back(itemUId);
        StoreNewInvenList();
    }
    // Tested apart from the first list: a costume seen in the inventory but not in the costume
    // window gets only its inventory mark back.
    if (!IsNewCustomList(itemUId) && CostumeOf(itemUId)) {
        newCustomList._itemList.push_back(itemUId);
        StoreNewCustomList();
    }
    CheckHasPeriodItem();
}

void PlayerDataManager::RemoveNewItem(const std::string& itemUId)
{
    RemoveNewInvenList(itemUId);
    RemoveNewCustomList(itemUId);
    CheckHasPeriodItem();
}

void PlayerDataManager::RemoveNewInvenList(const std::string& itemUId)
{
    // The erase gives the number of ids removed, so an id without a mark causes no write.
    if (std::erase(newInvenList._itemList, itemUId))
        StoreNewInvenList();
}

void PlayerDataManager::RemoveNewCustomList(const std::string& itemUId)
{
    if (std::erase(newCustomList._itemList, itemUId))
        StoreNewCustomList();
}

void PlayerDataManager::RemoveAllNewInvenList()
{
    newInvenList._itemList.clear();
    StoreNewInvenList();
}

bool PlayerDataManager::IsNewInvenList(const std::string& itemUId) const { return IsMarked(newInvenList, itemUId); }

bool PlayerDataManager::IsNewCustomList(const std::string& itemUId) const { return IsMarked(newCustomList, itemUId); }

bool PlayerDataManager::IsCustomList(eItemEquipSubType tab) const
{
    // The tab's place is worked out once for all marks. A mark whose item is no longer owned
    // yields no costume and counts for no tab.
    return std::ranges::any_of(newCustomList._itemList, [place = PlaceOf(tab).type](const std::string& itemUId) {
        auto const costume = CostumeOf(itemUId);
        return costume && costume->ItemSubType == static_cast<int>(place);
    });
}
