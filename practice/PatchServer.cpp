/*
 * Serves a folder over HTTP from a thread of its own, and plays a few web services below the same
 * path. A request below /Patch/ first passes a hook that notes it and looks for a fault set for
 * it. Without a fault, or if there is no such file, it goes on to the mounted folder or to the
 * handlers. These run on the server's threads, so whatever they gather is kept under one mutex
 * until a Take function empties it.
 */
#include "practice/PatchServer.h"
#include "engine/Bundle.h"
#include "engine/Storage.h"
#include <numeric>
#include <utility>

const std::map<std::string, PatchFault> patchFaults{
    {"none", PatchFault::None},
    {"gone", PatchFault::Gone},
    {"broken", PatchFault::Broken},
    {"breaks_off", PatchFault::BreaksOff},
    {"slow", PatchFault::Slow},
    {"damaged", PatchFault::Damaged},
    {"exchanged", PatchFault::Exchanged},
    {"names_outside", PatchFault::NamesOutside},
};

PatchServer::PatchServer(const std::filesystem::path& folder, int port, const std::string& host)
    : _folder(folder)
    , _host(host)
{
    _server.set_mount_point("/Patch", folder);
    ServeStore();
    ServeChat();
    ServePeople();
    // This runs before the mounted folder and the handlers get the request. Cutting the seven
    // characters of "/Patch/" leaves a path as SetFault takes it: "/Patch/Android/tables" becomes
    // "Android/tables".
    _server.set_pre_routing_handler([this](auto& request, auto& answer) {
        return request.path.starts_with("/Patch/") ? Answer(request.path.substr(7), answer) : Handled::Unhandled;
    });
    // A failure leaves _port at 0 or below: the first call gives a negative number, and the second
    // branch does not set it.
    if (port == 0)
        _port = _server.bind_to_any_port(host);
    else if (_server.bind_to_port(host, port))
        _port = port;
    if (_port <= 0)
        throw std::runtime_error("the patch server cannot listen on port " + std::to_string(port));
    // The port is bound before the thread starts, so a failure throws from the constructor and
    // Address is right at once. The wait makes sure that a request or a stop right afterwards
    // meets a running server.
    _thread = std::jthread{[this] { _server.listen_after_bind(); }};
    while (!_server.is_running())
        std::this_thread::yield();
}

// Stopping makes the listening call return. The thread is the last member and so the first to be
// destroyed, which joins it while the server and the lists still exist.
PatchServer::~PatchServer() { _server.stop(); }

std::string PatchServer::Address() const { return "http://" + _host + ":" + std::to_string(_port) + "/Patch/"; }

void PatchServer::SetFault(const std::string& file, PatchFault fault)
{
    std::lock_guard const lock{_mutex};
    _faults[file] = fault;
}

std::vector<std::string> PatchServer::TakeRequests()
{
    std::lock_guard const lock{_mutex};
    return std::exchange(_requests, {});
}

static std::string StorePage(const std::string& content)
{
    return "<!doctype html><meta charset=utf-8><meta name=viewport content='width=device-width'><title>Web store</title>"
           "<body style='font:20px sans-serif;background:#0f3d2f;color:#f8f2e0;text-align:center;padding:15vh 8vw'>"
           "<h1>Practice web store</h1>"
        + content;
}

void PatchServer::ServeStore()
{
    // Nine digits at most always fit an int, so the std::stoi below cannot overflow.
    static constexpr auto goods = R"(/Patch/store/(\d{1,9}))";
    _server.Get(goods, [](auto& request, auto& answer) {
        answer.set_content(StorePage("<p>Goods no. " + request.matches[1].str()
                                   + "<form method=post><button style='font:inherit;padding:.6em 2em'>Pay</button></form>"),
            "text/html");
    });
    _server.Post(goods, [this](auto& request, auto& answer) {
        std::lock_guard const lock{_mutex};
        // The form names no address of its own, so the browser posts to the page's, with its
        // "user" still in the query. Without one, the player is 0.
        _orders.push_back({std::stoi(request.matches[1].str()), std::atoll(request.get_param_value("user").c_str())});
        answer.set_content(StorePage("<p>Thank you! Your goods wait in your post box."), "text/html");
    });
}

std::vector<PatchServer::Order> PatchServer::TakeOrders()
{
    std::lock_guard const lock{_mutex};
    return std::exchange(_orders, {});
}

void PatchServer::ServeChat()
{
    _server.Post("/Patch/reports/.*", [this](auto& request, auto& answer) {
        std::lock_guard const lock{_mutex};
        _reports.push_back(request.body);
        answer.set_content("ok", "text/plain");
    });
}

void PatchServer::ServePeople()
{
    _server.Get("/Patch/people/([^/]+)/picture", [this](auto& request, auto& answer) {
        constexpr int pictures = 4;
        // Adds up the character codes of the id, so that the same person always has the same
        // picture: "501" gives 53 + 48 + 49 = 150, which leaves 2, and so person_3.png.
        auto const number = std::accumulate(request.matches[1].first, request.matches[1].second, 0) % pictures + 1;
        if (std::string picture;
            ReadWhole(_folder / "pictures" / ("person_" + std::to_string(number) + ".png"), picture))
            answer.set_content(picture, "image/png");
        else
            answer.status = 404;
    });
}

std::vector<std::string> PatchServer::TakeReports()
{
    std::lock_guard const lock{_mutex};
    return std::exchange(_reports, {});
}

// Requests for the store, the pictures and the reports are noted here as well, as they lie below
// /Patch/.
PatchFault PatchServer::Note(const std::string& file)
{
    std::lock_guard const lock{_mutex};
    _requests.push_back(file);
    auto const fault = _faults.find(file);
    return fault == _faults.end() ? PatchFault::None : fault->second;
}

static void SendHalf(const std::string& content, httplib::Response& answer)
{
    answer.set_content_provider(content.size(), "application/octet-stream",
        [content](std::size_t offset, std::size_t, httplib::DataSink& sink) {
            // The full size is announced, but the second call fails: of 100 bytes, 50 are sent,
            // then the offset is 50 and the connection breaks. The content is captured by value
            // because this runs after the handler has returned.
            return offset == 0 && sink.write(content.data(), content.size() / 2);
        });
}

static std::string WithNameOutside(const std::string& content)
{
    // Content that is no manifest is replaced by an empty one, so the extra entry is sent in any
    // case.
    auto const bundle = Bundle::FromBytes(content);
    auto const listed = bundle ? BundleManifest::Read(*bundle) : nullptr;
    auto manifest = listed ? *listed : BundleManifest{};
    manifest.entries.push_back({"../../outside", {}, {}});
    return manifest.Pack();
}

static void SendWith(PatchFault fault, std::string content, httplib::Response& answer)
{
    // These are whole answers. Damaged flips the lowest bit of the middle byte, so the size stays
    // right and just the content differs.
    if (fault == PatchFault::Slow)
        std::this_thread::sleep_for(std::chrono::milliseconds{500});
    else if (fault == PatchFault::Damaged)
        content[content.size() / 2] ^= 1;
    else if (fault == PatchFault::Exchanged)
        content = Bundle::Pack({{"other.txt", "other content"}});
    else if (fault == PatchFault::NamesOutside)
        content = WithNameOutside(content);
    answer.set_content(content, "application/octet-stream");
}

PatchServer::Handled PatchServer::Answer(const std::string& file, httplib::Response& answer)
{
    auto const fault = Note(file);
    std::string content;
    // A fault needs a file in the folder to act on; for the path of a handler, it has no effect.
    if (fault == PatchFault::None || !ReadWhole(_folder / file, content))
        return Handled::Unhandled;
    if (fault == PatchFault::Gone)
        answer.status = 404;
    else if (fault == PatchFault::Broken)
        answer.status = 500;
    else if (fault == PatchFault::BreaksOff)
        SendHalf(content, answer);
    else
        SendWith(fault, std::move(content), answer);
    return Handled::Handled;
}
