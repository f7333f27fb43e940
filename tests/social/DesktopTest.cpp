/*
 * Tests the desktop services for adverts, posting and sharing, which put their own windows over
 * the game. The constructor logs in before it starts them. A film reports its end through a
 * callback into film, which stays empty as long as it plays.
 */
#include "engine/device/Adverts.h"
#include "engine/device/Sharing.h"
#include "engine/device/SocialNetwork.h"
#include "engine/input/Clipboard.h"
#include "support/GameTest.h"
#include "ui/desktop/DesktopServices.h"

using namespace Brenvik::Dalmora;

namespace {
struct Desktop : GameTest {
    Desktop()
    {
        LogIn();
        Run(0.5);
        PlayDesktopServices();
    }

    std::optional<Adverts::Result> film;
    void ShowFilm()
    {
        film.reset();
        Adverts::Instance().Show(facade, [this](Adverts::Result result) { film = result; });
        Run(0.2);
    }
};
}

TEST_F(Desktop, PlaysAFilmThatCanBeLeft)
{
    ShowFilm();
    PressBack();
    // The film still plays after 0.2 + 4 seconds, so the back key did not end it; three seconds
    // later it has finished.
    Run(4);
    EXPECT_EQ(UIManager::Instance().UICount(), 0) << "the game below hears no key";
    EXPECT_FALSE(film);
    Run(3);
    EXPECT_EQ(film, Adverts::Result::Finished);
    EXPECT_FALSE(Sees("_countdown"));
    EXPECT_FALSE(Adverts::Instance().IsReady()) << "the next one is still to be loaded";
    // Gives the next film time to load, since none is ready right after the last one.
    Run(10);
    ShowFilm();
    Press("DesktopFilm/_closeButton");
    EXPECT_EQ(film, Adverts::Result::Skipped);
    PressBack();
    Run(0.2);
    EXPECT_EQ(UIManager::Instance().UICount(), 1) << "the game has its keys again";
}

TEST_F(Desktop, AsksBeforeItPostsAndCopiesWhatIsShared)
{
    std::vector<SocialNetwork::Result> results;
    // The first question is answered with no and the second with yes, which gives Cancelled and
    // then Done.
    for (auto const button : {"DesktopQuestion/_noButton", "DesktopQuestion/_yesButton"}) {
        SocialNetwork::Instance().Share({}, facade, [&](auto result, auto) { results.push_back(result); });
        Run(0.2);
        Press(button);
    }
    EXPECT_EQ(results, (std::vector{SocialNetwork::Result::Cancelled, SocialNetwork::Result::Done}));

    Sharing::Instance().Choose("https://teenpatti.example");
    Run(0.1);
    EXPECT_EQ(ReadClipboard(), "https://teenpatti.example");
    EXPECT_TRUE(Sees("_toast"));
}
