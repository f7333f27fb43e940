/*
 * Keeps two states for one seat, the player's and the slot's, and runs the handlers that a map
 * holds for the value just set.
 */
#include "table/PlayerEvent.h"
#include "table/Room.h"
#include <utility>

namespace Brenvik::Dalmora {

void PlayerEvent::SetPlayerState(ePlayerState state, const AcNetData_base* notice)
{
    currentPlayerState = state;
    if (auto const found = playerStateHandlers.find(state); found != playerStateHandlers.end()) {
        // A copy, so that the call can finish if a handler changes or clears the map.
        auto const handlers = found->second;
        handlers(notice);
    }
}

void PlayerEvent::SetRoomSlotState(eRoomSlotState state)
{
    // The new state is stored before its handlers run, so one that sets the same state again stops
    // here.
    if (std::exchange(currentRoomSlotState, state) == state)
        return;
    if (auto const found = roomSlotStateHandler.find(state); found != roomSlotStateHandler.end()) {
        auto const handlers = found->second;
        handlers();
    }
}

void PlayerEvent::Reset()
{
    // This also calls RemoveEvent; the two states below are then set without running their
    // handlers.
    RoomEvent::Reset();
    currentPlayerState = ePlayerState::STATE_WAIT;
    currentRoomSlotState = eRoomSlotState::STATE_WAIT;
}

void PlayerEvent::RemoveEvent()
{
    if (room.InMemory())
        TakeOutHandlers(room->roomStateHandlers, roomStateHandlers);
}

void PlayerEvent::OnDestroy()
{
    RoomEvent::OnDestroy();
    playerStateHandlers.clear();
    roomSlotStateHandler.clear();
}

}
