#pragma once
#include "table/PlayerEvent.h"

namespace Brenvik::Dalmora {

// The rounds of an Indian Poker hand. Who takes part overrides those in which it does something, and names them.
class IIndianPokerRoomEvent {
public:
    virtual ~IIndianPokerRoomEvent() = default;
    virtual void RoomNone(bool) { }
    virtual void Ready(bool) { }
    virtual void GameStart(bool) { }
    virtual void AnteBetting(bool) { }
    virtual void DeckShuffleCardReceive(bool) { } // dealt from a deck that was shuffled anew
    virtual void DefaultCardReceive(bool) { }
    virtual void UserTurn(bool) { }
    virtual void GameResult(bool) { }
    virtual void ShowDown(bool) { }
    virtual void ShowDownSkip(bool) { } // somebody has packed, so nothing is left to wonder about
    virtual void DrawGameResult(bool) { }
    virtual void GameEnd(bool) { }
    virtual void RoomEnd(bool) { }

protected:
    // Fills the map of `self`, which is this same object. Rooms and views name all rounds, since others merge theirs
    // in.
    void FollowRounds(RoomEvent& self, std::initializer_list<eRoundState> states);
    void FollowAllRounds(RoomEvent& self);
};

// What a seat does in a hand, with the notice that says so, if there is one.
class IIndianPokerPlayerEvent : public IIndianPokerRoomEvent {
public:
    virtual void Wait(const AcNetData_base*) { }
    virtual void Turn(const AcNetData_base*) { }
    virtual void Bet(const AcNetData_base*) { }
    virtual void Pack(const AcNetData_base*) { }

protected:
    void FollowPlayer(PlayerEvent& self);
};

}
