/*
 * Checks the rewards for watching adverts in the lobby, with a film that the test itself ends.
 * LobbyAdverts keeps the answer that the game passes along when a film starts; Watch() presses the
 * button and EndFilm() calls that answer with the result. Faults on the practice server, cut links
 * and later days are arranged around these two steps. The reward is then checked in the server's
 * level, the client's chips and the windows.
 */
#include "data/PlayerPrefsManager.h"
#include "data/tables/GameAdRewardTable.h"
#include "engine/device/Adverts.h"
#include "engine/device/Sharing.h"
#include "net/LongWait.h"
#include "protocol/lobby/Reward.h"
#include "protocol/lobby/User.h"
#include "support/GameTest.h"
#include "ui/Overlay.h"

using namespace Brenvik::Dalmora;
using namespace protocol::frontend::lobby;
using Film = Adverts::Result;

namespace {
struct LobbyAdverts : GameTest {
    LobbyAdverts()
    {
        // Has to be in place before the first film is asked for. The film stays "running" until
        // EndFilm(), so a test can do things in the meantime.
        Adverts::Instance().film = [this](Adverts::Answer answer) { _film = std::move(answer); };
        LogIn();
        Run(0.5);
    }

    void Watch()
    {
        Press("watch/_button");
        EXPECT_TRUE(_film);
    }
    // Empties _film before calling it, so that an answer is given once and the next Watch() can
    // tell that a new film was asked for. Needs a Watch() before it.
    void EndFilm(Film result) { std::exchange(_film, nullptr)(result); }
    // Reads the server's account, which decides what was granted, and not the client's copy.
    int Level() { return server->accounts.Find(AcUserInfo::User()._userId)->user._aDRewardLastRewardLevel; }
    static bool IsLadderOpen() { return UIManager::Instance().IsActiveSelf(eGameUI::ADAchieve_UI); }

private:
    Adverts::Answer _film;
};
}

TEST_F(LobbyAdverts, LeadUpTheLadderOnceADay)
{
    auto const levels = Table::GameAdRewardTable::Instance().GetDataList();
    auto chips = AcUserInfo::User().Chip();
    for (auto const level : levels) {
        Watch();
        EndFilm(Film::Finished);
        ASSERT_TRUE(
            Until([&] { return IsLadderOpen() && AcUserInfo::ADRewardLastRewardLevel() == level->AdLevel; }, 5));
        Run(0.5);
        // The sum is carried on inside the comparison, so each level is checked against the chips
        // of all levels before it.
        EXPECT_EQ(AcUserInfo::User().Chip(), chips += level->RewardValue);
        EXPECT_EQ(TextOf("_dec"), Sentence(level->RewardDescId));
    }
    EXPECT_FALSE(Sees("ADAchieve_UI/watch")) << "the top is reached";
    PressBack();
    Run(0.5);
    EXPECT_TRUE(Sees("adverts/_doneSprite"));
    EXPECT_FALSE(Sees("adverts/_level"));

    // The server moves on by a day, and the client learns of it by asking for the time. The ladder
    // then has to start again at level 1.
    server->daysAhead = 1;
    facade->SendPacket_req_serverDatetime();
    Run(0.5);
    EXPECT_EQ(TextOf("adverts/_level"), "Level 1");
    Press("ladder/_button");
    Run(0.5);
    EXPECT_EQ(TextOf("_dec"), Sentence(22104)) << "no text of another day";
    EXPECT_TRUE(Sees("ADAchieve_UI/watch"));
}

// Whatever happens around the end of a film, one that was seen earns one reward, and others none.
TEST_F(LobbyAdverts, EarnOneRewardForEachFilmThatWasSeen)
{
    // With 0 copies the server grants the reward but its answer never arrives. The fault holds for
    // one request, so a repeated claim is answered.
    auto const loseAnswer = [this](int copies) {
        server->Befall<AcNetData_CSReq_ADRewardAcquire>({.copies = copies, .times = 1});
    };
    // The first function runs while the film is showing, the second right after its end.
    struct {
        const char* name;
        std::function<void()> before;
        Film end;
        std::function<void()> after;
        int earned;
    } const cases[] = {
        {"seen", [] {}, Film::Finished, [] {}, 1},
        {"skipped", [] {}, Film::Skipped, [] {}, 0},
        {"failed", [] {}, Film::Failed, [] {}, 0},
        {"behind an overlay", [] { UIManager::Instance().StartLoading("Loading..."); }, Film::Finished,
            [this] {
                // The film has ended behind the overlay, and the reward has to wait for it to be
                // lifted instead of getting lost.
                Run(1);
                LiftOverlays();
            },
            1},
        {"the link cut during the film",
            [this] {
                server->EndAll("restart");
                Run(0.2);
            },
            Film::Finished, [] {}, 1},
        {"granted, but the answer lost", [&] { loseAnswer(0); }, Film::Finished,
            [this] {
                // Long enough for the claim to reach the server and be granted before the link is
                // cut.
                Run(0.3);
                server->EndAll("restart");
            },
            1},
        {"granted, but no answer in time", [&] { loseAnswer(0); }, Film::Finished, [this] { Run(21); }, 1},
        {"never heard", [this] { serverHangs = true; }, Film::Finished,
            [this] {
                // The server hangs when the claim is sent and is then replaced, so the claim has
                // to be made again to the new one.
                Run(1);
                StopServer();
                StartServer();
                serverHangs = false;
            },
            1},
    };
    for (auto& [name, before, end, after, earned] : cases) {
        SCOPED_TRACE(name);
        // Each case gets a day and a level 0 of its own, so Level() afterwards equals the number
        // of rewards: 2 would mean that one film was paid twice.
        server->daysAhead += 1;
        facade->SendPacket_req_serverDatetime();
        Run(0.5);
        server->accounts.Find(AcUserInfo::User()._userId)->user._aDRewardLastRewardLevel = 0;
        auto const chips = AcUserInfo::User().Chip();
        Watch();
        EXPECT_TRUE(LongWait::Is(LongWait::For::Advert));
        before();
        EndFilm(end);
        EXPECT_FALSE(LongWait::Is(LongWait::For::Advert));
        after();
        // Up to 40 seconds allow for a new login and a second claim. Where nothing is earned, 2
        // seconds without the ladder are enough.
        EXPECT_EQ(Until([&] { return IsLadderOpen(); }, earned ? 40 : 2), earned > 0);
        Run(1);
        EXPECT_EQ(Level(), earned);
        EXPECT_EQ(AcUserInfo::User().Chip(), chips + 20'000 * earned);
        EXPECT_EQ(BoxText(), end == Film::Failed ? Sentence(110083) : "");
        UIManager::Instance().AllCloseUI();
        Run(0.5);
    }
}

// A record that does not come says nothing about the reward.
TEST_F(LobbyAdverts, AreClaimedAgainOnlyIfTheRecordShowsNoReward)
{
    using practice::Fault;
    constexpr auto refused = eGameResult::RESULT_FAIL;
    constexpr int notCollected = 22809, lookFirst = 22802;
    // One fault is for the claim and one for the user's record, which the client consults when the
    // claim has no clear outcome. A told of 0 means that no box is shown.
    struct {
        const char* name;
        Fault claim, record;
        int earned, told;
    } const cases[] = {
        {"both late", {.delay = 45}, {.delay = 45}, 1, 0},
        {"not granted, and the first record lost", {.result = refused, .delay = 45, .times = 1},
            {.copies = 0, .times = 1}, 1, 0},
        {"refused", {.result = refused}, {}, 0, notCollected},
        {"no record is given", {.delay = 25}, {.result = refused}, 1, lookFirst},
        {"nothing comes", {.copies = 0}, {.copies = 0}, 1, lookFirst},
    };
    for (auto& [name, claim, record, earned, told] : cases) {
        SCOPED_TRACE(name);
        // The level is not reset between these cases, so the reward is measured against the level
        // before each film.
        int const before = Level();
        server->Befall<AcNetData_CSReq_ADRewardAcquire>(claim);
        server->Befall<AcNetData_CSReq_UserInfo>(record);
        Watch();
        EndFilm(Film::Finished);
        // Outlasts both delays of 45 seconds in a row, with time left for another claim.
        application->Run(130, 5);
        EXPECT_EQ(Level(), before + earned);
        EXPECT_EQ(BoxText(), told ? Sentence(told) : "");
        // The player sees either the ladder or a box that explains why it is missing, but not
        // both.
        EXPECT_EQ(IsLadderOpen(), !told);
        EXPECT_FALSE(IsLoading());
        UIManager::Instance().AllCloseUI();
        Run(0.5);
    }
}

TEST_F(LobbyAdverts, ShowWhenTheNextFilmIsReady)
{
    Adverts::Instance().isReady = false;
    Run(0.1);
    EXPECT_TRUE(Sees("adverts/_readySprite"));
    EXPECT_FALSE(Sees("watch/_button"));
    Adverts::Instance().isReady = true;
    Run(0.1);
    EXPECT_TRUE(Sees("watch/_button"));
}

TEST_F(LobbyAdverts, AreToldOfOnceWhenChipsRunLow)
{
    // Changes the client's chips only, as the hint depends on what the player sees.
    auto const fall = [this](std::int64_t chips) {
        AcUserInfo::User()._safeInfoList.front().SetChip(chips);
        Run(0.5);
    };
    EXPECT_FALSE(Sees("advertHint/_message"));
    fall(49'000);
    EXPECT_TRUE(Sees("advertHint/_message"));
    Run(10);
    Watch();
    Run(0.2);
    EXPECT_FALSE(Sees("advertHint/_message")) << "the player knows by now";
    EndFilm(Film::Skipped);
    // Chips rise and then fall low a second time. The hint has been shown once, which is
    // remembered in the player's preferences, so it must not come back.
    fall(60'000);
    fall(40'000);
    EXPECT_FALSE(Sees("advertHint/_message"));
    EXPECT_TRUE(PlayerPrefsManager::Instance().IsAdvertise());
}
