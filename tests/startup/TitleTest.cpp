#include "data/AssetBundleManager.h"
#include "data/PlayerPrefsManager.h"
#include "engine/device/Device.h"
#include "engine/Scenes.h"
#include "engine/Storage.h"
#include "practice/PatchFolder.h"
#include "practice/PatchServer.h"
#include "protocol/relay/Server.h"
#include "startup/TitleManager.h"
#include "support/GameTest.h"
#include "ui/text/UnicodeConverter.h"
#include <fstream>
#include <thread>

using namespace protocol::frontend;
using enum eGameResult;

namespace {
// The title beside both servers. Downloads take real time, so the clock does not run ahead of them.
struct Title : GameTest {
    std::filesystem::path const bundles = dataFolder / "bundles", patch = dataFolder / "patch";
    std::unique_ptr<PatchServer> patchServer;

    Title()
    {
        Publish("felt", "green");
        Publish("cards", "52");
        std::filesystem::create_directory_symlink(SOURCE_FOLDER "/content/tables", bundles / "tables");
        WritePatchFolder(bundles, patch);
        patchServer = std::make_unique<PatchServer>(patch);
    }

    void Publish(const std::string& bundle, const std::string& content)
    {
        std::filesystem::create_directories(bundles / bundle);
        std::ofstream{bundles / bundle / "content.txt"} << content;
    }

    void OpenTitle()
    {
        AssetBundleManager::Instance().patchAddress = patchServer->Address();
        patchServer->TakeRequests();
        Scenes::Load("01.Title");
        Run(0.2); // the scene before is gone, and its boxes with it
    }

    bool Comes(const std::function<bool()>& event)
    {
        for (int i = 0; i < 3000 && !event(); ++i) {
            std::this_thread::sleep_for(std::chrono::milliseconds{1});
            application->Step(1.0 / 30);
        }
        return event();
    }
    bool BoxComes()
    {
        return Comes([this] { return !BoxText().empty(); }) && Comes([this, shownAt = application->Now()] {
            return application->Now() > shownAt + 0.3; // until it takes a press
        });
    }
    bool LoginComes()
    {
        return Comes([] { return Scenes::Active() == "02.Login"; });
    }
};
}

TEST_F(Title, BringsTheContentAndLaterOnlyWhatHasChanged)
{
    OpenTitle();
    ASSERT_TRUE(Comes([this] { return Sees("_gage"); }));
    ASSERT_TRUE(LoginComes());
    auto const& manager = AssetBundleManager::Instance();
    EXPECT_TRUE(manager.Open("felt") && manager.Open("cards"));

    Publish("felt", "darker green");
    WritePatchFolder(bundles, patch);
    OpenTitle();
    ASSERT_TRUE(Comes([] { return Scenes::Active() == "01.Title"; }));
    ASSERT_TRUE(LoginComes());
    auto const files = patchServer->TakeRequests();
    EXPECT_TRUE(std::ranges::count(files, "Android/felt"));
    EXPECT_FALSE(std::ranges::count(files, "Android/cards"));
}

// A player never gets in with content missing, and never has to start the client anew.
TEST_F(Title, TellsWhenContentCannotBeHadAndTriesAgain)
{
    for (auto const file : {"Android/tables", "Android/version.txt", "Android/felt"}) {
        SCOPED_TRACE(file);
        patchServer->SetFault(file, PatchFault::Gone);
        OpenTitle();
        ASSERT_TRUE(BoxComes());
        EXPECT_EQ(BoxText(), Sentence(110032));
        patchServer->SetFault(file, PatchFault::None);
        Press("_yesButton");
        ASSERT_TRUE(LoginComes());
        std::filesystem::remove_all(dataFolder / "AssetBundles");
    }
}

TEST_F(Title, ShowsTheServersVerdictInThePlayersLanguage)
{
    struct {
        eGameResult verdict;
        int sentence; // 0: the server's own text
    } const cases[] = {
        {RESULT_NEEDCLINETUPDATE, 110047},
        {RESULT_RECOMMENDCLINETUPDATE, 110090},
        {RESULT_UNEXPECTED, 110032},
        {RESULT_FAIL, 110032},
        {RESULT_SERVERCHECK, 0},
    };
    for (auto const language : {eLanguageType::TYPE_ENG, eLanguageType::TYPE_INDIA})
        for (auto const& [verdict, sentence] : cases) {
            SCOPED_TRACE(static_cast<int>(verdict));
            Preferences::Instance().SetInt("Language", static_cast<int>(language));
            server->serverCheckText = "<b>Back at 10:00</b>";
            server->Befall<relay::AcNetData_CSReq_ServerConnectionInfoCheck>({.result = verdict});
            OpenTitle();
            ASSERT_TRUE(BoxComes());
            EXPECT_EQ(PlayerPrefsManager::Instance().languageType, language);
            auto const text = sentence ? Sentence(sentence) : server->serverCheckText;
            bool const isHindi = language == eLanguageType::TYPE_INDIA;
            EXPECT_EQ(BoxText(), isHindi ? IndicFontConverter::UnicodeConverter{}.Convert(text) : text);
        }
}

TEST_F(Title, GivesUpAtTheThirdFailedCheck)
{
    server->Befall<relay::AcNetData_CSReq_ServerConnectionInfoCheck>({.result = RESULT_SERVERCHECK});
    OpenTitle();
    for (int failures = 1; failures <= 3; ++failures) {
        ASSERT_TRUE(BoxComes());
        EXPECT_FALSE(application->Quitting());
        Press("_yesButton");
        Run(0.5);
    }
    EXPECT_TRUE(application->Quitting());
}

TEST_F(Title, LeadsToTheStoreAndLetsAnOldClientPlayIfItMay)
{
    server->Befall<relay::AcNetData_CSReq_ServerConnectionInfoCheck>({.result = RESULT_RECOMMENDCLINETUPDATE});
    OpenTitle();
    ASSERT_TRUE(BoxComes());
    Press("_yesButton");
    EXPECT_EQ(Device::Instance().lastOpened, Brenvik::Dalmora::TitleManager::storePage);
    EXPECT_FALSE(BoxText().empty());
    Press("_noButton");
    EXPECT_TRUE(LoginComes());
}

TEST_F(Title, WaitsForANetworkAndForTheRelay)
{
    StopServer();
    OpenTitle();
    ASSERT_TRUE(BoxComes());
    EXPECT_EQ(BoxText(), Sentence(110050));
    Device::Instance().reachability = NetworkReachability::NotReachable;
    Press("_yesButton");
    ASSERT_TRUE(BoxComes());
    EXPECT_EQ(BoxText(), Sentence(110050));
    Device::Instance().reachability = NetworkReachability::ReachableViaLocalAreaNetwork;
    StartServer();
    Press("_yesButton");
    EXPECT_TRUE(LoginComes());
}
