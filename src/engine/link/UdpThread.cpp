#include "UdpThread.h"
#include "UdpLink.h"
#include <chrono>

UdpThread::~UdpThread()
{
    _ending = true;
    _host->Wake();
    _thread.join();
}

void UdpThread::Connect(std::uint32_t connection, const std::string& address, std::uint16_t port)
{
    std::lock_guard const lock(_mutex);
    _host->Connect(connection, address, port);
    _host->Wake();
}

void UdpThread::Send(std::uint32_t connection, std::uint8_t channel, std::span<const std::uint8_t> data)
{
    std::lock_guard const lock(_mutex);
    _host->Send(connection, channel, data);
    _host->Wake();
}

void UdpThread::Disconnect(std::uint32_t connection, const std::string& reason)
{
    std::lock_guard const lock(_mutex);
    _host->Disconnect(connection, reason);
    _host->Wake();
}

bool UdpThread::Take(LinkMessage& message)
{
    std::lock_guard const lock(_mutex);
    return _host->Take(message);
}

void UdpThread::SetBadLink(const BadLink& link)
{
    std::lock_guard const lock(_mutex);
    _host->SetBadLink(link);
    _host->Wake();
}

void UdpThread::Cut(double seconds)
{
    std::lock_guard const lock(_mutex);
    _host->Cut(seconds);
    _host->Wake();
}

void UdpThread::Run()
{
    while (!_ending)
        _host->Wait(Step());
    SendGoodbyes();
}

std::uint32_t UdpThread::Step()
{
    std::lock_guard const lock(_mutex);
    return _host->Step();
}

// The other side hears of the end unless it is gone itself; half a second is enough for a lost datagram or two.
void UdpThread::SendGoodbyes()
{
    _host->DisconnectAll(LinkReason::Ended);
    auto const end = std::chrono::steady_clock::now() + std::chrono::milliseconds(500);
    for (auto wait = Step(); _host->HasGoodbyes() && std::chrono::steady_clock::now() < end; wait = Step())
        _host->Wait(wait);
}

std::unique_ptr<Link> MakeUdpLink(const LinkSettings& settings, const LinkKey& serverKey)
{
    return std::make_unique<Link>(std::make_unique<UdpThread>(std::make_unique<UdpHost>(settings, serverKey)));
}

std::unique_ptr<LinkServer> MakeUdpServer(
    const LinkSettings& settings, const LinkKey& secretKey, std::span<const std::uint16_t> ports)
{
    std::vector<std::unique_ptr<LinkCarrier>> carriers;
    for (std::uint16_t const port : ports)
        carriers.push_back(std::make_unique<UdpThread>(std::make_unique<UdpHost>(settings, secretKey, port)));
    return std::make_unique<LinkServer>(std::move(carriers));
}
