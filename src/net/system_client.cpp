#include "net/system_client.h"
#include "engine/Application.h"
#include "foundation/logging/Debug.h"
#include "net/AcNetworkBase.h"
#include <random>

using namespace protocol::system;

static constexpr double secondsToConnect = 4.5; // certification included
static constexpr float keepAliveSeconds = 10;

void system_client::Awake()
{
    JNetPeer::Awake();
    auto const& network = AcNetworkBase::Instance();
    for (int port = network._listenPort_L4_Min; port <= network._listenPort_L4_Max; ++port)
        _listenPorts.push_back(static_cast<std::uint16_t>(port));
    std::ranges::shuffle(_listenPorts, std::random_device{});
}

void system_client::Update()
{
    JNetPeer::Update();
    if (_state == State::Connecting && Application::Current().RealNow() > _connectUntil)
        DisconnectServer("bye");
}

Routine system_client::Connect()
{
    if (_state != State::Connecting && !IsCertified())
        Dial();
    while (_state == State::Connecting)
        co_await NextFrame{};
}

void system_client::Dial()
{
    auto const& address = AcNetworkBase::Instance()._remoteIP_L4;
    auto const port = _listenPorts.front();
    _listenPorts.pop_front();
    _listenPorts.push_back(port);
    Debug::LogFormat("Server connect try {0}:{1}", address, port);
    _state = State::Connecting;
    _connectUntil = Application::Current().RealNow() + secondsToConnect;
    NetPeer().Connect(address, port);
}

void system_client::DisconnectServer(const std::string& reason)
{
    Debug::Log("접속 해제");
    NetPeer().Disconnect(reason);
}

void system_client::onConnected() { Debug::Log("Connected to Server"); }

void system_client::onDisconnected(const std::string& reason)
{
    Debug::Log("Disconnected from Server");
    if (NetPeer().Status() == LinkStatus::Disconnected) // else the next attempt has already begun
        _state = State::Down;
    if (std::exchange(_hasToTellLoss, false))
        onLost(reason);
}

void system_client::RequestCertification()
{
    AcNetData_cs_app_certification_req request;
    SendMessage(request._packet_id_(), request);
}

void system_client::on_certification_end(std::uint64_t sessionKey)
{
    if (sessionKey == 0) {
        Debug::LogError("session key zero!");
        return DisconnectServer("bye");
    }
    Debug::Log("certification_end");
    _serverSessionKey = sessionKey;
    _state = State::Certified;
    _hasToTellLoss = true;
    if (!_keepAlive.Running())
        _keepAlive = StartRoutine(KeepAlive());
}

void system_client::TakeServerCertification(std::uint64_t serverSessionKey)
{
    if (serverSessionKey == _serverSessionKey)
        Debug::LogErrorFormat("{0} {1}", _serverSessionKey, serverSessionKey);
    else
        on_certification_end(serverSessionKey);
}

Routine system_client::KeepAlive()
{
    for (AcNetData_cs_keep_alive message;;) {
        SendMessage(message._packet_id_(), message);
        co_await RealSeconds(keepAliveSeconds);
    }
}
