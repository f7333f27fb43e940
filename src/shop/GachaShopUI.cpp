/*
 * Sells gacha boxes. GachaShopUI picks the table rows for the chosen tab and shows a slot for
 * each; a slot checks the balance, asks the player and sends the purchase. The rewards can arrive
 * with the answer or late, and both ways lead to the same result window. A slot keeps a pointer to
 * its row, so SetSlot must come before a press and the row must stay where it is.
 */
#include "account_view/Prices.h"
#include "data/ResourcesManager.h"
#include "data/tables/ItemBaseTable.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "data/tables/ShopGachaInfoTable.h"
#include "data/tables/ShopGachaTable.h"
#include "engine/controls/Image.h"
#include "engine/controls/ScrollView.h"
#include "engine/controls/Toggle.h"
#include "engine/Layout.h"
#include "foundation/Format.h"
#include "lobby/OutGameManager.h"
#include "net/AcNetResultExecute.h"
#include "net/ShopRequests.h"
#include "ui/MessageBoxManager.h"
#include "ui/open/OpenGachaResult.h"
#include "ui/TellPlayer.h"
#include "ui/text/LocalizationText.h"
#include "ui/UIManager.h"
#include "ui/UnderOverlay.h"
#include "ui/widgets/CopyList.h"

namespace Brenvik::Dalmora {

namespace {
using Items = std::vector<AcNetData_ItemAcquireInfo>;
using Table::ItemBaseTable, Table::ShopGachaTable, Table::ShopGachaTableData;

// Null if the box has no info row. SetTypeSelect leaves such boxes out, and AskWhetherToBuy would
// show an empty name.
const Table::ShopGachaInfoTableData* InfoOf(const ShopGachaTableData& box)
{
    return Table::ShopGachaInfoTable::Instance().GetData(box.GachaInfoId);
}

// A box on sale. The servers draw what is in it.
class GachaShopSlot final : public Component {
public:
    void SetSlot(const ShopGachaTableData& data)
    {
        _data = &data;
        // This can be dereferenced because SetTypeSelect drops boxes whose reward has no item row.
        // Another caller would have to do the same.
        auto const& item = *ItemBaseTable::Instance().GetData(data.RewardItemId);
        _name->SetIndex(item.ItemNameId);
        _icon->sprite = ResourcesManager::Instance().GetSprite(item.ItemIcon());
        _sale->SetActive(data.SaleRate > 0);
        _saleText->SetText(Orvo::Format("{0} +{1:0%}", Table::Sentence(160009), data.SaleRate));
        _gNeedIcon->SetActive(data.NeedGoodsType != eNeedGoodsType::TYPE_CASH);
        _needIcon->sprite = ResourcesManager::Instance().GetSprite(data.NeedGoodsIcon);
        ShowAmount(*_itemCount, data.NeedGoodsItemValue, data.NeedGoodsValue);
    }

private:
    void Start() override
    {
        _button->OnClick(this, [this] { Press(); });
    }

    void Press()
    {
        // Only a price in an item goes on to the balance check. Cash gets a message instead, and
        // other kinds of price do nothing.
        if (_data->NeedGoodsType == eNeedGoodsType::TYPE_CASH)
            return TellPlayer(110022);
        if (_data->NeedGoodsType != eNeedGoodsType::TYPE_ITEMTYPE)
            return;
        // This check spares a request that the balance cannot cover. The servers may still refuse,
        // which Buy handles.
        if (IsTooLow(_data->NeedGoodsItemValue, _data->NeedGoodsValue))
            TellTooFew();
        else
            AskWhetherToBuy();
    }

    void TellTooFew() const
    {
        auto const text = BalanceTooLow(_data->NeedGoodsItemValue);
        // A lack of diamonds adds a second sentence to the message; other currencies get the first
        // alone.
        bool const isDiamonds = _data->NeedGoodsItemValue == static_cast<int>(eItemType::TYPE_DIAMOND);
        TellPlayer(isDiamonds ? text + " " + Table::Sentence(110026) : text);
    }

    void AskWhetherToBuy()
    {
        auto const info = InfoOf(*_data);
        auto const buy = [this] {
            UIManager::Instance().CloseUI(true);
            Buy();
        };
        // The "no" choice has no callback, so nothing is sent unless the player agrees.
        MessageBoxManager::Instance().OnMessageBoxUI(this,
            {.message = Orvo::Format(Table::Sentence(110024), info ? Table::Sentence(info->GachaNameId) : ""),
                .yes{Table::Sentence(30008), buy},
                .no{Table::Sentence(30009)}});
    }

    void Buy()
    {
        // The icon is looked up now and kept in the closure, which does not touch the slot. By the
        // time a late answer comes, the slot may show another box.
        auto const open = [icon = ItemBaseTable::Instance().GetData(_data->RewardItemId)->ItemIcon()](
                              const Items& items) {
            UIManager::Instance().OpenUI(OpenGachaResult{items, icon});
        };
        // Both callbacks share this flag, and it has to outlive Buy, hence the shared pointer. It
        // records that the player has already had an answer.
        auto const isTold = std::make_shared<bool>(false);
        auto const answered = [=](eGameResult result, const Items& items) {
            *isTold = true;
            if (result == eGameResult::RESULT_OK)
                open(items);
            else
                TellRefusal(result, Wish::Buy);
        };
        // Late rewards are shown even if a failure has been told before. Say `answered` came with
        // an error: items arriving now still open the window, while an empty list adds no second
        // message. If `answered` never ran, the empty list is told as a network error.
        auto const late = [=](const Items& items) {
            if (!items.empty())
                OpenLate([=] { open(items); });
            else if (!*isTold)
                TellRefusal(eGameResult::RESULT_NETWORKERROR, Wish::Buy);
        };
        SendPacket_req_shopGachaBuy(_data->Id, UnderOverlay{this, answered}, late);
    }

    // Here it opens at once; anywhere else it would lie over what the player does now.
    static void OpenLate(const std::function<void()>& open)
    {
        // With no window at all the opening also goes to OpenWhenFree.
        auto const top = UIManager::Instance().TopWindow();
        if (top && top->Object().name == NameOf(eGameUI::GachaShop_UI))
            open();
        else
            OutGameManager::Instance().OpenWhenFree(open);
    }

    Field<Button> _button{this, "_button"};
    Field<LocalizationText> _name{this, "_name"};
    Field<Image> _icon{this, "_icon"}, _needIcon{this, "_needIcon"};
    Field<SceneObject> _gNeedIcon{this, "_gNeedIcon"}, _sale{this, "_sale"};
    Field<Text> _itemCount{this, "_itemCount"}, _saleText{this, "_saleText"};
    // Null until SetSlot; Press and the steps after it dereference it.
    const ShopGachaTableData* _data = nullptr;
};

class GachaShopUI final : public UIWindow {
    void Initialize() override
    {
        // A tab that goes off is ignored, so switching tabs fills the list once, for the tab that
        // goes on.
        auto const choose = [this](Toggle& tab, eGachaInfoType type) {
            tab.OnChange(this, [=, this](bool on) {
                if (on)
                    SetTypeSelect(type);
            });
        };
        choose(*_diaToggle, eGachaInfoType::TYPE_DIA);
        choose(*_leagueToggle, eGachaInfoType::TYPE_QUOVAPOINT);
    }

    void Refresh() override
    {
        // The tabs are set without their handlers, and the call below fills the list itself. That
        // works even if this tab was on already, when no change would be reported.
        _diaToggle->SetSilently(true);
        _leagueToggle->SetSilently(false);
        SetTypeSelect(eGachaInfoType::TYPE_DIA);
    }

    void SetTypeSelect(eGachaInfoType type)
    {
        // The list is a copy, so erasing from it leaves the table whole, and the slots can point
        // to the table's rows.
        auto boxes = ShopGachaTable::Instance().GetData();
        // A box stays if it is switched on, has an info row of this type and rewards an item that
        // exists. SetSlot and Buy rely on the last condition.
        std::erase_if(boxes, [=](auto box) {
            auto const info = InfoOf(*box);
            return !box->DisplayOnOff || !info || info->GachaInfoType != type
                || !ItemBaseTable::Instance().GetData(box->RewardItemId);
        });
        _slots.Show(*_slot, boxes, [](GachaShopSlot& slot, auto box) { slot.SetSlot(*box); });
        _scrollRect->SetNormalisedPosition({0, 1});
    }

    Field<ScrollView> _scrollRect{this, "_scrollRect"};
    Field<GachaShopSlot> _slot{this, "_slot"};
    Field<Toggle> _diaToggle{this, "_diaToggle"}, _leagueToggle{this, "_leagueToggle"};
    CopyList<GachaShopSlot> _slots;
};
}
static Registered<GachaShopSlot> const registerGachaShopSlot{"GachaShopSlot"};
static Registered<GachaShopUI> const registerGachaShopUI{"GachaShopUI"};

}
