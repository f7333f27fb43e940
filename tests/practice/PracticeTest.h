/*
 * Gives tests a server, its log lines and a clock that they move themselves.
 */
#pragma once
#include "practice/PracticeServer.h"
#include "support/EngineTest.h"
#include "support/ScriptedClient.h"
#include <list>

// The practice server with scripted clients, on the test's clock.
class PracticeTest : public EngineTest {
protected:
    PracticeTest();
    void TearDown() override;

    void Pass(double seconds);
    bool Until(const std::function<bool()>& holds, double seconds = 60);
    ScriptedClient& Client(const std::string& userId); // logged in

    std::unique_ptr<practice::PracticeServer> server;
    std::vector<std::string> said;

private:
    double _now = 0;
    MemoryNetwork _network{[this] { return _now; }};
    // A list keeps the references given out by Client valid as more are added. Destroyed before
    // the network that they use.
    std::list<ScriptedClient> _clients;
};
