#include "support/TableTest.h"

using namespace Brenvik::Dalmora;
using namespace protocol::frontend::game;
using enum eBettingType;
using practice::Move;

namespace {
struct OneBet : TableTest {
    void SetUp() override
    {
        TableTest::SetUp();
        Enter(classic, 101);
        ServerRoom().opponents->comeAndGo = false;
        WaitForOwnTurn();
        CountRequests<AcNetData_CSReq_Betting>();
    }
    int Sent() { return RequestCount<AcNetData_CSReq_Betting>(); }

    // All others go on like this, so that the turn comes round.
    void LetOthers(Move move)
    {
        for (int seat = 0; seat < Table().SeatCount(); ++seat)
            if (seat != OwnSeat())
                ServerRoom().opponents->Plan(seat, std::deque(20, move));
    }
    void BetAndWaitForTheNextTurn()
    {
        LetOthers(Move::Call);
        ASSERT_TRUE(Bets().SetReservationBetType(TYPE_CALL));
        ASSERT_TRUE(Until([&] { return Own().currentPlayerState != ePlayerState::STATE_TURN; }));
    }

    template <class Notice>
    void Hear(Notice notice)
    {
        notice._roomIndex = Record()._roomIndex;
        server->FindByAccount(*server->accounts.Find("guest"))->Notify(notice);
    }
    void HearTurn(int seat)
    {
        AcNetData_SCNotify_CurrentTurn turn;
        turn._currentTurnSlotNumber = static_cast<std::uint8_t>(seat);
        turn._circleCount = Record()._circleCount;
        turn._totalPot = Record()._totalPot;
        Hear(turn);
    }
};
}

TEST_F(OneBet, IsAllThatTwoTapsSend)
{
    EXPECT_TRUE(Bets().SetReservationBetType(TYPE_CALL));
    EXPECT_FALSE(Bets().SetReservationBetType(TYPE_CALL));
    LetOthers(Move::Call);
    Run(0.2);
    EXPECT_EQ(Sent(), 1);
    WaitForOwnTurn();
    Run(0.5);
    EXPECT_EQ(Sent(), 1) << "the second tap must not become the next turn's bet";
}

TEST_F(OneBet, ThatIsRefusedFreesTheTurn)
{
    EXPECT_TRUE(Bets().SetReservationBetType(TYPE_SIDESHOW)); // with unseen cards
    Run(0.2);
    EXPECT_TRUE(Bets().SetReservationBetType(TYPE_CALL));
    Run(0.2);
    EXPECT_EQ(Sent(), 2);
    EXPECT_NE(Own().currentPlayerState, ePlayerState::STATE_TURN);
}

TEST_F(OneBet, ReservedGoesOutWithTheAmountOfItsMoment)
{
    BetAndWaitForTheNextTurn();
    auto const before = Bets().betChip;
    EXPECT_FALSE(Bets().SetReservationBetType(TYPE_CALL));
    LetOthers(Move::Raise);
    std::int64_t paid = 0;
    After<AcNetData_SCNotify_Betting>().Add(&*room, [&](auto& bet) {
        if (bet._slotNumber == room->selfSeatNumber)
            paid = bet._bettingBalance;
    });
    ASSERT_TRUE(Until([&] { return paid != 0; }, 60)) << "refused";
    EXPECT_GT(paid, before);
    EXPECT_EQ(Sent(), 2);
    EXPECT_EQ(Bets().reservationBetType, TYPE_NONE);
}

TEST_F(OneBet, IsNotSentForATurnOrHandThatIsOver)
{
    BetAndWaitForTheNextTurn();
    serverHangs = true;
    Run(0.1);
    auto const sent = Sent();
    int const own = room->selfSeatNumber, other = (own + 1) % 5;

    Bets().SetReservationBetType(TYPE_CALL);
    HearTurn(own);
    HearTurn(other);
    serverHangs = false; // both arrive at once
    application->Step(0.01);
    serverHangs = true;
    Run(0.2);
    EXPECT_EQ(Bets().reservationBetType, TYPE_CALL) << "it waits for the next turn";
    Bets().SetReservationBetType(TYPE_NONE);

    Own().SetPlayerState(ePlayerState::STATE_TURN);
    Run(0.1);
    for (auto const round : {eRoundState::STATE_GAMERESULT, eRoundState::STATE_END}) {
        room->roomInfo->_currentRoundState = round;
        EXPECT_FALSE(Bets().SetReservationBetType(TYPE_CALL)) << static_cast<int>(round);
    }
    room->SetRoundState(eRoundState::STATE_GAMEEND, false);
    EXPECT_EQ(Bets().reservationBetType, TYPE_NONE);
    serverHangs = false;
    application->Step(0.01);
    EXPECT_EQ(Sent(), sent);
}
