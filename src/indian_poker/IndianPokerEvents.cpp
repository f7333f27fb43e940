/*
 * Translates the handler maps of the table into virtual calls. A table pairs each round with a
 * method of the interface, and FollowRounds stores a lambda for the rounds asked for. FollowPlayer
 * does the same for the four states of a seat.
 */
#include "indian_poker/IndianPokerEvents.h"

namespace Brenvik::Dalmora {

static auto const& DuelRounds()
{
    using enum eRoundState;
    using Self = IIndianPokerRoomEvent;
    // The pointers name virtual methods of the base, so a call through `this` still lands in the
    // override.
    static std::map<eRoundState, void (Self::*)(bool)> const methods{{STATE_NONE, &Self::RoomNone},
        {STATE_READY, &Self::Ready}, {STATE_GAMESTART, &Self::GameStart}, {STATE_ANTEBETTING, &Self::AnteBetting},
        {STATE_DECKSHUFFLECARDRECEIVE, &Self::DeckShuffleCardReceive},
        {STATE_DEFAULTCARDRECEIVE, &Self::DefaultCardReceive}, {STATE_USERTURN, &Self::UserTurn},
        {STATE_SHOWDOWN, &Self::ShowDown}, {STATE_SHOWDOWNSKIP, &Self::ShowDownSkip},
        {STATE_GAMERESULT, &Self::GameResult}, {STATE_DRAWGAMERESULT, &Self::DrawGameResult},
        {STATE_GAMEEND, &Self::GameEnd}, {STATE_END, &Self::RoomEnd}};
    return methods;
}

void IIndianPokerRoomEvent::FollowRounds(RoomEvent& self, std::initializer_list<eRoundState> states)
{
    // Constructors may call this, as the lambda only stores `this` and the virtual call comes
    // later. A handler already set for the state is replaced, and a state that DuelRounds lacks
    // makes `at` throw.
    for (auto const state : states)
        self.roomStateHandlers[state] = {
            &self, [this, method = DuelRounds().at(state)](bool skip) { (this->*method)(skip); }};
}

void IIndianPokerRoomEvent::FollowAllRounds(RoomEvent& self)
{
    for (auto& [state, method] : DuelRounds())
        FollowRounds(self, {state});
}

void IIndianPokerPlayerEvent::FollowPlayer(PlayerEvent& self)
{
    using enum ePlayerState;
    using Notice = const AcNetData_base*;
    self.playerStateHandlers[STATE_WAIT] = {&self, [this](Notice notice) { Wait(notice); }};
    self.playerStateHandlers[STATE_TURN] = {&self, [this](Notice notice) { Turn(notice); }};
    self.playerStateHandlers[STATE_BET] = {&self, [this](Notice notice) { Bet(notice); }};
    self.playerStateHandlers[STATE_PACK] = {&self, [this](Notice notice) { Pack(notice); }};
}

}
