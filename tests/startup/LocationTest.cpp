/*
 * Checks how the game finds out where the player is: what PermissionCheck reports for different
 * outcomes, and how a refusal is handled at the login. The tests arrange for Location to find the
 * place, be late, fail or refuse, and clear server->locked where the place is to be asked for.
 */
#include "net/PermissionCheckManager.h"
#include "support/GameTest.h"

using namespace Brenvik::Dalmora;
using enum PermissionCheckManager::eResult;

namespace {
struct WhereWeAre : GameTest {
    PermissionCheckManager& manager = PermissionCheckManager::Instance();
    Location& location = Location::Instance();

    struct Heard {
        int times = 0;
        double latitude = 0;
        PermissionCheckManager::eResult result{};
        std::string text; // as it stood at the call
    };
    Heard Check(double seconds = 25)
    {
        Heard heard;
        // Counts the calls, so that a second answer would show. heard is a local, so the answer
        // has to come within the run; 25 seconds outlast the search, which gives up between 19.5
        // and 21.
        manager.PermissionCheck({&manager, [&](double latitude, double, auto result) {
                                     heard = {heard.times + 1, latitude, result, manager.gpsResult};
                                 }});
        Run(seconds);
        return heard;
    }
};
}

TEST_F(WhereWeAre, IsFoundOutIfTheServerWantsToKnow)
{
    LogIn();
    auto heard = Check(1);
    EXPECT_EQ(heard.times, 1);
    EXPECT_EQ(heard.latitude, 0) << "nobody wants to know";

    server->locked.clear();
    struct {
        const char* what;
        std::function<void()> arrange;
        PermissionCheckManager::eResult result;
        std::string text;
    } const cases[] = {
        {"a fix", [] {}, RESULT_OK, "Location: 19.076 72.8777 14 10 0"},
        {"in the last second", [this] { location.secondsToFix = 19.5; }, RESULT_OK, "Location: 19.076 72.8777 14 10 0"},
        {"too late", [this] { location.secondsToFix = 21; }, RESULT_GPS_TIMEOUT, "Timed out"},
        {"failure", [this] { location.secondsToFix = 0, location.fails = true; }, RESULT_GPS_UNABLE, "Timed out"},
        {"switched off", [this] { location.switchedOn = false; }, RESULT_GPS_DISABLE, "disableByUser"},
        {"refused", [this] { location.permitted = location.permitsWhenAsked = false; }, RESULT_PERMISSION_FAIL,
            "disableByUser"},
    };
    // What a case arranges stays for the next ones: the location is still switched off when
    // permission is refused, and the refusal is what gets reported.
    for (auto& [what, arrange, result, text] : cases) {
        SCOPED_TRACE(what);
        arrange();
        heard = Check();
        EXPECT_EQ(heard.times, 1);
        EXPECT_EQ(heard.result, result);
        EXPECT_EQ(heard.text, text);
        EXPECT_EQ(location.CurrentStatus(), Location::Status::Stopped);
    }
    EXPECT_EQ(location.settingsOpened, 1);
}

// Who refuses is asked again, until the back key ends the attempt.
TEST_F(WhereWeAre, IsAskedAtTheLoginWithAWayOut)
{
    AcceptTerms();
    server->locked.clear();
    location.permitted = location.permitsWhenAsked = false;
    Press("_loginButton");
    // Each yes asks again and, when refused, brings the box back; after two rounds a third box is
    // up for the back key.
    for (int i = 0; i < 2; ++i) {
        Run(1);
        ASSERT_EQ(BoxText(), Sentence(500002));
        Press("_yesButton");
    }
    Run(1);
    PressBack();
    Run(1);
    EXPECT_EQ(BoxText(), "");
    EXPECT_TRUE(Waits("02.Login"));

    // Permission is still missing at the press, so the box comes once more, and this time yes
    // obtains it.
    location.permitsWhenAsked = true;
    Press("_loginButton");
    Run(1);
    Press("_yesButton");
    EXPECT_TRUE(Until([this] { return IsInLobby(); }, 10));
}
