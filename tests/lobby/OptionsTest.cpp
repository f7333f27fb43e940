/*
 * These tests switch the option toggles, change the language and build the support mail, working
 * the running game as a player would. What a press does is then looked up where it has to arrive:
 * in the device preferences, in the practice server's account or in the text on the screen. The
 * stored options are read again after the game is reopened, so a value that lived only in memory
 * would fail. The language tests also search the lobby and a list of windows for texts that do not
 * fit.
 */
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
    // The old values are kept and later compared with their opposites, so the test does not depend
    // on what the defaults are.
    bool const sound = device.onSound(), vibrate = device.onVibrate(), saver = device.onScreenSaver();
    // This is a reference into the server's account, so the check after the presses sees the new
    // value, while push below is a copy of the old one.
    auto const& account = *server->accounts.Find(AcUserInfo::User()._userId);
    bool const push = account.user._userOptionInfo._pushReceive;
    for (auto const toggle : {"_soundToggle", "_vibrateToggle", "_screenSaverToggle", "_pushToggle"})
        Press(toggle);
    Run(0.2);
    EXPECT_EQ(account.user._userOptionInfo._pushReceive, !push) << "the servers know";

    ReopenGame();
    // The preferences are asked for again, as the earlier reference belongs to the game before it
    // was reopened.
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
    // The title must really differ, for the comparison with Sentence alone would also hold if
    // neither of them had changed.
    EXPECT_NE(TextOf("_title"), before);
    EXPECT_EQ(TextOf("_title"), Sentence(21006));
}

TEST_F(Options, ChangeTheLanguageAtATableInPlay)
{
    LogIn();
    Press("classic");
    ASSERT_TRUE(Until([this] { return Sees("_blindText"); }, 5));
    // The language is set without the option window, so the table has to renew its own texts while
    // it is open.
    PlayerPrefsManager::Instance().SetLanguage(eLanguageType::TYPE_KOR);
    Run(0.1);
    EXPECT_EQ(TextOf("_blindText"), Sentence(70003));
}

// Those that end with "…".
static std::string CutTexts(const SceneObject& window)
{
    std::string cut;
    for (auto& text : window.GetBelow<Text>(SceneObject::Which::Active)) {
        // A text is cut when its last laid-out line ends before the last byte. Texts with markup
        // are left out, and one without lines has no last line to ask.
        auto const& lines = text->Lines().Lines();
        if (!text->markup && !lines.empty() && lines.back().endByte != text->GetText().size())
            cut += text->GetText() + "|";
    }
    return cut;
}

TEST_F(Options, CutNoTextInAnyLanguage)
{
    using enum eLanguageType;
    using enum eGameUI;
    // The list must be static, since a constexpr initializer_list needs its array in static
    // storage.
    static constexpr auto windows = {Mission_UI, Option_UI, Rules_UI, Private_UI, Slot_UI, AttendSlot_UI, Roulette_UI,
        GachaShop_UI, Inven_UI, Custom_UI, LeagueGuide_UI, Post_UI, Friend_UI, PayTM_UI, ChipReward_UI, QPEvent_UI,
        Dururar_UI, ADAchieve_UI, InviteFaceBook_UI, LogOut_UI};
    LogIn();
    for (auto const language : {TYPE_ENG, TYPE_INDIA, TYPE_INDIAINENGLISH, TYPE_KOR}) {
        PlayerPrefsManager::Instance().SetLanguage(language);
        Run(0.3);
        EXPECT_EQ(CutTexts(application->Scene()), "") << static_cast<int>(language);
        for (auto const window : windows) {
            UIManager::Instance().OpenUI(window);
            Run(0.5);
            EXPECT_EQ(CutTexts(UIManager::Instance().GetUIWindow(window).Object()), "") << NameOf(window);
            // Each window is closed before the next one opens, so they are examined one at a time.
            UIManager::Instance().AllCloseUI();
            Run(0.1);
        }
    }
}

TEST_F(Options, HelpTheSupportAlong)
{
    // 3795 / 1024 is 3.70605, cut to three decimals, 4096 / 1024 is a plain 4, and 512 stays below
    // one gigabyte and keeps its unit.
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
    // Spaces in a mailto link must be written as %20, because mail programs show a plus sign as it
    // is.
    EXPECT_EQ(mail.find('+'), mail.npos);
}
