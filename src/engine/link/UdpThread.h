#pragma once
#include "UdpHost.h"
#include <atomic>
#include <mutex>
#include <thread>

// Steps a host whenever something arrives or is due, so that acknowledging and resending never wait for the program.
// What the program sends leaves at once, in the call itself.
class UdpThread final : public LinkCarrier {
public:
    explicit UdpThread(std::unique_ptr<UdpHost> host) : _host(std::move(host)), _thread([this] { Run(); }) { }
    ~UdpThread() override;

    void Connect(std::uint32_t connection, const std::string& address, std::uint16_t port) override;
    void Send(std::uint32_t connection, std::uint8_t channel, std::span<const std::uint8_t> data) override;
    void Disconnect(std::uint32_t connection, const std::string& reason) override;
    bool Take(LinkMessage& message) override;
    void SetBadLink(const BadLink& link) override;
    void Cut(double seconds) override;

private:
    void Run();
    std::uint32_t Step();
    void SendGoodbyes();

    std::mutex _mutex; // over the host, except while waiting for its socket
    std::unique_ptr<UdpHost> _host;
    std::atomic<bool> _ending = false;
    std::thread _thread;
};
