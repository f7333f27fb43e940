/*
 * Drives the invitation tab of the friends window: a link with the player's own code is handed to
 * the device, and a reward is taken once enough invited players are counted. The link is judged by
 * what Sharing has recorded, the reward by the chips in the server's account.
 */
#include "engine/device/Device.h"
#include "engine/device/Sharing.h"
#include "practice/Company.h"
#include "social/SocialTest.h"

using namespace Brenvik::Dalmora;

namespace {
struct Referral : SocialTest {
    void Open()
    {
        Press("friends/_button");
        ASSERT_TRUE(Until([] { return UIManager::Instance().IsActiveSelf(eGameUI::Friend_UI); }, 5));
        Run(0.3);
        Press("_inviteToggle");
        Run(0.5);
    }
};
}

TEST_F(Referral, ALinkWithTheOwnCodeIsShared)
{
    auto& shared = Sharing::Instance().shared;
    Open();
    Press("_shareButton");
    ASSERT_TRUE(Until([&] { return shared.size() == 1; }, 5));
    auto const& code = Account().friends.invitation._inviteCode;
    ASSERT_FALSE(code.empty());
    EXPECT_NE(shared[0].find(code), std::string::npos) << shared[0];
    EXPECT_EQ(shared[0].find(' '), std::string::npos);

    // While the device's chooser is up, nothing more is shared; leaving the tab ends the wait.
    Run(1);
    Press("_shareButton");
    // Stands for the chooser that covers the game. The next press must leave the count at 2;
    // switching to the list and back lets a third through.
    Device::Instance().hasFocus = false;
    ASSERT_TRUE(Until([&] { return shared.size() == 2; }, 5));
    Press("_shareButton");
    Run(2);
    EXPECT_EQ(shared.size(), 2u);
    Press("_listToggle");
    Press("_inviteToggle");
    Run(0.3);
    Press("_shareButton");
    EXPECT_TRUE(Until([&] { return shared.size() == 3; }, 5));
}

TEST_F(Referral, ARewardIsPaidOnceEnoughHaveCome)
{
    auto& invited = Account().friends.invitation;
    invited._inviteTotalCount = 4;
    Open();
    auto const before = Account().user.Chip();
    Press("_getButton"); // of the first row, for five
    Run(1);
    EXPECT_EQ(Account().user.Chip(), before);
    // Brings the count from 4 to the 5 that the first row asks for, while the window stays open.
    practice::CountInvited(*server, Account());
    Run(0.3);
    Press("_getButton");
    ASSERT_TRUE(Until([&] { return Account().user.Chip() > before; }, 5));
    Run(0.3);
    EXPECT_TRUE(Sees("_done"));
}
