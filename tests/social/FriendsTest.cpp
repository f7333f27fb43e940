/*
 * Tests the friends window, the requests behind its second tab, the ranking and gifts to friends.
 * Names reads the rows that are shown, whichever tab is open, so the same helper serves friends
 * and requests. Some tests change the client's friend list directly with Add to get exact
 * contents, others act through the practice server and wait for its answer. Account gives the
 * server's view, which is compared with the window where both must change.
 */
#include "net/RequestManager.h"
#include "protocol/buddy/FriendRequest.h"
#include "social/friends/FriendRanking.h"
#include "social/SocialTest.h"
#include "ui/open/OpenGoods.h"
#include "ui/open/OpenProfile.h"

using namespace Brenvik::Dalmora;
using namespace protocol::frontend;

namespace {
struct Friends : SocialTest {
    void Open()
    {
        Press("friends/_button");
        ASSERT_TRUE(Until([] { return UIManager::Instance().IsActiveSelf(eGameUI::Friend_UI); }, 5));
        Run(0.3);
    }
    Lines Names() const { return Texts("Friend_UI", "_name"); }
    static void Add(std::int64_t userUid, const std::string& name, std::int64_t chips, eUserState state,
        eFriendType type = eFriendType::TYPE_NORMAL)
    {
        // The entry is filled in after it has joined the list. Both ids get the same number, so it
        // can be looked up by user id.
        auto const& added = AcUserInfo::Instance()._friendList.emplace_back(std::make_shared<AcNetData_FriendInfo>());
        added->_uId = added->_friendUserUId = userUid;
        added->_friendNickName = name;
        added->_totalChip = chips;
        added->_userState = state;
        added->_friendType = type;
    }
};
}

TEST_F(Friends, WhoIsHereComesFirst)
{
    using enum eUserState;
    Open();
    AcUserInfo::Instance()._friendList.clear();
    Add(1, "A", 1, STATE_OFFLINE);
    Add(2, "B", 1, STATE_LOBBY);
    Add(3, "C", 1, STATE_OFFLINE, eFriendType::TYPE_FACEBOOK);
    Add(4, "D", 1, STATE_PRIVATE);
    Run(0.1);
    // B and D are here and come before A and C, who are offline. Within each pair the order of
    // adding stands, and being a Facebook friend gives C no advantage.
    EXPECT_EQ(Names(), (Lines{"B", "D", "A", "C"}));
    EXPECT_EQ(
        Texts("Friend_UI", "_state"), (Lines{Sentence(10030), Sentence(10034), Sentence(10029), Sentence(10029)}));
    // The entry is changed in place, without any notice, and the open window must still show the
    // new state.
    FindFriend(2)->_userState = STATE_SLOTMACHINE;
    Run(0.1);
    EXPECT_EQ(Texts("Friend_UI", "_state").front(), Sentence(10035));

    Press("_fbToggle");
    Run(0.1);
    EXPECT_EQ(Names(), Lines{"C"});
    Press("_allToggle");
    Run(0.1);
    EXPECT_EQ(Names().size(), 4u);
}

TEST_F(Friends, ARequestIsAcceptedOrGoneAndBothTakeItAway)
{
    Open();
    EXPECT_TRUE(Sees("_friendNew"));
    Press("_requestToggle");
    Run(0.1);
    auto const name = Names();
    ASSERT_EQ(name.size(), 1u);
    Press("_acceptButton");
    ASSERT_TRUE(Until([this] { return Names().empty(); }, 5));
    EXPECT_FALSE(Sees("_friendNew"));
    Press("_listToggle");
    Run(0.1);
    // The accepted person has moved from the requests to the end of the friend list.
    EXPECT_EQ(Names().back(), name.front());

    practice::ReceiveRequest(*server, Account(), practice::Person(practice::LastFriendly));
    Press("_requestToggle");
    ASSERT_TRUE(Until([this] { return !Names().empty(); }, 5));
    Run(0.6); // the row showed somebody else before
    // Cleared on the server alone, so the client still shows the row and refuses a request that no
    // longer exists. The row must go all the same, without a message box.
    Account().friends.requests.clear(); // answered on another device
    Press("_refuseButton");
    EXPECT_TRUE(Until([this] { return Names().empty(); }, 5));
    EXPECT_EQ(BoxText(), "");
}

TEST_F(Friends, NobodyIsAskedTwice)
{
    auto const ravi = server->accounts.Create("ravi", eAccountLinkType::TYPE_FACEBOOK, "Ravi").user._uId;
    // A failed ASSERT in here leaves the lambda but not the test around it.
    auto const openProfile = [&] {
        // Being in the lobby is not enough: the friend list must have been loaded too before the
        // profile is opened.
        ASSERT_TRUE(Until([this] {
            using enum RequestPacket::State;
            return IsInLobby()
                && RequestManager::Instance().GetCurrentState(RequestManager::TYPE::FriendList) == SUCCESS;
        }));
        UIManager::Instance().OpenUI(OpenProfile{ravi});
        ASSERT_TRUE(Until([] { return UIManager::Instance().IsActiveSelf(eGameUI::Profile_UI); }, 5));
        Run(0.3);
    };
    auto const loseLink = [this] {
        facade->DisconnectServer("bye");
        Run(0.1);
    };
    loseLink(); // the servers know by now that the account is linked
    openProfile();
    Press("_addButton");
    ASSERT_TRUE(Until([this] { return !Sees("_addButton"); }, 5));
    // The same client logs in again and still knows that Ravi was asked, so the button stays away.
    loseLink();
    openProfile();
    EXPECT_FALSE(Sees("_addButton"));

    // A reopened game offers the button once more. The server still has the request and refuses
    // the second one with a message.
    ReopenGame();
    LogIn();
    openProfile();
    Press("_addButton");
    ASSERT_TRUE(Until([this] { return !BoxText().empty(); }, 5));
    EXPECT_EQ(BoxText(), Sentence(22881));
}

TEST_F(Friends, ARemovedFriendLeavesTheList)
{
    Open();
    ASSERT_EQ(Names().size(), 1u);
    Press("_deleteButton");
    ASSERT_TRUE(Until([this] { return Names().empty(); }, 5));
    EXPECT_TRUE(Account().friends.friends.empty());
    EXPECT_TRUE(Sees("_nobody"));
}

TEST_F(Friends, AnOpenTabStaysWhenItIsPressedAgain)
{
    Open();
    // There is one friend and one request, so either tab shows one row. A second press on an open
    // tab must neither empty it nor switch it off.
    for (std::string const tab : {"_listToggle", "_requestToggle"})
        for (int press = 0; press < 2; ++press) {
            Press(tab);
            Run(0.1);
            EXPECT_EQ(Names().size(), 1u) << tab;
        }
    PressBack();
    Run(0.5);
    Open();
    // The request tab was open when the window was closed, but the window opens with the friend
    // list again.
    EXPECT_TRUE(Sees("_friendListPanel"));
    EXPECT_FALSE(Sees("_friendRequestPanel"));
}

TEST_F(Friends, WritingToOneLeadsStraightToTheChat)
{
    Open();
    Press("_chatButton");
    Run(0.5);
    EXPECT_TRUE(Sees("_chatPictureSlot"));
    PressBack();
    Run(0.5);
    EXPECT_EQ(UIManager::Instance().UICount(), 0) << "the friends were closed, and nothing else opened";
}

TEST_F(Friends, TheRankingCountsThePlayerAboveEquals)
{
    auto const own = AcUserInfo::User().Chip();
    // first and second are the chips of the two friends, place is the player's index in the
    // ranking. With {own + 1, own, 1} the richer friend comes first, then the player, then the
    // friend with equal chips.
    struct {
        std::int64_t first, second;
        std::size_t place;
    } const cases[] = {{own, 100, 0}, {own + 1, 100, 1}, {own + 1, own, 1}, {own + 2, own + 1, 2}};
    for (auto const& [first, second, place] : cases) {
        AcUserInfo::Instance()._friendList.clear();
        // The friend with fewer chips is added first, so the ranking cannot pass by keeping the
        // order of the list. The richer one is offline and counts nevertheless.
        Add(1, "A", second, eUserState::STATE_LOBBY);
        Add(2, "B", first, eUserState::STATE_OFFLINE);
        auto const ranking = FriendRanking();
        // Two friends and the player.
        ASSERT_EQ(ranking.size(), 3u);
        EXPECT_EQ(ranking[place]->_friendUserUId, AcUserInfo::User()._uId) << first - own;
    }
}

TEST_F(Friends, AGuestIsOfferedALink)
{
    // Changed in the client's copy alone; the server's account stays as it was.
    AcUserInfo::User()._accountLinkType = eAccountLinkType::TYPE_GUEST;
    Open();
    Press("_facebookButton");
    Run(0.3);
    EXPECT_EQ(BoxText(), Sentence(110085));
}

TEST_F(Friends, AGiftIsTheirsAlsoIfItIsAPackage)
{
    static constexpr int starterPack = 503, someChips = 102;
    auto const receiver = AcUserInfo::Instance()._friendList.front()->_friendNickName;
    // A map goes by key, so the chips with 102 are given before the pack with 503. The text
    // 6,00,000 is 600000 in Indian digit grouping.
    std::map<int, std::string> const gifts{{starterPack, "Starter Pack"}, {someChips, "6,00,000 chips"}};
    for (auto const& [goods, name] : gifts) {
        // Taken from the server's account before the gift and compared afterwards: neither items
        // nor chips may end up with the giver.
        auto const own = Account().inventory._itemList.size();
        auto const chips = Account().user.Chip();
        UIManager::Instance().OpenUI(OpenFriendGift{goods});
        Run(0.5);
        Press("FriendGift_UI/_buyButton");
        Run(0.5);
        EXPECT_EQ(BoxText(), "Send " + name + " to " + receiver + " as a gift?");
        Press("_yesButton");
        Run(0.5);
        EXPECT_EQ(BoxText(), "Your gift is on its way! " + receiver + " gets " + name + ".");
        // This press closes the second box, the one that reports the gift as sent.
        Press("_yesButton");
        Run(0.5);
        EXPECT_EQ(Account().inventory._itemList.size(), own);
        EXPECT_EQ(Account().user.Chip(), chips);
        UIManager::Instance().CloseUI(false);
        Run(0.5);
    }
}
