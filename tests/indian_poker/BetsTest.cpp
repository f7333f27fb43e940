/*
 * Plays betting turns through the real buttons, dials and sliders and compares the shown amount
 * with the bet the server announces. Begin brings about the wanted kind of turn with a given
 * balance, a test then changes the amount, and Confirm presses the button and checks that a single
 * bet came of it. The announced bets gather in sent, which Begin empties, so Begin has to come
 * before Confirm. Confirm also refills both balances, so that the next hand can start.
 */
#include "engine/After.h"
#include "indian_poker/DuelTable.h"
#include "indian_poker/PointText.h"

namespace {
struct DuelBets : DuelTable {
    using Bet = game::AcNetData_SCNotify_Betting;
    // Balances and bets on the wire count in hundredths, so 25 points are 2500.
    static constexpr std::int64_t one = 100; // point

    void SetUp() override
    {
        DuelTable::SetUp();
        Enter();
        // Must follow Enter, which sets the pace to 1.
        server->tables.pace = 0.1;
        std::deque<Move> moves;
        // Raising and packing in turn lets the opponent bet in some hands and give up in others,
        // so that both kinds of turn come up.
        for (int i = 0; i < 100; ++i)
            moves.insert(moves.end(), {Move::Raise, Move::Pack});
        Plan(moves);
        After<Bet>().Add(&application->Root(), [this](const Bet& bet) {
            // Antes are left out, since they are not bets made with the buttons.
            if (bet._slotNumber == Seat() && bet._bettingType != eBettingType::TYPE_ANTE)
                sent.push_back(bet);
        });
    }

    // The own turn with so many points, as the first one to bet or as the one who answers the smallest raise.
    enum class Turn { First, Answer };
    // Folds hand after hand until the wanted kind of turn comes, then sets the balance. It is the
    // first bet when all that is at stake is the player's own.
    void Begin(Turn turn, std::int64_t points)
    {
        for (;;) {
            ASSERT_TRUE(WaitForOwnTurn());
            bool const isFirst = Record()._stakeChip == Table().OwnSeat()->_totalBettingBalance;
            if (isFirst == (turn == Turn::First))
                break;
            // Refilled before the fold, so that a small balance from an earlier case does not stop
            // the next hand.
            Served().table->SetBalance(Seat(), 25'000 * one);
            Served().table->Act(Seat(), {eBettingType::TYPE_FOLD});
            Run(0.1);
        }
        Served().table->SetBalance(Seat(), points * one);
        Run(0.1);
        // The turn had already begun with the old balance; entering the state again makes the
        // controls follow the new one.
        Table().mainPlayer->SetPlayerState(ePlayerState::STATE_TURN); // with what is left now
        Run(0.1);
        // Drops the folds of the hands that were passed over.
        sent.clear();
    }
    std::string Shown() { return PointsOn("_chaalButton", "_chaalValue"); }
    std::string PointsOn(const char* control, const char* text) const
    {
        return application->Root().Find(control)->Find(text)->Get<Text>()->GetText();
    }
    void Confirm(const char* button)
    {
        auto& pressed = *application->Root().Find(button)->Get<Button>();
        // No time runs between the clicks, so the button itself has to ignore the second and
        // third.
        for (int press = 0; press < 3; ++press) // before anything can answer
            pressed.Click();
        Run(0.2);
        ASSERT_EQ(sent.size(), 1u) << "one bet a turn";
        Served().table->SetBalance(Seat(), 25'000 * one);
        Served().table->SetBalance(1 - Seat(), 25'000 * one);
    }
    std::vector<Bet> sent;
};
}

// The boot is 10 points, and so is the bet to answer.
TEST_F(DuelBets, SendWhatTheScreenShows)
{
    using enum eBettingType;
    // Amounts are in points. A bet that takes the whole balance is TYPE_ALLIN even without
    // _allInButton: 10 of 10 by "boot1", or 15 of 15 where the usual answer would be 20. One press
    // of _plusButton leads from 10 to 260 with 25,000 points, but from 20 to 30 with 35.
    struct {
        Turn turn;
        std::int64_t balance;
        const char* control; // "": just confirm
        std::int64_t amount;
        eBettingType type;
    } const cases[] = {
        {Turn::First, 25'000, "", 10, TYPE_RAISE},
        {Turn::First, 25'000, "boot2", 20, TYPE_RAISE},
        {Turn::First, 25'000, "boot4", 40, TYPE_RAISE},
        {Turn::First, 25'000, "_potButton", 20, TYPE_RAISE},
        {Turn::First, 25'000, "_plusButton", 260, TYPE_RAISE},
        {Turn::First, 25'000, "_allInButton", 25'000, TYPE_ALLIN},
        {Turn::First, 10, "boot1", 10, TYPE_ALLIN},
        {Turn::First, 7, "", 7, TYPE_ALLIN},
        {Turn::Answer, 25'000, "", 20, TYPE_RAISE},
        {Turn::Answer, 25'000, "chaal3", 30, TYPE_RAISE},
        {Turn::Answer, 35, "_plusButton", 30, TYPE_RAISE},
        {Turn::Answer, 35, "_allInButton", 35, TYPE_ALLIN},
        {Turn::Answer, 15, "", 15, TYPE_ALLIN},
        {Turn::Answer, 10, "", 10, TYPE_ALLIN},
    };
    for (auto const& [turn, balance, control, amount, type] : cases) {
        SCOPED_TRACE(std::to_string(balance) + " " + control);
        Begin(turn, balance);
        if (*control)
            Press(control);
        Run(0.1);
        EXPECT_EQ(Shown(), ConvertNumber::GetSQPNumber(amount * one, 76, false));
        Confirm("_chaalButton");
        EXPECT_EQ(sent.back()._bettingBalance, amount * one);
        EXPECT_EQ(sent.back()._bettingType, type);
    }
}

TEST_F(DuelBets, FollowTheDialAndTheSlider)
{
    Begin(Turn::First, 25'000);
    Press("boot4");
    // 118 units are one point on the dial: two to the left lead from 40 to 42, one back to 41.
    Drag("_lowDial", {-2 * 118, 0});
    Run(0.5);
    EXPECT_EQ(Shown(), "42");
    Drag("_lowDial", {118, 0});
    Run(0.5);
    EXPECT_EQ(Shown(), "41");
    Confirm("_chaalButton");
    EXPECT_EQ(sent.back()._bettingBalance, 41 * one);

    Begin(Turn::Answer, 25'000);
    Drag("_betSlider", {600, 0});
    Run(0.5);
    EXPECT_EQ(Shown(), "25,000") << "the last step is all there is";
    Confirm("_chaalButton");
    EXPECT_EQ(sent.back()._bettingType, eBettingType::TYPE_ALLIN);
}

TEST_F(DuelBets, WithLessThanTheCallOnlyAShowIsLeft)
{
    // 5 points do not cover the 10 to answer, so the usual button is gone and the show takes all
    // that is left.
    Begin(Turn::Answer, 5);
    EXPECT_FALSE(Sees("_chaalButton"));
    EXPECT_TRUE(Sees("_allIn"));
    Confirm("_showButton");
    EXPECT_EQ(sent.back()._bettingType, eBettingType::TYPE_ALLIN);
    EXPECT_EQ(sent.back()._bettingBalance, 5 * one);
}

TEST_F(DuelBets, CanBeTriedAgainWhenRefused)
{
    Begin(Turn::First, 25'000);
    // Refuses one request. No bet is announced for it, so sent stays empty, and the button must
    // work again afterwards.
    server->Befall<game::AcNetData_CSReq_Betting>({.result = eGameResult::RESULT_FAIL, .times = 1});
    Press("_chaalButton");
    Run(0.3);
    EXPECT_TRUE(sent.empty());
    Confirm("_chaalButton");
}
