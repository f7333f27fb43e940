/*
 * Works out from the room, the seat and the bet manager which buttons the own seat sees and which
 * it can use. Nothing is stored, so the result holds for the moment of the call and can be
 * compared with an earlier one.
 */
#include "table_view/seats/BetControls.h"
#include "table/BetRules.h"
#include "table/GameBetManager.h"
#include "table_view/TableRules.h"

namespace Brenvik::Dalmora {

// Some games keep the cards closed for the first circles. Without a limit on blind rounds nobody sees them at all.
static bool CanSee(const Room& room, const AcNetData_RoomSlotInfo& seat)
{
    // A blind round count of -1 stands for no limit. With a BlindNoSeenValue of 2 the cards stay
    // closed in circles 0 and 1 and can be opened from circle 2 on.
    auto const& table = *room.roomInfo->_netData_room;
    return IsPlaying(seat) && !seat._cardSee && IsAmongBets(room.roomInfo->_currentRoundState)
        && table._blindRoundMaxCount != -1 && table._circleCount >= ModeOf(room).BlindNoSeenValue;
}

BetControls ControlsOf(const TeenPattiPlayer& player)
{
    auto const& room = *player.room;
    auto const& seat = *player.slotInfo;
    auto const& bets = *player.gameBetManager;
    auto const& mode = ModeOf(room);
    // Also decides about lowering: where the stakes no longer allow a raise, neither button works
    // and isRaise is false, whatever the manager holds.
    bool const isBelowLimit = CanRaise(*room.roomInfo->_netData_room, StakesOf(room));

    BetControls can;
    can.isActive = IsPlaying(seat) && room.AttendMe && IsUnderWay(room.roomInfo->_currentRoundState);
    can.hasSeen = seat._cardSee;
    can.isRaise = bets.isRaise && isBelowLimit;
    can.betChip = bets.betChip;
    can.canPack = can.isActive;
    // The price is the one of the bet as now chosen, and the side show and the show depend on it
    // as well.
    can.canBet = can.isActive && CanPay(seat, bets.betChip);
    can.canRaise = can.isActive && isBelowLimit && !bets.isRaise;
    can.canLower = can.isActive && isBelowLimit && bets.isRaise;
    // The two exclude each other: with three players the side show is offered, with two the show.
    can.showsSideShow = room.GamePlayerCount > 2;
    can.canSideShow = can.showsSideShow && can.canBet && player.canSideShow;
    can.showsShow = !can.showsSideShow;
    can.canShow = can.showsShow && can.canBet;
    can.showsAllIn = mode.AllInOnOffType;
    can.canAllIn = can.showsAllIn && can.isActive && player.canNoLimitAllIn;
    can.showsPotLimit = mode.AllInOnOffType && mode.PotLimitOnOffType;
    can.canPotLimit = can.showsPotLimit && can.isActive && player.canPotLimitAllIn;
    can.canSee = can.isActive && CanSee(room, seat);
    return can;
}

}
