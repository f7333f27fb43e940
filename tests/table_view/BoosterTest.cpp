/*
 * Checks the booster button at a table: the price it shows, its speech bubble and the sale. The
 * fixture logs in and shows the button for shop item 802; the tests then change what the user owns
 * and look at the button, the sales window or the message box. What counts is whether a boost is
 * already running, because then the button neither advertises nor sells.
 */
#include "net/AcUserInfo.h"
#include "support/GameTest.h"
#include "table_view/seats/BoostPurchaseButton.h"
#include "ui/text/ConvertNumber.h"

using namespace Brenvik::Dalmora;

namespace {
struct Booster : GameTest {
    Booster()
    {
        LogIn();
        Run(0.3);
        button = Show(R"(<panel name="booster" component="Canvas" order="3"><use layout="ui/parts/Booster"/></panel>)")
                     .GetBelow<BoostPurchaseButton>()[0];
        button->SetButton(802, false);
        Run(0.1);
    }
    // Replaces the whole list by one boost. Its end is set by the server's time, so it has 60
    // seconds left whatever the local clock says.
    void Hold(int buffDataId)
    {
        auto const buff = std::make_shared<AcNetData_BuffInfo>();
        buff->_buffDataId = buffDataId;
        buff->_endDateTime = AcUserInfo::ServerDateTime().AddSeconds(60);
        AcUserInfo::Instance()._buffInfoList = {buff};
    }
    // Windows need a moment to open or close after a press.
    void PressAndWait(const std::string& name)
    {
        Press(name);
        Run(0.5);
    }
    // The bubble grows and shrinks, so it counts as open from nine tenths of its size.
    bool Speaks() const { return button->Object().Find("_panel")->scale.x > 0.9f; }
    static bool IsSelling() { return UIManager::Instance().IsActiveSelf(eGameUI::BoostPurchase_UI); }

    Ref<BoostPurchaseButton> button;
};
}

TEST_F(Booster, SaysWhatItIsUntilThePlayerHasIt)
{
    EXPECT_EQ(TextOf("booster/_value"), "+10%");
    EXPECT_FALSE(Speaks());
    button->OnConversation();
    // After 1.5 the bubble has grown, and 4 later it has closed by itself.
    Run(1.5);
    EXPECT_TRUE(Speaks());
    Run(4);
    EXPECT_FALSE(Speaks());
    Hold(2);
    button->OnConversation();
    Run(1.5);
    EXPECT_FALSE(Speaks());
    button->SetButton(0, false);
    EXPECT_FALSE(button->Active()) << "a table without a boost";
}

TEST_F(Booster, IsSoldForWhatThePlayerHas)
{
    // The price is 10, so 9 must leave the purchase button dead and 10 must just suffice.
    AcUserInfo::User().SetDiamond(9);
    PressAndWait("booster/_button");
    ASSERT_TRUE(IsSelling());
    EXPECT_FALSE(UIManager::Instance().GetUIWindow(eGameUI::BoostPurchase_UI).Object().Find("_purchaceButton")->Get<Button>()->Interactable());
    UIManager::Instance().CloseUI(false);
    Run(0.5);
    AcUserInfo::User().SetDiamond(10);
    PressAndWait("booster/_button");
    PressAndWait("_purchaceButton");
    EXPECT_FALSE(IsSelling());
    EXPECT_EQ(AcUserInfo::Instance().BuffInfoList().size(), 1u);

    // With the boost running, the same press brings a message in place of the window.
    PressAndWait("booster/_button");
    EXPECT_NE(BoxText(), "") << "it runs already";
    EXPECT_FALSE(IsSelling());
}

TEST_F(Booster, ShowsFractionsOfPoints)
{
    // The shop table is shared by the whole process, so the entry is changed in place and put back
    // at the end.
    auto& goods = const_cast<Table::ShopBaseTableData&>(*Table::ShopBaseTable::Instance().GetData(802));
    auto const before = goods;
    goods.NeedGoodsItemValue = static_cast<int>(eItemType::TYPE_QUOVAPOINT);
    goods.NeedGoodsValue = ConvertNumber::GetRevertQP(3) / 2; // 1.5
    // Half of five, so the user has 2.5 points and can pay the 1.5.
    AcUserInfo::User()._quovaPointInfo.SetAllQuovaPoint(ConvertNumber::GetRevertQP(5) / 2);
    // The button has to be set again to take over the changed price.
    button->SetButton(802, false);
    EXPECT_EQ(TextOf("booster/_price").substr(0, 1), "1");
    EXPECT_NE(TextOf("booster/_price").find(".5"), std::string::npos);
    PressAndWait("booster/_button");
    EXPECT_NE(TextOf("_priceValue").find(".5"), std::string::npos);
    EXPECT_NE(TextOf("_myValue").find(".5"), std::string::npos);
    goods = before;
}
