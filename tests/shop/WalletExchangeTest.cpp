/*
 * Plays the exchange of points, coupons and tickets for wallet money through the game's own
 * windows, with a practice server behind them. WalletExchange prepares a registered wallet, points
 * and an empty inventory, and its helpers lead up to the password question. A test then presses
 * the button that pays, in some cases after changing the server's data or making the server answer
 * late or with a refusal. The outcome is read from the windows, and ExpectBothSidesAgree()
 * compares the client's AcUserInfo with the server's account.
 */
#include "engine/controls/Slider.h"
#include "engine/device/Device.h"
#include "protocol/lobby/Wallet.h"
#include "shop/wallet/PayTMSlot.h"
#include "shop/WalletTest.h"
#include "ui/open/OpenPayTMUse.h"

using namespace Brenvik::Dalmora;
using namespace protocol::frontend::lobby;

namespace {
// Item data ids. As the tests below expect, a coupon pays 50 and costs no points, while a ticket
// pays 10 and costs 5,000,000 points.
constexpr int coupon = 41, ticket = 42;

struct WalletExchange : WalletTest {
    WalletExchange()
    {
        // The wallet gets Register()'s default password, "secret", which OpenQuestion() and
        // OpenItemQuestion() type again.
        Register();
        // Enough for the longest run of exchanges below, which spends 560,000,000 + 2 *
        // 600,000,000 = 1,760,000,000.
        practice::Belongings{*server, Me()}.Give(practice::PointItem, 2'000'000'000);
        // Client and server keep lists of their own, so both are emptied. Leftovers on one side
        // would break ExpectBothSidesAgree(), and front() might not be the item a test has given.
        Me().inventory._itemList.clear();
        AcUserInfo::Instance()._netData_inventory->_itemList.clear();
        Run(0.5);
        Open(eGameUI::PayTM_UI);
    }

    // Stops before the payment, so that a test can still arrange a refusal or a late answer.
    void OpenQuestion(const std::string& password = "secret")
    {
        PressAndWait("_exchangeButton");
        Fill("PayTMWithDraw_UI/_pw", password);
    }
    void Take()
    {
        OpenQuestion();
        PressAndWait("_withDrawButton");
    }
    // Items are compared by unique id and count, so the order of the two lists does not matter,
    // but a record of count 0 that only one side keeps is a difference.
    void ExpectBothSidesAgree()
    {
        auto const &here = AcUserInfo::User(), &there = Me().user;
        EXPECT_EQ(here.QuovaPoint(), there.QuovaPoint());
        EXPECT_EQ(here._payTMLastUseRewardDataId, there._payTMLastUseRewardDataId);
        std::map<std::string, std::int64_t> own, kept;
        for (auto& item : AcUserInfo::Instance().ItemInfoList())
            own[item->_uId] = item->_count;
        for (auto& item : Me().inventory._itemList)
            kept[item->_uId] = item->_count;
        EXPECT_EQ(own, kept);
    }

    // The items are added to the server's account; the client has to be told, and given a moment,
    // before its windows can offer them.
    void GiveItems(int itemDataId, std::int64_t count)
    {
        practice::Belongings belongings{*server, Me()};
        belongings.GiveApart(itemDataId, count);
        belongings.TellChanges();
        Run(0.2);
    }
    // Starts from PayTM_UI, or from PayTMUse_UI if that is open already. The count chosen there
    // must stand at one when this is called.
    void OpenItemQuestion(int count)
    {
        if (!IsOpen(eGameUI::PayTMUse_UI)) {
            PressAndWait("_couponButton");
            PressAndWait("_slot/_button");
            PressAndWait("_payTMUseButton");
        }
        // One item is chosen from the start, so a count of 3 takes two presses and a count of 1
        // none.
        while (--count > 0)
            Press("PayTMUse_UI/_plusButton");
        PressAndWait("_useButton");
        Fill("PayTMWithDraw_UI/_pw", "secret");
    }
};
}

TEST_F(WalletExchange, TakesTheStepsInTheirOrderAndTheLastOneAgain)
{
    auto const before = Me().user.QuovaPoint();
    // The sixth step is the last and can be repeated, so the second 6 expects the same id again
    // instead of a seventh.
    for (int const step : {1, 2, 3, 4, 5, 6, 6}) {
        Take();
        EXPECT_TRUE(IsOpen(eGameUI::PayTMResult_UI)) << step;
        EXPECT_EQ(AcUserInfo::User()._payTMLastUseRewardDataId, step);
        PressAndWait("PayTMResult_UI/_closeButton");
        Run(1);
    }
    ExpectBothSidesAgree();
    EXPECT_EQ(Me().user.QuovaPoint(), before - 560'000'000 - 2 * 600'000'000);
}

// Behind the result, the next one is still locked.
TEST_F(WalletExchange, UnlocksTheNextStepOnceTheResultIsClosed)
{
    // Index 1 is the step that Take() exchanges, so 2 is the one that has to stay locked. The
    // pointer is used again after the exchange and relies on the window keeping its slot objects.
    auto const next = Find("PayTM_UI")->GetBelow<PayTMSlot>().at(2)->Object().Find("_lock"); // after the template
    Take();
    EXPECT_TRUE(next->SelfActive());
    PressAndWait("PayTMResult_UI/_closeButton");
    EXPECT_FALSE(next->SelfActive());
}

TEST_F(WalletExchange, TellsWhyPointsAreRefused)
{
    OpenQuestion("wrong");
    PressAndWait("_withDrawButton");
    EXPECT_EQ(BoxText(), Sentence(370031));
    PressAndWait("_yesButton");
    // The wrong password is still in the field, but the results forced here take the place of the
    // server's own answer.
    ExpectWords<AcNetData_CSReq_PayTMExchange>("PayTMWithDraw_UI", "_withDrawButton",
        {{RESULT_FAIL, 370049}, {RESULT_UNEXPECTED, 370049}, {RESULT_CONTENTLOCK, 110077},
            {RESULT_PAYTM_WAITPROCESS, 110093}, {RESULT_PAYTM_ALREADYREGISTER, 22807}});
    // Only the server forgets the agreement. The client still believes in it and leaves the button
    // enabled, so the refusal has to come from the server. The right password is typed to leave
    // the terms as the one obstacle.
    Me().user._payTMUseAgreement = false;
    Fill("PayTMWithDraw_UI/_pw", "secret");
    PressAndWait("_withDrawButton");
    EXPECT_EQ(BoxText(), "Please accept the wallet's terms first."); // the server's own words
}

TEST_F(WalletExchange, TellsWhyItemsAreRefused)
{
    GiveItems(coupon, 2);
    OpenItemQuestion(2);
    ExpectWords<AcNetData_CSReq_PayTMExchange>(
        "PayTMWithDraw_UI", "_withDrawButton", {{RESULT_ITEM_DATEEXPIRE, 110107}, {RESULT_PAYTM_WAITPROCESS, 110093}});
    // The open question still asks for 2 coupons while the server now holds 1, so the exchange
    // cannot be made.
    Me().inventory._itemList.front()->_count = 1;
    PressAndWait("_withDrawButton");
    EXPECT_EQ(BoxText(), Sentence(110097));
    EXPECT_FALSE(IsOpen(eGameUI::PayTM_UI)) << "nothing that shows the wrong count stays open";
}

// Whatever becomes of the answer, the exchange was paid: nothing invites to pay it again, and both sides agree.
struct ExchangeWithoutAnswer : WalletExchange, testing::WithParamInterface<bool> {
    // Both variants hold three coupons in two grants. The one for items asks for two of them, the
    // one for points must leave them alone.
    ExchangeWithoutAnswer()
    {
        GiveItems(coupon, 1);
        GiveItems(coupon, 2);
        if (GetParam())
            OpenItemQuestion(2);
        else
            OpenQuestion();
    }
    // With items, 3 - 2 = 1 coupon is left and no step is recorded; with points, the three coupons
    // stay and step 1 is recorded.
    void ExpectItWasPaid()
    {
        EXPECT_FALSE(IsOpen(eGameUI::PayTMWithDraw_UI));
        ExpectBothSidesAgree();
        EXPECT_EQ(AcUserInfo::CountOfItem(coupon), GetParam() ? 1 : 3);
        EXPECT_EQ(AcUserInfo::User()._payTMLastUseRewardDataId, GetParam() ? 0 : 1);
        // ReportsACountThatDoesNotMatch expects this very line when the counts really differ.
        for (auto& line : said)
            EXPECT_NE(line, "log 8/13") << "an honest exchange is no cheating";
    }
};
// False exchanges points, true exchanges coupons.
INSTANTIATE_TEST_SUITE_P(PointsAndItems, ExchangeWithoutAnswer, testing::Bool());

TEST_P(ExchangeWithoutAnswer, IsPending)
{
    server->slowExchanges = 1;
    PressAndWait("_withDrawButton");
    // The box names the phone number that Register() gave the wallet.
    EXPECT_NE(BoxText().find("9876543210"), std::string::npos);
    ExpectItWasPaid();
}

TEST_P(ExchangeWithoutAnswer, IsSlow)
{
    // The answer comes after 25 seconds, later than the client waits. At 23 it has given up and
    // must already know of the payment; at 28 the late answer has arrived and must not count a
    // second time.
    server->Befall<AcNetData_CSReq_PayTMExchange>({.delay = 25});
    Press("_withDrawButton");
    Run(23);
    EXPECT_EQ(BoxText(), Sentence(22632));
    ExpectItWasPaid();
    Run(5);
    ExpectItWasPaid();
}

TEST_P(ExchangeWithoutAnswer, IsCutOff)
{
    server->Befall<AcNetData_CSReq_PayTMExchange>({.delay = 5});
    // PressAndWait() would go on waiting while the client is loading, and the link has to be cut
    // before the answer is due at 5 seconds.
    Press("_withDrawButton");
    Run(0.5);
    facade->DisconnectServer("bye");
    EXPECT_TRUE(Until([this] { return BoxText() == Sentence(22632); })) << "after the silent login";
    ExpectItWasPaid();
}

TEST_F(WalletExchange, TakesCouponsOfSeveralRecords)
{
    GiveItems(coupon, 2);
    GiveItems(coupon, 3);
    EXPECT_EQ(TextOf("_couponCountValue"), "5");
    OpenItemQuestion(3);
    EXPECT_EQ(TextOf("PayTMWithDraw_UI/_itemCount"), "× 3");
    EXPECT_FALSE(Sees("_exchangeQP")); // they cost none
    PressAndWait("_withDrawButton");
    // An empty box means that the exchange brought neither a refusal nor a warning.
    EXPECT_EQ(BoxText(), "");
    EXPECT_EQ(TextOf("PayTMResult_UI/_value"), "150");
    PressAndWait("PayTMResult_UI/_closeButton");
    EXPECT_TRUE(IsOpen(eGameUI::PayTMUse_UI)); // two are left
    EXPECT_EQ(TextOf("InvenItem_UI/_itemCount"), "2");
    // PayTMUse_UI is still open and back at a count of one, so a single press on the plus button
    // chooses both coupons that are left.
    OpenItemQuestion(2);
    PressAndWait("_withDrawButton");
    EXPECT_FALSE(IsOpen(eGameUI::PayTMUse_UI));
    EXPECT_FALSE(IsOpen(eGameUI::InvenItem_UI));
    EXPECT_TRUE(IsOpen(eGameUI::PayTMCoupon_UI));
    ExpectBothSidesAgree();
    PressAndWait("PayTMResult_UI/_closeButton");
    PressAndWait("PayTMCoupon_UI/_closeButton");
    EXPECT_FALSE(Sees("_couponCountValue"));
}

TEST_F(WalletExchange, TakesTicketsAndTheirPoints)
{
    GiveItems(ticket, 3);
    auto const before = Me().user.QuovaPoint();
    OpenItemQuestion(2);
    EXPECT_EQ(TextOf("_exchangeQP"), "100QP");
    EXPECT_NE(TextOf("PayTMWithDraw_UI/_message").find("₹20"), std::string::npos); // of both
    PressAndWait("_withDrawButton");
    EXPECT_EQ(TextOf("PayTMResult_UI/_value"), "20");
    EXPECT_FALSE(Sees("_shareButton"));
    EXPECT_EQ(Me().user.QuovaPoint(), before - 2 * 5'000'000);
    ExpectBothSidesAgree();
}

TEST_F(WalletExchange, LeavesNothingInTheInventoryThatIsUsedUp)
{
    GiveItems(coupon, 1);
    Open(eGameUI::Inven_UI);
    PressAndWait("_slot/_button");
    PressAndWait("_payTMUseButton");
    // PayTMUse_UI was reached from the inventory, so this goes straight on to the password
    // question.
    OpenItemQuestion(1);
    PressAndWait("_withDrawButton");
    PressAndWait("PayTMResult_UI/_closeButton");
    EXPECT_TRUE(IsOpen(eGameUI::Inven_UI));
    EXPECT_FALSE(Sees("Inven_UI/_slot"));
}

TEST_F(WalletExchange, ReportsACountThatDoesNotMatch)
{
    GiveItems(coupon, 3);
    Me().inventory._itemList.front()->_count = 2; // one is gone behind the client's back
    // One coupon is within both counts, so the exchange succeeds, unlike in
    // TellsWhyItemsAreRefused. The client would reckon with 3 - 1 = 2 left where the server has 2
    // - 1 = 1, and that is what gets reported.
    OpenItemQuestion(1);
    PressAndWait("_withDrawButton");
    EXPECT_EQ(BoxText(), Sentence(110097));
    EXPECT_TRUE(IsOpen(eGameUI::PayTMResult_UI));
    EXPECT_EQ(said.back(), "log 8/13");
}

TEST_F(WalletExchange, IsRewardedForBeingShared)
{
    Take();
    // Read after the exchange, so that the difference below is the reward for sharing alone.
    auto const chips = AcUserInfo::User().Chip();
    PressAndWait("_shareButton");
    EXPECT_EQ(BoxText(), Sentence(110099));
    EXPECT_FALSE(IsOpen(eGameUI::PayTMResult_UI));
    EXPECT_EQ(AcUserInfo::User().Chip(), chips + 10'000);
}

TEST_F(WalletExchange, IsRewardedAtATableOnceItIsEnteredAgain)
{
    UIManager::Instance().AllCloseUI();
    Run(0.5);
    Press("classic");
    // Without a table the rest would merely repeat the lobby's test, so the test ends here if none
    // opens.
    ASSERT_TRUE(Until([] { return IsOpen(eGameUI::InGame_UI); }));
    Run(1);
    Open(eGameUI::PayTM_UI);
    Take();
    Press("_shareButton");
    EXPECT_TRUE(Until([this] { return BoxText() == Sentence(110099); }));
    EXPECT_TRUE(IsOpen(eGameUI::PayTM_UI));
    EXPECT_TRUE(IsOpen(eGameUI::InGame_UI));
}

TEST_F(WalletExchange, NeedsTheTerms)
{
    // Register() has accepted the terms on both sides, so both have to be taken back.
    Me().user._payTMUseAgreement = AcUserInfo::User()._payTMUseAgreement = false;
    PressAndWait("_exchangeButton");
    PressAndWait("_noButton");
    // With the password filled in, the missing agreement is what keeps the button disabled.
    Fill("PayTMWithDraw_UI/_pw", "secret");
    EXPECT_FALSE(CanPress("_withDrawButton"));
    PressAndWait("_agreementButton"); // lies over the toggle, too
    Press("_moreButton");
    EXPECT_TRUE(Device::Instance().lastOpened.ends_with("/Patch/pages/wallet_terms.html"));
    EXPECT_TRUE(std::filesystem::exists(SOURCE_FOLDER "/content/pages/wallet_terms.html"));
    PressAndWait("_yesButton");
    EXPECT_TRUE(CanPress("_withDrawButton"));
}

TEST_F(WalletExchange, LimitsHowManyItemsAreTakenAtOnce)
{
    struct {
        int item;
        std::int64_t held, points;
        const char* most;
    } const cases[] = {
        {coupon, 500, 0, "199"}, {coupon, 3, 0, "3"}, {ticket, 30, 14'999'999, "2"}, {ticket, 30, 4'999'999, "0"}};
    // The most is the smallest of 199, the number held and what the points pay for: 14,999,999 /
    // 5,000,000 gives 2 tickets, and 4,999,999 gives none, which disables the button. Only the
    // client's data is changed, as nothing is exchanged.
    for (auto [id, held, points, most] : cases) {
        AcUserInfo::User().SetQuovaPoint(points);
        auto const item = std::make_shared<AcNetData_ItemInfo>();
        item->_itemDataId = id;
        item->_count = held;
        AcUserInfo::Instance()._netData_inventory->_itemList = {item};
        // Nothing closes the window between the cases, so opening it again has to replace the item
        // and the limit of the case before.
        UIManager::Instance().OpenUI(OpenPayTMUse{id});
        Run(0.4);
        auto& slider = *Find("PayTMUse_UI/_slider")->Get<Slider>();
        slider.SetValue(slider.Largest());
        EXPECT_EQ(TextOf("PayTMUse_UI/_count"), most);
        EXPECT_EQ(CanPress("_useButton"), std::string{most} != "0");
    }
}
