#pragma once
#include "engine/device/SocialNetwork.h"
#include "engine/draw/Sprite.h"
#include "foundation/SceneSingleton.h"
#include "net/LongWait.h"
#include "ui/Overlay.h"
#include <optional>

// The social network as the game sees it: who the player is there, who the friends are and what they look like, and
// sharing. The game's own login is LoginManager's.
class FacebookManager final : public Orvo::SceneSingleton<FacebookManager> {
public:
    bool IsGlobal() const override { return true; }

    // Logs in there if need be, and finds out about the user and the friends, under an overlay that stays until `found`
    // has run. Without a user the overlay goes, and nothing else happens.
    void FaceBookLogin(Callback<> found);
    void FaceBookLink(Callback<> found); // and may post for the player from then on
    std::string userName, userId; // of the last login; the name without blanks
    void GetFriendsPlayingThisGame(); // adds to AcUserInfo::friendsIdList whoever is missing

    // Posts to the player's feed; a toast tells how that ended. Whoever has something to ask the servers for after a
    // success does it in `shared`. From a table they are asked over a new link: `sharedAtTable` runs in its place, once
    // the tables are entered again. No window of before is there any more, so let it hold values.
    //     FacebookManager::Instance().FaceBookShare({.picture = address}, {this, [this] { Claim(); }}, ClaimAndOpen);
    void FaceBookShare(
        const SocialNetwork::Post& post, Callback<> shared = {}, std::function<void()> sharedAtTable = {});

    struct FacebookImage {
        int size = 0; // its width in pixels
        Sprite sprite;
    };
    // The players' own pictures, the last ones that were looked at. None if it has not been fetched.
    const FacebookImage* GetFacebookImage(const std::string& userId);
    void AddFacebookImage(const std::string& userId, const FacebookImage& image); // unless there is a larger one

    // Where such a picture of this width lies; empty if this client knows no social network.
    std::string PictureAddress(const std::string& userId, int width) const;
    std::string pictureHost; // the network's picture service, with "https://"

private:
    using Result = SocialNetwork::Result;
    void LogIn(SocialNetwork::Access access);
    void LoginCallback(Result result);
    void AskUser();
    void GameLogin(Result result, const SocialNetwork::User& user);
    void TakeFriends(Result result, const std::vector<SocialNetwork::User>& friends);
    void GiveUp();
    void ForgetImages();

    Callback<> _found;
    bool _mayLogInAnew = false;
    std::optional<LongWait> _playerDecides;
    std::optional<Overlay> _overlay;
    struct Kept {
        FacebookImage image;
        int lastUse = 0;
    };
    std::map<std::string, Kept> faceBookImageDic;
    int _uses = 0;
};
