/*
 * Follows missions and the event's tiers from the server's count to the player's reward. The
 * practice server counts hands or missions for the account, the news reaches the client while time
 * runs, and the tests then read toasts, windows, button marks and FindMission. Rewards are mostly
 * claimed by pressing the real buttons, and chips are compared before and after. Missions 1, 2 and
 * 3 serve as the event's tiers here, while 11, 16 and 17 are ordinary missions.
 */
#include "protocol/lobby/Mission.h"
#include "data/tables/MissionBaseTable.h"
#include "engine/controls/Image.h"
#include "engine/device/SocialNetwork.h"
#include "net/MissionRequests.h"
#include "net/PlayerDataManager.h"
#include "practice/Missions.h"
#include "progression/missions/PlayerMissions.h"
#include "startup/LoginManager.h"
#include "support/GameTest.h"

using namespace Brenvik::Dalmora;
using namespace protocol::frontend::lobby;
using enum eGameResult;

namespace {
struct Missions : GameTest {
    Missions()
    {
        LogIn();
        Run(0.5);
    }

    practice::Account& Account() { return *server->accounts.Find(AcUserInfo::User()._userId); }
    // Adds to the mission's count on the server, then gives the client 0.2 seconds to hear of it.
    // The amount comes on top of what is there and is not a new total.
    void Count(int mission, int hands)
    {
        practice::CountMission(*server, Account(), mission, hands);
        Run(0.2);
    }
    // Counts won hands on the server without playing them, so whatever missions such a hand serves
    // move together.
    void PlayHands(int hands, eGameType game = eGameType::TYPE_CLASSIC)
    {
        for (int hand = 0; hand < hands; ++hand)
            practice::CountHand(*server, Account(), {true, eGenealogyType::TYPE_HIGHTCARDS, game, 10});
        Run(0.2);
    }
    void LogInAgain()
    {
        facade->DisconnectServer("bye");
        // A failed ASSERT leaves only this helper; the calling test goes on.
        ASSERT_TRUE(Until([this] { return IsInLobby(); }, 60));
        Run(5);
    }
    void OpenMissions()
    {
        Press("_missionButton");
        Run(0.5);
    }
    // The row that shows this mission.
    std::string Row(const std::string& name)
    {
        for (auto& text : application->Scene().Find("Mission_UI")->GetBelow<Text>(SceneObject::Which::Active))
            if (text->Object().name == "_name" && text->GetText() == name) {
                auto& row = *text->Object().Parent()->Parent()->Parent();
                // The new name lets paths such as "the row/_getButton" reach this one row among
                // many alike. It stays when the row moves on to its next mission, so a caller can
                // keep using it.
                row.name = "the row";
                return row.name;
            }
        // Serves as a path that finds nothing, so a missing row shows up in the caller's checks.
        return "no such row";
    }
};
}

TEST_F(Missions, CountWhileThePlayerPlaysAndPayOnce)
{
    PlayHands(3);
    EXPECT_EQ(TextOf("_slot/_name"), Sentence(660003)) << "the toast tells of the first win";
    Run(15);
    OpenMissions();
    auto const row = Row(Sentence(22331)); // three wins, then ten
    EXPECT_EQ(TextOf(row + "/_missionCount"), "3/3");
    auto const chips = AcUserInfo::User().Chip();

    // Only the next claim is refused. The first press must therefore leave the reward claimable,
    // and the second one pays.
    server->Befall<AcNetData_CSReq_MissionRewardAcquire>({.result = RESULT_FAIL, .times = 1});
    Press(row + "/_getButton");
    Run(0.5);
    EXPECT_EQ(BoxText(), Sentence(22809)) << "refused";
    PressBack();
    Run(0.3);
    Press(row + "/_getButton");
    Run(0.5);
    EXPECT_EQ(AcUserInfo::User().Chip(), chips + 10'000);
    // The row stays and shows the following mission in place of the claimed one.
    EXPECT_EQ(TextOf(row + "/_name"), Sentence(22332));
    EXPECT_FALSE(Sees(row + "/_getButton"));
    PlayHands(10);
    EXPECT_EQ(TextOf(row + "/_missionCount"), "10/10");
    Press(row + "/_getButton");
    Run(0.5);
    // 10,000 for three wins and 30,000 for ten.
    EXPECT_EQ(AcUserInfo::User().Chip(), chips + 40'000);
    EXPECT_FALSE(Sees(row + "/_getButton")) << "the last of its row";
    EXPECT_TRUE(Sees(row + "/_complete"));
    EXPECT_EQ(TextOf("_toast/_message"), "Reward collected: 30,000 Chips");
    PressBack();
    Run(0.3);
    // A reopened window is filled afresh, so this shows that the claim was kept and not just drawn
    // on the old row.
    OpenMissions();
    EXPECT_FALSE(Sees(Row(Sentence(22332)) + "/_getButton")) << "claimed";
}

TEST_F(Missions, AreToldOnceHoweverOftenThePlayerComesBack)
{
    // Four missions are reached in quick succession, so their toasts have to wait for one another.
    // The checks below look at the first and then at a later one.
    Count(11, 5);
    for (int const tier : {1, 2, 3})
        Count(tier, 30);
    Run(0.5);
    EXPECT_EQ(TextOf("_slot/_name"), Sentence(660001)) << "the first that was reached";
    Run(2);
    EXPECT_EQ(TextOf("_slot/_name"), Sentence(21253)) << "no table tells of the event's tier";
    Run(3);
    LogInAgain();
    // Both missions were reached and told of before the new login, so counting further must not
    // bring a toast again.
    Count(11, 1);
    Count(1, 1);
    Run(0.5);
    EXPECT_FALSE(Sees("_slot/_name"));
}

TEST_F(Missions, BeginAnewAtMidnightForWhoeverPlaysOn)
{
    auto const count = [](int mission) {
        // -1 stands for a mission that the client does not have, which keeps it apart from one
        // that stands at 0.
        auto const info = FindMission(mission);
        return info ? info->_missionCount : -1;
    };
    auto const sent = [this](std::int64_t chips) {
        // Looks at the posts on the server's side, where the rewards nobody took are sent.
        return std::ranges::count_if(
            Account().progress.posts, [chips](auto& post) { return post->_itemCount == chips; });
    };
    PlayHands(3);
    Count(11, 2);
    // Claims without the window. Mission 17 follows on 16 and starts from zero, so the single hand
    // played next makes its count 1 and not 4.
    SendPacket_req_missionRewardAcquire(16, {}); // three wins; what follows is only for today
    Run(0.5);
    PlayHands(1);
    OpenMissions();
    EXPECT_EQ(count(17), 1);

    // Only the server's day moves on. The client stays logged in with the window open and has to
    // follow within 1.5 seconds.
    server->daysAhead += 1;
    Run(1.5);
    EXPECT_EQ(count(11), 0);
    EXPECT_EQ(count(16), 0);
    // The row is back at its first mission: 16 stands at 0 and its successor is gone.
    EXPECT_EQ(count(17), -1);
    EXPECT_EQ(TextOf(Row(Sentence(22331)) + "/_missionCount"), "0/3") << "the window follows";
    EXPECT_EQ(sent(5000), 1) << "what was reached and not taken";

    PlayHands(2);
    // A login on the new day must neither begin the day again, which would lose the two hands, nor
    // send the post a second time.
    LogInAgain();
    EXPECT_EQ(count(11), 2);
    EXPECT_EQ(sent(5000), 1);
}

TEST_F(Missions, MarkTheirButtonsApart)
{
    // A reference, so each check below sees the flags as they are by then.
    auto const& marks = PlayerDataManager::Instance();
    EXPECT_FALSE(marks.isMissionComplete || marks.isEventComplete);
    // A tier of the event marks the event alone; the missions' own mark waits for mission 11.
    Count(1, 30);
    EXPECT_FALSE(marks.isMissionComplete);
    EXPECT_TRUE(marks.isEventComplete);
    Count(11, 5);
    EXPECT_TRUE(Sees("_missionButton/_missionNew"));
}

TEST_F(Missions, OpenTheEventHoweverLateTheirAnswerIs)
{
    for (bool const isOpen : {false, true}) {
        // Changed while the lobby is already showing, so the button has to follow the flag and not
        // just read it once at the start.
        LoginManager::Instance().IsMission = isOpen;
        Run(0.1);
        EXPECT_EQ(Sees("event/_button"), isOpen);
    }
}

TEST_F(Missions, AreToldWhereNothingIsPressed)
{
    for (auto const button : {"_chipPlusButton", "_diaPlusButton", "_qPPlusButton"}) {
        Count(11, 5);
        Run(0.3);
        ASSERT_TRUE(Sees("_slot/_missionCount"));
        // The toast is on screen at this moment and must not get in the way of the button.
        EXPECT_NO_THROW(Press(button));
        Run(4);
        UIManager::Instance().AllCloseUI();
        // Cleared so that the same mission is told of again for the next button.
        FindMission(11)->_noticePopUp = false;
    }
}

TEST_F(Missions, FillTheEventsGaugeFromMarkToMark)
{
    // The gauge fills evenly between marks but not over its whole length. 45 lies halfway from 30
    // to 60, so it shows 0.192 + (0.562 - 0.192) / 2 = 0.377. From 90 on it stays full.
    struct {
        int hands;
        float filled;
    } const counts[] = {{15, 0.096f}, {30, 0.192f}, {45, 0.377f}, {60, 0.562f}, {90, 1}, {500, 1}};
    for (auto [hands, filled] : counts) {
        // Count adds, so only the difference is passed: going from 30 to 45 takes 15 more.
        Count(3, hands - static_cast<int>(EventCount()));
        UIManager::Instance().OpenUI(eGameUI::QPEvent_UI);
        Run(1.5);
        auto const gauge = application->Scene().Find("QPEvent_UI")->Find("_gage")->Get<Image>();
        EXPECT_NEAR(gauge->fillAmount, filled, 0.001f) << hands;
        UIManager::Instance().CloseUI(false);
        Run(0.3);
    }
}

TEST_F(Missions, ShowTheEventsProgressAtTheTable)
{
    // The part is put into the lobby's scene, which spares the test a table. Its new name gives
    // the paths below something to start from.
    auto& popUp = Instantiate("ui/parts/EventProgress", application->Scene());
    popUp.name = "progress";
    auto& shown = PlayerDataManager::Instance().currentTotalBet;
    EXPECT_FALSE(Sees("progress/_panel"));
    Count(3, 7);
    Run(1.9);
    EXPECT_EQ(TextOf("progress/_currentTotalBetting"), "7");
    EXPECT_EQ(TextOf("progress/_maxValue"), "/30");
    EXPECT_EQ(shown, 7);
    Run(3);
    EXPECT_FALSE(Sees("progress/_panel"));

    // Queued together with no time in between, so the part has to work off both before the checks.
    for (int tier : {1, 2}) // both in one frame
        PlayerDataManager::Instance().missionQueue.push_back(FindMission(tier));
    Run(2.6);
    EXPECT_TRUE(PlayerDataManager::Instance().missionQueue.empty());
    EXPECT_TRUE(Sees("progress/_complete"));
    EXPECT_EQ(TextOf("progress/_rewardQP"), "10QP") << "the later one stays";
}

TEST_F(Missions, PayForSharingATier)
{
    // Reaches the first tier, whose reward is claimed before sharing is tried.
    Count(1, 30);
    Press("event/_button");
    Run(0.5);
    Press("QPEvent_UI/_getButton");
    Run(0.5);
    EXPECT_NE(BoxText().find("5QP"), std::string::npos);
    PressBack();
    Run(0.5);
    Press("QPEvent_UI/_shareButton");
    Run(0.5);
    EXPECT_TRUE(UIManager::Instance().IsActiveSelf(eGameUI::InviteFaceBook_UI)) << "a guest links first";
    PressBack();
    Run(0.5);

    AcUserInfo::User()._accountLinkType = eAccountLinkType::TYPE_FACEBOOK;
    auto const chips = AcUserInfo::User().Chip();
    // A cancelled share pays nothing and leaves the button in place for the next try, which pays
    // 10,000 and removes it.
    SocialNetwork::Instance().nextResult = SocialNetwork::Result::Cancelled;
    Press("QPEvent_UI/_shareButton");
    Run(1);
    EXPECT_EQ(AcUserInfo::User().Chip(), chips);
    SocialNetwork::Instance().nextResult = SocialNetwork::Result::Done;
    Press("QPEvent_UI/_shareButton");
    Run(1);
    EXPECT_EQ(AcUserInfo::User().Chip(), chips + 10'000);
    EXPECT_EQ(BoxText(), Sentence(110099));
    PressBack();
    Run(0.5);
    EXPECT_FALSE(Sees("QPEvent_UI/_shareButton"));
}

TEST_F(Missions, PayForSharingFromATableAfterTheNewLogin)
{
    auto const isAtTable = [] { return UIManager::Instance().IsActiveSelf(eGameUI::InGame_UI); };
    // Set on both sides, so that the link still holds if the client takes over the server's user
    // again.
    Account().user._accountLinkType = AcUserInfo::User()._accountLinkType = eAccountLinkType::TYPE_FACEBOOK;
    Count(1, 30);
    FindMission(1)->_missionComplete = true;
    practice::RenewMissions(*server, Account());
    // Runs after RenewMissions, so that the flags are set on the missions as they stand then:
    // claimed for mission 1, unclaimed for the others.
    for (auto& mission : Account().progress.missions)
        mission->_missionComplete = mission->_missionDataId == 1;
    Press("classic");
    ASSERT_TRUE(Until(isAtTable));
    Run(2);
    UIManager::Instance().AllCloseUI();
    UIManager::Instance().OpenUI(eGameUI::QPEvent_UI);
    Run(0.5);
    Press("QPEvent_UI/_shareButton");
    // The reward may take up to a minute here, and afterwards the player must still be at the
    // table with the event's window open.
    ASSERT_TRUE(Until([this] { return BoxText() == Sentence(110099); }, 60));
    EXPECT_TRUE(isAtTable());
    EXPECT_TRUE(UIManager::Instance().IsActiveSelf(eGameUI::QPEvent_UI));
    // The server noted the share of tier 1, and noted it once.
    EXPECT_EQ(Account().progress.sharedMissions, std::vector{1});
}
