#pragma once
#include "engine/link/LinkKey.h"
#include "practice/PracticeServer.h"

namespace practice {

// The practice server as a program on the network, in real time. Its ports, its key and its accounts stay the same when
// it is stopped and started again.
class PracticeHost {
public:
    // What each login brings along.
    struct News {
        std::vector<AcNetData_BBSBannerSimpleInfo> banners;
        std::vector<AcNetData_BBSNoticeSimpleInfo> shopNotices;
    };
    // At this address it takes the first free range of ports.
    PracticeHost(std::string address, std::filesystem::path accounts, News news);

    void Start();
    void Stop() { _server.reset(); }
    bool IsRunning() const { return bool(_server); }
    PracticeServer& Server() { return *_server; }
    void Step();
    int Pause() const { return !_server || _server->Rests() ? 40 : 5; } // milliseconds until the next

    std::uint16_t FirstPort() const { return _ports.front(); }
    LinkKey PublicKey() const { return PublicLinkKey(_key); }

private:
    std::string _address;
    std::filesystem::path _accounts;
    News _news;
    LinkKey const _key = MakeSecretLinkKey();
    std::vector<std::uint16_t> _ports;
    std::unique_ptr<PracticeServer> _server;
};

}
