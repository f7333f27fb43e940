/*
 * Sends the requests in allRequests to a practice server inside the test and compares what the
 * client then holds with what the server keeps. ForEach calls Begin before each request; Begin
 * replaces the server, stocks an account through Prepare and logs in, so no request sees the
 * effects of an earlier one. Here and There pack the two sides into byte strings, which are
 * compared after a normal, a refused or a late answer. The last tests call Begin themselves, for
 * requests that build on each other and for random messages.
 */
#include "net/AllRequests.h"
#include "net/PlayerDataManager.h"
#include "practice/Belongings.h"
#include "practice/Missions.h"
#include "practice/PostBox.h"
#include "protocol/Catalogue.h"
#include "support/SessionTest.h"

using enum eGameResult;

namespace {
// A player who has something for each request, in the lobby and at a table, new for each of them.
struct AllRequests : SessionTest {
    // Looked up anew on each call, because Begin replaces the server and a kept reference would
    // dangle. The account must exist already, since the result of Find is dereferenced.
    practice::Account& Account() { return *server->accounts.Find("guest"); }

    void Begin(bool needsTable)
    {
        facade->DisconnectServer("bye");
        server.reset();
        std::filesystem::remove(dataFolder / "accounts");
        StartServer();
        server->tables.pace = 100; // no hand begins meanwhile
        Prepare(server->accounts.Create("guest", eAccountLinkType::TYPE_FACEBOOK, ""));
        ASSERT_EQ(Login(), RESULT_OK);
        Account().progress.prizes = {{{}, 77, 4, 300'000}, {{}, 78, 31, 1}}; // a login would pay them
        Ends ends;
        // These fill the client's lists; Here dereferences several of them and must not run before
        // they have been answered.
        for (auto load : {SendPacket_req_inventoryInfo, SendPacket_req_postBoxInfo, SendPacket_req_missionList,
                 SendPacket_req_shareRewardInfo, SendPacket_req_buffInfoList, SendPacket_req_shopLimitProductInfoList,
                 SendPacket_req_tutorialCompleteInfo, SendPacket_req_friendList, SendPacket_req_friendRequestList,
                 SendPacket_req_friendInviteInfo})
            load(ends);
        if (needsTable)
            SendPacket_req_roomQuickEnter({0, 10101, 101}, ends);
        // The bool counts as 0 or 1, so ten answers are awaited in the lobby and eleven when a
        // table is entered too.
        ASSERT_TRUE(Until([&] { return ends.count == 10 + needsTable; }, 5));
        Run(0.1);
    }

    void Prepare(practice::Account& account)
    {
        practice::Belongings belongings{*server, account};
        for (int const item : {5, 6, 11, 21, 31, 32, 41, 1001, 1031})
            belongings.Give(item, 2);
        auto& inventory = account.inventory;
        inventory._itemEquipInfo._itemEquipDic[eItemEquipType::TYPE_TOP] = {belongings.FindKind(1031)->_uId};
        practice::SendPost(*server, account, ePostSendType::TYPE_SYSTEM, 31, 1);
        practice::SendPost(*server, account, ePostSendType::TYPE_SYSTEM, 2, 500);
        practice::RenewMissions(*server, account);
        for (auto& mission : account.progress.missions) {
            mission->_missionCount = 1000;
            mission->_missionComplete = mission->_missionDataId == 1;
        }
        account.progress.tutorialReached = {102};
        account.progress.visitsReached = {2};
        account.progress.lastDeposits[2] = 50;
        auto& user = account.user;
        user._safeInfoList[2].SetChip(70);
        user._dururarPocketChip = 150'000;
        user._leagueRewardInfo = {{}, true, user._uId, {}, {}, 3, 5000, 100, 31, 1, false, {}};
        account.progress.leagueWeek = 0;
        account.friends.invitation._inviteTotalCount = 5;
        account.payments.all = {{{}, "payment-1", 201}};
        server->shareTokens["share-1"] = {user._uId, 1};
        server->walletCodes[user._uId] = {"9876543210", "123456", 1e9};
    }

    // Writes the records one after another, so two sides are equal when their bytes on the wire
    // are. The order of the arguments counts. The parameters are lvalue references, so a temporary
    // needs a name before it can be passed.
    static std::string Packed(auto&... records)
    {
        WireWriter writer;
        writer(records...);
        auto const bytes = writer.Finish();
        return {bytes.begin(), bytes.end()};
    }

    // What is kept on both sides, as it would travel.
    struct State {
        std::string user, inventory, posts, missions, shared, buffs, purchases, friends, requests, invitation;
        bool operator==(const State&) const = default;
    };
    State Here()
    {
        auto& state = AcUserInfo::Instance();
        auto tutorial = state._tutorialCompleteInfo;
        // The fifth string joins five lists and has to keep the order used in There: shared,
        // tutorials claimed, visits claimed, tutorials reached, visits reached. Another order on
        // one side would report a difference where there is none.
        return {Packed(state._netData_user), Packed(*state._netData_inventory),
            Packed(state._netData_postbox->_postList), Packed(*state._missionInfoList),
            Packed(state._shareRewardInfo->_receiveRewardDataIdList, tutorial._tutorialCompleteBaseIdList,
                tutorial._tutorialCompleteDururarIdList, tutorial._tutorialEnableCompleteBaseIdList,
                tutorial._tutorialEnableCompleteDururarIdList),
            Packed(state._buffInfoList), Packed(state._userLimitProductInfoList), Packed(state._friendList),
            Packed(state._friendRequestList), Packed(*state._userfriendInviteInfo)};
    }
    State There()
    {
        auto& account = Account();
        auto& progress = account.progress;
        auto missions = practice::OpenMissions(account);
        auto user = account.user; // some of it only the servers need to know
        auto const& known = AcUserInfo::User();
        // The copy takes these four from the client, which leaves them out of the comparison; the
        // account itself is not touched.
        user._missionDailyUpdateDate = known._missionDailyUpdateDate;
        user._missionWeeklyUpdateDate = known._missionWeeklyUpdateDate;
        user._tutorialDayCount = known._tutorialDayCount;
        user._tutorialUpdateDate = known._tutorialUpdateDate;
        return {Packed(user), Packed(account.inventory), Packed(progress.posts), Packed(missions),
            Packed(progress.sharedMissions, progress.tutorialClaimed, progress.visitsClaimed, progress.tutorialReached,
                progress.visitsReached),
            Packed(progress.buffs), Packed(progress.purchases), Packed(account.friends.friends),
            Packed(account.friends.requests), Packed(account.friends.invitation)};
    }
    void ExpectBothSame()
    {
        auto const here = Here(), there = There();
        EXPECT_EQ(here.user, there.user);
        EXPECT_EQ(here.inventory, there.inventory);
        EXPECT_EQ(here.posts, there.posts);
        EXPECT_EQ(here.missions, there.missions);
        EXPECT_EQ(here.shared, there.shared);
        EXPECT_EQ(here.buffs, there.buffs);
        EXPECT_EQ(here.purchases, there.purchases);
        EXPECT_EQ(here.friends, there.friends);
        EXPECT_EQ(here.requests, there.requests);
        EXPECT_EQ(here.invitation, there.invitation);
    }

    static bool NeedsTable(const AnyRequest& request)
    {
        return protocol::type::_segment_(request.id) == 9
            || request.id == protocol::frontend::buddy::AcNetData_CSReq_FriendPrivateRoomInvite::_packet_id_();
    }
    void ForEach(auto check)
    {
        for (auto& request : allRequests) {
            SCOPED_TRACE(request.name);
            Begin(NeedsTable(request));
            // An ASSERT in Begin leaves only Begin, so the failure has to be looked for here. This
            // also stops the loop after a fatal failure in an earlier check.
            if (HasFatalFailure())
                return;
            check(request);
        }
    }
};
}

// Ends must still be at 0 when send returns, so a caller can finish its own work before it is
// called back. Then exactly one answer comes, with the result listed for that request.
TEST_F(AllRequests, LeaveBothSidesWithTheSame)
{
    ForEach([this](const AnyRequest& request) {
        Ends ends;
        request.send(ends);
        EXPECT_EQ(ends.count, 0) << "never from within the call";
        Run(0.5);
        EXPECT_EQ(ends.count, 1);
        EXPECT_EQ(ends.result, request.expected);
        ExpectBothSame();
    });
}

// Each side is compared with its own earlier state rather than with the other, so a change made
// alike on both would show as well. The refusal is sent twice, and the second copy must not end
// the request again.
TEST_F(AllRequests, ChangeNothingWhenTheyAreRefused)
{
    ForEach([this](const AnyRequest& request) {
        auto const here = Here(), there = There();
        server->faults[request.id] = {.result = RESULT_SAFE_MAXCHIP, .copies = 2};
        Ends ends;
        request.send(ends);
        Run(0.5);
        EXPECT_EQ(ends.count, 1);
        EXPECT_EQ(ends.result, RESULT_SAFE_MAXCHIP);
        EXPECT_TRUE(Here() == here);
        EXPECT_TRUE(There() == there);
    });
}

// What has been paid for arrives all the same, and is paid for once.
TEST_F(AllRequests, AreSentOnceAndTakeALateAnswer)
{
    ForEach([this](const AnyRequest& request) {
        if (NeedsTable(request))
            return; // there, hands go on meanwhile
        // The delay of 21 outlasts the client's wait, so the caller hears of a network error
        // first, while the run of 22 still takes in the answer. A repeated request would use up
        // another of the 100 times, so 99 left means that the server got it once.
        server->faults[request.id] = {.delay = 21, .times = 100};
        Ends ends;
        request.send(ends);
        application->Run(22, 5);
        EXPECT_EQ(ends.count, 1);
        EXPECT_EQ(ends.result, RESULT_NETWORKERROR);
        EXPECT_EQ(server->faults[request.id].times, 99);
        ExpectBothSame();
    });
}

// With no copies the server takes the request but stays silent, so the link goes down while the
// answer is still due. The overlay has to go by itself, and the login afterwards must not send the
// request again.
TEST_F(AllRequests, LeaveNoOverlayWhenTheLinkIsLost)
{
    ForEach([this](const AnyRequest& request) {
        server->faults[request.id] = {.copies = 0, .times = 100};
        windows->StartLoading("Loading...");
        Ends ends;
        request.send(ends);
        Run(0.1);
        facade->DisconnectServer("bye");
        Run(0.2);
        EXPECT_FALSE(IsLoading());
        ASSERT_EQ(Login(), RESULT_OK);
        EXPECT_EQ(server->faults[request.id].times, 99) << "asked again by itself";
        EXPECT_LE(ends.count, 1);
    });
}

TEST_F(AllRequests, OfTheWalletNeedItsCodeAndPassword)
{
    Begin(false);
    auto const ask = [this](eGameResult expected, auto send) {
        Ends ends;
        send(ends);
        ASSERT_TRUE(Until([&] { return ends.count == 1; }));
        EXPECT_EQ(ends.result, expected);
    };
    auto const points = AcUserInfo::User().QuovaPoint() + 20'000'000;
    // Set on the server alone, so the client still holds 20,000,000 less. The accepted exchanges
    // cost 10,000,000 together, and the client can arrive at the right balance only through what
    // the server tells it.
    Account().user.SetQuovaPoint(points);
    ask(RESULT_PAYTM_OTPVERIFYFAIL, [](Ends& ends) { SendPacket_req_payTMRegister("secret", "", "9876543210", "1", ends); });
    ask(RESULT_OK, [](Ends& ends) { SendPacket_req_payTMRegister("secret", "", "9876543210", "123456", ends); });
    EXPECT_EQ(AcUserInfo::User()._payTMPhoneNumber, "9876543210");
    ask(RESULT_PAYTM_WRONGPASSWORD, [](Ends& ends) { SendPacket_req_payTMExchange("guess", 1, ends); });
    ask(RESULT_FAIL, [](Ends& ends) { SendPacket_req_payTMExchange("secret", 1, ends); }); // without the terms
    ask(RESULT_OK, [](Ends& ends) { SendPacket_req_payTMUseAgreement(ends); });
    ask(RESULT_OK, [](Ends& ends) { SendPacket_req_payTMExchange("secret", 1, ends); });
    ask(RESULT_OK, [](Ends& ends) { SendPacket_req_payTMItemExchange("secret", 41, 1, ends); });
    EXPECT_EQ(AcUserInfo::User().QuovaPoint(), points - 10'000'000);
    EXPECT_EQ(AcUserInfo::User()._payTMLastUseRewardDataId, 1);
    ExpectBothSame();
}

TEST_F(AllRequests, OfFriendsFindSomebodyThere)
{
    Begin(false);
    Ends ends;
    auto& state = AcUserInfo::Instance();
    SendPacket_req_friendRequest(503, ends);
    ASSERT_TRUE(Until([&] { return state._friendList.size() == 2; }, 5)) << "accepted after a while";
    SendPacket_req_friendTalk(503, "Hello", ends);
    ASSERT_TRUE(Until([] { return PlayerDataManager::Instance().GetFriendChatList(503) != nullptr; }, 5));
    EXPECT_EQ(PlayerDataManager::Instance().GetFriendChatList(503)->_chatInfoList.size(), 1u) << "only the reply";

    SendPacket_req_friendRequestAccept(4711, true, ends); // gone meanwhile
    // Done after the send but before Run lets the answer in: the client's entry now bears the id
    // that the server does not know, and RESULT_NOTEXIST has to remove it from the list.
    state._friendRequestList.front()->_uId = 4711;
    Run(0.2);
    EXPECT_EQ(ends.result, RESULT_NOTEXIST);
    EXPECT_TRUE(state._friendRequestList.empty());
}

// Well-formed messages with nonsense in them, also as answers for which nobody waits any more: before the records that
// they change, for tables and seats that are not there, with data ids that no table has.
TEST_F(AllRequests, BearWhateverTheServersSayAtAnyTime)
{
    std::vector<MessageKind> messages;
    for (auto area : {LobbyMessages, GameMessages, RankMessages, BuddyMessages, SupportMessages})
        std::ranges::move(area(), std::back_inserter(messages));
    std::erase_if(messages, [](auto& kind) { return kind.name == "AcNetData_SCNotify_UserKick"; });
    // Counts on through both storms, so each message gets a seed of its own and a rerun uses the
    // same ones. With N kinds the first storm takes 1 to 10N and the second starts at 10N + 1.
    unsigned seed = 0;
    auto const storm = [&](int rounds) {
        auto& client = *server->FindByAccount(Account());
        for (int round = 0; round < rounds; ++round) {
            for (auto& kind : messages) {
                auto const message = kind.make();
                RandomFill fill{++seed};
                kind.fill(*message, fill);
                client.NotifyRecord(kind.id, *message);
            }
            Run(0.1);
        }
    };
    ASSERT_EQ(Login(), RESULT_OK);
    AcUserInfo::Instance().StartAccount();
    storm(10);
    Begin(true);
    Ends ends;
    for (auto& request : allRequests) // so that their answers are known
        request.send(ends);
    Run(0.5);
    // A new server and login, so that the second storm brings answers to requests that were sent
    // but are no longer awaited.
    Begin(true);
    storm(40);
    EXPECT_EQ(Login(), RESULT_OK);
}
