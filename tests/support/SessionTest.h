#pragma once
#include "engine/link/LinkKey.h"
#include "net/AcNetFacade.h"
#include "net/AcUserInfo.h"
#include "net/ReconnectManager.h"
#include "practice/PracticeServer.h"
#include "support/ScreenTest.h"
#include "support/ScriptedClient.h"
#include "ui/MessageBoxManager.h"
#include "ui/UIManager.h"
#include <list>

// A client and the practice server in one process, on the test's clock. They meet in memory or, if a test says so
// first of all, over the real link, where the clock cannot run ahead of the network.
class SessionTest : public ScreenTest {
protected:
    SessionTest();
    void TearDown() override;

    void UseRealLink();
    void StartServer(); // the accounts are still there
    void StopServer() { server.reset(); }
    void RestartClient(); // as if it was closed and opened again

    // Lets time pass until something holds; false if it does not in so many seconds.
    bool Until(const std::function<bool()>& holds, double seconds = 30);

    eGameResult Login(const std::string& userId = "guest"); // and creates the account first if there is none
    ScriptedClient& OtherClient(const std::string& userId); // of another player, logged in
    static bool IsLoading() { return Brenvik::Dalmora::UIManager::Instance().isLoading(); } // of any scene

    std::unique_ptr<practice::PracticeServer> server;
    std::vector<std::string> said; // by the server
    bool serverHangs = false; // it keeps the link, but answers nothing
    AcNetFacade* facade = nullptr;
    ReconnectManager* reconnection = nullptr;
    Brenvik::Dalmora::UIManager* windows = nullptr;

private:
    void StartClient();

    LinkKey _serverKey = MakeSecretLinkKey();
    bool _isReal = false;
    double _now = 0; // goes on while the client is closed and opened again
    MemoryNetwork _network{[this] { return _now; }};
    std::list<ScriptedClient> _others;
};
