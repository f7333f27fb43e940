#include "account_view/InvenSlot.h"
#include "engine/controls/ScrollView.h"
#include "engine/Layout.h"
#include "engine/Watch.h"
#include "net/AcUserInfo.h"
#include "net/PlayerDataManager.h"
#include "ui/UIManager.h"
#include "ui/widgets/CopyList.h"

namespace Brenvik::Dalmora {

namespace {
using Coupon = std::shared_ptr<AcNetData_ItemInfo>;

// The player's coupons and tickets, which are worth rupees.
class PayTMCouponUI final : public UIWindow {
public:
    void Show() override
    {
        UIWindow::Show();
        disposalbles.Clear();
        disposalbles.Watch(Held, [this](auto&) { RefreshSlot(); });
        _scrollRect->SetNormalisedPosition({0, 1});
    }

private:
    void Hide() override { disposalbles.Clear(); }

    static const Table::ItemBaseTableData* RowOf(const Coupon& item)
    {
        auto const row = Table::ItemBaseTable::Instance().GetData(item->_itemDataId);
        return row && row->IsWorthRupees() ? row : nullptr;
    }

    static std::vector<std::pair<Coupon, std::int64_t>> Held()
    {
        std::vector<std::pair<Coupon, std::int64_t>> held;
        for (auto& item : AcUserInfo::Instance().ItemInfoList())
            if (RowOf(item))
                held.emplace_back(item, item->_count);
        return held;
    }

    // What is new comes first, then coupons before tickets, and of each the most valuable.
    void RefreshSlot()
    {
        std::vector<Coupon> coupons;
        for (auto& [item, count] : Held())
            coupons.push_back(item);
        std::ranges::stable_sort(coupons, {}, [](auto& item) {
            auto const row = RowOf(item);
            return std::tuple{!PlayerDataManager::Instance().IsNewInvenList(item->_uId),
                row->ItemType != eItemType::TYPE_PAYTMCOUPON, -row->ExchangePayTM};
        });
        _slots.Show(*_slot, coupons, [](InvenSlot& slot, const Coupon& item) { slot.SetCoupon(item); });
        _nothing->SetActive(coupons.empty());
    }

    Field<ScrollView> _scrollRect{this, "_scrollRect"};
    Field<InvenSlot> _slot{this, "_slot"};
    Field<SceneObject> _nothing{this, "_nothing"};
    CopyList<InvenSlot> _slots;
    WatchGroup disposalbles;
};
}
static Registered<PayTMCouponUI> const registerPayTMCouponUI{"PayTMCouponUI"};

}
