#include "data/tables/ItemBaseTable.h"
#include "engine/controls/Slider.h"
#include "engine/Layout.h"
#include "engine/Watch.h"
#include "net/AcUserInfo.h"
#include "shop/wallet/OpenExchange.h"
#include "ui/open/OpenPayTMUse.h"
#include "ui/text/ConvertNumber.h"
#include "ui/UIManager.h"
#include <cmath>

namespace Brenvik::Dalmora {

static constexpr std::int64_t mostRupees = 9'999; // in one exchange

namespace {
// How many coupons or tickets of a kind to exchange at once.
class PayTMUseUI final : public UIWindow, public Opens<OpenPayTMUse> {
public:
    void Take(const OpenPayTMUse& data) override { row = Table::ItemBaseTable::Instance().GetData(data.itemDataId); }

    void Start() override
    {
        UIWindow::Start();
        _slider->OnChange(this, [this](float) { ShowCount(); });
        _minusButton->OnClick(this, [this] { _slider->SetValue(_slider->Value() - 1); });
        _plusButton->OnClick(this, [this] { _slider->SetValue(_slider->Value() + 1); });
        _useButton->OnClick(
            this, [this] { UIManager::Instance().OpenUI(OpenPayTMWithDraw{.itemDataId = row->Id, .count = Count()}); });
    }

    void Open() override
    {
        if (row)
            UIWindow::Open();
    }

    void Show() override
    {
        _currentQPPoint->SetActive(IsTicket());
        _priceQPPoint->SetActive(IsTicket());
        disposalbles.Clear();
        disposalbles.Watch([] { return AcUserInfo::User().QuovaPoint(); }, [this](auto points) { ShowPoints(points); });
        disposalbles.Watch([this] { return std::pair{Held(), MostCount()}; }, [this](auto&) { OfferCounts(); });
        disposalbles.WatchChanges([this] { return Held(); }, [this](std::int64_t held) { CloseWithout(held); });
        UIWindow::Show();
    }

private:
    void Hide() override { disposalbles.Clear(); }

    bool IsTicket() const { return row->ItemType == eItemType::TYPE_PAYTMEXCHANGETICKET; }
    std::int64_t Held() const { return AcUserInfo::CountOfItem(row->Id); }
    std::int64_t Count() const { return std::llround(_slider->Value()); }

    std::int64_t MostCount() const
    {
        if (row->ExchangePayTM <= 0 || (IsTicket() && row->NeedQP <= 0))
            return 0;
        auto const most = std::min(Held(), mostRupees / row->ExchangePayTM);
        return IsTicket() ? std::min(most, AcUserInfo::User().QuovaPoint() / row->NeedQP) : most;
    }

    void ShowPoints(std::int64_t points)
    {
        _qPPoint->SetText(ConvertNumber::GetQPNumber(points, static_cast<int>(_qPPoint->fontSize), true));
    }

    void CloseWithout(std::int64_t held)
    {
        if (held == 0)
            UIManager::Instance().CloseUI(*this);
    }

    void OfferCounts()
    {
        auto const most = static_cast<float>(MostCount());
        _slider->SetRange(std::min(1.f, most), most);
        _slider->SetSilently(std::min(1.f, most));
        _slider->SetInteractable(most > 0);
        _useButton->SetInteractable(most > 0);
        ShowCount();
    }

    void ShowCount()
    {
        _count->SetText(std::to_string(Count()));
        _price->SetText(ConvertNumber::GetQPNumber(Count() * row->NeedQP, static_cast<int>(_price->fontSize), false));
        _minusButton->SetInteractable(_slider->Value() > _slider->Smallest());
        _plusButton->SetInteractable(_slider->Value() < _slider->Largest());
    }

    Field<Slider> _slider{this, "_slider"};
    Field<Text> _count{this, "_count"}, _qPPoint{this, "_qPPoint"}, _price{this, "_price"};
    Field<Button> _minusButton{this, "_minusButton"}, _plusButton{this, "_plusButton"}, _useButton{this, "_useButton"};
    Field<SceneObject> _currentQPPoint{this, "_currentQPPoint"}, _priceQPPoint{this, "_priceQPPoint"};
    const Table::ItemBaseTableData* row = nullptr;
    WatchGroup disposalbles;
};
}
static Registered<PayTMUseUI> const registerPayTMUseUI{"PayTMUseUI"};

}
