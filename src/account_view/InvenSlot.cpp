#include "account_view/InvenSlot.h"
#include "data/ResourcesManager.h"
#include "engine/Layout.h"
#include "net/AcUserInfo.h"
#include "net/EquipPlace.h"
#include "net/PlayerDataManager.h"
#include "ui/open/OpenItemDetail.h"
#include "ui/text/ConvertNumber.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

using Table::ItemBaseTable, Table::ItemBaseTableData;
using enum eItemType;

static Registered<InvenSlot> const registerInvenSlot{"InvenSlot"};

static void OpenDetail(const std::shared_ptr<AcNetData_ItemInfo>& item, bool isCoupon)
{
    PlayerDataManager::Instance().RemoveNewCustomList(item->_uId);
    PlayerDataManager::Instance().RemoveNewInvenList(item->_uId);
    UIManager::Instance().OpenUI(OpenItemDetail{item, isCoupon});
}

void InvenSlot::SetSlot(const std::shared_ptr<AcNetData_ItemInfo>& item)
{
    if (!ShowOwned(*item, Mark::IfNew))
        return;
    OnPress([=, this] {
        if (_new)
            _new->SetActive(false);
        OpenDetail(item, false);
    });
}

// It is new only in the first list that shows it.
void InvenSlot::SetCoupon(const std::shared_ptr<AcNetData_ItemInfo>& coupon)
{
    if (!ShowOwned(*coupon, Mark::IfNew))
        return;
    if (_new)
        PlayerDataManager::Instance().RemoveNewInvenList(coupon->_uId);
    OnPress([=, this] {
        if (_new)
            _new->SetActive(false);
        OpenDetail(coupon, true);
    });
}

void InvenSlot::SetSlot(const std::shared_ptr<AcNetData_ItemInfo>& ticket, const TicketTable& table)
{
    if (!ShowOwned(*ticket, Mark::None))
        return;
    OnPress([=] {
        UIManager::Instance().CloseUI(false);
        UIManager::Instance().OpenUI(OpenQuovaTownFreeCare{table, ticket});
    });
}

void InvenSlot::SetSlot(const AcNetData_ItemAcquireInfo& reward)
{
    auto const row = ItemBaseTable::Instance().GetData(reward._itemDataId);
    Object().SetActive(row);
    if (!row)
        return;
    ShowItem(*row, reward._count);
    _itemCount->Object().SetActive(true); // of pieces, too
    JustShow();
}

void InvenSlot::SetSlot(const ItemBaseTableData& item, std::int64_t count)
{
    Object().SetActive(true);
    ShowItem(item, count);
    JustShow();
}

bool InvenSlot::ShowOwned(const AcNetData_ItemInfo& item, Mark mark)
{
    auto const row = ItemBaseTable::Instance().GetData(item._itemDataId);
    Object().SetActive(row);
    if (!row)
        return false;
    ShowItem(*row, item._count);
    _equipIcon->SetActive(row->ItemType != TYPE_ITEMPIECE && IsWorn(item._uId));
    if (_new)
        _new->SetActive(mark == Mark::IfNew && PlayerDataManager::Instance().IsNewInvenList(item._uId));
    SetLimitedTime(AcUserInfo::SecondsLeft(item));
    return true;
}

void InvenSlot::ShowItem(const ItemBaseTableData& item, std::int64_t count)
{
    _name->SetIndex(item.ItemNameId);
    _subName->SetIndex(item.ItemTypeNameId);
    bool const isMoney =
        item.ItemType == TYPE_CHIP || item.ItemType == TYPE_DIAMOND || item.ItemType == TYPE_QUOVAPOINT;
    _goods->SetActive(isMoney);
    _item->SetActive(!isMoney);
    if (isMoney)
        return ShowGoods(item, count);
    _icon->sprite = ResourcesManager::Instance().GetSprite(item.ItemIcon());
    _iconEffect->SetActive(item.UseItemIconEffect == eUseItemIconEffectType::TYPE_ON);
    _itemCount->SetText(std::to_string(count));
    _itemCount->Object().SetActive(item.ItemType != TYPE_ITEMPIECE);
}

void InvenSlot::ShowGoods(const ItemBaseTableData& item, std::int64_t count)
{
    _goodsIcon->sprite = ResourcesManager::Instance().GetSprite(item.ItemIcon());
    _goodsIconEffect->SetActive(item.UseItemIconEffect == eUseItemIconEffectType::TYPE_ON);
    _goodsCount->SetText(
        ConvertNumber::GetItemNumber(item.ItemType, count, static_cast<int>(_goodsCount->fontSize), true));
}

void InvenSlot::SetLimitedTime(std::optional<float> seconds)
{
    _textTimer->SetLimit(seconds, {this, [this](bool isExpired) { _expired->SetActive(isExpired); }});
}

void InvenSlot::OnPress(std::function<void()> press)
{
    _button->RemoveAll();
    _button->OnClick(this, std::move(press));
    _button->SetInteractable(true);
}

void InvenSlot::JustShow()
{
    _equipIcon->SetActive(false);
    if (_new)
        _new->SetActive(false);
    SetLimitedTime({});
    _button->RemoveAll();
    _button->SetInteractable(false);
}

}
