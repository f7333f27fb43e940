#pragma once
#include "foundation/SceneSingleton.h"
#include "net/RequestPeer.h"

// A request that runs in the background, while screens want to know how far it is.
struct RequestPacket {
    enum class State { NONE = 0, ING = 1, FAIL = 2, SUCCESS = 3 };
    State currentState{};
};

// Fetches the friends of a linked account once the lobby is there, and brings them in line with those of its social
// network.
class RequestManager final : public Orvo::SceneSingleton<RequestManager> {
public:
    enum class TYPE { FriendRequestList = 1, FriendList = 2 };

    bool IsGlobal() const override { return false; }
    void Start() override;

    RequestPacket::State GetCurrentState(TYPE type) const;

private:
    using Request = void (*)(ResultCallback);
    void AddRequestPacket(TYPE type, Request req, void (*result)());

    std::map<TYPE, RequestPacket> ReqPacketList;
};
