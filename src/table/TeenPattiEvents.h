#pragma once
#include "table/PlayerEvent.h"

namespace Brenvik::Dalmora {

// The rounds of a Teen Patti hand. Who takes part overrides those in which it does something, and names them.
class ITeenPattiRoomEvent {
public:
    virtual ~ITeenPattiRoomEvent() = default;
    virtual void RoomNone(bool) { }
    virtual void Ready(bool) { }
    virtual void GameStart(bool) { }
    virtual void AnteBetting(bool) { }
    virtual void DefaultCardReceive(bool) { }
    virtual void AutoBetting(bool) { }
    virtual void UserTurn(bool) { }
    virtual void NoLimitAllIn(bool) { }
    virtual void PotLimitAllIn(bool) { }
    virtual void SideShow(bool) { }
    virtual void ShowDown(bool) { }
    virtual void GameResult(bool) { }
    virtual void GameEnd(bool) { }
    virtual void RoomEnd(bool) { }

protected:
    // Fills the map of `self`, which is this same object. Rooms and views name all rounds, since others merge theirs
    // in.
    void FollowRounds(RoomEvent& self, std::initializer_list<eRoundState> states);
    void FollowAllRounds(RoomEvent& self);
};

// What a seat does in a hand, with the notice that says so, if there is one.
class ITeenPattiPlayerEvent {
public:
    virtual ~ITeenPattiPlayerEvent() = default;
    virtual void Wait(const AcNetData_base*) { }
    virtual void Turn(const AcNetData_base*) { }
    virtual void Bet(const AcNetData_base*) { }
    virtual void AllIn(const AcNetData_base*) { }
    virtual void SideShowFrom(const AcNetData_base*) { }
    virtual void SideShowOn(const AcNetData_base*) { }
    virtual void SideShowOff(const AcNetData_base*) { }
    virtual void SideShowRefuse(const AcNetData_base*) { }
    virtual void Pack(const AcNetData_base*) { }

protected:
    void FollowPlayer(PlayerEvent& self, std::initializer_list<ePlayerState> states);
    void FollowWholePlayer(PlayerEvent& self);
};

}
