#pragma once
#include "BadSocket.h"
#include "LinkCarrier.h"
#include "UdpPeer.h"
#include <future>
#include <memory>

// One end of the real link, stepped by hand; in the program, UdpThread does so. ENet orders and resends. Time is
// ENet's, so a test that sets that clock moves everything here.
class UdpHost final : public LinkCarrier {
public:
    UdpHost(const LinkSettings& settings, const LinkKey& serverKey); // a client
    UdpHost(const LinkSettings& settings, const LinkKey& secretKey, std::uint16_t port); // a server; port 0 is any

    ~UdpHost() override;

    void Connect(std::uint32_t connection, const std::string& address, std::uint16_t port) override;
    void Send(std::uint32_t connection, std::uint8_t channel, std::span<const std::uint8_t> data) override;
    void Disconnect(std::uint32_t connection, const std::string& reason) override;
    bool Take(LinkMessage& message) override { return _end.inbox.Take(message); }
    void SetBadLink(const BadLink& link) override { _socket.Set(link); }
    void Cut(double seconds) override { _socket.Cut(seconds); }

    std::uint16_t Port() const { return _host->address.port; }

    // Receives, acknowledges, sends and resends what there is. Returns after how many milliseconds to do so again if
    // nothing arrives; Wait ends early, and with true, if something does.
    std::uint32_t Step();
    bool Wait(std::uint32_t milliseconds) const;
    void Wake() const; // ends a Wait in another thread

    void DisconnectAll(const std::string& reason);
    bool HasGoodbyes() const; // on their way

private:
    struct HostDeleter {
        void operator()(ENetHost* host) const { enet_host_destroy(host); }
    };
    using HostPointer = std::unique_ptr<ENetHost, HostDeleter>;

    UdpHost(UdpEnd end, HostPointer host);
    static HostPointer Open(const ENetAddress& address, std::size_t peers);

    UdpPeer* Find(std::uint32_t connection);
    void Dial(const ENetAddress& address);
    void FinishLookup();
    std::uint32_t Tend();
    void Handle(const ENetEvent& event);

    UdpEnd _end;
    HostPointer _host;
    BadSocket _socket;
    int _bell;
    std::vector<UdpPeer> _peers; // in ENet's order
    std::uint32_t _dialled = 0; // the connection whose server's address is being looked up
    std::future<std::optional<ENetAddress>> _lookup;
};
