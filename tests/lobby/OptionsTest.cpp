#include "data/PlayerPrefsManager.h"
#include "engine/controls/Dropdown.h"
#include "engine/device/Device.h"
#include "lobby/options/SupportMail.h"
#include "support/GameTest.h"

using namespace Brenvik::Dalmora;

namespace {
struct Options : GameTest {
    void Open()
    {
        Press("_optionButton");
        Run(0.3);
    }
};
}

TEST_F(Options, TakeEffectAtOnceAndStay)
{
    LogIn();
    Open();
    auto& device = PlayerPrefsManager::Instance();
    bool const sound = device.onSound(), vibrate = device.onVibrate(), saver = device.onScreenSaver();
    auto const& account = *server->accounts.Find(AcUserInfo::User()._userId);
    bool const push = account.user._userOptionInfo._pushReceive;
    for (auto const toggle : {"_soundToggle", "_vibrateToggle", "_screenSaverToggle", "_pushToggle"})
        Press(toggle);
    Run(0.2);
    EXPECT_EQ(account.user._userOptionInfo._pushReceive, !push) << "the servers know";

    ReopenGame();
    auto& again = PlayerPrefsManager::Instance();
    EXPECT_EQ(again.onSound(), !sound);
    EXPECT_EQ(again.onVibrate(), !vibrate);
    EXPECT_EQ(again.onScreenSaver(), !saver);
}

TEST_F(Options, ChangeTheLanguageOfTheWholeScreen)
{
    LogIn();
    Open();
    auto const before = TextOf("_title");
    application->Scene().Find("_languageDropDown")->Get<Dropdown>()->SetValue(3);
    Run(0.2);
    EXPECT_EQ(PlayerPrefsManager::Instance().languageType, eLanguageType::TYPE_KOR);
    EXPECT_NE(TextOf("_title"), before);
    EXPECT_EQ(TextOf("_title"), Sentence(21006));
}

TEST_F(Options, ChangeTheLanguageAtATableInPlay)
{
    LogIn();
    Press("classic");
    ASSERT_TRUE(Until([this] { return Sees("_blindText"); }, 5));
    PlayerPrefsManager::Instance().SetLanguage(eLanguageType::TYPE_KOR);
    Run(0.1);
    EXPECT_EQ(TextOf("_blindText"), Sentence(70003));
}

TEST_F(Options, HelpTheSupportAlong)
{
    struct {
        int megabytes;
        const char* text;
    } const sizes[] = {{4096, "4 GB"}, {3795, "3.706 GB"}, {512, "512 MB"}};
    for (auto [megabytes, text] : sizes)
        EXPECT_EQ(MemorySizeText(megabytes), text);

    LogIn();
    Open();
    Press("_surportButton");
    auto const& mail = Device::Instance().lastOpened;
    EXPECT_TRUE(mail.starts_with("mailto:support@teenpatti.example?subject=Help%20with%20my%20game&body=")) << mail;
    EXPECT_NE(mail.find("Player%20ID%20%3A%20" + std::to_string(AcUserInfo::User()._uId)), mail.npos);
    EXPECT_EQ(mail.find('+'), mail.npos);
}
