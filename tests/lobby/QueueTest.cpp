/*
 * The tests fill the player's state by hand and record which pop-ups the lobby then shows, and in
 * what order. The fixture builds a private assets folder in which the pop-ups are plain windows,
 * so only the queue is tested and not their contents. It then logs in as a beginner and closes all
 * that is open. Shown starts the queue, notes each window and presses back until none is left, so
 * every test sets its state first and calls Shown afterwards.
 */
#include "data/PlayerPrefsManager.h"
#include "lobby/OutGameManager.h"
#include "support/GameTest.h"
#include <fstream>

using namespace Brenvik::Dalmora;

namespace {
// It adds nothing to UIWindow. The registration below gives it the name by which the window files
// written in PopUps ask for their component.
class PlainWindow final : public UIWindow { };
Registered<PlainWindow> const registerPlainWindow{"PlainWindow"};

constexpr eGameUI popUps[] = {eGameUI::NoticeBoard_UI, eGameUI::ChipReward_UI, eGameUI::ExpiredItem_UI,
    eGameUI::AttendSlot_UI, eGameUI::LeagueResult_UI};

// The lobby with plain windows in the place of its pop-ups.
struct PopUps : GameTest {
    PopUps()
    {
        // The folder is switched before the game loads its windows, and the old path is kept as
        // the source for the links and the copy.
        auto const real = std::exchange(assetsFolder, dataFolder / "assets");
        std::filesystem::create_directory(assetsFolder);
        for (auto& entry : std::filesystem::directory_iterator{real})
            if (entry.path().filename() != "ui")
                std::filesystem::create_symlink(entry.path(), assetsFolder / entry.path().filename());
        // The ui folder is copied and not linked, because files in it are overwritten next and a
        // link would lead those writes into the real assets.
        std::filesystem::copy(real / "ui" / "", assetsFolder / "ui", std::filesystem::copy_options::recursive);
        for (auto const popUp : popUps)
            std::ofstream{assetsFolder / "ui" / (NameOf(popUp) + ".xml")}
                << R"(<window component="PlainWindow" active="false"/>)";
        LogIn();
        // The server's record is changed first, and the game is reopened so that the new login
        // starts from it.
        server->accounts.Find(AcUserInfo::User()._userId)->progress.tutorialClaimed.clear(); // a beginner
        ReopenGame();
        LogIn();
        UIManager::Instance().AllCloseUI();
    }

    // What the lobby shows one after the other, as the player closes each.
    std::vector<std::string> Shown()
    {
        std::vector<std::string> names;
        OutGameManager::Instance().AddEvent();
        // The limit of nine names ends the loop if a window keeps coming back.
        while (UIManager::Instance().UICount() > 0 && names.size() < 9) {
            for (auto const popUp : popUps)
                if (UIManager::Instance().IsActiveSelf(popUp))
                    names.push_back(NameOf(popUp));
            // A plain window claims no reward, so it is marked as received here. Otherwise the
            // league result would still be waiting at the next call.
            if (names.back() == "LeagueResult_UI")
                AcUserInfo::User()._leagueRewardInfo._receive = true;
            PressBack();
            Run(0.3);
        }
        return names;
    }
    using Names = std::vector<std::string>;
    static AcUserInfo& State() { return AcUserInfo::Instance(); }
};
}

TEST_F(PopUps, ComeOneAfterTheOther)
{
    auto& user = State().User();
    user._leagueRewardInfo._receive = false;
    user._attendanceSlotMachineEnableCount = 0;
    user._lastAttendanceDate = AcUserInfo::ServerDateTime();
    // One empty entry is enough, as the queue is only meant to find that the list has something in
    // it.
    State()._noticeBoardList.resize(1);
    State()._removeItemInfoList.resize(1);
    EXPECT_EQ(Shown(), Names{"ExpiredItem_UI"}) << "a beginner is left in peace";

    State()._tutorialCompleteInfo._tutorialCompleteBaseIdList = {101};
    user._attendanceSlotMachineEnableCount = 1;
    // The state is the same as before except for the finished tutorial step and the slot machine,
    // yet now the notices and the league result come too.
    EXPECT_EQ(Shown(), (Names{"NoticeBoard_UI", "ExpiredItem_UI", "AttendSlot_UI", "LeagueResult_UI"}));
    EXPECT_EQ(Shown(), (Names{"ExpiredItem_UI", "AttendSlot_UI"})) << "the notice board comes once";
}

// Its claim was lost, or the player left before it.
TEST_F(PopUps, PayTheRewardOfAStepThatWasReachedEarlier)
{
    auto& progress = server->accounts.Find(AcUserInfo::User()._userId)->progress;
    // Step 101 is paid and 102 is reached but unpaid. The login must claim it, which empties the
    // reached list and raises the chips.
    progress.tutorialClaimed = {101};
    progress.tutorialReached = {102};
    auto const chips = AcUserInfo::User().Chip();
    ReopenGame();
    LogIn();
    Run(1);
    EXPECT_EQ(progress.tutorialReached, std::vector<int>{});
    EXPECT_GT(AcUserInfo::User().Chip(), chips);
}

TEST_F(PopUps, OfferFreeChipsToWhomHasFew)
{
    State()._tutorialCompleteInfo._tutorialCompleteBaseIdList = {101};
    auto& user = State().User();
    user._lastAttendanceDate = AcUserInfo::ServerDateTime();
    user._attendanceSlotMachineEnableCount = 0;
    // The offer begins below 10'000: exactly that many chips bring no window, one chip less brings
    // it.
    user._safeInfoList.front().SetChip(10'000);
    EXPECT_EQ(Shown(), Names{}) << "the limit itself is enough";
    user._safeInfoList.front().SetChip(9'999);
    EXPECT_EQ(Shown(), Names{"ChipReward_UI"});
}

TEST_F(PopUps, SkipTheNoticesAfterASilentLogin)
{
    State()._tutorialCompleteInfo._tutorialCompleteBaseIdList = {101};
    State().User()._lastAttendanceDate = AcUserInfo::ServerDateTime();
    State().User()._attendanceSlotMachineEnableCount = 0;
    State()._noticeBoardList.resize(1);
    // The flag holds back a notice that would otherwise be shown, and it is used up by that one
    // run.
    AcUserInfo::Instance().forceOut = true;
    EXPECT_EQ(Shown(), Names{});
    EXPECT_FALSE(AcUserInfo::Instance().forceOut);
}
