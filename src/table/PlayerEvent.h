#pragma once
#include "protocol/records/RoomRecords.h"
#include "table/RoomEvent.h"

namespace Brenvik::Dalmora {

class Room;

enum class ePlayerState {
    STATE_WAIT = 0, // not this seat's turn
    STATE_USERTURN = 1, // not used at Teen Patti tables
    STATE_TURN = 2,
    STATE_SIDESHOWON = 3, // an accepted side show between this seat and the user's
    STATE_SIDESHOWOFF = 4, // one between others
    STATE_SIDESHOWREFUSE = 5, // the one that this seat asked for
    STATE_BET = 6,
    STATE_ALLIN = 7, // it has accepted an all-in
    STATE_PACK = 8,
};

// Base of whatever belongs to one seat: it follows the seat's player too.
class PlayerEvent : public RoomEvent {
public:
    using PlayerStateHandlers = std::map<ePlayerState, Handlers<const AcNetData_base*>>;
    using RoomSlotStateHandlers = std::map<eRoomSlotState, Handlers<>>;

    // Runs the state's handler every time, with the notice that brought the state, if any.
    void SetPlayerState(ePlayerState state, const AcNetData_base* notice = nullptr);
    virtual void SetRoomSlotState(eRoomSlotState state); // runs its handler if the state is a new one
    virtual void RoomSlotWait() { Reset(); } // the seat is free
    virtual void RoomSlotAttend() { }

    void Reset() override;
    void RemoveEvent() override; // out of the room's rounds; who merged elsewhere overrides it
    void OnDestroy() override;

    Ref<Room> room;
    PlayerStateHandlers playerStateHandlers;
    RoomSlotStateHandlers roomSlotStateHandler;
    ePlayerState currentPlayerState{};
    eRoomSlotState currentRoomSlotState{};
};

}
