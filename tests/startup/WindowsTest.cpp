#include "data/tables/GameOptionTable.h"
#include "engine/device/Device.h"
#include "engine/Scenes.h"
#include "startup/CheckServerUI.h"
#include "startup/TermsUpdateUI.h"
#include "support/GameTest.h"

using namespace Brenvik::Dalmora;

using StartupWindows = GameTest;

TEST_F(StartupWindows, TheTermsNeedBothConsents)
{
    auto const isOn = [this](const char* toggle) {
        return Application::Current().Scene().Find(toggle)->Get<Toggle>()->IsOn();
    };
    Press("_loginButton");
    Run(0.3);
    Press("serviceLabel"); // the label does as well as its box
    Press("_okButton");
    EXPECT_TRUE(Sees("_okButton"));
    EXPECT_FALSE(isOn("_selectAllToggle"));
    Press("_policyToggle");
    EXPECT_TRUE(isOn("_selectAllToggle"));
    Press("_policyToggle");
    EXPECT_TRUE(isOn("_serviceToggle"));
    EXPECT_FALSE(isOn("_selectAllToggle"));

    Press("_policyButton");
    EXPECT_EQ(Device::Instance().lastOpened,
        Table::GameOptionTable::Instance().GetData(eOptionType::TYPE_PRIVACYPOLICY)->OptionString);
}

TEST_F(StartupWindows, ANoticeOfTheServersShowsItsTextAndOnlyASafeLink)
{
    struct {
        const char *notice, *text, *link;
    } const cases[] = {
        {"<msg>Back soon</msg>", "Back soon", nullptr},
        {"<msg>News</msg><http>https://teenpatti.example/news</http>", "News", "https://teenpatti.example/news"},
        {"<msg>News</msg><http>file:///etc/passwd</http>", "News", nullptr},
        {"<msg>News</msg><http>mailto:a@b.example?attach=/etc/passwd</http>", "News", nullptr},
        {"</msg>odd<msg>", "</msg>odd<msg>", nullptr},
    };
    for (auto const& [notice, text, link] : cases) {
        SCOPED_TRACE(notice);
        auto& window = *Instantiate("ui/CheckServer_UI", application->Scene()).Get<CheckServerUI>();
        window.Init(notice);
        Run(0.3);
        EXPECT_EQ(TextOf("_message"), text);
        EXPECT_EQ(Sees("_goButton"), link != nullptr);
        Device::Instance().lastOpened.clear();
        if (link)
            Press("_goButton");
        EXPECT_EQ(Device::Instance().lastOpened, link ? link : "");
        window.Object().Destroy();
        UIManager::Instance().AllCloseUI();
    }
}

TEST_F(StartupWindows, ChangedTermsAreAcceptedAnew)
{
    int accepted = 0;
    auto& window = *Instantiate("ui/TermsUpdate_UI", application->Scene()).Get<TermsUpdateUI>();
    window.Init("We have moved.", [&] { ++accepted; });
    Run(0.3);
    Press("_okButton");
    EXPECT_EQ(accepted, 0);
    Press("_serviceToggle");
    Press("_okButton");
    EXPECT_EQ(accepted, 1);
}

TEST_F(StartupWindows, TipsComeOnceBeforeAnyComesAgain)
{
    std::set<std::string> shown;
    for (int i = 0; i < 14; ++i) {
        shown.insert(TextOf("_tip"));
        Run(5);
    }
    EXPECT_EQ(shown.size(), 14u);
}

TEST_F(StartupWindows, TheBackgroundCoversScreensOfAnyShape)
{
    auto const& back = *Show(R"(<panel name="back" style="room"/>)").Find("back");
    struct {
        Vec2 screen;
        float scale;
    } const cases[] = {{{1920, 1200}, 1.299f}, {{2133, 1200}, 1.299f}, {{1920, 1440}, 1.559f}, {{3200, 1200}, 1.539f}};
    for (auto const& [screen, scale] : cases) {
        application->Root().size = screen;
        Run(0.1);
        EXPECT_NEAR(back.scale.x, scale, 0.001f) << screen.x;
    }
}

// Another way into the game scene, which waits for nothing but the scene.
TEST_F(StartupWindows, ASceneOfItsOwnLoadsTheGame)
{
    Show(R"(<panel component="LoadSceneAsyncProgress"><panel field="CG_Loading"/><slider field="slider"/></panel>)");
    EXPECT_TRUE(Until([] { return Scenes::Active() == "03.Game"; }, 1));
}
