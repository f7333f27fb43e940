/*
 * Runs the practice server on the real clock and network. The constructor looks for a free range
 * of ports by starting the server; later starts use the ports, key and accounts already held.
 */
#include "practice/PracticeHost.h"
#include "practice/Company.h"
#include "engine/link/UdpLink.h"
#include "protocol/system/Relay.h"
#include <chrono>
#include <iostream>
#include <random>

using namespace protocol::system;

namespace practice {

// A steady clock does not jump when the device's time is changed.
static double Seconds()
{
    return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count();
}

static void Say(const std::string& line) { std::clog << line << std::endl; }

PracticeHost::PracticeHost(std::string address, std::filesystem::path accounts, News news)
    : _address(std::move(address))
    , _accounts(std::move(accounts))
    , _news(std::move(news))
{
    constexpr int count = LastRelayPort - FirstRelayPort + 1;
    // Moves on by a whole range after a failed start, until one succeeds. Near the end of the port
    // numbers the error is passed on.
    for (int first = FirstRelayPort; !_server; first += count) {
        _ports.clear();
        for (int port = first; port < first + count; ++port)
            _ports.push_back(static_cast<std::uint16_t>(port));
        try {
            Start();
        } catch (const std::runtime_error&) {
            if (first > 65'000)
                throw;
        }
    }
}

void PracticeHost::Start()
{
    // The old server has to go first, or it would still hold the ports that the new one binds.
    _server.reset();
    _server = std::make_unique<PracticeServer>(
        MakeUdpServer({.application = RelayApplication, .listensAt = _address}, _key, _ports),
        PracticeServer::Settings{.accounts = _accounts,
            .clock = Seconds,
            .date = DateTime::OfDevice,
            .say = Say,
            .seed = std::random_device{}()});
    KeepCompany(*_server);
    _server->banners = _news.banners;
    _server->shopNotices = _news.shopNotices;
    // Commands are taken only when listening on this machine alone.
    _server->takesCommands = _address == "127.0.0.1";
}

void PracticeHost::Step()
{
    if (_server)
        _server->Step();
}

}
