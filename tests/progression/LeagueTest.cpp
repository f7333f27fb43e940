/*
 * Plays league weeks against the practice server and checks the result window, the prize and the
 * rankings in the lobby and in their own windows. Most tests set the points in the server's
 * account, end the week or move the server's clock, and let time run until the client has noticed.
 * The client's copy of the user is then compared with what the windows show. Faults laid on the
 * server stand for refused and lost answers.
 */
#include "practice/League.h"
#include "data/tables/LeagueBaseTable.h"
#include "data/tables/LeagueRewardTable.h"
#include "progression/league/OpenLeagueReward.h"
#include "protocol/lobby/Account.h"
#include "protocol/lobby/Reward.h"
#include "protocol/rank/League.h"
#include "protocol/rank/Rank.h"
#include "support/GameTest.h"

using namespace Brenvik::Dalmora;
using namespace protocol::frontend::rank;
using enum eGameResult;
using enum eLeagueGradeType;

namespace {
struct League : GameTest {
    League() { LogIn(); }

    practice::Account& Account() { return *server->accounts.Find(AcUserInfo::User()._userId); }
    static bool IsOpen(eGameUI window) { return UIManager::Instance().IsActiveSelf(window); }

    // What stands in the rows of a list, from above.
    std::vector<std::string> Texts(const std::string& list, const std::string& field)
    {
        // The height is negated so that the map, which sorts upwards, gives the top row first:
        // heights 3, 2 and 1 become -3, -2 and -1. Of two texts at the same height only the later
        // one is kept.
        std::map<float, std::string> rows;
        for (auto& text : application->Scene().Find(list)->GetBelow<Text>(SceneObject::Which::Active))
            if (text->Object().name == field && text->Object().Active())
                rows[-text->Object().WorldPosition().y] = text->GetText();
        std::vector<std::string> texts;
        for (auto& [height, text] : rows)
            texts.push_back(text);
        return texts;
    }

    // Plays a week in a moment; the result opens by itself.
    void PlayWeek(std::int64_t points)
    {
        // The points are set on the server alone. The client learns of them through the result of
        // the week.
        Account().progress.leaguePoints = points;
        practice::EndLeagues(*server, 1);
        ASSERT_TRUE(Until([&] { return Sees("_acceptButton"); }, 15));
        Run(0.5);
    }
};
}

TEST_F(League, EndsWithItsResultOnceAndMovesThePlayerUpAndDown)
{
    struct {
        std::int64_t points;
        // The second week lifts the player from bronze to silver, the third drops them back to
        // bronze with a single point, and with 900 they stay there.
        eLeagueGradeType after;
    } const weeks[] = {{1'000'000, TYPE_BRONZE}, {1'000'000, TYPE_SILVER}, {1, TYPE_BRONZE}, {900, TYPE_BRONZE}};
    for (auto [points, after] : weeks) {
        if (points < 1000)
            server->daysAhead += 7; // the others have earned something
        // Chips and grade are noted before the week ends, because the prize is already paid when
        // the result window stands open.
        auto const chips = AcUserInfo::User().Chip();
        auto const before = AcUserInfo::User()._leagueGradeType;
        PlayWeek(points);
        auto const& reward = AcUserInfo::User()._leagueRewardInfo;
        EXPECT_EQ(reward._leagueGradeTypeBefore, before);
        EXPECT_EQ(AcUserInfo::User()._leagueGradeType, after);
        EXPECT_GT(reward._prizeChip, 0);
        EXPECT_EQ(AcUserInfo::User().Chip(), chips + reward._prizeChip);
        EXPECT_EQ(TextOf("LeagueResult_UI/_rank"), std::to_string(reward._leagueRankNumberBefore));
        PressBack();
        Run(0.5);
        EXPECT_TRUE(IsOpen(eGameUI::LeagueResult_UI)) << "until the player accepts";
        Press("_acceptButton");
        Run(5);
        EXPECT_EQ(UIManager::Instance().UICount(), 0);
    }
}

TEST_F(League, EndsOnMondayForWhoeverIsThereAndPaysWhatItPromises)
{
    auto const first = Table::LeagueRewardTable::Instance().Find(1, 1);
    // The line is changed in the loaded table itself, so that a prize of 25 diamonds is both what
    // the window promises and what is paid.
    auto& reward = const_cast<Table::LeagueRewardTableData&>(*first);
    reward.RewardItemId = 3;
    reward.RewardItemValue = 25;
    auto const diamonds = AcUserInfo::User().Diamond();
    Account().progress.leaguePoints = 1'000'000'000;
    // Seven days hold exactly one Monday, whatever day the test runs on.
    server->daysAhead += 7;
    ASSERT_TRUE(Until([&] { return Sees("_acceptButton"); }, 15));
    EXPECT_EQ(TextOf("LeagueResult_UI/_itemCount"), "25");
    EXPECT_EQ(AcUserInfo::User().Diamond(), diamonds + 25);
    EXPECT_EQ(Account().progress.leaguePoints, 0);
}

TEST_F(League, OffersItsPrizeOnceToWhomMondayFindsAtATable)
{
    Press("classic");
    ASSERT_TRUE(Until([] { return IsOpen(eGameUI::InGame_UI); }));
    Run(6);
    Account().progress.leaguePoints = 1000;
    server->daysAhead += 7;
    // Asking for the server's time tells the client at the table that the date has moved.
    facade->SendPacket_req_serverDatetime();
    Run(5);
    Press("_menuButton");
    Run(0.5);
    Press("_exitRoomButton");
    ASSERT_TRUE(Until([] { return !IsOpen(eGameUI::InGame_UI); }));
    int offered = 0;
    // Goes through whatever windows the lobby opens after the table, accepting a prize and closing
    // the rest. A prize that is offered again after it was accepted would make the count 2.
    for (int windows = 0; windows < 8; ++windows) {
        Run(6);
        if (Sees("_acceptButton")) {
            ++offered;
            Press("_acceptButton");
        } else if (UIManager::Instance().UICount() > 0)
            PressBack();
    }
    EXPECT_EQ(offered, 1);
}

TEST_F(League, LeavesTheLobbyAloneAfterARefusedClaim)
{
    server->Befall<protocol::frontend::lobby::AcNetData_CSReq_UserLeagueRewardAcquire>({.result = RESULT_NOTEXIST});
    Account().progress.leaguePoints = 50;
    practice::EndLeagues(*server, 1);
    Run(5);
    EXPECT_EQ(UIManager::Instance().UICount(), 0);
    EXPECT_FALSE(IsLoading());
    // The refused reward is still marked as received, and this mark keeps the client from claiming
    // it again.
    EXPECT_TRUE(AcUserInfo::User()._leagueRewardInfo._receive) << "it is not asked for again";
}

// Whether the prize was paid before the link was lost or not, it comes once, and so does its result.
TEST_F(League, ShowsItsResultAfterALostLink)
{
    using protocol::frontend::lobby::AcNetData_CSReq_UserLeagueRewardAcquire;
    // No answer arrives in either case, so the client cannot tell them apart. With the first the
    // server has paid before the link is lost, with the second it has refused.
    for (auto const result : {RESULT_NONE, RESULT_FAIL}) {
        auto const chips = AcUserInfo::User().Chip();
        // The fault holds for one claim only, so the one that follows the new login goes through.
        server->Befall<AcNetData_CSReq_UserLeagueRewardAcquire>({.result = result, .copies = 0, .times = 1});
        Account().progress.leaguePoints = 1000;
        practice::EndLeagues(*server, 1);
        Run(3);
        server->EndAll("restart");
        ASSERT_TRUE(Until([this] { return Sees("_acceptButton"); }, 40));
        Run(0.5);
        // The chips were noted before the week ended, so a prize paid both before and after the
        // new login would show here as too many.
        EXPECT_EQ(AcUserInfo::User().Chip(), chips + AcUserInfo::User()._leagueRewardInfo._prizeChip);
        Press("_acceptButton");
        Run(5);
        EXPECT_FALSE(IsOpen(eGameUI::LeagueResult_UI));
        UIManager::Instance().AllCloseUI();
        Run(0.5);
    }
}

TEST_F(League, KeepsTheLobbysListRightWhateverTheServerSays)
{
    auto const names = [this] { return Texts("league", "_bottomName"); };
    Run(1);
    auto const before = names();
    ASSERT_FALSE(before.empty());

    for (practice::Fault const fault : {practice::Fault{.result = RESULT_FAIL}, practice::Fault{.copies = 0}}) {
        server->Befall<AcNetData_CSReq_SimpleLeagueGroupInfo>(fault);
        // Long enough for the list to be fetched again, so the fault meets at least one request.
        // The old names must outlive both a refusal and silence.
        Run(40);
        EXPECT_EQ(names(), before);
        EXPECT_FALSE(IsLoading());
    }
    // The faults go first, so that the list of the new week can arrive.
    server->faults.clear();
    practice::EndLeagues(*server, 45);
    Run(40);
    EXPECT_TRUE(Sees("league/_ready"));
    Run(40);
    EXPECT_FALSE(Sees("league/_ready"));
    EXPECT_NE(names(), before) << "a new week begins with few";
}

TEST_F(League, DrawsWhatAnotherScreenHasFetched)
{
    Press("_panelTapButton");
    Run(1);
    auto& state = AcUserInfo::Instance();
    // Changes the shared list by hand and raises its index, as another screen would after fetching
    // it. The server then says that there is nothing new, so the name can reach the panel only
    // from the shared state.
    state._rankUserList.resize(5);
    state._rankUserList[4]._nickName = "Newcomer";
    ++state._cupRankRefreshIndex;
    server->Befall<AcNetData_CSReq_RankUserList>({.result = RESULT_RANKNOTREFRESH});
    Run(35);
    // Five entries were left in the list, and the changed one is the last, so it has to stand in
    // the bottom row.
    EXPECT_EQ(Texts("cup", "_bottomName").back(), "Newcomer");
}

TEST_F(League, ShowsThreeRankingsSideBySide)
{
    Press("_wideButton");
    Run(1);
    for (auto const panel : {"league", "cup", "chips"})
        EXPECT_TRUE(Sees(std::string{panel} + "/_mySlot")) << panel;
    PressBack();
    Run(1);
    EXPECT_EQ(UIManager::Instance().UICount(), 0);
    EXPECT_TRUE(Sees("league/_mySlot"));
    EXPECT_FALSE(Sees("cup/_mySlot"));
    // Each tap moves on by one of the three rankings, so the third leads back to the league.
    for (int tap = 0; tap < 3; ++tap)
        Press("_panelTapButton");
    EXPECT_TRUE(Sees("league/_mySlot"));
}

TEST_F(League, WindowAsksForEachRankingOnceAtATime)
{
    Press("_leagueButton");
    ASSERT_TRUE(Until([] { return IsOpen(eGameUI::LeagueMain_UI); }, 2));
    Run(0.2);
    auto const press = [this](const char* tab) {
        Press(tab);
        Run(0.3);
    };
    // The first request fails before the ranking was ever drawn, so the panel must stay away and
    // no loading sign may be left behind. The next press on the tab has to ask again.
    server->Befall<AcNetData_CSReq_ChipRankUserList>({.result = RESULT_FAIL});
    press("_chipToggle");
    EXPECT_FALSE(IsLoading());
    EXPECT_FALSE(Sees("_chipRankPanel"));
    server->faults.clear();
    press("_myLeagueToggle");
    press("_chipToggle");
    EXPECT_TRUE(Sees("_chipRankPanel"));

    server->Befall<AcNetData_CSReq_ChipRankUserList>({.result = RESULT_FAIL});
    press("_myLeagueToggle");
    press("_chipToggle");
    EXPECT_TRUE(Sees("_chipRankPanel")) << "it is there already";
    PressBack();
    Run(0.3);
    Press("_leagueButton");
    Run(0.5);
    // A window that is opened anew starts with the player's own league, not with the tab that was
    // open last.
    EXPECT_TRUE(Sees("_myLeaguePanel"));
}

TEST_F(League, RewardsArePartedRightAfterTheRanksThatMove)
{
    UIManager::Instance().OpenUI(OpenLeagueReward{TYPE_GOLD});
    Run(0.5);
    auto const line = [this](const char* name) { return application->Scene().Find(name)->WorldPosition().y; };
    std::map<int, float> ranks;
    // Notes the height of each row under the first rank it stands for. Rows without a number are
    // left out, since stoi would throw on them.
    for (auto& text : application->Scene().Find("LeagueReward_UI")->GetBelow<Text>())
        if (text->Object().name == "_baseRank" && !text->GetText().empty())
            ranks[std::stoi(text->GetText())] = text->Object().WorldPosition().y;
    // A greater height is further up. In gold the first 4 ranks move up, 5 to 15 stay, and from 16
    // on they move down, so each line has to lie between two neighbouring rows.
    EXPECT_GT(ranks[4], line("_promotionLine"));
    EXPECT_LT(ranks[5], line("_promotionLine"));
    EXPECT_GT(ranks[15], line("_safeLine"));
    EXPECT_LT(ranks[16], line("_remotionLine"));

    auto& diamond = const_cast<Table::LeagueBaseTableData&>(*Table::LeagueBaseTable::Instance().GetData(TYPE_DIAMOND));
    // With diamond out of use, the second step to the right may not end on it.
    diamond.LeagueUse = false;
    Press("_rightButton"); // ruby
    Press("_rightButton");
    EXPECT_EQ(TextOf("_leagueTitle"), Sentence(630001));
    // The table is a shared instance, so the grade is put back for whoever reads it next.
    diamond.LeagueUse = true;
}

TEST_F(League, IndicatorFollowsTheRank)
{
    Instantiate("ui/parts/LeagueState", application->Scene()).name = "state";
    // Without a known group there is no rank to show, which gives the dash. Switching the
    // indicator off and on makes it start from this empty state.
    AcUserInfo::Instance()._simpleLeagueGroupInfo.reset();
    auto& state = *application->Scene().Find("state");
    state.SetActive(false);
    state.SetActive(true);
    EXPECT_EQ(state.Find("_rank")->Get<Text>()->GetText(), "-");
    Run(1);
    EXPECT_EQ(TextOf("state/_rank"), "20");
    EXPECT_FALSE(Sees("state/_effect")) << "the first rank is no change";

    Account().progress.leaguePoints = 1'000'000;
    // Together with the second above, this is just past thirty seconds since the indicator was
    // switched on. The new rank has come and its effect is still playing, and the number is
    // checked only after three more seconds.
    Run(29.5);
    EXPECT_TRUE(Sees("state/_effect"));
    Run(3);
    EXPECT_EQ(TextOf("state/_rank"), "1");
    Account().progress.leaguePoints = 0;
    Run(32);
    EXPECT_EQ(TextOf("state/_rank"), "20");
}

// A leap over a grade has no animation, and what came with the last result is forgotten.
TEST_F(League, HandsOverTheBoxThatIsThePrize)
{
    // The first round shows a box as the prize and the second has none. An item left over from the
    // first window would be seen in the second.
    for (int const box : {51, 0}) {
        auto& reward = Account().user._leagueRewardInfo;
        // From gold straight to bronze leaves out silver. The same reward goes to the server's
        // account and to the client, since the window reads one and the claim is answered from the
        // other.
        reward = {{}, true, Account().user._uId, TYPE_GOLD, TYPE_BRONZE, 2, 5000, 0, box, 1, false, {}};
        AcUserInfo::User()._leagueRewardInfo = reward;
        UIManager::Instance().OpenUI(eGameUI::LeagueResult_UI);
        Run(0.5);
        EXPECT_EQ(TextOf("LeagueResult_UI/_subTitle"), Sentence(630004));
        EXPECT_EQ(Sees("LeagueResult_UI/_item"), box != 0);
        Press("_acceptButton");
        Run(0.5);
        EXPECT_EQ(IsOpen(eGameUI::GachaResult_UI), box != 0);
        UIManager::Instance().AllCloseUI();
        Run(0.3);
    }
}

TEST_F(League, IsClosedWithoutItsServer)
{
    using protocol::frontend::lobby::AcNetData_CSReq_ContentsLockCheck;
    // The same check before entry can fail for two reasons, and each has its own sentence for the
    // player.
    server->Befall<AcNetData_CSReq_ContentsLockCheck>({.result = RESULT_RANKSERVERERROR});
    Press("_leagueButton");
    Run(0.5);
    EXPECT_EQ(BoxText(), Sentence(110077));
    PressBack();
    Run(0.5);
    server->Befall<AcNetData_CSReq_ContentsLockCheck>({.result = RESULT_CONTENTLOCK});
    Press("event/_button");
    Run(0.5);
    EXPECT_EQ(BoxText(), Sentence(110100));
}
