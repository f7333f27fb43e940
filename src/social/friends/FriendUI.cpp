/*
 * Runs the friends window with its tabs, and offers a guest to link the account instead. Open asks
 * for the friend list and shows the window only after a good answer. Refresh chooses between guest
 * and tabs, and the toggle handlers set in Initialize show and hide the panels. A smaller window
 * makes the same offer on its own.
 */
#include "engine/controls/Toggle.h"
#include "engine/controls/ToggleGroup.h"
#include "engine/Layout.h"
#include "engine/Watch.h"
#include "net/AcNetResultExecute.h"
#include "net/AcUserInfo.h"
#include "net/FriendRequests.h"
#include "social/friends/FriendButton.h"
#include "startup/OfferAccountLink.h"
#include "ui/UIManager.h"
#include "ui/UnderOverlay.h"

namespace Brenvik::Dalmora {

namespace {
// The friends, each of whose tabs fills itself when it is shown. A guest has none, and can link the account.
class FriendUI final : public UIWindow {
public:
    void Open() override
    {
        // A guest has no list to wait for, so the window opens at once.
        if (IsGuest())
            return UIWindow::Open();
        SendPacket_req_friendList(UnderOverlay{this, [this](eGameResult result) {
                                                   if (result == eGameResult::RESULT_OK)
                                                       return UIWindow::Open();
                                                   TellRefusal(result, Wish::See);
                                                   // UIWindow::Open isn't reached after a refusal, so
                                                   // the manager has to be told that the window it was
                                                   // opening won't come.
                                                   UIManager::Instance().StaysClosed();
                                               }});
    }

    void Initialize() override
    {
        _facebookButton->OnClick(this, [this] { OfferAccountLink(110085, this); });
        // The handlers keep the panel itself and not the pair, which lasts only for one turn of
        // the loop. Switching a panel off also ends the watches it clears in OnDisable.
        for (auto [toggle, panel] : Tabs())
            toggle->OnChange(this, [panel](bool on) { panel->SetActive(on); });
    }

    void Refresh() override
    {
        // A guest sees the offer, with the tabs locked and the list toggle off. A linked account
        // starts on the list.
        _facebookPanel->SetActive(IsGuest());
        for (auto [toggle, panel] : Tabs())
            toggle->SetInteractable(!IsGuest());
        _listToggle->SetIsOn(!IsGuest());
    }

    // With all tabs off, the panels are hidden, and setting the list toggle on in the next Refresh
    // is a change again that shows its panel.
    void Hide() override { _tabs->SetAllOff(); }

    void OnEnable() override
    {
        // FriendButton uses the same test for its own mark, so the two agree.
        disposalbles.Watch(FriendButton::IsRequest, [this](bool isNew) { _friendNew->SetActive(isNew); });
    }
    void OnDisable() override { disposalbles.Clear(); }

private:
    // Every link type other than Facebook counts as a guest here.
    static bool IsGuest() { return AcUserInfo::User()._accountLinkType != eAccountLinkType::TYPE_FACEBOOK; }

    // Pairs each toggle with its panel. Initialize and Refresh both go through these pairs, so a
    // tab left out here would neither show its panel nor be locked for guests.
    std::vector<std::pair<Ref<Toggle>, Ref<SceneObject>>> Tabs() const
    {
        return {{_listToggle, _friendListPanel}, {_rankToggle, _friendRankpanel}, {_requestToggle, _friendRequestPanel},
            {_inviteToggle, _friendInvitationPanel}};
    }

    Field<SceneObject> _friendListPanel{this, "_friendListPanel"}, _friendRankpanel{this, "_friendRankpanel"},
        _friendRequestPanel{this, "_friendRequestPanel"}, _friendInvitationPanel{this, "_friendInvitationPanel"};
    Field<ToggleGroup> _tabs{this, "_tabs"};
    Field<Toggle> _listToggle{this, "_listToggle"}, _rankToggle{this, "_rankToggle"},
        _requestToggle{this, "_requestToggle"}, _inviteToggle{this, "_inviteToggle"};
    Field<SceneObject> _facebookPanel{this, "_facebookPanel"}, _friendNew{this, "_friendNew"};
    Field<Button> _facebookButton{this, "_facebookButton"};
    WatchGroup disposalbles;
};

// Tells a guest that something needs a linked account.
class InviteFaceBookUI final : public UIWindow {
public:
    void Start() override
    {
        // This override hides the base's Start, which has to be called for its own setup to
        // happen.
        UIWindow::Start();
        _facebookButton->OnClick(this, [this] { OfferAccountLink(110085, this); });
    }

private:
    Field<Button> _facebookButton{this, "_facebookButton"};
};
}
static Registered<FriendUI> const registerFriendUI{"FriendUI"};
static Registered<InviteFaceBookUI> const registerInviteFaceBookUI{"InviteFaceBookUI"};

}
