#include "account_view/InvenSlot.h"
#include "net/PlayerDataManager.h"
#include "support/Content.h"
#include "support/SessionTest.h"

using namespace Brenvik::Dalmora;

namespace {
struct ItemSlots : SessionTest {
    ItemSlots()
    {
        LoadContent({});
        slot = Show(R"(<panel component="InvenSlot" style="itemSlot" size="236 266"/>)").Get<InvenSlot>();
        AcUserInfo::Instance()._netData_inventory.emplace();
    }

    static std::shared_ptr<AcNetData_ItemInfo> Own(int itemDataId, std::int64_t count)
    {
        auto const item = std::make_shared<AcNetData_ItemInfo>();
        item->_uId = "own" + std::to_string(itemDataId);
        item->_itemDataId = itemDataId;
        item->_count = count;
        AcUserInfo::Instance()._netData_inventory->_itemList.push_back(item);
        return item;
    }
    void Set(const auto&... item)
    {
        slot->SetSlot(item...);
        Run(0.1);
    }

    Ref<InvenSlot> slot;
};
}

TEST_F(ItemSlots, ShowMoneyAsAnAmountAndOtherThingsByNameAndCount)
{
    struct {
        int itemDataId;
        std::int64_t count;
        const char *shown, *text;
    } const cases[] = {
        {2, 1'500'000, "_goodsCount", "15.00L"},
        {3, 20, "_goodsCount", "20"},
        {5, 1200, "_itemCount", "1200"},
        {5, 0, "_itemCount", "0"},
        {1003, 1, "_name", "Crown"},
    };
    for (auto const& item : cases) {
        AcNetData_ItemAcquireInfo reward;
        reward._itemDataId = item.itemDataId;
        reward._count = item.count;
        Set(reward);
        EXPECT_EQ(TextOf(item.shown), item.text) << "a reward of kind " << item.itemDataId;
        Set(Own(item.itemDataId, item.count));
        EXPECT_EQ(TextOf(item.shown), item.text) << "an own one of kind " << item.itemDataId;
    }
}

TEST_F(ItemSlots, MarkWhatIsNewWornAndOver)
{
    auto const ring = Own(1051, 1);
    PlayerDataManager::Instance().AddNewItem(ring->_uId);
    AcUserInfo::Instance()._netData_inventory->_itemEquipInfo._itemEquipDic[eItemEquipType::TYPE_RING] = {"", ring->_uId};
    ring->_timeLimitOn = true;
    ring->_timeLimitEndDate = AcUserInfo::ServerDateTime().AddSeconds(3);
    Set(ring);
    EXPECT_TRUE(Sees("_new") && Sees("_equipIcon") && Sees("_textTimer"));
    EXPECT_FALSE(Sees("_expired"));
    Run(3);
    EXPECT_TRUE(Sees("_expired")) << "though nobody fills it anew";

    Press("_button");
    EXPECT_FALSE(Sees("_new"));
    EXPECT_FALSE(PlayerDataManager::Instance().IsNewCustomList(ring->_uId));

    windows->AllCloseUI(); // the item's own
    Set(Own(5, 1));
    EXPECT_FALSE(Sees("_new") || Sees("_equipIcon") || Sees("_textTimer") || Sees("_expired")) << "of the one before";
}

TEST_F(ItemSlots, CallACouponNewOnlyOnce)
{
    auto const coupon = Own(41, 1);
    PlayerDataManager::Instance().AddNewItem(coupon->_uId);
    for (bool const isNew : {true, false}) {
        slot->SetCoupon(coupon);
        Run(0.1);
        EXPECT_EQ(Sees("_new"), isNew);
    }
}

TEST_F(ItemSlots, LeaveOutWhatTheTablesDoNotKnow)
{
    Set(Own(999'999, 1));
    EXPECT_FALSE(Sees("_button"));
    Set(Own(5, 1));
    EXPECT_TRUE(Sees("_button"));
}
