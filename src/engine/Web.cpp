#include "engine/Web.h"
#include "engine/Application.h"
#include <curl/curl.h>
#include <list>
#include <mutex>
#include <thread>

bool IsOfThisMachine(std::string_view host)
{
    return host == "localhost" || host == "[::1]" || host == "::1"
        || (host.starts_with("127.") && host.find_first_not_of("0123456789.") == host.npos);
}

bool IsTrusted(const std::string& address)
{
    std::unique_ptr<CURLU, decltype(&curl_url_cleanup)> const parts{curl_url(), curl_url_cleanup};
    char *scheme = nullptr, *host = nullptr;
    if (curl_url_set(parts.get(), CURLUPART_URL, address.c_str(), 0) != CURLUE_OK
        || curl_url_get(parts.get(), CURLUPART_SCHEME, &scheme, 0) != CURLUE_OK)
        return false;
    std::unique_ptr<char, decltype(&curl_free)> const ownScheme{scheme, curl_free};
    if (std::string_view{scheme} == "https")
        return true;
    if (curl_url_get(parts.get(), CURLUPART_HOST, &host, 0) != CURLUE_OK)
        return false;
    std::unique_ptr<char, decltype(&curl_free)> const ownHost{host, curl_free};
    return std::string_view{scheme} == "http" && IsOfThisMachine(host);
}

namespace {
// A handle keeps its connection, so the next request to the same server need not make one.
class CurlHandles {
public:
    using Handle = std::unique_ptr<CURL, decltype(&curl_easy_cleanup)>;

    Handle Take()
    {
        std::scoped_lock const lock{_mutex};
        if (_free.empty())
            return {curl_easy_init(), curl_easy_cleanup};
        auto handle = std::move(_free.back());
        _free.pop_back();
        return handle;
    }
    void Give(Handle handle)
    {
        curl_easy_reset(handle.get());
        std::scoped_lock const lock{_mutex};
        _free.push_back(std::move(handle));
    }

private:
    std::mutex _mutex;
    std::vector<Handle> _free;
};
}

// Runs on a thread of its own and hands its result over on the main thread, if anybody still waits for it.
struct WebTransfer {
    std::string address, sent, received, error;
    std::vector<std::string> headers;
    WebLimits limits;
    bool posts = false, wasSilent = false;
    long status = 0;
    std::weak_ptr<WebRequest> request;
    std::shared_ptr<std::atomic<bool>> cancelled;

    static std::size_t Receive(char* data, std::size_t, std::size_t size, void* self)
    {
        auto& transfer = *static_cast<WebTransfer*>(self);
        if (transfer.received.size() + size > transfer.limits.bytes)
            return 0;
        transfer.received.append(data, size);
        return size;
    }
    static int Progress(void* self, curl_off_t, curl_off_t, curl_off_t, curl_off_t)
    {
        return *static_cast<WebTransfer*>(self)->cancelled;
    }

    void SetOptions(CURL* curl, curl_slist* list)
    {
        curl_easy_setopt(curl, CURLOPT_URL, address.c_str());
        curl_easy_setopt(curl, CURLOPT_PROTOCOLS_STR, limits.allowsFiles ? "http,https,file" : "http,https");
        curl_easy_setopt(curl, CURLOPT_REDIR_PROTOCOLS_STR, address.starts_with("https:") ? "https" : "http,https");
        curl_easy_setopt(curl, CURLOPT_FOLLOWLOCATION, 1L);
        curl_easy_setopt(curl, CURLOPT_MAXREDIRS, 5L);
        curl_easy_setopt(curl, CURLOPT_FAILONERROR, 1L);
        curl_easy_setopt(curl, CURLOPT_NOSIGNAL, 1L);
        curl_easy_setopt(curl, CURLOPT_TIMEOUT_MS, static_cast<long>(limits.seconds * 1000));
        curl_easy_setopt(curl, CURLOPT_CONNECTTIMEOUT_MS, static_cast<long>(limits.secondsSilence * 1000));
        curl_easy_setopt(curl, CURLOPT_LOW_SPEED_LIMIT, 1L);
        curl_easy_setopt(curl, CURLOPT_LOW_SPEED_TIME, static_cast<long>(limits.secondsSilence));
        curl_easy_setopt(curl, CURLOPT_WRITEFUNCTION, Receive);
        curl_easy_setopt(curl, CURLOPT_WRITEDATA, this);
        curl_easy_setopt(curl, CURLOPT_NOPROGRESS, 0L);
        curl_easy_setopt(curl, CURLOPT_XFERINFOFUNCTION, Progress);
        curl_easy_setopt(curl, CURLOPT_XFERINFODATA, this);
        if (!posts)
            return;
        curl_easy_setopt(curl, CURLOPT_POSTFIELDSIZE_LARGE, static_cast<curl_off_t>(sent.size()));
        curl_easy_setopt(curl, CURLOPT_POSTFIELDS, sent.data());
        curl_easy_setopt(curl, CURLOPT_HTTPHEADER, list);
    }

    void Run(CurlHandles& handles)
    {
        auto curl = handles.Take();
        curl_slist* list = nullptr;
        for (auto& header : headers)
            list = curl_slist_append(list, header.c_str());
        SetOptions(curl.get(), list);
        auto const result = curl_easy_perform(curl.get());
        wasSilent = result == CURLE_OPERATION_TIMEDOUT;
        if (result != CURLE_OK)
            error = curl_easy_strerror(result);
        else if (limits.isSound && !limits.isSound(received))
            error = "Not what was asked for";
        curl_easy_getinfo(curl.get(), CURLINFO_RESPONSE_CODE, &status);
        handles.Give(std::move(curl));
        curl_slist_free_all(list);
    }

    void HandOver()
    {
        auto const waiting = request.lock();
        if (!waiting)
            return;
        waiting->_body = std::move(received);
        waiting->_error = std::move(error);
        waiting->_status = status;
        waiting->_wasSilent = wasSilent;
        waiting->_isDone = true;
    }
};

namespace {
struct WebThreads {
    struct Running {
        std::shared_ptr<std::atomic<bool>> cancelled;
        std::jthread thread;
        std::shared_ptr<std::atomic<bool>> ended = std::make_shared<std::atomic<bool>>(false);
    };
    CurlHandles handles; // outlive the threads
    std::list<Running> running;

    WebThreads() { curl_global_init(CURL_GLOBAL_DEFAULT); }
    ~WebThreads()
    {
        for (auto& one : running)
            *one.cancelled = true;
    }

    void Start(std::shared_ptr<WebTransfer> transfer)
    {
        running.remove_if([](auto& one) { return one.ended->load(); });
        auto& one = running.emplace_back();
        one.cancelled = transfer->cancelled;
        one.thread =
            std::jthread{[transfer, ended = one.ended, &handles = handles, &application = Application::Current()] {
                transfer->Run(handles);
                application.Post([transfer] { transfer->HandOver(); });
                *ended = true;
            }};
    }
};
}

static std::shared_ptr<WebRequest> Start(
    WebTransfer transfer, std::shared_ptr<WebRequest> request, std::shared_ptr<std::atomic<bool>> cancelled)
{
    transfer.request = request;
    transfer.cancelled = std::move(cancelled);
    Application::Current().Single<WebThreads>().Start(std::make_shared<WebTransfer>(std::move(transfer)));
    return request;
}

std::shared_ptr<WebRequest> WebRequest::Get(const std::string& address, WebLimits limits)
{
    auto const request = std::make_shared<WebRequest>();
    return Start({.address = address, .limits = limits}, request, request->_cancelled);
}

std::shared_ptr<WebRequest> WebRequest::Post(
    const std::string& address, std::string body, std::vector<std::string> headers, WebLimits limits)
{
    auto const request = std::make_shared<WebRequest>();
    return Start(
        {.address = address, .sent = std::move(body), .headers = std::move(headers), .limits = limits, .posts = true},
        request, request->_cancelled);
}

WebRequest::~WebRequest() { *_cancelled = true; }

std::string EscapeUrl(std::string_view text)
{
    static constexpr char digits[] = "0123456789ABCDEF";
    static constexpr std::string_view plain = "-_.~";
    std::string escaped;
    for (unsigned char const letter : text) {
        if ((letter < 0x80 && std::isalnum(letter)) || plain.find(static_cast<char>(letter)) != plain.npos)
            escaped += static_cast<char>(letter);
        else
            escaped.append({'%', digits[letter >> 4], digits[letter & 15]});
    }
    return escaped;
}
