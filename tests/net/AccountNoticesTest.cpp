/*
 * Sends notices and late answers from the practice server to a logged-in guest and checks what the
 * client's account state makes of them: items, missions, tutorial gifts, offers, friends and
 * invitations. SetUp logs in and fetches inventory and missions, since tests reach into those
 * lists directly. Most of the work then goes through Receive, which notifies the account and runs
 * briefly; the account on the server and the client's state are separate, so some tests prepare
 * both.
 */
#include "engine/device/Sharing.h"
#include "net/InventoryRequests.h"
#include "net/MissionRequests.h"
#include "net/PlayerDataManager.h"
#include "net/RequestManager.h"
#include "net/ShopRequests.h"
#include "net/TutorialRequests.h"
#include "practice/Friendship.h"
#include "protocol/lobby/Buff.h"
#include "protocol/lobby/Inventory.h"
#include "protocol/lobby/Mission.h"
#include "protocol/lobby/Payment.h"
#include "protocol/lobby/Shop.h"
#include "protocol/lobby/Tutorial.h"
#include "support/SessionTest.h"

using namespace protocol::frontend::lobby;

namespace {
struct AccountNotices : SessionTest {
    void SetUp() override
    {
        // A failure here keeps the test body from running at all.
        ASSERT_EQ(Login(), eGameResult::RESULT_OK);
        SendPacket_req_inventoryInfo({});
        SendPacket_req_missionList({});
        Run(0.2);
    }
    practice::Account& Account() { return *server->accounts.Find("guest"); }
    void Receive(const auto& notice)
    {
        server->Notify(Account(), notice);
        // Gives the client time to take in the notice before the test looks at its state.
        Run(0.1);
    }
    AcUserInfo& state = AcUserInfo::Instance();
};
}

// Each kind of change treats the time of an item in its own way.
TEST_F(AccountNotices, OfItemsTellTheirTimeOrLeaveIt)
{
    auto const now = AcUserInfo::ServerDateTime();
    // Starts from an empty list, so that "a" is at index 0 and "b" at 1.
    state._netData_inventory->_itemList.clear();
    auto const change = [&](const std::string& itemUId, std::int64_t count, int days) {
        AcNetData_ItemChangeInfo info;
        info._itemUId = itemUId;
        info._itemDataId = 1031;
        info._count = count;
        info._timeLimitOn = true;
        info._timeLimitEndDate = now.AddDays(days);
        return info;
    };
    AcNetData_SCNotify_UserInventoryChange all;
    AcNetData_SCNotify_PaymentVerifyNonGiveGoods goods;
    all._itemChangeInfoList = {change("a", 1, 1)};
    Receive(all);
    // Keeps a handle to the item, to follow it even after it has left the list.
    auto const held = state.ItemInfoList().at(0);
    EXPECT_TRUE(PlayerDataManager::Instance().IsNewCustomList("a"));

    // Goods change the count of "a" to 2 but leave its end at day 1 instead of 5, and "b" arrives
    // without a limit although the notice has one.
    goods._itemChangeInfoList = {change("a", 2, 5), change("b", 1, 5)};
    Receive(goods);
    EXPECT_EQ(held->_count, 2);
    EXPECT_EQ(held->_timeLimitEndDate, now.AddDays(1));
    EXPECT_FALSE(state.ItemInfoList().at(1)->_timeLimitOn);

    // The same item in an inventory change does move the end, to day 7.
    all._itemChangeInfoList = {change("a", 2, 7)};
    Receive(all);
    EXPECT_EQ(held->_timeLimitEndDate, now.AddDays(7));
    // A count of 0 takes the item off the list and ends its mark as new.
    all._itemChangeInfoList = {change("a", 0, 7)};
    Receive(all);
    EXPECT_EQ(held->_count, 0) << "a screen still holds it";
    EXPECT_EQ(state.ItemInfoList().size(), 1u);
    EXPECT_FALSE(PlayerDataManager::Instance().IsNewCustomList("a"));
}

TEST_F(AccountNotices, ShowAMissionEachTimeItIsReached)
{
    auto const& queue = PlayerDataManager::Instance().missionQueue;
    auto const mission = state._missionInfoList->front(); // 5 hands a day
    // The goal is 5. Going from 4 to 5 shows the mission once, 6 adds nothing, and falling to 1
    // lets the next 5 show it again, so the queue holds 2.
    struct {
        std::int64_t count;
        std::size_t shown;
    } const cases[] = {{4, 0}, {5, 1}, {6, 1}, {1, 1}, {5, 2}};
    for (auto [count, shown] : cases) {
        AcNetData_SCNotify_MissionInfoUpdate notice;
        // Copies the mission, so that setting the count does not already change the one the client
        // compares with.
        notice._missionUpdateList = {std::make_shared<AcNetData_MissionInfo>(*mission)};
        notice._missionUpdateList[0]->_missionCount = count;
        Receive(notice);
        EXPECT_EQ(queue.size(), shown) << count;
    }
}

TEST_F(AccountNotices, ClaimTheGiftsThatNobodyHandsOver)
{
    auto const& progress = state._tutorialCompleteInfo;
    // The server must know the steps as reached before it will hand over a gift for them.
    Account().progress.tutorialReached = {102, 201};
    for (int const step : {102, 201, 12'345}) { // without the mascot, with it, and none at all
        AcNetData_SCNotify_TutorialBaseEnableComplete notice;
        notice._tutorialBaseDataId = step;
        Receive(notice);
    }
    // Only 102 is claimed without further ado; the others wait as claimable, even the unknown
    // 12'345.
    EXPECT_EQ(progress._tutorialCompleteBaseIdList, std::vector{102});
    EXPECT_EQ(progress._tutorialEnableCompleteBaseIdList, (std::vector{201, 12'345}));
}

TEST_F(AccountNotices, OfferGoodsForAWhile)
{
    AcNetData_SCNotify_ShopBootUpPackageRecommend notice;
    notice._gameModeDataId = 10101;
    for (int const room : {101, 4711}) {
        notice._gameDataId = room;
        Receive(notice);
    }
    auto const& offers = state._userLimitProductInfoList;
    ASSERT_EQ(offers.size(), 2u);
    EXPECT_EQ(offers[0]._shopDataId, 501);
    // The tolerance allows for the time between the notice and this check.
    EXPECT_NEAR(offers[0]._enableBuyEndDateTime - AcUserInfo::ServerDateTime(), 3'600'000, 500);
}

// Friends of the network go only if it has named everybody.
TEST_F(AccountNotices, FriendsFollowTheSocialNetwork)
{
    // Sets the link type on both sides, the client's user and the server's account.
    AcUserInfo::User()._accountLinkType = Account().user._accountLinkType = eAccountLinkType::TYPE_FACEBOOK;
    practice::MeetPeople(*server, Account());
    auto const sync = [this](bool isWhole) {
        // Makes 502 a network friend anew on each call, so both calls start from the same
        // friendship.
        practice::Befriend(*server, Account(), 502, eFriendType::TYPE_FACEBOOK);
        state.friendsIdList = {"501"}; // a friend from the game, as 502 is from the network
        state.hasAllFriendIds = isWhole;
        // Adding the manager sets its requests going; it is destroyed below so that the next call
        // begins with a new one.
        auto& manager = application->Scene().AddChild("requests").Add<RequestManager>();
        Run(0.5);
        EXPECT_EQ(manager.GetCurrentState(RequestManager::TYPE::FriendList), RequestPacket::State::SUCCESS);
        manager.Object().Destroy();
        Run(0.1);
        std::string friends;
        for (auto& friend_ : state._friendList)
            friends += friend_->_friendUserId + (friend_->_friendType == eFriendType::TYPE_FACEBOOK ? "+ " : " ");
        return friends;
    };
    EXPECT_EQ(sync(false), "501+ 502+ ");
    EXPECT_EQ(sync(true), "501+ ");
}

TEST_F(AccountNotices, TheInviterIsToldOfOnce)
{
    auto& inviter = server->accounts.Create("inviter", eAccountLinkType::TYPE_FACEBOOK, "");
    practice::MeetPeople(*server, inviter);
    state.recmmendFriend = inviter.friends.invitation._inviteCode;
    // The code is set once but the login repeated, so a second report would show as a 2 in the
    // counts below.
    for (int login = 0; login < 2; ++login) {
        facade->DisconnectServer("bye");
        ASSERT_EQ(Login(), eGameResult::RESULT_OK);
        Run(0.2);
    }
    EXPECT_EQ(Attribution::Instance().events, (std::map<std::string, int>{{"success_guest", 1}}));
    EXPECT_EQ(inviter.friends.invitation._inviteTotalCount, 1);
    EXPECT_EQ(inviter.progress.posts.size(), 1u);
}

// The caller has given up by then.
TEST_F(AccountNotices, LateListsCountAllTheSame)
{
    auto const buff = Account().progress.buffs.emplace_back(std::make_shared<AcNetData_BuffInfo>());
    buff->_buffDataId = 1;
    buff->_endDateTime = server->Date().AddDays(1);
    Account().progress.tutorialClaimed = {101, 102};
    // The answer comes after 21 seconds and the test runs for 22, so the lists arrive when nobody
    // waits for them any more, yet they must be stored.
    server->Befall<AcNetData_CSReq_BuffInfoList>({.delay = 21});
    server->Befall<AcNetData_CSReq_TutorialCompleteInfo>({.delay = 21});
    SendPacket_req_buffInfoList({});
    SendPacket_req_tutorialCompleteInfo({});
    Run(22);
    EXPECT_EQ(state._buffInfoList.size(), 1u);
    EXPECT_EQ(state._tutorialCompleteInfo._tutorialCompleteBaseIdList.size(), 2u);
}
