/*
 * Runs the whole game against the practice server and watches the lobby's mascot while it lives,
 * eats, brings gifts and rests. The tests read its state and place from the scene, and steer it
 * through the server's account, through the client's AcUserInfo and through buttons. Client and
 * server hold separate copies of the player's data, so some tests set both and others check that
 * both agree. Run lets time pass without a player, while the fixture's own Until keeps pressing a
 * key, and several tests rest on that difference.
 */
#include "engine/animation/Animator.h"
#include "engine/Chance.h"
#include "engine/device/Device.h"
#include "engine/draw/Picture.h"
#include "practice/Missions.h"
#include "practice/PatchServer.h"
#include "protocol/lobby/Reward.h"
#include "protocol/lobby/Tutorial.h"
#include "support/GameTest.h"
#include "table/InGameManager.h"
#include "ui/open/OpenDururarGacha.h"
#include <thread>

using namespace Brenvik::Dalmora;
using namespace protocol::frontend::lobby;

namespace {
struct LivingMascot : GameTest {
    LivingMascot()
    {
        LogIn();
        Run(0.2);
    }

    // The server's copy of the player, found by the id that the client got at login. The result of
    // Find is dereferenced unchecked, so this works only while somebody is logged in.
    practice::Account& Account() { return *server->accounts.Find(AcUserInfo::User()._uId); }
    SceneObject& Panel() { return *application->Scene().Find("mascotPanel"); }
    Animator& Figure() { return *Panel().GetBelow<Animator>().front(); }
    Vec3 Place() { return Panel().Find("_transform")->position; }
    Button& Tip() { return *Panel().Find("_tipButton")->Get<Button>(); }
    // The gifts that the client still has to fetch. The tests take an empty list to mean that the
    // last one has been brought.
    const std::vector<int>& Waiting()
    {
        return AcUserInfo::Instance()._tutorialCompleteInfo._tutorialEnableCompleteDururarIdList;
    }
    void Reach(int step) { practice::ReachTutorialStep(*server, Account(), step); }
    // With a player there, for it does nothing by itself before nobody.
    bool Until(const std::function<bool()>& holds, double seconds)
    {
        // The comma throws away what Send returns, so holds() alone decides. The key goes out
        // before each check and thus keeps the player present for as long as the wait lasts.
        return GameTest::Until([&] { return Input::Current().Send(KeyPress{Key::Left}), holds(); }, seconds);
    }
    bool UntilFlying()
    {
        // Up to 30 rounds of at most 20 seconds each, as a ride may end, or not begin, before the
        // mascot is 20 high.
        for (int i = 0; i < 30 && Place().y < 20; ++i) {
            // The trigger is set from Stand alone. In another state the round just waits, and the
            // next one looks again.
            if (Figure().State() == "Stand")
                Figure().SetTrigger("Ride");
            Until([this] { return Place().y >= 20; }, 20);
        }
        return Place().y >= 20;
    }
};
}

TEST_F(LivingMascot, LivesOnItsPanel)
{
    // A fixed seed makes the random choices repeat from run to run.
    Chance::Seed(7);
    std::set<std::string> const wanted{"Sit", "Stand", "Walk", "Ride", "Land"};
    std::set<std::string> states;
    // std::ranges::includes needs both ranges sorted, which std::set sees to. The loop ends as
    // soon as the five wanted states have been seen, and 10,000 rounds are the limit.
    for (int i = 0; i < 10'000 && !std::ranges::includes(states, wanted); ++i) {
        application->Run(0.1, 10);
        if (i % 100 == 0)
            PressKey(Key::Left); // or the screensaver comes
        states.insert(Figure().State());
        EXPECT_GE(Place().x, 0);
        EXPECT_LE(Place().x, Panel().Area().x + 0.1f);
        EXPECT_GE(Place().y, 0);
        // Height matters for Sit and Stand only; in the other states the check below holds at
        // whatever height the mascot is.
        bool const isOnFeet = Figure().State() == "Sit" || Figure().State() == "Stand";
        EXPECT_TRUE(!isOnFeet || Place().y < 0.01f) << "it sits in the air";
    }
    EXPECT_TRUE(std::ranges::includes(states, wanted)) << testing::PrintToString(states);

    // Enter puts the figure straight into the state, without waiting for chance to lead there.
    // From both it must find its own way back to Stand.
    for (auto const state : {"Doze", "Ride"}) {
        Figure().Enter(state);
        Run(0.1);
        EXPECT_TRUE(Until([this] { return Figure().State() == "Stand"; }, 600)) << "for ever in " << state;
    }
}

TEST_F(LivingMascot, LandsBeforeItEats)
{
    ASSERT_TRUE(UntilFlying());
    // Taken before the clicks, since the tip of 5,000 is measured against it at the end.
    auto const chips = Account().user._safeInfoList.front().Chip();
    Tip().Click();
    Tip().Click();
    // The clicks came at a height of 20 or more, so eating has to wait until the mascot is down at
    // exactly 0.
    EXPECT_NE(Figure().State(), "Eat");
    ASSERT_TRUE(Until([this] { return Figure().State() == "Eat"; }, 10));
    EXPECT_EQ(Place().y, 0);
    Run(1);
    EXPECT_EQ(Account().user._safeInfoList.front().Chip(), chips - 5'000) << "one tip, however often one presses";
    EXPECT_EQ(AcUserInfo::User()._dururarPocketChip, Account().user._dururarPocketChip);
}

TEST_F(LivingMascot, RestsWhileNobodyIsThere)
{
    ASSERT_TRUE(UntilFlying());
    // Run sends no key, unlike Until, so for these 30 seconds nobody is there and the mascot has
    // to come down by itself.
    Run(30);
    auto const& body = *Panel().Find("body");
    // Pose and place are copies, while body stays a reference to the live object. The comparisons
    // below therefore set old values against current ones.
    auto const pose = body.scale;
    auto const place = Place();
    EXPECT_EQ(Figure().State(), "Stand");
    EXPECT_EQ(place.y, 0);
    for (int i = 0; i < 10; ++i) {
        Run(1.3);
        EXPECT_EQ(body.scale, pose);
        EXPECT_EQ(Place(), place);
    }
    Reach(1);
    Run(0.5);
    EXPECT_TRUE(Panel().Find("giftBox")->Active()) << "a gift comes all the same";
    // This Until presses keys again, which brings the player back. Waiting for Stand as well keeps
    // the gift's own movement out of the two checks that follow.
    ASSERT_TRUE(Until([this] { return Waiting().empty() && Figure().State() == "Stand"; }, 10));
    EXPECT_TRUE(Until([&] { return body.scale != pose; }, 1)) << "the player is back";
    EXPECT_TRUE(Until([&] { return Place() != place; }, 600));
}

TEST_F(LivingMascot, BringsOneGiftAfterTheOther)
{
    Reach(1);
    Run(1);
    EXPECT_FALSE(Tip().Interactable());
    // The second gift becomes due while the first is still being brought, so it has to queue.
    Reach(2);
    Run(0.5);
    EXPECT_TRUE(Panel().Find("giftBox")->Active()) << "the one that came first";
    // One id left means that the first gift is done and the second is still to come.
    ASSERT_TRUE(Until([this] { return Waiting().size() == 1; }, 10));
    Run(1);
    EXPECT_TRUE(Panel().Find("chip")->Active());
    ASSERT_TRUE(Until([this] { return Waiting().empty(); }, 10));
    EXPECT_TRUE(Tip().Interactable());
    // The server must have paid both, each once and in the order in which they were reached.
    EXPECT_EQ(Account().progress.visitsClaimed, (std::vector{1, 2}));
}

TEST_F(LivingMascot, KeepsAGiftThatWasInterrupted)
{
    AcUserInfo::Instance()._tutorialCompleteInfo._tutorialCompleteBaseIdList = {101}; // no beginner any more
    AcUserInfo::User()._leagueRewardInfo._receive = true;
    Reach(2);
    Run(1);
    auto& lobby = *application->Scene().Find("_outGame");
    // Switches the lobby off in the middle of the gift, one second after it became due. Once the
    // lobby is back, the gift must still be fetched and the tip button must work again.
    lobby.SetActive(false);
    Run(0.1);
    lobby.SetActive(true);
    Run(0.1);
    ASSERT_TRUE(Until([this] { return Waiting().empty(); }, 15));
    EXPECT_TRUE(Tip().Interactable());
}

TEST_F(LivingMascot, ChangesAFullPocketIntoPoints)
{
    auto const points = AcUserInfo::User().QuovaPoint();
    // The values lie on both sides of the marks: the level rises with each 25,000, so 99,999 still
    // shows level 3 and 100,000 shows level 4, the full one. The full case has to stay last,
    // because the checks after the loop expect an emptied pocket.
    struct {
        std::int64_t pocket;
        std::size_t level;
        bool isFull;
    } const cases[] = {{24'999, 0, false}, {25'000, 1, false}, {99'999, 3, false}, {100'000, 4, true}};
    for (auto [pocket, level, isFull] : cases) {
        // Both copies are set, or the client would show an amount that the server does not know.
        AcUserInfo::User()._dururarPocketChip = Account().user._dururarPocketChip = pocket;
        Run(0.1);
        auto& bowl = *application->Scene().Find("bowl");
        std::vector<bool> shown;
        for (auto& picture : bowl.Find("_button")->Children())
            shown.push_back(picture->Active());
        // Exactly one of five pictures may show. For 25,000 that is {false, true, false, false,
        // false}, and a different number of children fails as well.
        std::vector<bool> expected(5);
        expected[level] = true;
        EXPECT_EQ(shown, expected) << pocket;
        UIManager::Instance().OpenUI(eGameUI::Dururar_UI);
        Run(0.3);
        EXPECT_EQ(application->Scene().Find("_getButton")->Get<Button>()->Interactable(), isFull) << pocket;
        if (isFull)
            Press("_getButton");
        Run(0.5);
        PressBack();
        Run(0.3);
    }
    EXPECT_GT(AcUserInfo::User().QuovaPoint(), points);
    EXPECT_EQ(AcUserInfo::User().QuovaPoint(), Account().user.QuovaPoint());
    EXPECT_EQ(AcUserInfo::User()._dururarPocketChip, 0);
}

TEST_F(LivingMascot, LetsGoOfTheGiftWindowWhateverTheServersSay)
{
    auto& windows = UIManager::Instance();
    // The refused round comes first and leaves step 201 unpaid; the second round then claims it.
    for (bool const isRefused : {true, false}) {
        Reach(201);
        Run(0.2);
        if (isRefused)
            server->Befall<AcNetData_CSReq_TutorialBaseRewardAcquire>(
                {.result = eGameResult::RESULT_UNEXPECTED, .times = 1});
        windows.OpenUI(OpenDururarGacha{201});
        Run(1);
        // Going back after one second must not close the window, which has to go by itself within
        // the next ten.
        PressBack();
        Run(0.3);
        EXPECT_TRUE(windows.IsActiveSelf(eGameUI::DururarGacha_UI)) << "not in the middle of it";
        ASSERT_TRUE(Until([&] { return !windows.IsActiveSelf(eGameUI::DururarGacha_UI); }, 10));
        Run(0.3);
        EXPECT_EQ(windows.IsActiveSelf(eGameUI::GachaResult_UI), !isRefused);
        EXPECT_FALSE(IsLoading());
        // The bool counts as a number: 201 is still listed once after the refusal and no longer
        // after the payment.
        EXPECT_EQ(std::ranges::count(Account().progress.tutorialReached, 201), isRefused);
    }
}

// Nobody knows whether it was paid; the next login tells.
TEST_F(LivingMascot, AsksForAGiftWithoutAnswerOnceALogin)
{
    AcUserInfo::User()._leagueRewardInfo._receive = true;
    AcUserInfo::Instance()._tutorialCompleteInfo._tutorialCompleteBaseIdList = {101};
    auto const id = AcNetData_CSReq_TutorialBaseRewardAcquire::_packet_id_();
    // No copy of the answer arrives. The 100 serves as a counter, which each request that meets
    // the fault lowers by one.
    server->faults[id] = {.copies = 0, .times = 100};
    Reach(201);
    // Four idle rounds give the client four chances to ask again. With 99 left at the end, it
    // asked once.
    for (int i = 0; i < 4; ++i) {
        Announce(LobbyIdle{});
        Run(30);
        UIManager::Instance().AllCloseUI();
        Run(0.5);
    }
    EXPECT_EQ(server->faults[id].times, 99);
}

TEST_F(LivingMascot, PullsTheNewsThatHaveAPicture)
{
    std::filesystem::create_directory(dataFolder / "patch");
    PatchServer const pictures{dataFolder / "patch"};
    WritePngFile(Picture{4, 4}, dataFolder / "patch" / "a.png");
    // The first picture does not exist, the second has no link and the third has one. Only the
    // last two can be shown.
    for (std::string const notice :
        {"missing.png</img>", "a.png</img>", "a.png</img><http>https://teenpatti.example/</http>"}) {
        auto& banner = server->banners.emplace_back();
        banner._bannerType = eBannerType::TYPE_DURURAR;
        banner._noticeStr = "<img>" + pictures.Address() + notice;
    }
    // The fixture logged in before these banners existed, so the game has to start anew to get
    // them.
    ReopenGame();
    LogIn();
    auto& lobby = *application->Scene().Find("_outGame");
    lobby.SetActive(false); // before they have come
    application->Step(0.01);
    lobby.SetActive(true);
    for (int i = 0; i < 200; ++i) {
        // The pictures come from a real server in real time, which game steps alone would not wait
        // for. 200 rounds give them at least 0.4 seconds.
        std::this_thread::sleep_for(std::chrono::milliseconds{2});
        application->Step(0.01);
    }
    auto& banner = *application->Scene().Find("banner");
    EXPECT_TRUE(banner.Find("_bannerRenderer")->Active());
    EXPECT_FALSE(banner.Find("_button")->Active()) << "the first leads nowhere";
    // The condition never holds, so this just lets 100 seconds pass with a player there, until the
    // banner with the link has its turn.
    Until([] { return false; }, 100);
    ASSERT_TRUE(banner.Find("_button")->Active());
    banner.Find("_button")->Get<Button>()->Click();
    EXPECT_EQ(Device::Instance().lastOpened, "https://teenpatti.example/");
}
