/*
 * Shows one piece of clothing as a row that can be switched on, with its marks for new, worn and
 * expired. SetSlot fills the row and ties it to a tab; ShowWorn can then run again whenever the
 * outfit changes. The row does not change the outfit itself: it calls `chosen` and leaves that to
 * its owner.
 */
#include "inventory/CustomSlot.h"
#include "data/ResourcesManager.h"
#include "data/tables/ItemBaseTable.h"
#include "engine/Layout.h"
#include "net/AcUserInfo.h"

namespace Brenvik::Dalmora {

static Registered<CustomSlot> const registerCustomSlot{"CustomSlot"};

void CustomSlot::SetSlot(ToggleGroup& group, const std::shared_ptr<AcNetData_ItemInfo>& item, eItemEquipSubType tab,
    std::function<void()> chosen)
{
    toggleGroup = &group;
    itemInfo = item;
    type = tab;
    _icon->sprite = ResourcesManager::Instance().GetSprite(
        Table::ItemBaseTable::Instance().GetData(item->_itemDataId)->ItemIcon());
    // A row can be filled again for another piece, and the listener of the earlier one must not
    // run then.
    _toggle->RemoveAll();
    ShowNew();
    // This comes before ShowWorn, which reads the _hasExpired that the timer's callback sets.
    SetLimitedTime();
    ShowWorn();
    _toggle->OnChange(this, [this, chosen = std::move(chosen)](bool on) {
        _equip->SetActive(on);
        if (!on || WornAt(OwnOutfit(), PlaceOf(type)) == itemInfo->_uId)
            return; // the group reports the last one that is on at each press
        _new->SetActive(false);
        chosen();
    });
}

// Once it is listed it is new no longer.
void CustomSlot::ShowNew()
{
    auto& marks = PlayerDataManager::Instance();
    _new->SetActive(marks.IsNewCustomList(itemInfo->_uId));
    marks.RemoveNewInvenList(itemInfo->_uId);
    marks.RemoveNewCustomList(itemInfo->_uId);
}

static int LabelOf(const EquipPlace& place)
{
    constexpr int worn = 10018, right = 10019, left = 10020;
    // A type has two sides if a tab exists for its entry 1. Entry 0 is then the left one.
    bool const hasSides = TabOf({place.type, 1}).has_value();
    return !hasSides ? worn : place.entry == 0 ? left : right;
}

// What is worn on the other side says so, and stays there.
void CustomSlot::ShowWorn()
{
    auto const own = PlaceOf(type);
    EquipPlace const other{own.type, 1 - own.entry};
    auto const outfit = OwnOutfit();
    bool const isHere = WornAt(outfit, own) == itemInfo->_uId;
    bool const isThere = !isHere && WornAt(outfit, other) == itemInfo->_uId;
    // A piece worn on the other side leaves the group, so that its row takes no part in the choice
    // for this side. It joins again when ShowWorn finds it free.
    _toggle->SetGroup(isThere ? Ref<ToggleGroup>{} : toggleGroup);
    _toggle->SetSilently(isHere);
    _toggle->SetInteractable(!isThere && !_hasExpired);
    _equip->SetActive(isHere || isThere);
    _equipText->SetIndex(LabelOf(isThere ? other : own));
}

void CustomSlot::SetLimitedTime()
{
    _remainTime->SetLimit(AcUserInfo::SecondsLeft(*itemInfo), {this, [this](bool isExpired) {
                                                                   _hasExpired = isExpired;
                                                                   _expired->SetActive(isExpired);
                                                                   // This only switches off. Switching on is left to
                                                                   // ShowWorn, which also knows about the other side.
                                                                   if (isExpired)
                                                                       _toggle->SetInteractable(false);
                                                               }});
}

}
