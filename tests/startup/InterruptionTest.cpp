/*
 * Strikes at the connection during a login, at the login screen and in the lobby, and demands that
 * the player can go on or is told why not. StartAnew brings server and game back to the login
 * screen; ExpectToGoOn then strikes, waits, and accepts either the lobby or a message whose button
 * leads back.
 */
#include "engine/device/Device.h"
#include "engine/Scenes.h"
#include "support/GameTest.h"

namespace {
struct Interruption : GameTest {
    struct Disaster {
        const char* name;
        std::function<void()> strike;
        std::function<void()> pass; // after 3 seconds; without it, it is for good
    };
    // An empty {} means that nothing ends the disaster. [] {} still counts as passing, but has
    // nothing to undo: the cut, for one, is timed to 3 seconds by CutFor.
    std::vector<Disaster> const disasters{
        {"the line is cut", [this] { CutFor(3); }, [] {}},
        {"the server stops and starts", [this] { StopServer(); }, [this] { StartServer(); }},
        {"the server hangs", [this] { serverHangs = true; }, [this] { serverHangs = false; }},
        {"another network", [] { ChangeNetwork(); }, [] {}},
        {"paused and resumed", [this] { application->Pause(true); }, [this] { application->Pause(false); }},
        {"forced out", [this] { server->EndAll("ForceLogout"); }, {}},
        {"quickly out", [this] { server->EndAll("QuickOut"); }, {}},
        {"kicked", [this] { server->KickAll(); }, {}},
        {"the server has gone", [this] { StopServer(); }, {}},
        {"the server hangs for ever", [this] { serverHangs = true; }, {}},
    };

    void CutFor(double seconds)
    {
        server->NetLink().Cut(seconds);
        facade->NetPeer().Cut(seconds);
    }
    static void ChangeNetwork()
    {
        Device::Instance().reachability = NetworkReachability::ReachableViaCarrierDataNetwork;
    }

    void StartAnew()
    {
        // The disaster before may have left the server stopped or hanging, as those without pass
        // are not undone.
        serverHangs = false;
        StartServer();
        ReopenGame();
        // 0.03 seconds is about one frame at 30 a second, so the messages of a login are spread
        // over several frames for the tests to hit.
        server->NetLink().SetBadLink({.delay = 0.03});
        facade->NetPeer().SetBadLink({.delay = 0.03});
        AcceptTerms();
    }

    // The lobby takes input, or a box says what is wrong, and its button leads back to where the player can try again.
    void ExpectToGoOn(const Disaster& disaster)
    {
        disaster.strike();
        Run(disaster.pass ? 3 : 1);
        if (disaster.pass)
            disaster.pass();
        // A server that hangs gives itself away by silence alone, so what is for good gets 31
        // seconds.
        ASSERT_TRUE(Until([this] { return IsInLobby() || !BoxText().empty(); }, disaster.pass ? 5 : 31));
        Run(0.5);
        if (BoxText().empty())
            return;
        Press("_yesButton");
        ASSERT_TRUE(Until([this] { return Scenes::Active() == "01.Title" || Waits("02.Login"); }, 1));
    }
};
}

TEST_F(Interruption, OfALoginIsOvercomeOrTold)
{
    // These are 110 logins: ten disasters at eleven moments, up to 16/30 of a second after the
    // press. A fatal failure in ExpectToGoOn ends just that method, hence the check after it.
    for (auto& disaster : disasters)
        for (int const frame : {0, 2, 4, 6, 8, 10, 11, 12, 13, 14, 16}) {
            SCOPED_TRACE(std::string{disaster.name} + " at frame " + std::to_string(frame));
            StartAnew();
            Press("_loginButton");
            for (int i = 0; i < frame; ++i)
                application->Step(1.0 / 30);
            ExpectToGoOn(disaster);
            if (HasFatalFailure())
                return;
        }
}

TEST_F(Interruption, WhileThePlayerChoosesIsToldAtThePress)
{
    for (bool const isBack : {false, true}) {
        StartAnew();
        StopServer();
        Run(10);
        if (isBack)
            StartServer();
        Press("_loginButton");
        ASSERT_TRUE(Until([this] { return IsInLobby() || !BoxText().empty(); }, 5));
        EXPECT_EQ(BoxText(), isBack ? "" : Sentence(110032));
    }
}

TEST_F(Interruption, InTheLobbyIsFollowedByASilentLogin)
{
    for (auto& disaster : disasters) {
        SCOPED_TRACE(disaster.name);
        StartAnew();
        LogIn();
        ExpectToGoOn(disaster);
        // A disaster that passes must end in the lobby; a return to the title, which ExpectToGoOn
        // also accepts, is enough for the others.
        EXPECT_TRUE(IsInLobby() || !disaster.pass) << BoxText();
    }
}

// Meanwhile the account was taken to another device.
TEST_F(Interruption, OfALobbyWhosePlayerIsElsewhereLeadsToTheTitle)
{
    LogIn();
    // Set before the link is ended, so that it meets the silent login that follows.
    server->Befall<protocol::frontend::relay::AcNetData_CSReq_Login>(
        {.result = eGameResult::RESULT_LOGIN_ALREADYLOGIN});
    server->EndAll("bye");
    ASSERT_TRUE(Until([this] { return !BoxText().empty(); }, 5));
    EXPECT_EQ(BoxText(), Sentence(110031));
    Run(0.5);
    Press("_yesButton");
    EXPECT_TRUE(Until([] { return Scenes::Active() == "01.Title"; }, 1));
}
