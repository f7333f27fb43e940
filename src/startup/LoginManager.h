#pragma once
#include "engine/device/SocialNetwork.h"
#include "foundation/SceneSingleton.h"
#include "protocol/eGameResult.h"
#include "startup/LoginRoad.h"
#include "ui/Overlay.h"
#include <optional>

namespace Brenvik::Dalmora {

// Logs players in and out. Each login travels a road of its own, from the account to the lobby.
class LoginManager final : public Orvo::SceneSingleton<LoginManager> {
public:
    bool IsGlobal() const override { return true; }
    void Awake() override;
    void Start() override;

    // Finds out whether this server wants to know where the player is, and where that is if so; then goes on.
    void CheckPermission(std::function<void()> result);

    void Login(const std::string& id, const std::string& nickName, eAccountLinkType linkType);
    void LinkLogin(const std::string& id, const std::string& linkId, const std::string& nickName); // and links it
    void ReconnectLogin(); // in silence, as whoever was logged in
    void FaceBookLogin();
    void FaceBookAccountLink(); // from within the game
    void LogOut(bool faceBookLogout);
    void EndRoad(); // a login that is still under way leads nowhere

    bool IsMission = false; // the missions were open at the last login

private:
    void OnLocationRule(eGameResult rule, const std::function<void()>& result);
    void AskPermission(const std::function<void()>& result);
    void FindLocation(const std::function<void()>& result);
    void GoOn(const std::function<void()>& result);
    void LogInAsSocialUser();
    void AccountLink();
    void LogInAgain();
    LoginRoad& NewRoad();

    Ref<LoginRoad> _road;
    std::optional<Overlay> _overlay;
};

}
