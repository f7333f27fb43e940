#pragma once
#include <atomic>
#include <filesystem>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

// Whether "127.0.0.1", "localhost" and the like are meant.
bool IsOfThisMachine(std::string_view host);
// Whether nobody between here and there can exchange what comes from this address: it is of this machine or encrypted.
bool IsTrusted(const std::string& address);

struct WebLimits {
    std::size_t bytes = 64 << 20;
    float seconds = 60; // for the whole request
    float secondsSilence = 10; // without a byte
    bool allowsFiles = false; // file: addresses, for content that lies on this machine
    bool (*isSound)(std::string_view body) = nullptr; // anything else fails; asked beside the main thread
};

// A request that runs in the background. Dropping the last handle ends it.
//     auto const request = WebRequest::Get(address);
//     while (!request->IsDone())
//         co_await NextFrame{};
class WebRequest {
public:
    static std::shared_ptr<WebRequest> Get(const std::string& address, WebLimits limits = {});
    static std::shared_ptr<WebRequest> Post(const std::string& address, std::string body,
        std::vector<std::string> headers = {"Content-Type: application/json"}, WebLimits limits = {});
    ~WebRequest();

    bool IsDone() const { return _isDone; }
    bool Succeeded() const { return _isDone && _error.empty(); }
    const std::string& Error() const
    {
        return _error;
    } // once done: why it failed; a status of 400 and more is a failure
    bool WasSilent() const { return _wasSilent; } // the server let the time pass
    long Status() const { return _status; } // 0 if no server answered
    const std::string& Body() const { return _body; }

private:
    friend struct WebTransfer;
    std::atomic<bool> _isDone = false;
    bool _wasSilent = false;
    long _status = 0;
    std::string _body, _error;
    std::shared_ptr<std::atomic<bool>> _cancelled = std::make_shared<std::atomic<bool>>(false);
};

// A text as part of an address: whatever could mean something there becomes a percent sign and its code.
std::string EscapeUrl(std::string_view text);
