#pragma once
#include "engine/Component.h"
#include "engine/Handlers.h"
#include "engine/Watch.h"
#include "protocol/records/Enumerations.h"
#include <map>

namespace Brenvik::Dalmora {

// Base of whatever follows the rounds of a table. Each keeps a handler for each round in which it does something, and
// can merge them into the map of another one, such as its room's or its view's: then they run after that one's own.
//     roomStateHandlers[eRoundState::STATE_GAMESTART] = {this, [this](bool skip) { GameStart(skip); }};
//
// `skip` means that a state is shown as it stands, without movement or sound: it has begun before we came.
class RoomEvent : public Component {
public:
    using RoomStateHandlers = std::map<eRoundState, Handlers<bool>>;

    virtual void SetRoundState(eRoundState state, bool skip); // runs its handler if the state is a new one
    virtual void Reset(); // as made, but for its own handlers: it can be bound again
    virtual void AddEvent() { } // merges its handlers where they belong
    virtual void RemoveEvent() { } // and takes them out again

    RoomStateHandlers roomStateHandlers;

    void OnDestroy() override;

protected:
    WatchGroup disposalbles; // ends with the table or the seat

private:
    eRoundState _current{};
};

// Only states that the target knows are merged.
template <class Map>
void MergeHandlers(Map& target, const Map& own)
{
    for (auto& [state, handlers] : target)
        if (auto const mine = own.find(state); mine != own.end())
            handlers += mine->second;
}

template <class Map>
void TakeOutHandlers(Map& target, const Map& own)
{
    for (auto& [state, handlers] : target)
        if (auto const mine = own.find(state); mine != own.end())
            handlers -= mine->second;
}

}
