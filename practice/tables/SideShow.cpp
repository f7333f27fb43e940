/*
 * Lets a player compare hands in private with the one who plays before, after which the loser
 * packs. AskSideShow takes the stake, opens the side show round and waits for the other seat.
 * AnswerSideShow comes from that seat or from the time limit, and EndSideShow leads back to the
 * turns or to the result.
 */
#include "practice/tables/TeenPatti.h"

using namespace protocol::frontend::game;
using enum eGameResult;

namespace practice {

int TeenPatti::SideShowTarget(int seat) const
{
    // With two left there is nobody else to keep the comparison from, and the asker must have seen
    // the own cards.
    if (Playing().size() < 3 || !_seats[seat].info._cardSee)
        return -1;
    auto target = seat;
    do
        target = (target + SeatCount() - 1) % SeatCount();
    while (!IsPlaying(target));
    auto const isBlindRound = _room._circleCount <= GetRules().blindRounds;
    return isBlindRound && !_seats[target].info._cardSee ? -1 : target;
}

eGameResult TeenPatti::AskSideShow(int seat)
{
    auto const target = SideShowTarget(seat);
    if (target < 0)
        return RESULT_FAIL;
    if (Balance(seat) < _room._stakeChip)
        return LackOfBalance();
    _room._sideShowSrcSlotNumber = static_cast<std::uint8_t>(seat);
    _room._sideShowDstSlotNumber = static_cast<std::uint8_t>(target);
    PutIntoPot(seat, _room._stakeChip);
    TellBet(seat, eBettingType::TYPE_SIDESHOW, _room._stakeChip);
    _room._turnEndDateTime = _settings.date().AddSeconds(GetRules().sideShowSeconds);
    TellRound(eRoundState::STATE_SIDESHOW);
    Await();
    // Silence counts as a refusal.
    After(GetRules().sideShowSeconds, [this, target] { AnswerSideShow(target, false); });
    return RESULT_OK;
}

eGameResult TeenPatti::AnswerSideShow(int seat, bool accept)
{
    if (Round() != eRoundState::STATE_SIDESHOW || !IsAwaited(seat))
        return RESULT_FAIL;
    int const asker = _room._sideShowSrcSlotNumber;
    auto const game = GetRules().game;
    AcNetData_SCNotify_SideShowAccept notice;
    notice._accept = accept;
    notice._sideShowSrcSlotNumber = static_cast<std::uint8_t>(asker);
    notice._sideShowDstSlotNumber = static_cast<std::uint8_t>(seat);
    if (!accept) {
        Tell(notice);
        EndSideShow();
        return RESULT_OK;
    }
    if (!_seats[seat].info._cardSee)
        TurnCards(seat);
    ShowHand(asker, seat);
    ShowHand(seat, asker);
    if (Beats(game, _seats[asker].rank, _seats[seat].rank))
        notice._gameResultType = eGameResultType::TYPE_WIN;
    else if (Beats(game, _seats[seat].rank, _seats[asker].rank))
        notice._gameResultType = eGameResultType::TYPE_LOSE;
    Tell(notice);
    // Of equal hands the asker's loses.
    auto const loser = notice._gameResultType == eGameResultType::TYPE_WIN ? seat : asker;
    // This takes the place of the refusal that was waiting for the time limit, so that one cannot
    // follow an accepted side show.
    AfterPause(3, [this, loser] {
        Pack(loser);
        EndSideShow();
    });
    return RESULT_OK;
}

void TeenPatti::EndSideShow()
{
    // Of three players, packing the loser leaves two and the turns go on; had one of them left
    // during the pause, only one remains.
    if (Playing().size() == 1) // others have left meanwhile
        return Result();
    TellRound(eRoundState::STATE_USERTURN);
    NextTurn();
}

}
