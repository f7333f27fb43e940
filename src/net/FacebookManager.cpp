/*
 * Logs the player in at the social network, shares posts and keeps a limited store of players'
 * pictures. A login is a chain of callbacks: permission, then the user, then the friends, while
 * the overlay and the caller's callback wait in members. Without a user the chain stops, or starts
 * over once if the query failed. A share that began at a table may end in a reconnection, which
 * then runs the follow-up action.
 */
#include "net/FacebookManager.h"
#include "engine/Web.h"
#include "foundation/Format.h"
#include "net/AcUserInfo.h"
#include "net/ReconnectManager.h"
#include "ui/ToastManager.h"
#include "ui/UIManager.h"

using Brenvik::Dalmora::ToastManager;
using Brenvik::Dalmora::UIManager;

static constexpr std::size_t maxImages = 100;

static SocialNetwork& Network() { return SocialNetwork::Instance(); }

void FacebookManager::FaceBookLogin(Callback<> found)
{
    _found = std::move(found);
    // Grants this call one repeated login, which GameLogin uses up.
    _mayLogInAnew = true;
    if (Network().IsLoggedIn())
        AskUser();
    else
        LogIn(SocialNetwork::Access::Read);
}

void FacebookManager::FaceBookLink(Callback<> found)
{
    if (Network().IsLoggedIn())
        return FaceBookLogin(std::move(found));
    _found = std::move(found);
    _mayLogInAnew = true;
    LogIn(SocialNetwork::Access::Publish);
}

void FacebookManager::LogIn(SocialNetwork::Access access)
{
    _overlay = Overlay{"Login..."};
    // Lives until LoginCallback resets it, so it covers just the time in which the player deals
    // with the login dialog.
    _playerDecides.emplace(LongWait::For::Permission);
    Network().Login(
        access, {"public_profile", "email", "user_friends"}, this, [this](Result result) { LoginCallback(result); });
}

void FacebookManager::LoginCallback(Result result)
{
    _playerDecides.reset();
    Debug::LogFormat("The login at the social network ended: {0}", static_cast<int>(result));
    if (result == Result::Done)
        AskUser();
    else
        _overlay.reset();
}

void FacebookManager::AskUser()
{
    // A player who is logged in already comes here without passing LogIn, so the overlay has to be
    // set here too.
    _overlay = Overlay{"Login..."};
    Network().AskUser(this, [this](Result result, const SocialNetwork::User& user) { GameLogin(result, user); });
}

// A login that has become invalid fails here, so the player is asked again, once.
void FacebookManager::GameLogin(Result result, const SocialNetwork::User& user)
{
    // Done with an empty id counts as no user. It ends the login without a second try, since only
    // Failed leads to one.
    if (result == Result::Done && !user.id.empty()) {
        userId = user.id;
        userName = user.name;
        std::erase(userName, ' ');
        return Network().AskFriends(this, [this](Result result, const auto& friends) { TakeFriends(result, friends); });
    }
    // Comes before the retry and before giving up, so that the next FaceBookLogin does not take
    // the invalid login for a valid one.
    Network().Logout();
    // Reading the flag also clears it, so a second failure ends the login instead of going round
    // between login and query.
    if (result == Result::Failed && std::exchange(_mayLogInAnew, false))
        return LogIn(SocialNetwork::Access::Read);
    _overlay.reset();
}

static void AddFriends(const std::vector<SocialNetwork::User>& friends)
{
    auto& ids = AcUserInfo::Instance().friendsIdList;
    // Ids stay unique: with a and b held, friends b and c add only c.
    for (auto& friend_ : friends)
        if (!std::ranges::count(ids, friend_.id))
            ids.push_back(friend_.id);
}

// The login goes on without them; the game's friends are then only added to.
void FacebookManager::TakeFriends(Result result, const std::vector<SocialNetwork::User>& friends)
{
    // Cleared even if the query failed, so that friends from an earlier login do not remain.
    // hasAllFriendIds tells readers whether the list is complete.
    AcUserInfo::Instance().friendsIdList.clear();
    AcUserInfo::Instance().hasAllFriendIds = result == Result::Done;
    AddFriends(friends);
    // Moved out of the member before it runs, so it runs once, and a callback that sets a new
    // _found does not overwrite the function being executed.
    std::exchange(_found, {})();
    _overlay.reset();
}

void FacebookManager::GetFriendsPlayingThisGame()
{
    Network().AskFriends(this, [](Result, const auto& friends) { AddFriends(friends); });
}

static void TellOfShare(SocialNetwork::Result result, const std::string& text)
{
    using enum SocialNetwork::Result;
    auto const message = result == Done ? "Facebook Share Success " : "Facebook Share Fail ";
    // A bare success or failure is shown with 5, while one with a text, or a cancellation, gets
    // 10.
    bool const saysNothing = text.empty() && result != Cancelled;
    ToastManager::Instance().ShowToast(message + text, saysNothing ? 5 : 10);
}

void FacebookManager::FaceBookShare(
    const SocialNetwork::Post& post, Callback<> shared, std::function<void()> sharedAtTable)
{
    auto& reconnection = ReconnectManager::Instance();
    // isAtTable keeps the state from before the share, because gameReconnect is asked again
    // afterwards and may then say something else.
    bool const isAtTable = reconnection.waitReconnect = reconnection.gameReconnect();
    Network().Share(post, this, [=, &reconnection](Result result, const std::string& text) {
        reconnection.waitReconnect = false;
        TellOfShare(result, text);
        if (result != Result::Done)
            return;
        if (!isAtTable || !sharedAtTable)
            return shared();
        if (!reconnection.gameReconnect() && !ReconnectManager::IsReconnecting())
            return sharedAtTable(); // the table is gone meanwhile
        // The action has to be in place before the reconnection is set off, since it is what runs
        // at the end of it.
        reconnection.reconnectAction = sharedAtTable;
        reconnection.SetReconnect();
    });
}

const FacebookManager::FacebookImage* FacebookManager::GetFacebookImage(const std::string& userId)
{
    auto const found = faceBookImageDic.find(userId);
    if (found == faceBookImageDic.end())
        return nullptr;
    // Looking counts as a use and puts off removal. The returned pointer leads into the map and is
    // valid until the entry is erased, which a later AddFacebookImage may do.
    found->second.lastUse = ++_uses;
    return &found->second.image;
}

void FacebookManager::AddFacebookImage(const std::string& userId, const FacebookImage& image)
{
    auto& kept = faceBookImageDic[userId];
    kept.lastUse = ++_uses;
    // A new entry starts with size 0, so any picture with a real width is taken. With 200 held,
    // one of 100 only renews the use.
    if (image.size > kept.image.size)
        kept.image = image;
    ForgetImages();
}

// One that something shows costs no memory here, so it stays.
void FacebookManager::ForgetImages()
{
    while (faceBookImageDic.size() > maxImages) {
        auto oldest = faceBookImageDic.end();
        for (auto at = faceBookImageDic.begin(); at != faceBookImageDic.end(); ++at)
            if (at->second.image.sprite.texture.use_count() <= 1
                && (oldest == faceBookImageDic.end() || at->second.lastUse < oldest->second.lastUse))
                oldest = at;
        // Everything is in use, so the store stays above its limit until a later call finds
        // something to drop.
        if (oldest == faceBookImageDic.end())
            return;
        faceBookImageDic.erase(oldest);
    }
}

std::string FacebookManager::PictureAddress(const std::string& userId, int width) const
{
    if (pictureHost.empty() || userId.empty())
        return {};
    // The width serves for both sides, so 200 asks for a square of 200 by 200. The id is escaped
    // because it becomes part of the path.
    return Orvo::Format("{0}/{1}/picture?type=large&width={2}&height={2}", pictureHost, EscapeUrl(userId), width);
}
