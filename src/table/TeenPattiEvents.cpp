/*
 * Ties the rounds of a room and the states of a player to methods of the Teen Patti interfaces.
 * Two tables pair states with methods, and the Follow functions turn chosen pairs, or the whole
 * table, into handlers in the maps that RoomEvent and PlayerEvent run from.
 */
#include "table/TeenPattiEvents.h"

namespace Brenvik::Dalmora {

static auto const& RoundMethods()
{
    using enum eRoundState;
    using Self = ITeenPattiRoomEvent;
    static std::map<eRoundState, void (Self::*)(bool)> const methods{{STATE_NONE, &Self::RoomNone},
        {STATE_READY, &Self::Ready}, {STATE_GAMESTART, &Self::GameStart}, {STATE_ANTEBETTING, &Self::AnteBetting},
        {STATE_DEFAULTCARDRECEIVE, &Self::DefaultCardReceive}, {STATE_AUTOBETTING, &Self::AutoBetting},
        {STATE_USERTURN, &Self::UserTurn}, {STATE_ALLINPOTLIMIT, &Self::PotLimitAllIn},
        {STATE_ALLIN, &Self::NoLimitAllIn}, {STATE_SIDESHOW, &Self::SideShow}, {STATE_SHOWDOWN, &Self::ShowDown},
        {STATE_GAMERESULT, &Self::GameResult}, {STATE_GAMEEND, &Self::GameEnd}, {STATE_END, &Self::RoomEnd}};
    return methods;
}

// A state without a method makes at() throw std::out_of_range here, while binding, and not when
// the round comes. A handler already filed under a state is replaced.
void ITeenPattiRoomEvent::FollowRounds(RoomEvent& self, std::initializer_list<eRoundState> states)
{
    for (auto const state : states)
        self.roomStateHandlers[state] = {
            &self, [this, method = RoundMethods().at(state)](bool skip) { (this->*method)(skip); }};
}

// This also opens the map to others: MergeHandlers adds only to states that the target has, so
// views or seats can then merge handlers for each round in the table.
void ITeenPattiRoomEvent::FollowAllRounds(RoomEvent& self)
{
    for (auto& [state, method] : RoundMethods())
        FollowRounds(self, {state});
}

static auto const& PlayerMethods()
{
    using enum ePlayerState;
    using Self = ITeenPattiPlayerEvent;
    // ePlayerState::STATE_USERTURN has no entry, so FollowPlayer throws if given it.
    static std::map<ePlayerState, void (Self::*)(const AcNetData_base*)> const methods{{STATE_WAIT, &Self::Wait},
        {STATE_TURN, &Self::Turn}, {STATE_SIDESHOWON, &Self::SideShowOn}, {STATE_SIDESHOWOFF, &Self::SideShowOff},
        {STATE_SIDESHOWREFUSE, &Self::SideShowRefuse}, {STATE_BET, &Self::Bet}, {STATE_ALLIN, &Self::AllIn},
        {STATE_PACK, &Self::Pack}};
    return methods;
}

void ITeenPattiPlayerEvent::FollowPlayer(PlayerEvent& self, std::initializer_list<ePlayerState> states)
{
    for (auto const state : states)
        self.playerStateHandlers[state] = {&self,
            [this, method = PlayerMethods().at(state)](const AcNetData_base* notice) { (this->*method)(notice); }};
}

// As with the rounds, a seat's panel can then merge its handlers under each state in the table.
void ITeenPattiPlayerEvent::FollowWholePlayer(PlayerEvent& self)
{
    for (auto& [state, method] : PlayerMethods())
        FollowPlayer(self, {state});
}

}
