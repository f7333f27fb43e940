#include "account_view/WebStore.h"
#include "engine/device/Device.h"
#include "engine/Storage.h"
#include "practice/Goods.h"
#include "protocol/lobby/Shop.h"
#include "shop/ShopManager.h"
#include "support/GameTest.h"
#include "ui/open/OpenGachaResult.h"
#include "ui/open/OpenGoods.h"
#include "ui/open/OpenShop.h"

using namespace Brenvik::Dalmora;
using enum eContentMainLockType;

namespace {
struct Shop : GameTest {
    Shop()
    {
        auto const now = application->LocalTime();
        application->SetLocalTime(now.Date().AddSeconds(82'800 - 30)); // half a minute to midnight where the servers are
        LogIn();
        Run(0.3);
    }
    void OpenTab(int tab)
    {
        UIManager::Instance().OpenUI(OpenShop{tab});
        Run(0.5);
    }
    // The card whose price this is.
    SceneObject* Card(const std::string& price)
    {
        for (auto& text : application->Root().GetBelow<Text>(SceneObject::Which::Active))
            if (text->GetText() == price && text->Object().name.starts_with("_need"))
                for (auto object = &text->Object(); object; object = object->Parent())
                    if (object->name == "_normalSlot" || object->name == "_packageSlot")
                        return object;
        return nullptr;
    }
    static bool Shows(SceneObject& card, const std::string& part) { return card.Find(part)->Active(); }
    static std::string TextOn(SceneObject& card, const std::string& part)
    {
        return card.Find(part)->GetBelow<Text>().front()->GetText();
    }
    void Buy(SceneObject& card)
    {
        auto const button = card.Find("_buyButton")->GetBelow<Button>().front();
        button->Click();
        Run(0.4);
    }
    void Say(const char* answer)
    {
        Press(answer);
        Run(0.5);
    }
    practice::Account& Account() { return *server->accounts.Find(AcUserInfo::User()._uId); }
    static bool IsOpen(eGameUI window) { return UIManager::Instance().IsActiveSelf(window); }
    void CloseShop()
    {
        Press("Shop_UI/_closeButton");
        Run(0.5);
    }
    void LeaveTheRoulette() // which an offer follows
    {
        Announce(WindowChanged{eGameUI::Roulette_UI, eShopPopUpLocationConditionType::TYPE_AFTERCLOSE});
        Run(0.5);
    }
};
}

TEST_F(Shop, LimitsEndAtMidnightWhileOneLooks)
{
    OpenTab(1);
    auto& card = *Card("10"); // the first of them, once a day
    EXPECT_EQ(TextOn(card, "_remainCount"), "Daily limit 1 (0/1)");
    Buy(card);
    Say("_yesButton");
    EXPECT_EQ(BoxText(), Sentence(110027));
    Say("_yesButton");
    EXPECT_TRUE(Shows(card, "_soldOut") && Shows(card, "_renewTextTimer"));
    Run(30);
    EXPECT_FALSE(Shows(card, "_soldOut"));
    EXPECT_EQ(TextOn(card, "_remainCount"), "Daily limit 1 (0/1)");
}

TEST_F(Shop, GoodsLeaveTheListWhenTheyAreOver)
{
    OpenTab(5);
    EXPECT_FALSE(Card("40")) << "a boot-up pack that nobody has recommended";
    practice::OfferForAWhile(*server, Account(), 501);
    protocol::frontend::lobby::AcNetData_SCNotify_UserLimitProductInfo notice;
    notice._userLimitProductInfo = Account().progress.purchases.back();
    notice._userLimitProductInfo._enableBuyEndDateTime = server->Date().AddSeconds(5);
    server->Notify(Account(), notice);
    Run(0.5);
    ASSERT_TRUE(Card("40")) << "it comes while one looks";
    EXPECT_TRUE(Shows(*Card("40"), "_remainTime"));
    Run(6);
    EXPECT_FALSE(Card("40"));

    Buy(*Card("5"));
    Say("_yesButton");
    Say("_yesButton");
    EXPECT_FALSE(Card("5")) << "that can be had once only";
}

TEST_F(Shop, LeadsToTheWebStoreWhereThatIsOpen)
{
    OpenTab(2);
    EXPECT_TRUE(Card("₹499"));
    OpenWebStore("https://web.example/{0}/{1}/{2}%n", &UIManager::Instance());
    Run(0.3);
    auto const user = std::to_string(AcUserInfo::User()._uId);
    EXPECT_EQ(Device::Instance().lastOpened, "https://web.example/IN/" + user + "/{2}%n");
    Buy(*Card("₹79.00"));
    EXPECT_TRUE(IsOpen(eGameUI::CodaShopNormal_UI)) << "both stores have it";
    Press("CodaShopNormal_UI/_closeButton");
    Run(0.5);
    server->locked.insert(TYPE_CODASHOP);
    Buy(*Card("₹79.00"));
    EXPECT_TRUE(Sees("_payButton")) << "then the other one sells it at once";
    Say("_cancelButton");
    CloseShop();
    OpenTab(2);
    EXPECT_FALSE(Card("₹499"));
}

TEST_F(Shop, MakesOneOfferAtATimeAndNoneThatIsNotWantedToday)
{
    OpenTab(0);
    CloseShop();
    EXPECT_FALSE(IsOpen(eGameUI::PopUpShop_UI)) << "over a hand, if the shop was opened at a table";
    LeaveTheRoulette();
    EXPECT_TRUE(IsOpen(eGameUI::PopUpShop_UI));
    Press("_today");
    Press("PopUpShop_UI/_closeButton");
    Run(0.5);
    LeaveTheRoulette();
    EXPECT_FALSE(IsOpen(eGameUI::PopUpShop_UI));
    Run(30);
    UIManager::Instance().OpenUI(OpenGachaResult{{}, "box_qp"});
    LeaveTheRoulette();
    EXPECT_FALSE(IsOpen(eGameUI::PopUpShop_UI)) << "over a reward box";
    UIManager::Instance().AllCloseUI();
    LeaveTheRoulette();
    EXPECT_TRUE(IsOpen(eGameUI::PopUpShop_UI)) << "it is another day";
}

TEST_F(Shop, TheGameThatWasLeftGoesFirst)
{
    protocol::frontend::lobby::AcNetData_SCNotify_ShopBootUpPackageRecommend notice;
    notice._gameModeDataId = 10101;
    notice._gameDataId = 101;
    server->Notify(Account(), notice);
    Run(0.3);
    WindowChanged const left{eGameUI::GameResult_UI, eShopPopUpLocationConditionType::TYPE_AFTERCLOSE};
    Announce(left);
    Run(0.5);
    ASSERT_TRUE(IsOpen(eGameUI::PopUpShop_UI));
    Press("PopUpShop_UI/_closeButton");
    Run(0.5);
    EXPECT_TRUE(Sees("_bootUpShopButton"));
    Announce(left);
    EXPECT_FALSE(IsOpen(eGameUI::PopUpShop_UI)) << "it is offered once";
}

TEST_F(Shop, AnOfferSaysWhatItSellsAndGoesOnceThatIsBought)
{
    practice::OfferForAWhile(*server, Account(), 501);
    for (auto const& [goods, name] : std::map<int, std::string>{{504, "5,00,000 chips"}, {501, "Boot-up Pack"}}) {
        UIManager::Instance().OpenUI(OpenBootUpOffer{goods, 502, ""});
        application->Scene().Find("PopUpShop_UI")->Find("_buttons")->SetActive(true); // as if its picture were there
        Run(0.5);
        EXPECT_EQ(TextOf("_name1"), name);
        EXPECT_EQ(TextOf("_name2"), "Big Boot-up Pack");
        Say("_buyButton1");
        if (IsOpen(eGameUI::ShopPackage_UI))
            Say("ShopPackage_UI/_buyButton");
        EXPECT_EQ(BoxText(), "Buy " + name + " now?");
        Say("_yesButton");
        EXPECT_EQ(BoxText(), Sentence(110027));
        Say("_yesButton");
        EXPECT_FALSE(IsOpen(eGameUI::PopUpShop_UI) || IsOpen(eGameUI::ShopPackage_UI));
    }
}

TEST_F(Shop, ComesToTheFrontFromUnderTheWallet)
{
    OpenTab(1);
    UIManager::Instance().OpenUI(eGameUI::PayTM_UI);
    Run(0.5);
    Press("_diaPlusButton");
    Run(0.5);
    EXPECT_EQ(UIManager::Instance().TopWindow()->Object().name, "Shop_UI");
    EXPECT_TRUE(Card("₹79.00")) << "on the tab that sells diamonds";
}

TEST_F(Shop, ADamagedMemoryIsAnEmptyOne)
{
    Preferences::Instance().SetString("ShopInfoList", "{\"_list\":[{\"_groupNumber\":2,");
    Preferences::Instance().SetString("ShopNoticeInfo", "?");
    ReopenGame();
    LogIn();
    Run(0.5);
    LeaveTheRoulette();
    EXPECT_TRUE(IsOpen(eGameUI::PopUpShop_UI));
}

TEST_F(Shop, SellsBoxesForWhatThePlayerHas)
{
    AcUserInfo::User().SetDiamond(19);
    UIManager::Instance().OpenUI(eGameUI::GachaShop_UI);
    UIManager::Instance().CloseUI(false); // the offer beside it
    Run(0.4);
    Say("_slot/_button");
    EXPECT_EQ(BoxText(), "Your diamond balance is too low. You can get more in the shop.");
    Say("_yesButton");
    AcUserInfo::User().SetDiamond(20);
    Say("_slot/_button");
    Say("_yesButton");
    EXPECT_TRUE(IsOpen(eGameUI::GachaResult_UI));
    EXPECT_EQ(AcUserInfo::User().Diamond(), 480) << "as the servers count";
}

// In the shop it opens at once; elsewhere it would lie over what the player does now.
TEST_F(Shop, ABoxThatComesLateOpensWhenNothingElseDoes)
{
    for (bool const staysHere : {true, false}) {
        UIManager::Instance().OpenUI(eGameUI::GachaShop_UI);
        UIManager::Instance().CloseUI(false); // the offer beside it
        Run(0.4);
        Say("_slot/_button");
        server->Befall<protocol::frontend::lobby::AcNetData_CSReq_ShopGachaBuy>({.delay = 23, .times = 1});
        Say("_yesButton");
        Run(20);
        EXPECT_EQ(BoxText(), Sentence(22801));
        Say("_yesButton");
        if (!staysHere)
            UIManager::Instance().OpenUI(eGameUI::Option_UI);
        Run(4);
        EXPECT_EQ(IsOpen(eGameUI::GachaResult_UI), staysHere);
        while (!staysHere && !IsOpen(eGameUI::GachaResult_UI) && UIManager::Instance().UICount() > 0) {
            UIManager::Instance().CloseUI(true);
            Run(0.4);
        }
        EXPECT_TRUE(IsOpen(eGameUI::GachaResult_UI));
        UIManager::Instance().AllCloseUI();
        Run(0.4);
    }
}
