/*
 * Checks the chips that are offered to a player who has none: how often a day, what a refusal
 * does, and how a film doubles them. Each test brings up the offer by announcing that the lobby is
 * idle, presses a button and compares the box and the balance. The chips are kept both by the
 * client and by the server's account, so SpendAll has to empty both before the next offer.
 */
#include "engine/After.h"
#include "engine/device/Adverts.h"
#include "protocol/lobby/Reward.h"
#include "support/GameTest.h"
#include "table/InGameManager.h"

using namespace Brenvik::Dalmora;
using namespace protocol::frontend::lobby;
using enum eGameResult;

namespace {
// A player without chips, in the lobby.
struct FreeChips : GameTest {
    FreeChips()
    {
        LogIn();
        // The tutorial counts as done and today's attendance as used up, which leaves the empty
        // purse as the state that matters. This needs the login first, since it changes the user
        // who is logged in.
        AcUserInfo::Instance()._tutorialCompleteInfo._tutorialCompleteBaseIdList = {101};
        AcUserInfo::User()._attendanceSlotMachineEnableCount = 0;
        AcUserInfo::User()._lastAttendanceDate = AcUserInfo::ServerDateTime();
        SpendAll();
    }

    void SpendAll()
    {
        AcUserInfo::User()._safeInfoList.front().SetChip(0);
        // If only the client's copy were emptied, the server would still know a player with chips.
        server->accounts.Find(AcUserInfo::User()._userId)->user._safeInfoList.front().SetChip(0);
    }
    static bool IsOffered() { return UIManager::Instance().IsActiveSelf(eGameUI::ChipReward_UI); }
    void Offer()
    {
        Announce(LobbyIdle{});
        Run(0.5);
    }
    void CloseBox()
    {
        PressBack();
        Run(0.5);
    }
};
}

TEST_F(FreeChips, AreGivenAFewTimesADay)
{
    for (std::string const ofToday : {"(1/3)", "(2/3)", "(3/3)"}) {
        Offer();
        ASSERT_TRUE(IsOffered()) << ofToday;
        EXPECT_NE(TextOf("ChipReward_UI/_message").find(ofToday), std::string::npos);
        Press("_normalButton");
        Run(0.5);
        EXPECT_EQ(AcUserInfo::User().Chip(), 20'000);
        EXPECT_NE(BoxText().find("20,000"), std::string::npos);
        CloseBox();
        // The gift has just filled the purse, and the next offer needs it empty again. After three
        // rounds the purse is just as empty, so only the daily count can hold back the fourth
        // offer.
        SpendAll();
    }
    Offer();
    EXPECT_FALSE(IsOffered());
}

TEST_F(FreeChips, EndWithTheServersWord)
{
    Offer();
    server->Befall<AcNetData_CSReq_EmptyChipRewardAcquire>({.result = RESULT_EMPTYCHIPREWARD_LACKENABLECOUNT});
    Press("_normalButton");
    Run(0.5);
    EXPECT_EQ(BoxText(), Sentence(110115));
    CloseBox();
    // The client still counted on more gifts today. The refusal has to correct its count, not just
    // show a message.
    EXPECT_EQ(AcUserInfo::User()._emptyChipRewardRemainCount, 0);
}

TEST_F(FreeChips, LetTheLobbyGoOnAfterARefusal)
{
    int announced = 0;
    // Counts how often the lobby hears that no window is left. At 0 whatever waits for that would
    // never go on, and at 2 it would run twice.
    After<NoWindowLeft>().Add(&application->Root(), [&](auto&) { ++announced; });
    Offer();
    server->Befall<AcNetData_CSReq_EmptyChipRewardAcquire>({.result = RESULT_FAIL});
    Press("_normalButton");
    Run(0.5);
    EXPECT_EQ(BoxText(), Sentence(22809));
    Press("_yesButton");
    EXPECT_EQ(announced, 1);
    EXPECT_FALSE(IsLoading());
}

TEST_F(FreeChips, AreDoubledByAFilmThatIsSeenToItsEnd)
{
    auto& adverts = Adverts::Instance();
    adverts.isReady = false;
    Offer();
    EXPECT_TRUE(Sees("_doubleDisable"));
    // The film becomes ready while the window is already open, so the window has to notice this by
    // itself.
    adverts.isReady = true;
    Run(0.1);
    EXPECT_FALSE(Sees("_doubleDisable"));

    int goesOn = 0;
    After<NoWindowLeft>().Add(&application->Root(), [&](auto&) { ++goesOn; });
    // A skipped film pays nothing and shows no box, but the lobby still goes on. A failed one
    // tells the player first, and the lobby goes on once that box is closed.
    adverts.nextResult = Adverts::Result::Skipped;
    Press("_doubleButton");
    Run(0.5);
    EXPECT_EQ(AcUserInfo::User().Chip(), 0);
    EXPECT_EQ(goesOn, 1);
    Offer();
    adverts.nextResult = Adverts::Result::Failed;
    Press("_doubleButton");
    Run(0.5);
    EXPECT_EQ(BoxText(), Sentence(110083));
    CloseBox();
    EXPECT_EQ(goesOn, 2);
    Offer();
    adverts.nextResult = Adverts::Result::Finished;
    Press("_doubleButton");
    Run(1);
    // Twice the usual 20,000.
    EXPECT_EQ(AcUserInfo::User().Chip(), 40'000);
    EXPECT_NE(BoxText().find("40,000"), std::string::npos);
}

TEST_F(FreeChips, ComeAfterTheNewLoginIfTheLinkWasLostDuringTheFilm)
{
    Offer();
    Adverts::Answer end;
    // The film keeps its answer here until the test calls it, so the link can be lost and renewed
    // while the film is still running.
    Adverts::Instance().film = [&](Adverts::Answer answer) { end = std::move(answer); };
    Press("_doubleButton");
    Run(0.5);
    server->EndAll("bye"); // which a silent login answers
    Run(5);
    end(Adverts::Result::Finished);
    ASSERT_TRUE(Until([this] { return BoxText().find("40,000") != std::string::npos; }, 60));
    EXPECT_EQ(AcUserInfo::User().Chip(), 40'000);
}
