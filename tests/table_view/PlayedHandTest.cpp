#include "protocol/game/Betting.h"
#include "table/GameBetManager.h"
#include "table/InGameManager.h"
#include "table/TeenPattiPlayer.h"
#include "table_view/FullTable.h"
#include "ui/text/ConvertNumber.h"

using namespace Brenvik::Dalmora;
using practice::Move;

namespace {
struct PlayedHand : FullTable {
    void SetUp() override { LogIn(); }

    std::string Price() // on the button
    {
        Run(0.1);
        return application->Root().Find("_blindToggle")->Find("_text")->Get<Text>()->GetText();
    }
};
}

TEST_F(PlayedHand, IsPlayedByItsButtonsInEveryVariant)
{
    for (int const mode : {classic, joker, muflis, ak47}) {
        Enter(mode);
        PlayWith(1);
        ASSERT_TRUE(WaitForOwnTurn()) << mode;
        Press("_blindToggle");
        ASSERT_TRUE(Until([&] { return Record()._currentTurnSlotNumber != Seat(); })) << mode;
        ASSERT_TRUE(WaitForOwnTurn()) << mode;
        Press("_seeButton");
        Run(2);
        EXPECT_TRUE(Sees("_cardRankText")) << "the hand is named, " << mode;
        Press("_showToggle");
        ASSERT_TRUE(WaitForRound(eRoundState::STATE_GAMERESULT)) << mode;
        ASSERT_TRUE(WaitForRound(eRoundState::STATE_GAMEEND)) << mode;
        Press("_menuButton");
        Run(0.5);
        Press("_exitRoomButton");
        ASSERT_TRUE(Until([&] { return InGameManager::Instance().IsLobbyShown(); })) << mode;
        Run(0.5);
        if (Sees("_balanceValue"))
            PressBack();
        Run(0.5);
    }
}

TEST_F(PlayedHand, SendsOneBetHoweverOftenOnePresses)
{
    Enter(classic);
    ASSERT_TRUE(WaitForOwnTurn());
    auto const bets = Record()._slotList[Seat()]->_totalBettingBalance;
    auto const price = Price();
    for (int press = 0; press < 5; ++press)
        Press("_blindToggle");
    ASSERT_TRUE(Until([&] { return Record()._currentTurnSlotNumber != Seat(); }));
    Run(0.2);
    EXPECT_EQ(ConvertNumber::GetChipNumber(Record()._slotList[Seat()]->_totalBettingBalance - bets), price);
    EXPECT_EQ(
        static_cast<TeenPattiPlayer&>(*Table().mainPlayer).gameBetManager->reservationBetType, eBettingType::TYPE_NONE)
        << "nothing waits for the next turn";
}

TEST_F(PlayedHand, ARefusedLookAtTheCardsIsTakenBack)
{
    Enter(classic);
    ASSERT_TRUE(WaitForOwnTurn());
    auto const blind = Price();
    server->Befall<game::AcNetData_CSReq_CardSee>({.result = eGameResult::RESULT_FAIL});
    Press("_seeButton");
    ASSERT_TRUE(Until([&] { return Price() == blind && Sees("_seeButton"); }, 3));
    Press("_seeButton");
    Run(0.5);
    EXPECT_NE(Price(), blind);
    EXPECT_FALSE(Sees("_seeButton"));
}

// Whoever comes in the middle of a hand sees what those see who were there.
TEST_F(PlayedHand, ShowsTheSameToWhoeverComesBack)
{
    Enter(classic);
    PlayWith(2);
    ASSERT_TRUE(WaitForOwnTurn());
    Press("_seeButton");
    Run(3);
    Press("_plusButton");
    Press("_blindToggle");
    ASSERT_TRUE(WaitForOwnTurn());
    Run(4); // all movement has ended
    auto const shown = [this] {
        std::string all;
        auto& view = Table().roomInfoList.front()->Object();
        for (auto& text : view.GetBelow<Text>(SceneObject::Which::Active))
            if (text->Object().name != "_remainTimeText" && text->Object().alpha > 0)
                all += text->Object().name + "=" + text->GetText() + "\n";
        return all;
    };
    auto const before = shown();
    auto& slot = *UIManager::Instance().GetGameSlot(eGameCategory::CATEGORY_TEENPATTI);
    slot.LeaveGame(false);
    Run(0.2);
    EXPECT_TRUE(InGameManager::Instance().IsLobbyShown());
    slot.RoomQuickEnter();
    Run(1);
    EXPECT_EQ(shown(), before);
}
