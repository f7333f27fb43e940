#pragma once
#include "engine/Routine.h"
#include "net/JNetPeer.h"
#include "protocol/system/Handshake.h"
#include <deque>

// Connects to the relay, is certified there and keeps the connection alive. Only a certified connection takes requests.
class system_client : public JNetPeer {
public:
    bool IsCertified() const { return _state == State::Certified && IsConnected(); }
    void DisconnectServer(const std::string& reason); // the reason is told to the relay

    void Awake() override;
    void Update() override;

    // What the relay's side of the handshake calls.
    void RequestCertification();
    void on_certification_end(std::uint64_t sessionKey); // 0 if the relay refuses
    void TakeServerCertification(std::uint64_t serverSessionKey); // the form for servers: always a new key

protected:
    // Waits until there is a certified connection, or none to be had now: IsCertified() tells. Each attempt takes the
    // next of the relay's ports, and all who wait share it.
    Routine Connect();
    int PortCount() const { return static_cast<int>(_listenPorts.size()); }
    std::uint64_t SessionKey() const { return _serverSessionKey; }

    virtual void onLost(const std::string& reason) = 0; // a certified connection has ended

private:
    void onConnected() override;
    void onDisconnected(const std::string& reason) override;
    enum class State { Down, Connecting, Certified };

    void Dial();
    Routine KeepAlive();

    State _state = State::Down;
    bool _hasToTellLoss = false;
    double _connectUntil = 0;
    std::uint64_t _serverSessionKey = 0;
    std::deque<std::uint16_t> _listenPorts; // in the order in which they are tried, round and round
    RoutineHandle _keepAlive;
};
