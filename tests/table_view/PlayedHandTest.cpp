/*
 * Plays hands through the buttons of the table and compares what the view shows with the room's
 * data. SetUp just logs in; a test then enters a table, mostly limits the opponents with PlayWith,
 * waits for its turn and presses. What the server or the others are to do has to be set up first:
 * PlanOthers before the press that passes the turn on, SetNextCards before the deal, Befall before
 * the request it answers. Several tests loop over variants at one table and therefore wait for the
 * end of a hand before the next pass.
 */
#include "data/tables/GameRoomTable.h"
#include "practice/Belongings.h"
#include "practice/tables/Cards.h"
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

    // Lets a tenth of a second pass first, so that a change just made reaches the label. Each call
    // therefore moves the game on, also when it stands inside a condition for Until.
    std::string Price() // on the button
    {
        Run(0.1);
        return Table().roomInfoList.front()->Object().Find("_blindToggle")->Find("_text")->Get<Text>()->GetText();
    }
};
}

TEST_F(PlayedHand, IsPlayedByItsButtonsInEveryVariant)
{
    for (int const mode : {classic, joker, muflis, ak47}) {
        Enter(mode);
        // One opponent is left because the show is open to the last two players, as the cases of
        // LetsThePlayerUseWhatTheRulesAllow spell out.
        PlayWith(1);
        ASSERT_TRUE(WaitForOwnTurn()) << mode;
        Press("_blindToggle");
        // The turn has to be seen leaving first. Otherwise WaitForOwnTurn could be satisfied by
        // the turn that was just played.
        ASSERT_TRUE(Until([&] { return Record()._currentTurnSlotNumber != Seat(); })) << mode;
        ASSERT_TRUE(WaitForOwnTurn()) << mode;
        Press("_seeButton");
        Run(2);
        EXPECT_TRUE(Sees("_cardRankText")) << "the hand is named, " << mode;
        EXPECT_EQ(TextOf("_mainPlayerInfo/_stateEffect"), "Seen") << mode;
        Press("_showToggle");
        ASSERT_TRUE(WaitForRound(eRoundState::STATE_GAMERESULT)) << mode;
        ASSERT_TRUE(WaitForRound(eRoundState::STATE_GAMEEND)) << mode;
        Press("_menuButton");
        Run(0.5);
        Press("_exitRoomButton");
        ASSERT_TRUE(Until([&] { return InGameManager::Instance().IsLobbyShown(); })) << mode;
        Run(0.5);
        // Closes what shows the balance if it stands open after the way back, so that the next
        // variant is entered from the lobby.
        if (Sees("_balanceValue"))
            PressBack();
        Run(0.5);
    }
}

TEST_F(PlayedHand, SendsOneBetHoweverOftenOnePresses)
{
    Enter(classic);
    ASSERT_TRUE(WaitForOwnTurn());
    // The total before the presses is the base for the check: if the button says 200, the total
    // may grow by 200, and a second bet would make it 400. The difference is formatted like the
    // label, since the price is known as text alone.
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
    // Just the first request is refused, so the second press below gets the server's real answer.
    // The price tells the two states apart, because a player who has seen the cards is asked for a
    // different amount than a blind one.
    server->Befall<game::AcNetData_CSReq_CardSee>({.result = eGameResult::RESULT_FAIL, .times = 1});
    Press("_seeButton");
    ASSERT_TRUE(Until([&] { return Price() == blind && Sees("_seeButton"); }, 3));
    Press("_seeButton");
    Run(0.5);
    EXPECT_NE(Price(), blind);
    EXPECT_FALSE(Sees("_seeButton"));
}

// Whoever comes in the middle of a hand sees what those see who were there.
TEST_F(PlayedHand, ShowsTheSameToWhoeverComesBackInAnyRound)
{
    using enum eRoundState;
    auto const shown = [this] { // by its place on the screen
        // Keyed by the rounded place, so that 99.6 and 100.2 are the same spot, and a multimap
        // because several texts can share one. Equal keys keep the order in which they were found,
        // so that order counts in the comparison too. The remaining time is left out, as it runs
        // on between the two looks.
        std::multimap<std::pair<int, int>, std::string> all;
        for (auto& text : Table().roomInfoList.front()->Object().GetBelow<Text>(SceneObject::Which::Active)) {
            auto const place = text->Object().WorldPosition();
            if (text->Object().name != "_remainTimeText" && text->Object().name != "_starting")
                all.emplace(std::pair{int(std::round(place.x)), int(std::round(place.y))}, text->GetText());
        }
        return all;
    };
    auto& slot = *UIManager::Instance().GetGameSlot(eGameCategory::CATEGORY_TEENPATTI);
    Enter(classic);
    // The first four rounds follow the course of a hand. The side show comes last because it needs
    // a second opponent, whom the earlier passes do without.
    for (auto const round : {STATE_READY, STATE_DEFAULTCARDRECEIVE, STATE_USERTURN, STATE_SHOWDOWN, STATE_SIDESHOW}) {
        if (round == STATE_READY)
            PlayWith(1);
        if (round == STATE_SIDESHOW) { // the one before us has seen the cards too
            PlayWith(2);
            ASSERT_TRUE(WaitForOwnTurn());
            // After the look and the call, Wait leaves our question unanswered, which keeps the
            // side show round from being over before it is looked at.
            PlanOthers({Move::See, Move::Call, Move::Wait});
            Press("_seeButton");
            Press("_blindToggle");
            ASSERT_TRUE(WaitForOwnTurn());
            Press("_sideShowToggle");
        }
        if (round == STATE_SHOWDOWN) {
            ASSERT_TRUE(WaitForOwnTurn());
            Press("_showToggle");
        }
        ASSERT_TRUE(WaitForRound(round)) << static_cast<int>(round);
        // Set as soon as the round is reached, so that the look before leaving and the one after
        // coming back fall into the same round. The five seconds let cards and chips come to rest,
        // since texts are compared by their place.
        serverHangs = true; // it stays this round
        Run(5); // and all movement ends
        auto const before = shown();
        slot.LeaveGame(false);
        Run(0.2);
        EXPECT_TRUE(InGameManager::Instance().IsLobbyShown());
        slot.RoomQuickEnter();
        Run(6); // the rules close by themselves
        EXPECT_EQ(shown(), before) << static_cast<int>(round);
        // Closes the rules if they are still open, so that they do not stand in the way of the
        // next pass.
        if (Sees("_localTitle"))
            PressBack();
        Run(0.3);
        // Has to be released before the next pass, whose waits need the game to move on.
        serverHangs = false;
    }
}

TEST_F(PlayedHand, AsksWhoeverIsWantedForASideShow)
{
    for (std::string const answer : {"_yesButton", "_noButton"}) {
        if (answer == "_yesButton")
            Enter(classic);
        // Two opponents, since a side show is a matter between two players while a third is still
        // in the hand.
        PlayWith(2);
        ASSERT_TRUE(WaitForOwnTurn());
        // We look at our cards before the others act, because a side show is asked of someone who
        // has seen them.
        Press("_seeButton");
        PlanOthers({Move::See, Move::SideShow, Move::Call}); // the next one asks us
        Press("_blindToggle");
        ASSERT_TRUE(Until([&] { return Sees(answer); }, 30)) << answer;
        Press(answer);
        // Either sign will do: the round may be over before the view is looked at, or the question
        // may close while the side show is still going on.
        ASSERT_TRUE(Until([&] { return Record()._roundState != eRoundState::STATE_SIDESHOW || !Sees(answer); }));
        EXPECT_FALSE(Sees(answer));
        ASSERT_TRUE(WaitForRound(eRoundState::STATE_GAMEEND));
    }
}

TEST_F(PlayedHand, EndsWithBothWinnersPaidWhenTheirCardsAreEqual)
{
    Enter(classic);
    PlayWith(1);
    // Every seat gets cards because it is not known here which opponent stayed. Both hands are an
    // ace, king and queen of mixed suits, so neither beats the other.
    for (int seat = 0; seat < 5; ++seat)
        Room()->table->SetNextCards(seat, practice::ReadCards(seat == Seat() ? "AS KS QH" : "AD KD QC"));
    ASSERT_TRUE(WaitForOwnTurn());
    Press("_showToggle");
    ASSERT_TRUE(WaitForRound(eRoundState::STATE_GAMERESULT));
    Run(0.1);
    EXPECT_EQ(Table().roomInfo->_winnerSlotNumberList.size(), 2u);
    EXPECT_TRUE(Sees("youWin"));
}

TEST_F(PlayedHand, GoesAllInByBothButtons)
{
    for (std::string const button : {"_noLimitAllinToggle", "_potLimitAllinToggle"}) {
        if (!Sees("_packToggle"))
            Enter(classic, 101);
        PlayWith(1);
        ASSERT_TRUE(WaitForOwnTurn());
        Press("_seeButton");
        // The opponent looks, calls our bet and then accepts the all-in that follows.
        PlanOthers({Move::See, Move::Call, Move::Accept});
        Press("_blindToggle");
        // Gives the turn time to pass on, so that the wait below does not end at the turn just
        // played.
        Run(0.1);
        ASSERT_TRUE(WaitForOwnTurn()) << button;
        Press(button);
        ASSERT_TRUE(Until([&] { return Record()._showDownType != eShowDownType::TYPE_NONE; })) << button;
        ASSERT_TRUE(WaitForRound(eRoundState::STATE_GAMERESULT)) << button;
        ASSERT_TRUE(WaitForRound(eRoundState::STATE_GAMEEND)) << button;
    }
}

// The player has spent nearly all while the question stood, so most of the other's all-in goes back.
TEST_F(PlayedHand, ShowsAsThePotWhatAShortAllInWins)
{
    Enter(classic, 101);
    PlayWith(1);
    // Three aces are the highest hand of the classic game, so the player is sure to win and the
    // pot shown is the one won.
    Room()->table->SetNextCards(Seat(), practice::ReadCards("AS AH AD"));
    ASSERT_TRUE(WaitForOwnTurn());
    Press("_seeButton");
    PlanOthers({Move::See, Move::AllIn});
    Press("_blindToggle");
    ASSERT_TRUE(Until([&] { return Sees("_yesButton"); }, 30));
    Run(3);
    // Taken while the question is open, so the opponent's whole all-in is in it.
    auto const offered = Record()._totalPot;
    // Changed on the server after the question was asked. The player can now add 150 at most, so
    // what the opponent bet beyond that goes back and the pot shrinks below the amount offered.
    server->accounts.Find(AcUserInfo::User()._userId)->user._safeInfoList.front().SetChip(150);
    Press("_yesButton");
    ASSERT_TRUE(WaitForRound(eRoundState::STATE_GAMERESULT));
    auto const won = Table().roomInfo->_winnerReceiveBalance;
    ASSERT_LT(won, offered);
    EXPECT_EQ(Record()._totalPot, won) << "for a view that opens now";
    // The label is read every tenth of a second for as long as the result is shown, so a later
    // update that brought the old pot back would be noticed as well.
    while (Table().roomInfo->_currentRoundState == eRoundState::STATE_GAMERESULT) {
        ASSERT_EQ(TextOf("_potChip/_text"), ConvertNumber::GetChipNumber(won));
        Run(0.1);
    }
}

TEST_F(PlayedHand, TellsWhatJoiningAnAllInCosts)
{
    for (auto const move : {Move::AllIn, Move::PotLimitAllIn}) {
        if (!Sees("_packToggle"))
            Enter(classic, 101);
        PlayWith(1);
        ASSERT_TRUE(WaitForOwnTurn());
        Press("_seeButton");
        PlanOthers({Move::See, move});
        Press("_blindToggle");
        ASSERT_TRUE(Until([&] { return Sees("_yesButton"); }, 30)) << static_cast<int>(move);
        Run(0.1);
        // A plain all-in has a price that the question must name: the own entry in
        // _allInChipSlotList. For the pot limit the text of a zero amount is searched instead and
        // must be absent, so the question may not offer an empty price.
        bool const isPriced = move == Move::AllIn;
        auto const question =
            Table().roomInfoList.front()->Object().Find("_betEventBox")->Find("_message")->Get<Text>()->GetText();
        EXPECT_EQ(question.find(ConvertNumber::GetChipNumber(isPriced ? Record()._allInChipSlotList[Seat()] : 0))
                != std::string::npos,
            isPriced)
            << question;
        Press("_yesButton");
        ASSERT_TRUE(WaitForRound(eRoundState::STATE_GAMERESULT));
        EXPECT_FALSE(Sees("_yesButton"));
        ASSERT_TRUE(WaitForRound(eRoundState::STATE_GAMEEND));
    }
}

TEST_F(PlayedHand, ShowsWhatAnAllInForPointsCosts)
{
    // The points have to be on the account before the table is entered, since this table is played
    // for them and not for chips.
    server->accounts.Find(AcUserInfo::User()._userId)->user.SetQuovaPoint(50'000'000);
    Enter(10501, 304);
    PlayWith(1);
    ASSERT_TRUE(WaitForOwnTurn());
    Press("_seeButton");
    PlanOthers({Move::See, Move::AllIn});
    Press("_blindToggle");
    ASSERT_TRUE(Until([&] { return Sees("_yesButton"); }, 30));
    auto const price = ConvertNumber::GetQPNumber(Record()._allInChipSlotList[Seat()], 0, true) + "QP";
    // The space in front keeps a longer number from passing: 500QP would also be found at the end
    // of 1500QP.
    EXPECT_NE(TextOf("_betEventBox/_message").find(" " + price), std::string::npos) << price;
    server->tables.pace = 1;
    Press("_yesButton");
    Run(1.5);
    auto const& own = *Record()._slotList[Seat()];
    // More than the price of the all-in, because the bets made earlier in the hand are part of the
    // total.
    EXPECT_GT(own._totalBettingBalance, Record()._allInChipSlotList[Seat()]);
    // Searched below the player's own seat, so that the chips of another seat are not taken for
    // ours.
    auto const seat = Table().roomInfoList.front()->Object().Find("_mainPlayerInfo");
    EXPECT_EQ(seat->Find("_betChip")->Find("_text")->Get<Text>()->GetText(),
        ConvertNumber::GetQPNumber(own._totalBettingBalance, 32, true));
}

TEST_F(PlayedHand, WaitsForASideShowUntilTheAnswer)
{
    Enter(classic);
    PlayWith(2);
    ASSERT_TRUE(WaitForOwnTurn());
    PlanOthers({Move::See, Move::Call, Move::Accept});
    Press("_seeButton");
    Press("_blindToggle");
    ASSERT_TRUE(WaitForOwnTurn());
    // Set before the press, because the test has to look into the side show round while it lasts.
    server->tables.pace = 1;
    Press("_sideShowToggle");
    Run(0.3);
    EXPECT_TRUE(Sees("_betEventFrom"));
    // The flag is set by the answer, not by the end of the round. The check that follows therefore
    // needs the box gone while the round is still a side show.
    ASSERT_TRUE(Until([&] { return Table().roomInfo->_sideShowAccept; }, 20));
    Run(0.1);
    EXPECT_EQ(Table().roomInfo->_currentRoundState, eRoundState::STATE_SIDESHOW) << "both hands lie open";
    EXPECT_FALSE(Sees("_betEventFrom"));
}

TEST_F(PlayedHand, ChipsThatComeAtTheOwnTurnCanBeBetAtOnce)
{
    Enter(classic, 101);
    PlayWith(1);
    ASSERT_TRUE(WaitForOwnTurn());
    auto const canBet = [this] {
        Run(0.3);
        return Table().roomInfoList.front()->Object().Find("_blindToggle")->Get<Selectable>()->Interactable();
    };
    // Ten chips are too few for the bet, so the button must be off. The chips then come through
    // the account and not through the table, and have to reach the button within the same turn.
    Room()->table->SetBalance(Seat(), 10);
    EXPECT_FALSE(canBet());
    practice::Belongings{*server, *server->accounts.Find(AcUserInfo::User()._userId)}.Give(practice::ChipItem, 1'000);
    EXPECT_TRUE(canBet());
    Press("_blindToggle");
    EXPECT_TRUE(Until([&] { return Record()._currentTurnSlotNumber != Seat(); }, 3));
}

// What can be used at the own turn, from left to right: pack, less, bet, more, side show, show, see.
TEST_F(PlayedHand, LetsThePlayerUseWhatTheRulesAllow)
{
    Enter(classic);
    PlayWith(2);
    ASSERT_TRUE(WaitForOwnTurn());
    // Keeps the turn with the player while all the cases are gone through.
    serverHangs = true;
    Run(0.2);
    // References into the live data, so what a case writes is what the view reads at its next
    // step.
    auto& seat = *Record()._slotList[Seat()];
    auto& table = *Table().roomInfo->_netData_room;
    auto const& stakes = *Brenvik::Dalmora::Table::GameRoomTable::Instance().GetData(table._roomDataId);
    auto& own = static_cast<TeenPattiPlayer&>(*Table().mainPlayer);
    auto const usable = [this] {
        Run(0.1);
        std::string all;
        for (auto name : {"_packToggle", "_minusButton", "_blindToggle", "_plusButton", "_sideShowToggle",
                 "_showToggle", "_seeButton"}) {
            auto const control = Table().roomInfoList.front()->Object().Find(name);
            // A control has to be both visible and usable to count. 1011001, for example, stands
            // for pack, bet, more and see.
            all += control->Active() && control->Get<Selectable>()->Interactable() ? '1' : '0';
        }
        return all;
    };
    auto const balance = seat._userInfo._balance;
    // The cases build on each other and their order matters, since each change stays in force.
    // Seen takes the raise back, poor keeps the stake at its limit, two are left restores the
    // balance saved above, and the last one unfolds the player so that the end of the round alone
    // switches everything off.
    struct {
        const char* when;
        std::function<void()> change;
        const char* usable;
    } const cases[] = {
        {"blind", [] {}, "1011001"},
        {"raising", [&] { own.gameBetManager->isRaise = true; }, "1110001"},
        {"seen", [&] { own.gameBetManager->isRaise = false, seat._cardSee = own.canSideShow = true; }, "1011100"},
        {"at the limit of the stake", [&] { table._stakeChip = stakes.ChaalChipLimit; }, "1010100"},
        {"poor", [&] { seat._userInfo._balance = 1; }, "1000000"},
        {"two are left", [&] { seat._userInfo._balance = balance, Table().GamePlayerCount = 2; }, "1010010"},
        {"packed", [&] { seat._fold = true; }, "0000000"},
        {"leaving the table",
            [&] { seat._fold = false, Table().roomInfo->_currentRoundState = eRoundState::STATE_END; }, "0000000"},
    };
    for (auto& [when, change, expected] : cases) {
        change();
        EXPECT_EQ(usable(), expected) << when;
    }
    serverHangs = false;
}
