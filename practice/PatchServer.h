#pragma once
#include <filesystem>
#include <httplib.h>
#include <map>
#include <mutex>
#include <string>
#include <thread>
#include <vector>

// What can be wrong with a file that the patch server sends.
enum class PatchFault {
    None,
    Gone, // status 404
    Broken, // status 500
    BreaksOff, // half of it, and the connection ends
    Slow, // half a second late
    Damaged, // one byte is not as it should be
    Exchanged, // a whole bundle, but not the one that the manifest lists
    NamesOutside, // a manifest that lists a bundle outside of the client's folder
};

// For the console: "gone", "broken", "breaks_off" and so on.
extern const std::map<std::string, PatchFault> patchFaults;

// Serves the folder of the content build at /Patch/, to this machine only unless another address is given. Port 0 takes
// any free one; a port that cannot be had throws.
//     PatchServer patchServer{"build/release/patch", 51180};
class PatchServer {
public:
    explicit PatchServer(const std::filesystem::path& folder, int port = 0, const std::string& host = "127.0.0.1");
    ~PatchServer();

    std::string Address() const; // of /Patch/

    // It plays the web store, too: /Patch/store/901?user=7 sells those goods to that player, and tells of it here.
    struct Order {
        int goodsId;
        std::int64_t userUId;
    };
    std::vector<Order> TakeOrders();

    // The social network's pictures: /Patch/people/ID/picture has one for everybody.
    std::string People() const { return Address() + "people"; }

    // And the developers' chat: the reports that clients have posted to /Patch/reports/CHANNEL.
    std::vector<std::string> TakeReports();

    // By the file's path below /Patch/, such as "Android/tables". It holds until another one is set.
    void SetFault(const std::string& file, PatchFault fault);
    std::vector<std::string> TakeRequests(); // the files asked for since the last call

private:
    using Handled = httplib::Server::HandlerResponse;
    Handled Answer(const std::string& file, httplib::Response& answer);
    void ServeStore();
    void ServeChat();
    void ServePeople();
    PatchFault Note(const std::string& file);

    std::filesystem::path _folder;
    std::string _host;
    int _port = 0;
    std::mutex _mutex;
    std::map<std::string, PatchFault> _faults;
    std::vector<std::string> _requests;
    std::vector<Order> _orders;
    std::vector<std::string> _reports;
    httplib::Server _server;
    std::jthread _thread;
};
