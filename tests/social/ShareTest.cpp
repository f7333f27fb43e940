/*
 * Checks what happens around sharing: the toast that tells the outcome, the renewal of the link at
 * a table, the picture kept for the share window and the photo of the screen. The fixture logs in,
 * and tests that need a table go there through EnterTable. SocialNetwork is told beforehand how a
 * share will end, and afterwards shows what reached it.
 */
#include "engine/device/Sharing.h"
#include "engine/device/SocialNetwork.h"
#include "engine/draw/ScreenPicture.h"
#include "engine/Screen.h"
#include "net/FacebookManager.h"
#include "social/GetPicture.h"
#include "social/ScreenShot.h"
#include "social/ShareUI.h"
#include "support/GameTest.h"

using namespace Brenvik::Dalmora;
using Answer = SocialNetwork::Result;

namespace {
struct Share : GameTest {
    Share()
    {
        LogIn();
        Run(0.5);
    }
    void EnterTable()
    {
        Press("classic");
        ASSERT_TRUE(Until([] { return UIManager::Instance().IsActiveSelf(eGameUI::InGame_UI); }, 10));
        Run(1);
        // Closes what may lie over the table, so that later presses reach the table itself.
        UIManager::Instance().AllCloseUI();
        Run(0.5);
    }
    // Empty when the toast is not up, so one comparison covers both its text and its absence.
    static std::string Toast()
    {
        auto const toast = Application::Current().Root().Find("_toast");
        return toast->Active() ? toast->Find("_message")->Get<Text>()->GetText() : "";
    }
};
}

TEST_F(Share, TellsHowItEnded)
{
    auto& network = SocialNetwork::Instance();
    struct {
        Answer answer;
        const char *error, *toast;
        double seconds;
    } const cases[] = {
        {Answer::Done, "", "Facebook Share Success #1", 10},
        {Answer::Cancelled, "", "Facebook Share Fail ", 10},
        {Answer::Failed, "offline", "Facebook Share Fail offline", 10},
        {Answer::Failed, "", "Facebook Share Fail ", 5},
    };
    // The toast is looked at half a second before and after its end: at 9.5 and 10.5 seconds for
    // 10, at 4.5 and 5.5 for 5. It has to be gone before the next case begins.
    for (auto& [answer, error, toast, seconds] : cases) {
        network.nextResult = answer;
        network.error = error;
        FacebookManager::Instance().FaceBookShare({"Teen Patti", "https://teenpatti.example/a.png"});
        Run(seconds - 0.5);
        EXPECT_EQ(Toast(), toast);
        Run(1);
        EXPECT_EQ(Toast(), "");
    }
}

// From a table, the reward is asked for over a new link, and only after a success.
TEST_F(Share, AtATableKeepsTheLinkUntilItHasSucceeded)
{
    EnterTable();
    int now = 0, later = 0;
    // The wait is set within the call itself and lifted in 0.2 seconds, whatever the answer. now
    // counts the callback for asking at once, later the one kept for the renewed link.
    auto const share = [&](Answer answer) {
        SocialNetwork::Instance().nextResult = answer;
        FacebookManager::Instance().FaceBookShare({}, {facade, [&] { ++now; }}, [&] { ++later; });
        EXPECT_TRUE(reconnection->waitReconnect);
        Run(0.2);
        EXPECT_FALSE(reconnection->waitReconnect);
    };
    share(Answer::Cancelled);
    share(Answer::Failed);
    EXPECT_TRUE(AcUserInfo::Instance()._isLogin);
    EXPECT_EQ(later, 0);
    share(Answer::Done);
    EXPECT_EQ(later, 0) << "the link is only being renewed";
    EXPECT_TRUE(Until([&] { return later == 1; }, 15));
    EXPECT_EQ(now, 0);
    EXPECT_TRUE(AcUserInfo::Instance()._isLogin);
}

// Where the link is not renewed, nothing would ever ask later.
TEST_F(Share, AtATableAsksAtOnceWhileTheShopIsOpen)
{
    EnterTable();
    UIManager::Instance().OpenUI(eGameUI::Shop_UI);
    Run(0.5);
    int now = 0, later = 0;
    FacebookManager::Instance().FaceBookShare({}, {facade, [&] { ++now; }}, [&] { ++later; });
    Run(0.5);
    EXPECT_EQ(now, 1);
    EXPECT_EQ(later, 0);
}

// The window comes from the table's menu, and what is kept shows neither of them.
TEST_F(Share, KeepsThePictureThatThePlayerSaw)
{
    // Gives the picture its width of 480. As a local it lasts until the test ends.
    Screen const screen{Surface::OpenOffscreen(480, 300)};
    EnterTable();
    auto const open = [this] {
        Press("_menuButton");
        Run(0.5);
        Press("_shareButton");
        Run(0.5);
    };
    open();
    auto const first = GetPicture::GetLastPicturePath("Dalmora");
    ASSERT_FALSE(first.empty());
    EXPECT_TRUE(Sees("Share_UI/_image"));
    auto const picture = ReadPictureFile(first);
    EXPECT_EQ(picture.width, 480);
    // At the left edge, halfway down, the picture would be darker if a window had been in it. The
    // same point is read again with the windows closed, and may differ by 12 in a channel.
    auto const corner = picture.At(3, 150); // dim behind a window
    PressBack();
    Run(0.5);
    auto const plain = TakeScreenPicture();
    for (int channel = 0; channel < 3; ++channel)
        EXPECT_NEAR(corner[channel], plain.At(3, 150)[channel], 12);

    // This time the window is closed as soon as it is up, without the half second that open
    // grants.
    Press("_menuButton");
    Run(0.5);
    Press("_shareButton");
    ASSERT_TRUE(Until([] { return UIManager::Instance().IsActiveSelf(eGameUI::Share_UI); }, 1));
    PressBack();
    Run(0.5);
    open();
    EXPECT_NE(GetPicture::GetLastPicturePath("Dalmora"), first) << "closing early does not spoil the next";
    EXPECT_TRUE(std::filesystem::exists(first));
    Press("Share_UI/_shareButton");
    Run(0.5);
    EXPECT_EQ(SocialNetwork::Instance().posts.back().name, "Teen Patti");
    EXPECT_FALSE(UIManager::Instance().IsActiveSelf(eGameUI::Share_UI));
}

TEST_F(Share, PutsAPhotoOfTheScreenIntoTheNetwork)
{
    auto& camera = application->Scene().AddChild("camera").Add<ScreenShot>();
    Run(0.1);
    EXPECT_TRUE(SocialNetwork::Instance().photos.empty());
    // The flag asks for one picture and is cleared once that is taken.
    camera.grab = true;
    Run(0.1);
    EXPECT_TRUE(SocialNetwork::Instance().photos.contains("itsadisaster.png"));
    EXPECT_FALSE(camera.grab);
}

TEST(LocalFile, GetsAnAddressOfItsOwn)
{
    EXPECT_EQ(ShareUI::GetAbsoluteUrlForLocalFile("/a/b.png"), "/a/b.png");
    EXPECT_EQ(ShareUI::GetAbsoluteUrlForLocalFile("https://a/b.png"), "https://a/b.png");
    // A bare name is taken as relative to the working directory; a rooted path and a web address
    // pass through unchanged.
    EXPECT_EQ(ShareUI::GetAbsoluteUrlForLocalFile("b.png"), std::filesystem::current_path() / "b.png");
}
