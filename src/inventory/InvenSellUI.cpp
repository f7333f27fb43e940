/*
 * Sells a chosen number of one item in a single request. Take brings the record, Open looks up its
 * unit price and Show fits the slider to what is held, so they have to run in that order. After
 * that the slider alone holds the amount: the step buttons move it, and both the totals and the
 * request read it through Count.
 */
#include "account_view/InvenSlot.h"
#include "engine/After.h"
#include "engine/controls/Slider.h"
#include "engine/Layout.h"
#include "inventory/OpenInvenSell.h"
#include "net/AcNetResultExecute.h"
#include "net/AcUserInfo.h"
#include "net/InventoryRequests.h"
#include "ui/text/ConvertNumber.h"
#include "ui/UIManager.h"
#include "ui/UnderOverlay.h"
#include <cmath>

namespace Brenvik::Dalmora {

namespace {
// Sells several of an item at once.
class InvenSellUI final : public UIWindow, public Opens<OpenInvenSell> {
public:
    void Take(const OpenInvenSell& data) override { itemInfo = data.item; }

    void Start() override
    {
        UIWindow::Start();
        _slider->OnChange(this, [this](float) { ShowCount(); });
        // No check for the ends here: ShowCount disables each button once its end is reached.
        _minusButton->OnClick(this, [this] { _slider->SetValue(_slider->Value() - 1); });
        _plusButton->OnClick(this, [this] { _slider->SetValue(_slider->Value() + 1); });
        _sellButton->OnClick(this, [this] { Sell(); });
    }

    void Open() override
    {
        auto const row = Table::ItemBaseTable::Instance().GetData(itemInfo->_itemDataId);
        unitPrice = row ? row->SellChip : 0;
        if (row)
            UIWindow::Open();
    }

    void Show() override
    {
        UIWindow::Show();
        _itemSlot->SetSlot(itemInfo);
        auto const held = AcUserInfo::CountOfItem(itemInfo->_itemDataId);
        // The upper end is at least 1, so the range is never reversed. With 7 held it runs from 1
        // to 7; with none it is 1 to 1 and both step buttons are disabled.
        _slider->SetRange(1, static_cast<float>(std::max<std::int64_t>(1, held)));
        // Set without the change handler, hence the call of ShowCount at the end.
        _slider->SetSilently(1);
        for (auto text : {&_sellValue, &_sellValue2})
            (*text)->SetText(ConvertNumber::GetChipNumber(unitPrice));
        _count2->SetText("1");
        ShowCount();
    }

private:
    // Rounds to the nearest whole number, so 2.6 counts as 3, and the number shown is the number
    // sent.
    std::int64_t Count() const { return std::llround(_slider->Value()); }

    void ShowCount()
    {
        _count->SetText(std::to_string(Count()));
        for (auto text : {&_price, &_price2})
            (*text)->SetText(ConvertNumber::GetChipNumber(Count() * unitPrice));
        _minusButton->SetInteractable(_slider->Value() > _slider->Smallest());
        _plusButton->SetInteractable(_slider->Value() < _slider->Largest());
    }

    void Sell()
    {
        auto const answer = [this](eGameResult result) {
            if (result != eGameResult::RESULT_OK)
                return TellRefusal(result, Wish::Use);
            UIManager::Instance().CloseUI(*this);
            // Only a count of zero marks the record as gone; with 2 left, lists keep it.
            Announce(ItemChanged{itemInfo, itemInfo->_count == 0});
        };
        SendPacket_req_itemSell(itemInfo->_uId, itemInfo->_itemDataId, Count(), UnderOverlay{this, answer});
    }

    Field<InvenSlot> _itemSlot{this, "_itemSlot"};
    Field<Slider> _slider{this, "_slider"};
    Field<Button> _minusButton{this, "_minusButton"}, _plusButton{this, "_plusButton"}, _sellButton{this, "_sellButton"};
    Field<Text> _count{this, "_count"}, _count2{this, "_count2"}, _price{this, "_price"}, _price2{this, "_price2"},
        _sellValue{this, "_sellValue"}, _sellValue2{this, "_sellValue2"};
    std::shared_ptr<AcNetData_ItemInfo> itemInfo;
    std::int64_t unitPrice = 0;
};
}
static Registered<InvenSellUI> const registerInvenSellUI{"InvenSellUI"};

}
