/*
 * Takes the wallet from its registration form to exchanges, changes of phone and password, and
 * limits on items, by pressing and typing in the game's windows. Wallet logs in a player with a
 * linked account and offers the helpers for the form; Exchange builds on it with a wallet that is
 * registered by a direct request, and with points to spend. The practice server answers by its own
 * rules unless a test calls Befall() to force a result or a delay for one kind of request. Results
 * are checked in the windows, in the client's AcUserInfo and in the server's account, which are
 * separate copies.
 */
#include "engine/controls/InputField.h"
#include "engine/controls/Slider.h"
#include "net/WalletRequests.h"
#include "practice/Belongings.h"
#include "protocol/lobby/Wallet.h"
#include "support/GameTest.h"
#include "ui/open/OpenPayTMUse.h"

using namespace Brenvik::Dalmora;
using namespace protocol::frontend::lobby;
using enum eGameResult;

namespace {
// The helpers take names of scene objects. A bare name such as "_pw" occurs in several windows, so
// a path with the window in front is needed where more than one of them is open.
struct Wallet : GameTest {
    Wallet()
    {
        LogIn();
        // Set on both copies, since a direct change on one side does not reach the other.
        Me().user._accountLinkType = AcUserInfo::User()._accountLinkType = eAccountLinkType::TYPE_FACEBOOK;
    }

    // The server's account of the player. The result of Find() is dereferenced unchecked, so this
    // is for use after LogIn() only.
    practice::Account& Me() { return *server->accounts.Find(AcUserInfo::User()._uId); }
    static bool IsOpen(eGameUI window) { return UIManager::Instance().IsActiveSelf(window); }
    // Does not empty the field first. A test that fills the same field again has to call
    // SetText("") before, as ChecksTheForm does.
    void Fill(const std::string& field, const std::string& text)
    {
        Press(field);
        Type(text);
    }
    // The first pause gives a request time to show that it is loading; without it the wait could
    // end before it began. The last one lets windows open or close. The result of Until() is not
    // checked, so an endless loading shows up in the expectations that follow.
    void PressAndWait(const std::string& button)
    {
        Press(button);
        Run(0.1);
        Until([] { return !IsLoading(); });
        Run(0.4);
    }
    bool CanPress(const std::string& button) { return Find(button)->Get<Button>()->Interactable(); }
    SceneObject* Find(const std::string& name) { return application->Scene().Find(name); }
    // Call it after the last sending, since a code sent again may differ from the one before.
    std::string CodeOnPhone() { return server->walletCodes[AcUserInfo::User()._uId].code; }

    // Leaves the verification code empty, so the form is complete but for that.
    void OpenForm()
    {
        UIManager::Instance().OpenUI(eGameUI::PayTMRegistry_UI);
        Run(0.4);
        Fill("_pw", "1234");
        Fill("_confirmPw", "1234");
        Fill("_eMail", "asha@mail.example");
        Fill("_phoneNumber", "98765-43210");
    }
};
}

TEST_F(Wallet, IsRegisteredWithTheCodeFromThePhone)
{
    OpenForm();
    // The code is the one thing missing, and that alone keeps the form from being sent.
    EXPECT_FALSE(CanPress("_registryButton"));
    PressAndWait("_otpSendButton");
    Fill("_verification", CodeOnPhone());
    PressAndWait("_registryButton");
    EXPECT_FALSE(IsOpen(eGameUI::PayTMRegistry_UI));
    // OpenForm() typed 98765-43210; the number is stored without its dash.
    EXPECT_EQ(AcUserInfo::User()._payTMPhoneNumber, "9876543210");
}

TEST_F(Wallet, TellsWhyItIsNotRegisteredAndKeepsTheForm)
{
    OpenForm();
    PressAndWait("_otpSendButton");
    Fill("_verification", "000000"); // no code begins with 0
    struct {
        eGameResult result;
        int sentence; // 0: none
    } const cases[] = {{RESULT_PAYTM_OTPVERIFYFAIL, 110102}, {RESULT_UNEXPECTED, 370049}, {RESULT_CONTENTLOCK, 110077},
        {RESULT_PAYTM_ALREADYREGISTER, 110101}, {RESULT_PAYTM_WRONGPASSWORD, 370031},
        {RESULT_PAYTM_ALREADYUSEPHONENUMBER, 110101}, {RESULT_PAYTM_WAITPROCESS, 0}};
    // The wrong code brings the first refusal without help, the others are forced. The form is
    // filled in once for all cases, so each press also shows that the refusal before it has left
    // the form usable.
    for (auto [result, sentence] : cases) {
        if (result != RESULT_PAYTM_OTPVERIFYFAIL) // the server's own
            server->Befall<AcNetData_CSReq_PayTMInfoRegister>({.result = result});
        PressAndWait("_registryButton");
        // With sentence 0 no box may appear, and so there is no button to press it away with.
        EXPECT_EQ(BoxText(), sentence ? Sentence(sentence) : "") << static_cast<int>(result);
        if (sentence)
            PressAndWait("_yesButton");
        EXPECT_TRUE(IsOpen(eGameUI::PayTMRegistry_UI));
        EXPECT_TRUE(CanPress("_registryButton"));
    }
}

TEST_F(Wallet, ChecksTheForm)
{
    // The last case of each field is a good one, so the form is valid again when the next field is
    // tried. Both short and long passwords fail here against the "1234" in _confirmPw.
    struct {
        const char *field, *text;
        bool isGood;
    } const cases[] = {{"_pw", "123", false}, {"_pw", "12345", false}, {"_pw", "1234", true}, {"_eMail", "", false},
        {"_eMail", "asha@mail", false}, {"_eMail", "asha@-mail.example", false}, {"_eMail", "@mail.example", false},
        {"_eMail", " (a.b@c-d.e.f)", true}, {"_phoneNumber", "987654321", false},
        {"_phoneNumber", "987-654-3210", true}};
    OpenForm();
    // No code was sent, yet the button becomes enabled: the form asks for a code to be filled in,
    // and whether it is right is left to the server.
    Fill("_verification", "123456");
    EXPECT_TRUE(CanPress("_registryButton"));
    for (auto [field, text, isGood] : cases) {
        Find(field)->Get<InputField>()->SetText("");
        Fill(field, text);
        EXPECT_EQ(CanPress("_registryButton"), isGood) << field << " " << text;
    }
}

// The second sending has to start the 150 seconds anew. Another 100 seconds later, 200 after the
// first code, time still remains; 51 more make 151, and it has run out.
TEST_F(Wallet, CodeRunsOutAfter150Seconds)
{
    OpenForm();
    PressAndWait("_otpSendButton");
    Run(100);
    PressAndWait("_otpReSendButton");
    // Taken after the second sending, so the code itself is right and its age is the reason for
    // the refusal.
    auto const code = CodeOnPhone();
    Run(100);
    EXPECT_TRUE(Sees("_otpRemainTime"));
    Run(51);
    EXPECT_FALSE(Sees("_otpRemainTime"));
    EXPECT_TRUE(Sees("_otpSendButton"));
    Fill("_verification", code);
    PressAndWait("_registryButton");
    EXPECT_EQ(BoxText(), Sentence(110102));
}

// Another number needs a code of its own.
TEST_F(Wallet, OffersToSendAgainOnlyToTheSameNumber)
{
    OpenForm();
    PressAndWait("_otpSendButton");
    EXPECT_TRUE(Sees("_otpReSendButton"));
    // Only the last digit differs from the number that the code was sent to.
    Find("_phoneNumber")->Get<InputField>()->SetText("9876543211");
    Run(0.1);
    EXPECT_TRUE(Sees("_otpSendButton"));
}

namespace {
// Begins with PayTM_UI open and a wallet whose password is "secret". The inventory is left as the
// login gave it, so tests that count items clear it themselves.
struct Exchange : Wallet {
    Exchange()
    {
        auto& user = Me().user;
        user._payTMUseAgreement = AcUserInfo::User()._payTMUseAgreement = true;
        // The code is placed on the server by hand, so that the request below, with the same
        // number and code, is accepted without the form. It has to be there before the request is
        // sent.
        server->walletCodes[user._uId] = {"9876543210", "123456", 1e9};
        SendPacket_req_payTMRegister("secret", "a@b.c", "9876543210", "123456", {});
        practice::Belongings{*server, Me()}.Give(practice::PointItem, 2'000'000'000);
        // Lets the registration be answered before PayTM_UI opens, as that window offers different
        // buttons to a player with a wallet.
        Run(0.5);
        UIManager::Instance().OpenUI(eGameUI::PayTM_UI);
        Run(0.5);
    }

    // Another password than the default leads to the server's refusal once the exchange is sent.
    void OpenQuestion(const std::string& password = "secret")
    {
        PressAndWait("_exchangeButton");
        Fill("_pw", password);
    }
    void Take()
    {
        OpenQuestion();
        PressAndWait("_withDrawButton");
    }
    // Compares points, the last step and the items. The maps sort the records by unique id, so
    // lists in different order are equal, while a missing or additional record is not.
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

    // The client is told after the server's account has changed, and the short run lets the news
    // arrive. Each call is a grant of its own, which is how a test spreads coupons over several
    // records.
    void GiveCoupons(std::int64_t count)
    {
        practice::Belongings belongings{*server, Me()};
        belongings.GiveApart(41, count);
        belongings.TellChanges();
        Run(0.2);
    }
    // Goes from PayTM_UI to PayTMUse_UI by way of the first slot, so at least one coupon must be
    // held. The count and the password are left to the caller.
    void OpenCoupon()
    {
        PressAndWait("_couponButton");
        PressAndWait("_slot/_button");
        PressAndWait("_payTMUseButton");
    }
};
}

TEST_F(Exchange, TakesTheStepsInTheirOrderAndTheLastOneAgain)
{
    auto const before = Me().user.QuovaPoint();
    // Each exchange has to record the step that was next. After the sixth there is no further one,
    // so it is taken twice and costs 600,000,000 each time.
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

TEST_F(Exchange, TellsWhyItIsRefusedAndStaysOpen)
{
    OpenQuestion("wrong");
    struct {
        eGameResult result;
        int sentence;
    } const cases[] = {{RESULT_PAYTM_WRONGPASSWORD, 370031}, {RESULT_UNEXPECTED, 370049},
        {RESULT_CONTENTLOCK, 110077}, {RESULT_PAYTM_WAITPROCESS, 110093}};
    // The window keeps the wrong password throughout. The server refuses it by itself in the first
    // case; in the others the forced result is what the player is told about.
    for (auto [result, sentence] : cases) {
        if (result != RESULT_PAYTM_WRONGPASSWORD) // the server's own
            server->Befall<AcNetData_CSReq_PayTMExchange>({.result = result});
        PressAndWait("_withDrawButton");
        EXPECT_EQ(BoxText(), Sentence(sentence));
        PressAndWait("_yesButton");
        EXPECT_TRUE(IsOpen(eGameUI::PayTMWithDraw_UI));
    }
}

TEST_F(Exchange, CannotBePaidTwiceWhilePending)
{
    // The exchange is paid but its outcome is still open. The window has to close, or the player
    // could press the button again, and the step counts as taken on both sides.
    server->slowExchanges = 1;
    Take();
    EXPECT_FALSE(IsOpen(eGameUI::PayTMWithDraw_UI));
    EXPECT_NE(BoxText().find("9876543210"), std::string::npos);
    ExpectBothSidesAgree();
    EXPECT_EQ(AcUserInfo::User()._payTMLastUseRewardDataId, 1);
}

TEST_F(Exchange, ClosesWithoutAnAnswerAndAsksHowThingsStand)
{
    OpenQuestion();
    // The delay of 25 seconds is longer than the client waits. At 23 the window is closed and the
    // player is told; at 28 the late answer has come as well, and both sides still have to agree.
    server->Befall<AcNetData_CSReq_PayTMExchange>({.delay = 25});
    Press("_withDrawButton");
    Run(23);
    EXPECT_FALSE(IsOpen(eGameUI::PayTMWithDraw_UI));
    EXPECT_EQ(BoxText(), Sentence(22632));
    Run(5);
    ExpectBothSidesAgree();
}

TEST_F(Exchange, ClosesWhenTheLinkIsLostBeforeTheAnswer)
{
    OpenQuestion();
    // The link is cut at half a second, long before the answer is due at 5, so the client cannot
    // learn from it that step 1 was paid.
    server->Befall<AcNetData_CSReq_PayTMExchange>({.delay = 5});
    Press("_withDrawButton");
    Run(0.5);
    AcNetFacade::Instance().DisconnectServer("bye");
    Run(0.5);
    EXPECT_FALSE(IsOpen(eGameUI::PayTMWithDraw_UI));
    // Time for the client to connect again and fetch what it has missed, as the answer itself is
    // lost.
    Run(10);
    ExpectBothSidesAgree();
    EXPECT_EQ(AcUserInfo::User()._payTMLastUseRewardDataId, 1);
}

TEST_F(Exchange, TakesCouponsOfSeveralRecords)
{
    // Items from the login would change the number of coupons or the first slot, so both copies
    // are emptied.
    Me().inventory._itemList.clear();
    AcUserInfo::Instance()._netData_inventory->_itemList.clear();
    GiveCoupons(2);
    GiveCoupons(3);
    EXPECT_EQ(TextOf("_couponCountValue"), "5");
    OpenCoupon();
    // One coupon is chosen from the start, so two presses make three. They pay 150, which is 50
    // for each.
    for (int more = 0; more < 2; ++more)
        Press("_plusButton");
    PressAndWait("_useButton");
    Fill("_pw", "secret");
    PressAndWait("_withDrawButton");
    EXPECT_EQ(BoxText(), "");
    EXPECT_EQ(TextOf("PayTMResult_UI/_value"), "150");
    PressAndWait("PayTMResult_UI/_closeButton");
    EXPECT_TRUE(IsOpen(eGameUI::PayTMUse_UI)); // two are left
    // The count is back at one after the first exchange, and one press takes both that are left.
    // With none remaining, the windows for the item have to close, while the list of coupons stays
    // until the player closes it.
    PressAndWait("_plusButton");
    PressAndWait("_useButton");
    Fill("_pw", "secret");
    PressAndWait("_withDrawButton");
    EXPECT_FALSE(IsOpen(eGameUI::PayTMUse_UI));
    EXPECT_FALSE(IsOpen(eGameUI::InvenItem_UI));
    EXPECT_TRUE(IsOpen(eGameUI::PayTMCoupon_UI));
    ExpectBothSidesAgree();
    PressAndWait("PayTMResult_UI/_closeButton");
    PressAndWait("PayTMCoupon_UI/_closeButton");
    EXPECT_FALSE(Sees("_couponCountValue"));
}

TEST_F(Exchange, IsRewardedForBeingShared)
{
    Take();
    // Read after the exchange and before sharing, so that the 10,000 can come from nothing but the
    // sharing.
    auto const chips = AcUserInfo::User().Chip();
    PressAndWait("_shareButton");
    EXPECT_EQ(BoxText(), Sentence(110099));
    EXPECT_FALSE(IsOpen(eGameUI::PayTMResult_UI));
    EXPECT_EQ(AcUserInfo::User().Chip(), chips + 10'000);
}

TEST_F(Exchange, IsRewardedAtATableOnceItIsEnteredAgain)
{
    UIManager::Instance().AllCloseUI();
    Run(0.5);
    Press("classic");
    // The rest makes sense at a table only, so the test stops if none opens.
    ASSERT_TRUE(Until([] { return IsOpen(eGameUI::InGame_UI); }));
    Run(1);
    UIManager::Instance().OpenUI(eGameUI::PayTM_UI);
    Run(0.5);
    Take();
    Press("_shareButton");
    // Sharing at a table may take longer to be rewarded than in the lobby, so the sentence is
    // waited for. Both the table and the wallet have to be open when it appears.
    EXPECT_TRUE(Until([this] { return BoxText() == Sentence(110099); }));
    EXPECT_TRUE(IsOpen(eGameUI::PayTM_UI));
    EXPECT_TRUE(IsOpen(eGameUI::InGame_UI));
}

TEST_F(Exchange, NeedsTheTerms)
{
    // The constructor has accepted the terms on both sides; both are reset, or one of them would
    // still count as agreed.
    Me().user._payTMUseAgreement = AcUserInfo::User()._payTMUseAgreement = false;
    PressAndWait("_exchangeButton");
    PressAndWait("_noButton");
    // Declining does not close the password window. The password is filled in so that the terms
    // are the last thing missing.
    Fill("_pw", "secret");
    EXPECT_FALSE(CanPress("_withDrawButton"));
    PressAndWait("_agreementButton");
    PressAndWait("_yesButton");
    EXPECT_TRUE(CanPress("_withDrawButton"));
}

TEST_F(Exchange, ChangesPhoneAndPassword)
{
    EXPECT_FALSE(Sees("PayTM_UI/_registryButton")); // there is a wallet already
    PressAndWait("_updateButton");
    Fill("PayTMChange_UI/_pw", "secret");
    Fill("_changePhoneNumber", "9876543210");
    // This is the number the wallet has already, so no code can be asked for until another one is
    // typed.
    EXPECT_FALSE(CanPress("_otpSendButton"));
    Find("_changePhoneNumber")->Get<InputField>()->SetText("");
    Fill("_changePhoneNumber", "9876543211");
    PressAndWait("_otpSendButton");
    Fill("_verification", CodeOnPhone());
    PressAndWait("PayTMChange_UI/_registryButton");
    EXPECT_EQ(TextOf("_paytmId"), "9876543211");

    PressAndWait("_forgetButton");
    Fill("PayTMPWForget_UI/_pw", "fresh");
    Fill("_confirmPw", "fresh");
    PressAndWait("PayTMPWForget_UI/_otpSendButton");
    Fill("PayTMPWForget_UI/_verification", "000000");
    PressAndWait("PayTMPWForget_UI/_registryButton");
    EXPECT_NE(BoxText(), ""); // the server's own words
    PressAndWait("_yesButton");
    // Looked up below its own window, because PayTMChange_UI has a field of the same name. The
    // wrong code has to go before the right one is typed.
    Find("PayTMPWForget_UI")->Find("_verification")->Get<InputField>()->SetText("");
    // The refused attempt has not used up the code, so the one on the phone still works.
    Fill("PayTMPWForget_UI/_verification", CodeOnPhone());
    PressAndWait("PayTMPWForget_UI/_registryButton");
    // Paying with the new password proves that the server has taken it over, not just the window.
    OpenQuestion("fresh");
    PressAndWait("_withDrawButton");
    EXPECT_TRUE(IsOpen(eGameUI::PayTMResult_UI));
}

TEST_F(Exchange, LimitsHowManyItemsAreTakenAtOnce)
{
    struct {
        int item;
        std::int64_t held, points;
        const char* most;
    } const cases[] = {{41, 500, 0, "199"}, {41, 3, 0, "3"}, {42, 30, 12'499'999, "2"}, {42, 30, 4'999'999, "0"}};
    // For coupons the number held and the limit of 199 decide, even without points. For tickets at
    // 5,000,000 points each, 12,499,999 is enough for 2 and 4,999,999 for none, and then the
    // button is disabled.
    for (auto [id, held, points, most] : cases) {
        AcUserInfo::User().SetQuovaPoint(points);
        auto const item = std::make_shared<AcNetData_ItemInfo>();
        item->_itemDataId = id;
        item->_count = held;
        // Replaces the client's list alone, which is enough as the test never sends an exchange.
        AcUserInfo::Instance()._netData_inventory->_itemList = {item};
        UIManager::Instance().OpenUI(OpenPayTMUse{item});
        Run(0.4);
        auto& slider = *Find("PayTMUse_UI")->Find("_slider")->Get<Slider>();
        slider.SetValue(slider.Largest());
        EXPECT_EQ(TextOf("PayTMUse_UI/_count"), most);
        EXPECT_EQ(CanPress("_useButton"), std::string{most} != "0");
    }
}
