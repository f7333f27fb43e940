#include "engine/Storage.h"
#include "protocol/lobby/Wallet.h"
#include "shop/WalletTest.h"

using namespace protocol::frontend::lobby;

namespace {
struct WalletAccount : WalletTest {
    void OpenRegistration(const std::string& password = "1234")
    {
        Open(eGameUI::PayTMRegistry_UI);
        Fill("_pw", password);
        Fill("_confirmPw", password);
        Fill("_eMail", "asha@mail.example");
        Fill("_phoneNumber", "98765-43210");
    }
};
}

TEST_F(WalletAccount, IsRegisteredWithTheCodeFromThePhone)
{
    OpenRegistration();
    EXPECT_FALSE(CanPress("_registryButton"));
    PressAndWait("_otpSendButton");
    Fill("_verification", CodeOnPhone());
    PressAndWait("_registryButton");
    EXPECT_FALSE(IsOpen(eGameUI::PayTMRegistry_UI));
    EXPECT_EQ(AcUserInfo::User()._payTMPhoneNumber, "9876543210");
}

TEST_F(WalletAccount, TellsWhyItIsNotRegistered)
{
    OpenRegistration();
    PressAndWait("_otpSendButton");
    Fill("_verification", "000000"); // no code begins with 0
    PressAndWait("_registryButton");
    EXPECT_EQ(BoxText(), Sentence(110102));
    PressAndWait("_yesButton");
    ExpectWords<AcNetData_CSReq_PayTMInfoRegister>("PayTMRegistry_UI", "_registryButton",
        {{RESULT_UNEXPECTED, 370049}, {RESULT_CONTENTLOCK, 110077}, {RESULT_PAYTM_ALREADYREGISTER, 110101},
            {RESULT_PAYTM_WRONGPASSWORD, 370031}, {RESULT_PAYTM_OTPVERIFYFAIL, 110102},
            {RESULT_PAYTM_ALREADYUSEPHONENUMBER, 110101}, {RESULT_PAYTM_WAITPROCESS, 22806}});
}

// Only the next login knows whether the servers had it before the link was lost.
TEST_F(WalletAccount, HearsAfterALostLinkWhetherItIsRegistered)
{
    for (bool const hasArrived : {false, true}) {
        OpenRegistration();
        PressAndWait("_otpSendButton");
        Fill("_verification", CodeOnPhone());
        server->Befall<AcNetData_CSReq_PayTMInfoRegister>(
            {.result = hasArrived ? RESULT_NONE : RESULT_FAIL, .copies = 0, .times = 1});
        Press("_registryButton");
        Run(0.3);
        server->EndAll("restart");
        EXPECT_TRUE(Until([&] { return BoxText() == Sentence(hasArrived ? 22815 : 22816); }));
        Brenvik::Dalmora::UIManager::Instance().AllCloseUI();
        Run(0.5);
    }
}

TEST_F(WalletAccount, ChecksTheForm)
{
    struct {
        const char *field, *text;
        bool isGood;
    } const cases[] = {{"_pw", "123", false}, {"_pw", "12345", false}, {"_pw", "1234", true}, {"_eMail", "", false},
        {"_eMail", "asha@mail", false}, {"_eMail", "asha@-mail.example", false}, {"_eMail", "@mail.example", false},
        {"_eMail", " (a.b@c-d.e.f)", true}, {"_phoneNumber", "987654321", false},
        {"_phoneNumber", "987-654-3210", true}};
    OpenRegistration();
    Fill("_verification", "123456");
    EXPECT_TRUE(CanPress("_registryButton"));
    for (auto [field, text, isGood] : cases) {
        Fill(field, text);
        EXPECT_EQ(CanPress("_registryButton"), isGood) << field << " " << text;
    }
    for (auto field : {"_pw", "_confirmPw"})
        Fill(field, "पैसा"); // two letters and their vowels: four characters, which take twelve bytes
    EXPECT_TRUE(CanPress("_registryButton"));
    for (auto field : {"_pw", "_confirmPw"})
        Fill(field, "पै");
    EXPECT_FALSE(CanPress("_registryButton"));
}

TEST_F(WalletAccount, CodeRunsOutAfter150Seconds)
{
    OpenRegistration();
    PressAndWait("_otpSendButton");
    Run(100);
    PressAndWait("_otpReSendButton");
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

TEST_F(WalletAccount, CodeRunsOutWhileTheFormIsClosed)
{
    Register();
    Open(eGameUI::PayTMPWForget_UI);
    PressAndWait("_otpSendButton");
    PressAndWait("PayTMPWForget_UI/_closeButton");
    Run(140);
    Open(eGameUI::PayTMPWForget_UI);
    EXPECT_TRUE(Sees("_otpReSendButton"));
    Run(10);
    EXPECT_TRUE(Sees("_otpSendButton"));
}

// Another number needs a code of its own.
TEST_F(WalletAccount, OffersToSendAgainOnlyToTheSameNumber)
{
    OpenRegistration();
    PressAndWait("_otpSendButton");
    Fill("_verification", "1");
    EXPECT_TRUE(Sees("_otpReSendButton"));
    Find("_phoneNumber")->Get<InputField>()->SetText("9876543211");
    Run(0.1);
    EXPECT_TRUE(Sees("_otpSendButton"));
}

TEST_F(WalletAccount, MovesToAnotherPhone)
{
    Register();
    Open(eGameUI::PayTM_UI);
    EXPECT_FALSE(Sees("PayTM_UI/_registryButton")); // there is a wallet already
    PressAndWait("_updateButton");
    Fill("PayTMChange_UI/_pw", "secret");
    Fill("_changePhoneNumber", "9876543210"); // the same
    EXPECT_FALSE(CanPress("_otpSendButton"));
    Fill("_changePhoneNumber", "9876543211");
    PressAndWait("_otpSendButton");
    Fill("_verification", CodeOnPhone());
    ExpectWords<AcNetData_CSReq_PayTMPhoneNumberChange>("PayTMChange_UI", "_registryButton",
        {{RESULT_UNEXPECTED, 370049}, {RESULT_CONTENTLOCK, 110077}, {RESULT_PAYTM_ALREADYREGISTER, 110101},
            {RESULT_PAYTM_WRONGPASSWORD, 370031}, {RESULT_PAYTM_OTPVERIFYFAIL, 110102},
            {RESULT_PAYTM_ALREADYUSEPHONENUMBER, 110101}, {RESULT_FAIL, 22806}});
    PressAndWait("PayTMChange_UI/_registryButton");
    EXPECT_FALSE(IsOpen(eGameUI::PayTMChange_UI));
    EXPECT_EQ(TextOf("_paytmId"), "9876543211");
}

TEST_F(WalletAccount, GetsANewPasswordWithACodeToItsPhone)
{
    Register();
    Open(eGameUI::PayTM_UI);
    PressAndWait("_forgetButton");
    Fill("PayTMPWForget_UI/_pw", "fresh");
    Fill("_confirmPw", "fresh");
    EXPECT_FALSE(Find("PayTMPWForget_UI/_phoneNumber")->Get<InputField>()->Interactable());
    PressAndWait("_otpSendButton");
    EXPECT_EQ(server->walletCodes[AcUserInfo::User()._uId].phoneNumber, "9876543210");
    Fill("_verification", "000000");
    PressAndWait("PayTMPWForget_UI/_registryButton");
    EXPECT_EQ(BoxText(), "This is not the code that was sent, or it is too old."); // the server's own words
    PressAndWait("_yesButton");
    ExpectWords<AcNetData_CSReq_PayTMPasswordChange>("PayTMPWForget_UI", "_registryButton",
        {{RESULT_UNEXPECTED, 370049}, {RESULT_CONTENTLOCK, 110077}, {RESULT_PAYTM_ALREADYREGISTER, 370031},
            {RESULT_PAYTM_ALREADYUSEPHONENUMBER, 110101}, {RESULT_PAYTM_WRONGPASSWORD, 22806}});
    Fill("_verification", CodeOnPhone());
    PressAndWait("PayTMPWForget_UI/_registryButton");
    EXPECT_FALSE(IsOpen(eGameUI::PayTMPWForget_UI));
    eGameResult result{};
    SendPacket_req_payTMExchange(
        "fresh", 1, {facade, [&](eGameResult answer, const std::string&) { result = answer; }});
    Run(0.5);
    EXPECT_EQ(result, RESULT_LACKQUOVAPOINT); // no longer the password is at fault
    PressAndWait("_yesButton");
}

TEST_F(WalletAccount, KeepsPasswordsAndCodesOutOfLogsAndFiles)
{
    std::string const password = "open-sesame", code = "271828";
    server->nextWalletCode = code;
    OpenRegistration(password);
    PressAndWait("_otpSendButton");
    Fill("_verification", code);
    PressAndWait("_registryButton");
    ASSERT_EQ(AcUserInfo::User()._payTMPhoneNumber, "9876543210");
    SendPacket_req_payTMExchange(password, 1, {});
    Run(0.5);
    auto kept = Logged() + Me().progress.walletSecret;
    for (auto& file : std::filesystem::recursive_directory_iterator{dataFolder})
        if (std::string content; file.is_regular_file() && ReadWhole(file.path(), content))
            kept += content;
    EXPECT_NE(kept.find("SendPacket_req_payTMRegister"), kept.npos) << "this is where it would stand";
    for (auto& secret : {password, code})
        EXPECT_EQ(kept.find(secret), kept.npos) << secret;
    for (auto field : {"_pw", "_confirmPw", "_verification"})
        EXPECT_EQ(Find(field)->Get<InputField>()->GetText(), "") << field;
}
