#pragma once
#include "engine/device/Device.h"
#include "engine/Watch.h"
#include "foundation/SceneSingleton.h"

// Decides what happens when the link is lost: the server's own ends lead to the title, every other loss is followed by
// a silent login. It also cuts a link that the device has left behind.
class ReconnectManager final : public Orvo::SceneSingleton<ReconnectManager> {
public:
    bool IsGlobal() const override { return true; }
    static bool IsReconnecting() { return HasInstance() && Instance().reconnect; }
    static bool IsTimeChecking() { return HasInstance() && Instance().severTimeChecking; }
    static void ServerTimeCame();

    bool severTimeChecking = false; // the server's clock may have moved on while the client slept
    bool waitReconnect = false; // the next resume comes from a share dialog and keeps the link
    bool reconnect = false; // a silent login is under way, or the tables after a login are not entered again yet
    // Runs once the tables are entered again. It is the manager's own, since the windows of before are gone by then.
    std::function<void()> reconnectAction;

    // For the next login, silent or not, once the tables are entered again: what only the servers know by then, or what
    // a lost link would have taken along with its windows. Never for another player.
    void AfterLogin(std::function<void()> tell);

    bool gameReconnect() const; // the player is at a table
    void AddReconnectionCallBack(); // after each login
    void SetReconnect(); // enters the tables anew over a new link
    void ReconnectAction();
    void ForceOut(); // the server has thrown the player out
    void DisconnectionLogOut(); // back to the title

    void Start() override;
    void Update() override;
    void OnApplicationPause(bool paused) override;

private:
    void ReconnectionLogin(const std::string& reason);
    void LoginAgain();
    void LeaveWith(int sentenceId);
    void CutLink();
    bool IsLobbyFree() const;
    void Resume();
    void MeasureServerTime();

    WatchGroup _subscriptions;
    std::vector<std::function<void()>> _afterLogin;
};
