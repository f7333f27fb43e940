/*
 * Lists those who want to be friends and sends the player's answer to each. The panel watches the
 * request list of the client state and fills the rows from it. A row doesn't take itself away
 * after an answer: it goes when that list changes and the rows are filled again.
 */
#include "engine/controls/Button.h"
#include "engine/controls/RowList.h"
#include "engine/controls/ScrollView.h"
#include "engine/controls/Text.h"
#include "engine/Layout.h"
#include "net/AcNetResultExecute.h"
#include "net/AcUserInfo.h"
#include "net/FriendRequests.h"
#include "social/friends/FriendLooks.h"
#include "ui/open/OpenProfile.h"
#include "ui/text/FontManager.h"
#include "ui/UIManager.h"
#include "ui/UnderOverlay.h"

namespace Brenvik::Dalmora {

namespace {
using Request = std::shared_ptr<AcNetData_FriendRequestInfo>;

// Somebody who wants to be a friend.
class FriendRequestSlot final : public Component {
public:
    void Start() override
    {
        // Both answers use the same packet, with true to accept and false to refuse. The request
        // is read at the tap, so a reused row answers for the one it shows then.
        _acceptButton->OnClick(this, [this] {
            SendPacket_req_friendRequestAccept(info->_uId, true, UnderOverlay{this, TellIfRefused});
        });
        _refuseButton->OnClick(this, [this] {
            SendPacket_req_friendRequestAccept(info->_uId, false, {this, TellIfRefused});
        });
        _button->OnClick(this, [this] { UIManager::Instance().OpenUI(OpenProfile{info->_requestUserUId}); });
    }

    void SetSlot(const Request& request)
    {
        // A first filling has no request to compare with, and the same request set again leaves
        // the buttons alone. If requests 7 and 8 are listed and 7 is answered, 8 moves up into its
        // row, where the finger may still be tapping.
        if (info && info->_uId != request->_uId)
            for (auto button : {&*_acceptButton, &*_refuseButton})
                button->Rest(); // a doubled tap would answer this one too
        info = request;
        _picture->SetPicture(info->_requestUserPictureDataId, info->_requestUserUserId);
        FontManager::Instance().ForceConvert(*_name, info->_requestUserNickName);
    }

private:
    // What is answered, or gone meanwhile, has left the client state, and the list follows that.
    static void TellIfRefused(eGameResult result)
    {
        // A request that no longer exists needs no message, since there is nothing left to answer.
        // Other failures are told.
        if (result != eGameResult::RESULT_OK && result != eGameResult::RESULT_NOTEXIST)
            TellRefusal(result, Wish::Send);
    }

    Field<PictureLoader> _picture{this, "_picture"};
    Field<Text> _name{this, "_name"};
    Field<Button> _button{this, "_button"}, _acceptButton{this, "_acceptButton"}, _refuseButton{this, "_refuseButton"};
    // Null until the first SetSlot, which has to come before a tap on one of the buttons.
    Request info;
};

class FriendRequestPanel final : public Component {
public:
    void OnEnable() override
    {
        disposalbles.Watch([] { return AcUserInfo::Instance()._friendRequestList; },
            [this](auto& requests) {
                _nobody->SetActive(requests.empty());
                // The rows keep their own copy of the list. Its shared pointers hold the requests
                // even when the client state has dropped them.
                _list->Show(static_cast<int>(requests.size()), [requests](SceneObject& row, int index) {
                    row.Get<FriendRequestSlot>()->SetSlot(requests[static_cast<std::size_t>(index)]);
                });
            });
        _scrollRect->SetNormalisedPosition({0, 1});
    }
    // Ends the watch that OnEnable began. Without this, each opening of the tab would add one
    // more.
    void OnDisable() override { disposalbles.Clear(); }

private:
    Field<ScrollView> _scrollRect{this, "_scrollRect"};
    Field<RowList> _list{this, "_list"};
    Field<SceneObject> _nobody{this, "_nobody"};
    WatchGroup disposalbles;
};
}
static Registered<FriendRequestSlot> const registerFriendRequestSlot{"FriendRequestSlot"};
static Registered<FriendRequestPanel> const registerFriendRequestPanel{"FriendRequestPanel"};

}
