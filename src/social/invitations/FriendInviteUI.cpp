/*
 * Shows the friends who can be called to one table and sends each of them an invitation on
 * request. The window receives the table through Take, and while it is enabled a watch works out
 * the list of friends and fills the rows again. A row gets the friend's id and a copy of the
 * table, so it can send the invitation without going back to the window. The answer comes back to
 * the same row, which then counts down for three seconds with its timer shown.
 */
#include "engine/controls/RowList.h"
#include "engine/controls/ScrollView.h"
#include "engine/Layout.h"
#include "engine/Tween.h"
#include "engine/Watch.h"
#include "net/AcNetResultExecute.h"
#include "net/AcUserInfo.h"
#include "net/FriendRequests.h"
#include "social/friends/FriendSlot.h"
#include "ui/open/OpenFriendInvite.h"
#include "ui/UIManager.h"
#include "ui/UnderOverlay.h"
#include <cmath>

namespace Brenvik::Dalmora {

namespace {
// The end of a friend's row: calls the friend, and tells for a moment that it has.
class FriendInviteSlot final : public Component {
public:
    void Start() override
    {
        // The members are read at the press and not when the handler is bound, so one handler
        // serves whichever friend the row holds by then.
        _sendButton->OnClick(this, [this] {
            SendPacket_req_friendPrivateRoomInvite(_friendUserUid, _table.roomIndex, _table.sessionKey,
                _table.roomDataId, _table.autoBootChip,
                UnderOverlay{this, [this](eGameResult result) { Answered(result); }});
        });
    }

    // Rows are filled again whenever the list changes. The countdown is killed before the timer is
    // hidden, or it would go on writing seconds for the friend who was here before.
    void SetSlot(std::int64_t friendUserUid, const OpenFriendInvite& table)
    {
        _friendUserUid = friendUserUid;
        _table = table;
        _countdown.Kill();
        _sendTimer->SetActive(false);
    }

private:
    // Must stay below 10, because the text puts a single digit behind "00:0".
    static constexpr float resendSeconds = 3;

    void Answered(eGameResult result)
    {
        using enum eGameResult;
        if (result != RESULT_OK)
            TellRefusal(result, Wish::Send);
        // A friend who is not logged in or has already entered the private room starts the wait
        // just as a sent invitation does. After another refusal no wait starts, so the player can
        // press again at once.
        if (result != RESULT_OK && result != RESULT_FRIEND_NOTLOGIN && result != RESULT_FRIEND_ALREADYENTERPRIVATEROOM)
            return;
        _sendTimer->SetActive(true);
        sendTime = resendSeconds;
        // Keeps the exact rest for the tween and writes it rounded up: 2.4 seconds left reads
        // "00:03", and "00:00" is reached only at the very end.
        auto const show = [this](float left) {
            sendTime = left;
            _sendTime->SetText("00:0" + std::to_string(static_cast<int>(std::ceil(left))));
        };
        show(resendSeconds);
        _countdown.Kill();
        // The tween reads sendTime as its start, so that has to be 3 by now. Linear easing over as
        // many seconds as there are to count makes one second on the label last one second.
        _countdown = Tween::To<float>(
            this, [this] { return sendTime; }, show, 0, resendSeconds)
                         .Ease(Easing::Linear)
                         .Then(this, [this] { _sendTimer->SetActive(false); });
    }

    Field<Button> _sendButton{this, "_sendButton"};
    Field<SceneObject> _sendTimer{this, "_sendTimer"};
    Field<Text> _sendTime{this, "_sendTime"};
    std::int64_t _friendUserUid = 0;
    OpenFriendInvite _table;
    float sendTime = 0;
    Tween _countdown;
};

// Friends who are here, but not at this table yet. Whoever comes to it leaves the list.
class FriendInviteUI final : public UIWindow, public Opens<OpenFriendInvite> {
public:
    // The rows are built from _table, so it is replaced as a whole with each opening; the watch
    // reads it again through FriendsToCall.
    void Take(const OpenFriendInvite& table) override
    {
        _table = table;
        _scrollRect->SetNormalisedPosition({0, 1});
    }

    void OnEnable() override
    {
        disposalbles.Watch([this] { return FriendsToCall(); }, [this](auto& friends) { ShowFriends(friends); });
    }
    void OnDisable() override { disposalbles.Clear(); }

private:
    // Works on a copy of the friend list, so the erasing does not touch the client state.
    std::vector<FriendInfo> FriendsToCall() const
    {
        auto friends = AcUserInfo::Instance()._friendList;
        // Null when the player is not in that room. The seats are then unknown here, and only
        // IsHere decides who stays in the list.
        auto const entered = AcUserInfo::Instance().GetEnterRoom(_table.roomIndex);
        std::erase_if(friends,
            [&entered](auto& info) { return !IsHere(*info) || (entered && entered->SeatOf(info->_friendUserUId)); });
        return friends;
    }

    void ShowFriends(const std::vector<FriendInfo>& friends)
    {
        _nobody->SetActive(friends.empty());
        // The row callback holds its own copy of the vector, as the reference passed in need not
        // live as long as the list keeps the callback.
        _list->Show(static_cast<int>(friends.size()), [friends, this](SceneObject& row, int index) {
            auto const& info = friends[static_cast<std::size_t>(index)];
            row.Get<FriendSlot>()->SetSlot(info);
            row.Get<FriendInviteSlot>()->SetSlot(info->_friendUserUId, _table);
        });
    }

    Field<ScrollView> _scrollRect{this, "_scrollRect"};
    Field<RowList> _list{this, "_list"};
    Field<SceneObject> _nobody{this, "_nobody"};
    OpenFriendInvite _table;
    WatchGroup disposalbles;
};
}
static Registered<FriendInviteSlot> const registerFriendInviteSlot{"FriendInviteSlot"};
static Registered<FriendInviteUI> const registerFriendInviteUI{"FriendInviteUI"};

}
