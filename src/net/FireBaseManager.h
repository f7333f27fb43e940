#pragma once
#include "foundation/SceneSingleton.h"

// What reaches the client from outside: the push token, and the links by which players bring others into the game. The
// code of the player who did so waits in AcUserInfo::recmmendFriend for the next login.
class FireBaseManager final : public Orvo::SceneSingleton<FireBaseManager> {
public:
    bool IsGlobal() const override { return true; }
    void Awake() override;
    void Update() override;

    // The link that a player with this invite code shares. Title and text are shown beside it.
    static std::string InvitationLink(const std::string& inviteCode, const std::string& title, const std::string& text);

    bool isInit = false; // the device can receive all this

private:
    void Check(bool mayFix);
    void Begin();
    void OnDynamicLink(const std::string& link);

    std::vector<std::string> _unreported; // codes of installs that the servers do not know of yet
};
