/*
 * Shows one record from the player's inventory and offers to use it, exchange it or sell one of
 * it. Take stores the record that Open and Show then read, so it has to run before them. While the
 * window is up, Follow redraws it, driven both by ItemChanged and by a watch on the record's
 * count. Answers to requests report a refusal or announce the change, and the window closes once
 * the item has been used or none is left to sell.
 */
#include "account_view/InvenSlot.h"
#include "account_view/UseBoost.h"
#include "engine/After.h"
#include "engine/Layout.h"
#include "engine/Watch.h"
#include "net/AcNetResultExecute.h"
#include "net/AcUserInfo.h"
#include "net/EquipPlace.h"
#include "net/InventoryRequests.h"
#include "ui/open/OpenItemDetail.h"
#include "ui/open/OpenPayTMUse.h"
#include "ui/text/ConvertNumber.h"
#include "ui/UIManager.h"
#include "ui/UnderOverlay.h"

namespace Brenvik::Dalmora {

using enum eItemType;

namespace {
// What one of the player's items is, and what can be done with it: use it, exchange it, sell one.
class InvenItemUI final : public UIWindow, public Opens<OpenItemDetail> {
public:
    void Take(const OpenItemDetail& data) override
    {
        itemInfo = data.item;
        _isCoupon = data.isCoupon;
    }

    void Start() override
    {
        UIWindow::Start();
        _useButton->OnClick(this, [this] { UseBoost(Row(), this, [this] { Use(); }); });
        _payTMUseButton->OnClick(this, [this] { Exchange(); });
        _sellButton->OnClick(this, [this] { Sell(); });
        _deleteButton->OnClick(this, [this] { Leave(); });
        After<ItemChanged>().Add(this, [this](const ItemChanged& changed) {
            // Records are compared by pointer, so a change to another record of the same kind is
            // passed over.
            if (Active() && changed.item == itemInfo)
                Follow(changed.isGone);
        });
        // After a sale without an answer, only the record tells what is left.
        _watches.WatchChanges([this] { return itemInfo ? itemInfo->_count : 0; },
            [this](std::int64_t count) {
                // A count going from 3 to 2 only redraws; going from 1 to 0 counts as gone. Before
                // the first Take the watched value is 0, and Active keeps that from reaching
                // Follow, which needs a record.
                if (Active())
                    Follow(count == 0);
            });
    }

    void Open() override
    {
        // Without a table row the window does not open, and Row relies on this check.
        if (Table::ItemBaseTable::Instance().GetData(itemInfo->_itemDataId))
            UIWindow::Open();
    }

    void Show() override
    {
        UIWindow::Show();
        auto const& row = Row();
        _localTitle->SetIndex(_isCoupon ? 370021 : 210010);
        _description->SetIndex(row.ItemDescId);
        ShowItem();
        _useButton->Object().SetActive(!_isCoupon && row.ItemType == TYPE_BUFF);
        _payTMUseButton->Object().SetActive(row.IsWorthRupees() && UIManager::HasWindow<OpenPayTMUse>());
        ShowSale(row);
    }

private:
    // Needs an id that is in the table. Open has checked it, and Follow swaps only to a record
    // with the same id, so the row stays the same while the window is up.
    const Table::ItemBaseTableData& Row() const
    {
        return *Table::ItemBaseTable::Instance().GetData(itemInfo->_itemDataId);
    }

    void ShowItem()
    {
        if (_isCoupon)
            _itemSlot->SetCoupon(itemInfo); // a press on it opens the same again
        else
            _itemSlot->SetSlot(itemInfo);
        // Set again on each redraw, so that after Follow has swapped records the time shown is
        // that of the new one.
        _remainTime->SetLimit(
            AcUserInfo::SecondsLeft(*itemInfo), {this, [this](bool isExpired) { ShowExpired(isExpired); }});
    }

    // The wallet takes coupons from several records at once: what is left of their kind takes the place of what is
    // gone.
    void Follow(bool isGone)
    {
        if (isGone) {
            auto const held = AcUserInfo::Instance().ItemInfoList();
            // The gone record may still be in the list, so it is left out of the search by
            // pointer.
            auto const other = std::ranges::find_if(
                held, [this](auto& item) { return item != itemInfo && item->_itemDataId == itemInfo->_itemDataId; });
            // If coupon A is used up and B has the same id, the window goes on with B. For an item
            // not worth rupees it closes, even if another record of its kind is held.
            if (!Row().IsWorthRupees() || other == held.end())
                return UIManager::Instance().CloseUI(*this);
            itemInfo = *other;
        }
        ShowItem();
    }

    void ShowSale(const Table::ItemBaseTableData& row)
    {
        // There are three cases: a row without SellType shows the not-for-sale mark and no price;
        // a worn item keeps its sell button, but disabled and with its own mark; any other can be
        // sold.
        bool const isEquipped = IsWorn(itemInfo->_uId);
        _sellButton->Object().SetActive(row.SellType);
        _sellButton->SetInteractable(!isEquipped);
        _sell->SetActive(row.SellType);
        _notSell->SetActive(!row.SellType);
        _equipNotSell->SetActive(row.SellType && isEquipped);
        _sellValue->SetText(row.SellType ? ConvertNumber::GetChipNumber(row.SellChip) : "");
    }

    // What has run out is of no use any more, and can be taken out of sight.
    void ShowExpired(bool isExpired)
    {
        _expired->SetActive(isExpired);
        _deleteButton->Object().SetActive(isExpired);
    }

    void Use()
    {
        auto const answer = [this](eGameResult result, const auto&) {
            if (result != eGameResult::RESULT_OK)
                return TellRefusal(result, Wish::Use);
            // Copied before the announcement and the close, so that TellInUse depends on nothing
            // they do to the window.
            int const used = itemInfo->_itemDataId;
            Announce(ItemChanged{itemInfo, itemInfo->_count == 0});
            UIManager::Instance().CloseUI(*this);
            TellInUse(used);
        };
        SendPacket_req_itemUse(itemInfo->_uId, UnderOverlay{this, answer});
    }

    void Sell()
    {
        auto const answer = [this](eGameResult result) {
            if (result != eGameResult::RESULT_OK)
                return TellRefusal(result, Wish::Use);
            // The last one sold ends the window through Leave; otherwise it stays open for another
            // sale.
            if (itemInfo->_count == 0)
                return Leave();
            _sellButton->Rest(); // a doubled tap sells one
            Announce(ItemChanged{itemInfo});
        };
        SendPacket_req_itemSell(itemInfo->_uId, itemInfo->_itemDataId, 1, UnderOverlay{this, answer});
    }

    // Shared by the delete button and the sale of the last one. The record is announced as gone
    // whatever its count, since an expired one may still have some left.
    void Leave()
    {
        Announce(ItemChanged{itemInfo, true});
        UIManager::Instance().CloseUI(*this);
    }

    // Rupees go to a linked account with a wallet only.
    void Exchange()
    {
        // The steps are checked in order: first the linked account, then the wallet registration.
        // A missing one opens its own window instead, and the player has to press exchange again
        // afterwards.
        auto& windows = UIManager::Instance();
        if (AcUserInfo::User()._accountLinkType != eAccountLinkType::TYPE_FACEBOOK)
            return windows.OpenUI(eGameUI::InviteFaceBook_UI);
        if (!AcUserInfo::IsPayTMRegister())
            return windows.OpenUI(eGameUI::PayTMRegistry_UI);
        windows.OpenUI(OpenPayTMUse{itemInfo->_itemDataId});
    }

    Field<InvenSlot> _itemSlot{this, "_itemSlot"};
    Field<LocalizationText> _localTitle{this, "_localTitle"}, _description{this, "_description"};
    Field<TextTimer> _remainTime{this, "_remainTime"};
    Field<SceneObject> _expired{this, "_expired"};
    Field<Button> _useButton{this, "_useButton"}, _payTMUseButton{this, "_payTMUseButton"},
        _sellButton{this, "_sellButton"}, _deleteButton{this, "_deleteButton"};
    Field<SceneObject> _sell{this, "_sell"}, _notSell{this, "_notSell"}, _equipNotSell{this, "_equipNotSell"};
    Field<Text> _sellValue{this, "_sellValue"};
    std::shared_ptr<AcNetData_ItemInfo> itemInfo; // the inventory's own
    bool _isCoupon = false;
    WatchGroup _watches;
};
}
static Registered<InvenItemUI> const registerInvenItemUI{"InvenItemUI"};

}
