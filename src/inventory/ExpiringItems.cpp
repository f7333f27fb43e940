/*
 * Fills two windows with the same kind of slot: one lists owned items that have a use period, the
 * other tells what has run out. The first reads the inventory and gives each slot a timer. The
 * second takes the lists of ended boosts and items out of the user's state, so that each entry is
 * told once, and shows them without a timer.
 */
#include "data/ResourcesManager.h"
#include "data/tables/BuffBaseTable.h"
#include "data/tables/ItemBaseTable.h"
#include "engine/controls/Image.h"
#include "engine/Layout.h"
#include "net/AcUserInfo.h"
#include "net/EndsTold.h"
#include "ui/text/LocalizationText.h"
#include "ui/text/TextTimer.h"
#include "ui/UIWindow.h"
#include "ui/widgets/CopyList.h"

// What runs out, and what has.
namespace Brenvik::Dalmora {

namespace {
using Table::ItemBaseTable, Table::ItemBaseTableData;

class ExpiringItemSlot final : public Component {
public:
    // A boost that no item brings has no picture.
    void SetSlot(const ItemBaseTableData* item, int nameId)
    {
        _itemIcon->sprite = item ? ResourcesManager::Instance().GetSprite(item->ItemIconName) : Sprite{};
        _itemName->SetIndex(nameId);
        _expierd->SetActive(true);
        _remainTime->Object().SetActive(false);
    }

    void SetSlot(const ItemBaseTableData& item, const AcNetData_ItemInfo& own)
    {
        // The other overload marks the slot as expired, so it has to run first; from then on the
        // timer's callback sets the mark.
        SetSlot(&item, item.ItemNameId);
        _remainTime->SetLimit(
            AcUserInfo::SecondsLeft(own), {this, [this](bool isExpired) { _expierd->SetActive(isExpired); }});
    }

private:
    Field<Image> _itemIcon{this, "_itemIcon"};
    Field<LocalizationText> _itemName{this, "_itemName"};
    Field<TextTimer> _remainTime{this, "_remainTime"};
    Field<SceneObject> _expierd{this, "_expierd"};
};

// Everything with a use period.
class ExpiringItemUI final : public UIWindow {
    void Show() override
    {
        UIWindow::Show();
        auto items = AcUserInfo::Instance().ItemInfoList();
        // Items without a table row go too, which is why the row can be used unchecked when the
        // slots are filled.
        std::erase_if(items, [](auto& item) {
            auto const row = ItemBaseTable::Instance().GetData(item->_itemDataId);
            return !row || !row->UsePeriodLimitType;
        });
        _slots.Show(*_slot, items, [](ExpiringItemSlot& slot, auto& item) {
            slot.SetSlot(*ItemBaseTable::Instance().GetData(item->_itemDataId), *item);
        });
    }

    Field<ExpiringItemSlot> _slot{this, "_slot"};
    CopyList<ExpiringItemSlot> _slots;
};

// What has run out since it was last told: boosts first.
class ExpiredItemUI final : public UIWindow {
    struct Ended {
        // Null for a boost that no item brings. It points into the table, not into the lists that
        // were taken, so it outlasts them.
        const ItemBaseTableData* item;
        int nameId;
    };

    void Show() override
    {
        UIWindow::Show();
        _slots.Show(*_slot, TakeEnded(), [](ExpiringItemSlot& slot, const Ended& ended) {
            slot.SetSlot(ended.item, ended.nameId);
        });
    }

    static std::vector<Ended> TakeEnded()
    {
        auto& state = AcUserInfo::Instance();
        // The exchange empties the stored list as it reads it. Opening the window again shows only
        // what has ended since.
        auto const buffs = std::exchange(state._removeBuffInfoList, {});
        auto const items = std::exchange(state._removeItemInfoList, {});
        // This gets everything that was taken, even entries that have no table row and are left
        // out below.
        EndsTold::Add(buffs, items);
        std::vector<Ended> ended;
        // A boost needs its own row for the name, but is listed even if no item belongs to it.
        for (auto& buff : buffs)
            if (auto const row = Table::BuffBaseTable::Instance().GetData(buff->_buffDataId))
                ended.push_back({ItemBaseTable::Instance().GetDatabyBuffIndex(buff->_buffDataId), row->BuffDescId});
        for (auto& item : items)
            if (auto const row = ItemBaseTable::Instance().GetData(item->_itemDataId))
                ended.push_back({row, row->ItemNameId});
        return ended;
    }

    Field<ExpiringItemSlot> _slot{this, "_slot"};
    CopyList<ExpiringItemSlot> _slots;
};
}
static Registered<ExpiringItemSlot> const registerExpiringItemSlot{"ExpiringItemSlot"};
static Registered<ExpiringItemUI> const registerExpiringItemUI{"ExpiringItemUI"};
static Registered<ExpiredItemUI> const registerExpiredItemUI{"ExpiredItemUI"};

}
