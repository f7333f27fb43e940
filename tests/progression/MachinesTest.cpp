/*
 * Plays the slot machine, the daily machine and the wheel with draws that are laid down in
 * advance, and checks what they show and pay. A spin leaves its win as a prize in the server's
 * account until the client has collected it, so ExpectAllPaid looks for leftovers there and
 * compares the money on both sides. OpenMachine has to come before Part and IsShown, which look
 * inside the window opened last. The later tests disturb the play with refusals, lost or late
 * answers, closed windows and a broken link.
 */
#include "data/tables/SlotMachineRewardTable.h"
#include "data/tables/SlotMachineRouletteSymbolProbTable.h"
#include "data/tables/SlotMachineSymbolProbTable.h"
#include "engine/Chance.h"
#include "engine/models/Model.h"
#include "practice/Belongings.h"
#include "practice/SlotMachines.h"
#include "protocol/lobby/SlotMachine.h"
#include "support/Content.h"
#include "support/GameTest.h"
#include "ui/text/ConvertNumber.h"

using namespace Brenvik::Dalmora;
using namespace protocol::frontend::lobby;
using enum eGameUI;

namespace {
struct Machines : GameTest {
    Machines() { LogIn(); }

    practice::Account& Account() { return *server->accounts.Find(AcUserInfo::User()._uId); }
    static UIManager& Windows() { return UIManager::Instance(); }

    void OpenMachine(eGameUI window)
    {
        Windows().OpenUI(window);
        // An active window may still be loading, and its buttons are of use only after that.
        ASSERT_TRUE(Until([&] { return Windows().IsActiveSelf(window) && !IsLoading(); }, 30));
        Run(0.3);
        _machine = &Windows().GetUIWindow(window).Object();
    }
    // The machines use the same names for their parts, such as _spinButton, so the search stays
    // within one window.
    SceneObject& Part(const std::string& name) { return *_machine->Find(name); }
    bool IsShown(const std::string& name) { return Part(name).Active(); }
    void GivePoints(std::int64_t points)
    {
        // Both sides get the same points. Otherwise the client would allow bets that the server
        // cannot take, and ExpectAllPaid would find a difference.
        Account().user.SetQuovaPoint(points);
        AcUserInfo::User().SetQuovaPoint(points);
        Run(0.1);
    }
    // The servers know of no win that was not paid, and both sides of the same money.
    void ExpectAllPaid()
    {
        // A prize that is still listed here was won but never collected.
        EXPECT_TRUE(Account().progress.prizes.empty());
        auto const &here = AcUserInfo::User(), &there = Account().user;
        EXPECT_EQ(here.QuovaPoint(), there.QuovaPoint());
        EXPECT_EQ(here.Diamond(), there.Diamond());
        EXPECT_EQ(here.Chip(), there._safeInfoList.front().Chip());
    }

private:
    Ref<SceneObject> _machine; // the window that was opened last
};
}

TEST_F(Machines, DrumsStopOnWhatWasDrawnHoweverSlowTheFramesAre)
{
    LoadBundles({"material_symbols"}, BUILD_FOLDER "/assets/bundles/");
    std::vector<int> const drawn{10, 10, 4, 1, 5, 9, 4, 2, 8};
    // At 10 frames a second a drum moves much further between two frames than at 60, and may still
    // not run past its symbol.
    for (double const framesPerSecond : {10.0, 60.0}) {
        OpenMachine(Slot_UI);
        // The draws are laid down by machine: 1 is the slot machine, 2 the daily one and 3 the
        // wheel.
        server->nextDraws[1] = drawn;
        Press("_spinButton");
        application->Run(8.5, framesPerSecond);
        for (std::size_t drum = 0; drum < 3; ++drum) {
            auto const faces = Part("reel" + std::to_string(drum)).GetBelow<Model>();
            for (std::size_t row = 0; row < 3; ++row) {
                auto const symbol =
                    Table::SlotMachineSymbolProbTable::Instance().GetData(drawn[3 * row + drum])->ContentsIcon;
                // The faces of a drum are listed from the bottom up, and the rows of the draw from
                // the top down.
                EXPECT_EQ(faces[2 - row]->MaterialOf(0).name, symbol)
                    << framesPerSecond << " frames, drum " << drum << ", row " << row;
            }
        }
        PressBack();
        Run(0.3);
    }
}

TEST_F(Machines, TheWheelStopsOnWhatWasDrawn)
{
    for (double const framesPerSecond : {10.0, 60.0})
        for (int const piece : {1, 7, 12}) {
            OpenMachine(Roulette_UI);
            server->nextDraws[3] = {piece};
            Press("_spinButton");
            // The close button is hidden while the wheel turns, so this shows that the spin has
            // begun. Without it, the check after the run could pass on a wheel that never moved.
            ASSERT_TRUE(Until([&] { return !IsShown("_closeButton"); }, 2));
            application->Run(15, framesPerSecond);
            ASSERT_TRUE(IsShown("_closeButton"));
            // Each of the twelve pieces takes 30 degrees. For piece 7 and a pivot at 390 degrees
            // this gives 390 + 180 = 570, less 195 is 375, and the rest after a full turn is 15,
            // the middle of the piece.
            auto const turned = Part("_pivot").rotation.z + 30.f * static_cast<float>(piece - 1);
            auto const edge = std::fmod(turned - 195, 360.f); // how far the piece's edge is past the pointer
            // The wheel stops at least 5 degrees away from both edges, so nobody has to guess
            // which piece was meant. The hundredth allows for rounding.
            EXPECT_GE(edge, 5 - 0.01f);
            EXPECT_LE(edge, 25 + 0.01f);
            PressBack();
            Run(0.3);
        }
}

TEST_F(Machines, TheWheelWritesChipsAsAllElseDoes)
{
    for (auto const& piece : Table::SlotMachineRouletteSymbolProbTable::Instance().GetDataList(3)) {
        // Only chips have to follow the common way of writing numbers; other prizes may have any
        // text.
        bool const isChips = piece->RewardItemId == practice::ChipItem;
        EXPECT_TRUE(!isChips || piece->ViewData == ConvertNumber::GetChipNumber(piece->RewardItemValue)) << piece->Id;
    }
}

TEST_F(Machines, EachLineOfTheRewardsPays)
{
    for (int id = 1; id <= Table::SlotMachineRewardTable::Instance().Count(); ++id)
        EXPECT_TRUE(practice::TimesBet(id) > 0 || practice::IsJackPot(id)) << id;
}

TEST_F(Machines, AWindowThatGoesTakesItsWinAlong)
{
    OpenMachine(Slot_UI);
    GivePoints(1'000'000);
    server->nextDraws[1] = {1, 1, 1, 2, 3, 2, 3, 4, 5};
    Press("_spinButton");
    Run(1);
    // After one second the drums still turn, and the win waits on the server. Closing the window
    // now has to collect it.
    EXPECT_FALSE(Account().progress.prizes.empty());
    PressBack();
    Run(0.3);
    ExpectAllPaid();

    OpenMachine(Slot_UI);
    server->nextDraws[1] = {1, 1, 1, 2, 3, 2, 3, 4, 5};
    // The answer takes longer than the client is ready to wait, so the message appears first and
    // the win arrives later.
    server->Befall<AcNetData_CSReq_SlotMachinePlay>({.delay = 25, .times = 1});
    Press("_spinButton");
    Run(22);
    EXPECT_EQ(BoxText(), Sentence(22801)) << "the answer does not come";
    PressBack();
    Run(0.3);
    EXPECT_TRUE(Part("_spinButton").Get<Button>()->Interactable());
    // 22 seconds, the 0.3 and these 5 go past the delay of 25, so the late answer has come by now.
    Run(5);
    ExpectAllPaid(); // it has come after all
}

// The spin after it is held back, and only a new link lets the player go on.
TEST_F(Machines, PlayAgainAfterALostAnswer)
{
    for (auto const window : {Slot_UI, AttendSlot_UI}) {
        SCOPED_TRACE(NameOf(window));
        auto const spin = NameOf(window) + "/_spinButton";
        OpenMachine(window);
        GivePoints(1'000'000);
        server->nextDraws = {{1, {1, 1, 1, 2, 3, 2, 3, 4, 5}}, {2, {3, 12, 33}}}; // wins
        server->Befall<AcNetData_CSReq_SlotMachinePlay>({.copies = 0, .times = 1});
        // The first press is played by the server, but its answer is lost. The second is held back
        // by the client with another message, and the one prize in the account shows that no
        // second bet was taken.
        for (int const told : {22801, 22817}) {
            Press(spin);
            application->Run(22, 10);
            EXPECT_EQ(BoxText(), Sentence(told));
            EXPECT_EQ(Account().progress.prizes.size(), 1u) << "only the first was played";
            PressBack();
            Run(0.3);
        }
        ASSERT_TRUE(Until([&] { return !Windows().IsActiveSelf(window) && IsInLobby(); })) << "the link is renewed";
        Run(1);
        Windows().AllCloseUI();
        // The window was closed when the link was renewed, so the one opened last has to be taken
        // again.
        OpenMachine(window);
        Press(spin);
        application->Run(22, 10);
        EXPECT_EQ(BoxText(), "");
        ExpectAllPaid();
        Windows().AllCloseUI();
    }
}

TEST_F(Machines, ARefusalStopsThem)
{
    struct {
        eGameUI window;
        const char* button;
    } const cases[] = {{Slot_UI, "_spinButton"}, {AttendSlot_UI, "_spinButton"}, {Roulette_UI, "_spinButton"}};
    for (auto [window, button] : cases) {
        OpenMachine(window);
        // The button has to come back after each refusal, or the second round could not press it.
        for (auto const result : {eGameResult::RESULT_CONTENTLOCK, eGameResult::RESULT_UNEXPECTED}) {
            SCOPED_TRACE(NameOf(window));
            server->Befall<AcNetData_CSReq_SlotMachinePlay>({.result = result, .times = 1});
            auto const path = NameOf(window) + "/" + button;
            Press(path);
            Run(0.5);
            EXPECT_NE(BoxText(), "");
            PressBack();
            Run(0.5);
            EXPECT_TRUE(Sees(path));
            EXPECT_TRUE(Part(button).Get<Button>()->Interactable());
        }
        PressBack();
        Run(0.3);
        EXPECT_FALSE(Windows().IsActiveSelf(window));
    }
}

TEST_F(Machines, TheBetFollowsTheBalance)
{
    OpenMachine(Slot_UI);
    GivePoints(450'000);
    EXPECT_EQ(TextOf("_bet"), "1");
    Press("_maxButton");
    EXPECT_EQ(TextOf("_bet"), "2") << "QP, not chips";
    // 150,000 no longer pay for the bet of 2, so the spin is blocked, but they still pay for a bet
    // of 1.
    GivePoints(150'000);
    EXPECT_FALSE(Part("_spinButton").Get<Button>()->Interactable());
    Press("_minusButton");
    EXPECT_TRUE(Part("_spinButton").Get<Button>()->Interactable());
    // Three equal symbols in the first row win. The bet is taken at once and the win is added only
    // when the drums have stopped, so the button is blocked first and opens later.
    server->nextDraws[1] = {6, 6, 6, 2, 3, 2, 3, 4, 5};
    Press("_spinButton");
    Run(1);
    EXPECT_FALSE(Part("_spinButton").Get<Button>()->Interactable()) << "the rest is too little";
    Run(4);
    EXPECT_TRUE(Part("_spinButton").Get<Button>()->Interactable()) << "but the win is not";
}

TEST_F(Machines, AutoSpinGoesOnUntilItIsStopped)
{
    OpenMachine(Slot_UI);
    GivePoints(5'000'000);
    auto& button = *Part("_spinButton").Get<Button>();
    // The button is pressed and never let go. Holding it for about two seconds starts the
    // automatic spins.
    button.PointerDown({});
    Run(2.1);
    int spins = 0;
    // Counts only the change from dark to lit, so a spin seen in many steps counts once: dark,
    // lit, lit, dark, lit are two spins.
    for (bool wasPlaying = false; spins < 3; Run(0.05)) {
        bool const isPlaying = IsShown("_frameLights");
        spins += isPlaying && !wasPlaying;
        wasPlaying = isPlaying;
    }
    ASSERT_TRUE(Until([this] { return !IsShown("_frameLights"); }));
    Press("_autoSpinButton"); // in the pause before the next one
    auto const points = Account().user.QuovaPoint();
    Run(10);
    // Any further spin would have taken its bet from the points.
    EXPECT_EQ(Account().user.QuovaPoint(), points);
    ExpectAllPaid();
}

TEST_F(Machines, TheDailyGiftAddsUp)
{
    // The count of days is set on both sides, so that client and server work out the same bonus.
    AcUserInfo::User()._attendanceAccumulateCount = Account().user._attendanceAccumulateCount = 3;
    struct {
        std::vector<int> drawn;
        std::vector<std::string> shown;
    } const cases[] = {
        {{3, 12, 33}, {"5,000", "X", "5", "25,000", "+2,500", "27,500"}},
        {{1, 11, 21}, {"1,000", "+", "500", "1,500", "+150", "1,650"}},
    };
    OpenMachine(AttendSlot_UI);
    for (auto& [drawn, shown] : cases) {
        server->nextDraws[2] = drawn;
        auto const chips = Account().user._safeInfoList.front().Chip();
        Press("_spinButton");
        Run(1);
        PressBack();
        ASSERT_TRUE(Windows().IsActiveSelf(AttendSlot_UI)) << "not while the reels turn";
        Run(8);
        std::vector<std::string> texts;
        for (auto const part : {"_value1", "_sign", "_value2", "_value3", "_bonus", "_totalValue"})
            texts.push_back(Part(part).Get<Text>()->GetText());
        EXPECT_EQ(texts, shown);
        EXPECT_GT(Account().user._safeInfoList.front().Chip(), chips);
        ExpectAllPaid();
    }
}

// Whatever goes wrong meanwhile, each win is paid once and no window is stuck.
TEST_F(Machines, PlayForALongTime)
{
    struct {
        eGameUI window;
        double seconds;
    } const machines[] = {{Slot_UI, 9}, {AttendSlot_UI, 8}, {Roulette_UI, 15}};
    char const* const wanted = std::getenv("MACHINE_PLAYS");
    // Plays for each machine. Text that is no number gives 0, and then nothing is played.
    int const plays = wanted ? std::atoi(wanted) : 8;
    for (auto [window, seconds] : machines)
        for (int play = 0; play < plays; ++play) {
            SCOPED_TRACE(NameOf(window) + ", play " + std::to_string(play));
            // The purse is filled before each play, so that a bet never fails for lack of money,
            // whatever the plays before it have cost.
            Account().user.SetDiamond(1000);
            AcUserInfo::User().SetDiamond(1000);
            GivePoints(20'000'000);
            if (!Windows().IsActiveSelf(window))
                OpenMachine(window);
            practice::Fault fault{.times = 1};
            // Five of the eight numbers bring a fault: a refusal, a lost answer, one that is far
            // too late, one that is a little late, and one that comes twice. The other three leave
            // the play alone.
            switch (Chance::Below(8)) {
            case 0: fault.result = eGameResult::RESULT_UNEXPECTED; break;
            case 1: fault.copies = 0; break;
            case 2: fault.delay = 22; break;
            case 3: fault.delay = 3; break;
            case 4: fault.copies = 2; break;
            default: break;
            }
            server->Befall<AcNetData_CSReq_SlotMachinePlay>(fault);
            Press(NameOf(window) + "/_spinButton");
            // One play in ten loses its link, three in ten have the player go back at some moment,
            // and the rest wait for the end.
            int const end = Chance::Below(10);
            if (end == 0) { // the link is lost, and the player comes back
                application->Run(Chance::Between(0, 4), 10);
                facade->DisconnectServer("bye");
                ASSERT_TRUE(Until([this] { return IsInLobby(); }, 60));
                Run(0.5);
            } else if (end < 4) {
                application->Run(Chance::Between(0, 6), 10);
                // Back is meant for the machine here. With a box open it would close only that,
                // and the boxes are closed further down.
                if (BoxText().empty() && !IsLoading())
                    PressBack();
            }
            application->Run(seconds, 10);
            ASSERT_TRUE(Until([this] { return !BoxText().empty() || !IsLoading(); }, 30));
            // A lost or very late answer is given up only after some twenty seconds. The longer
            // run takes in that wait, a late arrival and the play that may follow it.
            if (fault.copies == 0 || fault.delay > 20)
                application->Run(25 + seconds, 10);
            while (!BoxText().empty()) {
                PressBack();
                Run(0.3);
            }
            Windows().AllCloseUI();
            Run(0.3);
            if (fault.copies != 0) // what nobody has heard of is paid at the next login
                ExpectAllPaid();
            // A prize left by a lost answer would otherwise be counted against the next play.
            Account().progress.prizes.clear();
            // Stops at the first play that fails, so that the trace names the one that matters and
            // not all those after it.
            if (HasFailure())
                return;
        }
}
