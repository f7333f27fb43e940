/*
 * Checks web requests against a small HTTP server on this machine, then the packing of bundles and
 * the test for acceptable addresses. The fixture runs the server on its own thread, and its Answer
 * helper alternates short real sleeps with application frames until a request is done. The bundle
 * and address tests need neither server nor application.
 */
#include "engine/Web.h"
#include "engine/Bundle.h"
#include "support/EngineTest.h"
#include <httplib.h>
#include <thread>

namespace {
struct Web : EngineTest {
    Web()
    {
        _server.Get("/file", [](auto&, auto& answer) { answer.set_content("content", "text/plain"); });
        // Takes longer than the 0.1 seconds that one of the tests allows.
        _server.Get("/silent", [](auto&, auto&) { std::this_thread::sleep_for(std::chrono::milliseconds{400}); });
        _server.Get("/away", [](auto&, auto& answer) { answer.set_redirect("file:///etc/hostname"); });
        _server.Post("/echo", [](auto& request, auto& answer) {
            answer.set_content(request.get_header_value("X-Key") + request.body, "text/plain");
        });
        // The system picks a free port, so test runs side by side do not collide.
        _port = _server.bind_to_any_port("127.0.0.1");
        _thread = std::jthread{[this] { _server.listen_after_bind(); }};
        // Without this wait a request, or the stop in the destructor, could come before the server
        // listens.
        while (!_server.is_running())
            std::this_thread::yield();
    }
    // Stopping lets the listening call return. The thread is declared after the server, so it is
    // destroyed first and joined while the server still exists.
    ~Web() override { _server.stop(); }

    std::string Address(const char* path) const { return "http://127.0.0.1:" + std::to_string(_port) + path; }
    // The server needs real time and the application needs frames, so both are given in turn. The
    // loop gives up after 500 rounds of at least 5 milliseconds, about 2.5 seconds.
    std::string Answer(std::shared_ptr<WebRequest> request)
    {
        for (int i = 0; i < 500 && !request->IsDone(); ++i) {
            std::this_thread::sleep_for(std::chrono::milliseconds{5});
            Run(0.01);
        }
        return request->Succeeded() ? request->Body() : "failed";
    }

private:
    httplib::Server _server;
    std::jthread _thread;
    int _port = 0;
};
}

TEST_F(Web, GivesAWholeAnswerOrAFailure)
{
    EXPECT_EQ(Answer(WebRequest::Get(Address("/file"))), "content");
    EXPECT_EQ(Answer(WebRequest::Post(Address("/echo"), "body", {"X-Key: key-"})), "key-body");
    EXPECT_EQ(Answer(WebRequest::Get(Address("/none"))), "failed");
    // The answer has seven bytes, and one over the limit fails as a whole instead of being cut to
    // three.
    EXPECT_EQ(Answer(WebRequest::Get(Address("/file"), {.bytes = 3})), "failed");
    EXPECT_EQ(Answer(WebRequest::Get(Address("/silent"), {.seconds = 0.1f})), "failed");
    // Allowing files does not extend to a redirect that leads from the web to a file.
    EXPECT_EQ(Answer(WebRequest::Get(Address("/away"), {.allowsFiles = true})), "failed") << "no way into our files";
    EXPECT_EQ(Answer(WebRequest::Get("file:///etc/hostname")), "failed");
    WebRequest::Get(Address("/silent")); // dropped: nothing waits for it, not even the end
}

TEST(Bundle, OpensOnlyWhole)
{
    auto const bytes = Bundle::Pack({{"tables/Item.csv", "id\n1"}, {"empty", ""}});
    auto const bundle = Bundle::FromBytes(bytes);
    ASSERT_TRUE(bundle);
    EXPECT_EQ(*bundle->Find("tables/Item.csv"), "id\n1");
    EXPECT_EQ(bundle->Paths().size(), 2u);
    // Flips the lowest bit of each byte in turn and also cuts the text at each length, starting
    // with the empty one, so no part of the format is left unchecked.
    for (std::size_t i = 0; i < bytes.size(); ++i) {
        auto damaged = bytes;
        damaged[i] ^= 1;
        EXPECT_FALSE(Bundle::FromBytes(damaged)) << i;
        EXPECT_FALSE(Bundle::FromBytes(bytes.substr(0, i))) << i;
    }

    // A manifest is itself packed as a bundle, so it is opened as one before its entries are read.
    BundleManifest manifest{{{"sprites", bundle->Hash(), {"shared"}}}};
    auto const read = BundleManifest::Read(*Bundle::FromBytes(manifest.Pack()));
    ASSERT_TRUE(read);
    EXPECT_EQ(read->entries.at(0).hash, bundle->Hash());
    EXPECT_EQ(read->entries.at(0).dependencies.at(0), "shared");
}

TEST(TrustedAddresses, AreOfThisMachineOrEncrypted)
{
    // The host has to match as a whole. A name may merely begin with the local address, and text
    // before an @ is user information, not the host. An address in the local network is still
    // another machine.
    struct {
        const char* address;
        bool isTrusted;
    } const cases[] = {{"https://example.org/Patch/", true}, {"http://127.0.0.1:51180/Patch/", true},
        {"http://localhost/", true}, {"http://[::1]:80/", true}, {"http://example.org/", false},
        {"http://127.0.0.1.example.org/", false}, {"http://127.0.0.1@example.org/", false}, {"file:///etc", false},
        {"http://192.168.0.7/", false}, {"", false}};
    for (auto const& [address, isTrusted] : cases)
        EXPECT_EQ(IsTrusted(address), isTrusted) << address;
}
