/*
 * Cuts a link that may no longer work and decides what follows when it ends: a silent login, or a
 * message that leads back to the title. A change of network, a return to a running game and lost
 * answers all end in CutLink. The disconnection then comes back through the registered callback,
 * and its reason picks the way. Each way removes that callback, so AddReconnectionCallBack has to
 * be called again after a login. While `reconnect` is set, pauses and the lobby check start
 * nothing.
 */
#include "net/ReconnectManager.h"
#include "engine/After.h"
#include "engine/Layout.h"
#include "engine/Scenes.h"
#include "engine/Tween.h"
#include "net/AcNetFacade.h"
#include "net/AcUserInfo.h"
#include "net/LongWait.h"
#include "net/SessionEvents.h"
#include "ui/Overlay.h"
#include "ui/MessageBoxUI.h"
#include "ui/TellPlayer.h"
#include "ui/UIManager.h"
#include "ui/UnderOverlay.h"

using Brenvik::Dalmora::eGameUI;
using Brenvik::Dalmora::MessageBoxUI;
using Brenvik::Dalmora::UIManager;

static Registered<ReconnectManager> const registerReconnectManager{"ReconnectManager"};

void ReconnectManager::Start()
{
    // A connection belongs to the network on which it was opened, so a change, say from Wi-Fi to
    // mobile data, cuts it at once instead of waiting for it to fail.
    _subscriptions.WatchChanges([] { return Device::Instance().reachability; }, [this](auto) { CutLink(); });
}

void ReconnectManager::Update()
{
    // Asked in each frame, so a cut put off by a busy lobby comes in the first free one.
    if (AcNetFacade::Instance().LosesAnswers() && IsLobbyFree())
        CutLink();
}

// A new link closes all windows, so it waits for a moment at which nothing is under way, and no box waits to be read.
bool ReconnectManager::IsLobbyFree() const
{
    if (reconnect || LongWait::Any() || AcNetFacade::Instance().IsAskedFor() || !UIManager::HasInstance())
        return false;
    auto const& windows = UIManager::Instance();
    auto const top = windows.TopWindow();
    // With no window open, nothing at the top can delay the cut; a held window or a message box
    // does.
    return AcUserInfo::Instance()._enterRoomDic.empty() && !windows.IsInGamePlaying() && !windows.isLoading()
        && !(top && (top->IsHeld() || dynamic_cast<const MessageBoxUI*>(top.Get())));
}

bool ReconnectManager::gameReconnect() const
{
    auto const& state = AcUserInfo::Instance();
    if (!state._isLogin || !UIManager::HasInstance())
        return false;
    auto& windows = UIManager::Instance();
    // An open shop gives false even over a running game. The big room counts only while a room has
    // been entered.
    return !windows.IsActiveSelf(eGameUI::Shop_UI)
        && (windows.IsActiveSelf(eGameUI::InGame_UI)
            || (windows.IsActiveSelf(eGameUI::MultiBigRoom_UI) && !state._enterRoomDic.empty()));
}

void ReconnectManager::OnApplicationPause(bool paused)
{
    if (reconnect)
        return;
    // Set on leaving as well as on coming back, as long as the player is logged in; ServerTimeCame
    // clears it.
    severTimeChecking = AcUserInfo::Instance()._isLogin;
    if (severTimeChecking && !paused)
        Resume();
}

void ReconnectManager::Resume()
{
    // In a game the link is about to be cut, so an answer over it would be of no use.
    if (!gameReconnect() && !LongWait::Is(LongWait::For::Advert))
        MeasureServerTime();
    // While waitReconnect is set, the cut is left to a later call of SetReconnect, which clears
    // it.
    if (!waitReconnect)
        SetReconnect();
}

void ReconnectManager::MeasureServerTime()
{
    AcNetFacade::Instance().SendPacket_req_serverDatetime(UnderOverlay{this, [](eGameResult) { }});
}

void ReconnectManager::ServerTimeCame()
{
    // The answer may come when the manager no longer exists, and must not reach for it then.
    if (HasInstance())
        Instance().severTimeChecking = false;
}

void ReconnectManager::SetReconnect()
{
    if (gameReconnect())
        CutLink();
    waitReconnect = false;
}

// What waits to be read may already tell that the link is gone; then the silent login has begun.
void ReconnectManager::CutLink()
{
    if (!AcUserInfo::Instance()._isLogin)
        return;
    AcNetFacade::Instance().ClearPeerPacket();
    if (AcUserInfo::Instance()._isLogin)
        AcNetFacade::Instance().DisconnectServer("bye");
}

void ReconnectManager::AddReconnectionCallBack()
{
    AcNetFacade::Instance().RegisterServerDisconnectionCallBack(
        {this, [this](const std::string& reason) { ReconnectionLogin(reason); }});
}

void ReconnectManager::ReconnectionLogin(const std::string& reason)
{
    if (reason == "ForceLogout")
        return ForceOut();
    // Any other reason, including the "bye" of CutLink, leads to the silent login.
    if (reason != "QuickOut")
        return LoginAgain();
    LeaveWith(110032);
    // This has to follow LeaveWith, because the box opened there is the window on top by now.
    UIManager::Instance().TopWindow()->Hold(); // nothing but the box's button leads on
}

void ReconnectManager::LoginAgain()
{
    AcNetFacade::Instance().RegisterServerDisconnectionCallBack({}); // until the next login
    // Set before the windows close and LinkLost is announced, so whoever reacts to either already
    // finds a reconnection under way.
    reconnect = true;
    Tween::KillAll();
    LiftOverlays();
    AcUserInfo::Instance().forceOut = true;
    UIManager::Instance().AllCloseUI();
    Announce(LinkLost{});
}

void ReconnectManager::AfterLogin(std::function<void()> tell)
{
    // The user id is captured now and compared when the login is done, so what waited for one
    // player is dropped if another has logged in.
    _afterLogin.push_back([tell = std::move(tell), player = AcUserInfo::User()._uId] {
        if (player == AcUserInfo::User()._uId)
            tell();
    });
}

void ReconnectManager::ReconnectAction()
{
    // The member is emptied before the action runs, so a new action set from within it is kept for
    // the next time.
    if (auto const action = std::exchange(reconnectAction, {}))
        action();
    // The list is taken out first: a callback that calls AfterLogin adds to the next round and
    // does not disturb this loop.
    for (auto& tell : std::exchange(_afterLogin, {}))
        tell();
}

void ReconnectManager::ForceOut() { LeaveWith(110030); }

void ReconnectManager::LeaveWith(int sentenceId)
{
    AcNetFacade::Instance().RegisterServerDisconnectionCallBack({}); // no silent login follows
    Announce(ForcedOut{});
    Tween::KillAll();
    LiftOverlays();
    // The logout waits for the player's button. ForcedOut has been announced by then, while
    // LoggedOut follows only from DisconnectionLogOut.
    TellPlayer(sentenceId, this, [this] {
        LiftOverlays();
        UIManager::Instance().AllCloseUI();
        DisconnectionLogOut();
    });
}

void ReconnectManager::DisconnectionLogOut()
{
    // ReconnectCheck comes here without passing through LeaveWith, so the callback may still be
    // registered and would begin a silent login.
    AcNetFacade::Instance().RegisterServerDisconnectionCallBack({});
    reconnect = false;
    Tween::KillAll();
    Announce(LoggedOut{});
    // Set before the title scene is loaded, so the scene can already find it.
    AcUserInfo::Instance().logOut = true;
    Scenes::Load("01.Title");
}
