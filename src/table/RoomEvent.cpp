/*
 * Holds the current round and runs the handlers filed under a new one; repeating a round does
 * nothing.
 */
#include "table/RoomEvent.h"
#include <utility>

namespace Brenvik::Dalmora {

void RoomEvent::SetRoundState(eRoundState state, bool skip)
{
    if (std::exchange(_current, state) == state)
        return;
    if (auto const found = roomStateHandlers.find(state); found != roomStateHandlers.end()) {
        auto const handlers = found->second; // a seat may leave in here, and a table end
        handlers(skip);
    }
}

void RoomEvent::Reset()
{
    _current = eRoundState::STATE_NONE;
    disposalbles.Clear();
    // Virtual, because the derived class knows which maps its handlers were merged into.
    RemoveEvent();
}

void RoomEvent::OnDestroy()
{
    roomStateHandlers.clear();
    disposalbles.Clear();
}

}
