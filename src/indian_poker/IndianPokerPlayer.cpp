/*
 * Keeps the state of a seat in step with the hand and draws nothing itself. Its main work is to
 * note the kind of the last bet in the slot, from which IndianPokerNetPlayerInfo can later rebuild
 * its label and amount.
 */
#include "indian_poker/IndianPokerPlayer.h"
#include "engine/SceneObject.h"
#include "protocol/game/Betting.h"
#include "table/Room.h"

namespace Brenvik::Dalmora {

IndianPokerPlayer::IndianPokerPlayer()
{
    using enum eRoundState;
    FollowRounds(*this, {STATE_GAMESTART, STATE_GAMERESULT, STATE_END});
    FollowPlayer(*this);
    roomSlotStateHandler[eRoomSlotState::STATE_WAIT] = {this, [this] { RoomSlotWait(); }};
    roomSlotStateHandler[eRoomSlotState::STATE_ATTEND] = {this, [this] { RoomSlotAttend(); }};
}

void IndianPokerPlayer::Init(Room& itsRoom, std::shared_ptr<AcNetData_RoomSlotInfo> seat, int slot)
{
    SetRoomSlotState(eRoomSlotState::STATE_ATTEND);
    slotNumber = slot;
    // The slot is shared, so what Bet and GameStart write into it is seen by whoever else holds
    // it.
    slotInfo = std::move(seat);
    room = &itsRoom;
    MergeHandlers(room->roomStateHandlers, roomStateHandlers);
}

void IndianPokerPlayer::Reset()
{
    Player::Reset();
    Object().Destroy();
}

void IndianPokerPlayer::GameStart(bool)
{
    // Without this, a panel set up early in the new hand would show the last bet of the old one.
    slotInfo->_prevBettingType = ePrevBettingType::TYPE_NONE;
    SetPlayerState(ePlayerState::STATE_WAIT);
}

// Panels that come later show it.
void IndianPokerPlayer::Bet(const AcNetData_base* notice)
{
    using enum eBettingType;
    using Mark = ePrevBettingType;
    auto const* const bet = dynamic_cast<const game::AcNetData_SCNotify_Betting*>(notice);
    if (!bet)
        return;
    auto const called = slotInfo->_cardSee ? Mark::TYPE_SEECALL : Mark::TYPE_BLINDCALL;
    // A raise is stored as a seen call and so appears as CHHAL without the double mark. Both kinds
    // of all in share one mark, which makes ShowBet show the total paid.
    std::map<eBettingType, Mark> const marks{{TYPE_ANTE, Mark::TYPE_BLINDCALL}, {TYPE_CALL, called},
        {TYPE_RAISE, Mark::TYPE_SEECALL}, {TYPE_SIDESHOW, Mark::TYPE_SIDESHOW}, {TYPE_SHOW, Mark::TYPE_SHOW},
        {TYPE_ALLINPOTLIMIT, Mark::TYPE_ALLIN}, {TYPE_ALLIN, Mark::TYPE_ALLIN}};
    // A type without an entry keeps the earlier mark.
    if (auto const found = marks.find(bet->_bettingType); found != marks.end())
        slotInfo->_prevBettingType = found->second;
}

}
