/*
 * Shows a friend in a row and leads from there to the profile, the chat or the removal. Start
 * connects the buttons, and SetSlot can then fill the row again and again, because the handlers
 * read friendInfo at the tap. State text and presence colours come from watches by user id, so
 * they change without a new SetSlot.
 */
#include "social/friends/FriendSlot.h"
#include "engine/Layout.h"
#include "net/AcNetResultExecute.h"
#include "net/FriendRequests.h"
#include "ui/open/OpenChat.h"
#include "ui/open/OpenProfile.h"
#include "ui/text/ConvertNumber.h"
#include "ui/text/FontManager.h"
#include "ui/UIManager.h"
#include "ui/UnderOverlay.h"
#include "ui/widgets/ShowOnly.h"

namespace Brenvik::Dalmora {

static Registered<FriendSlot> const registerFriendSlot{"FriendSlot"};

void FriendSlot::Start()
{
    _button->OnClick(this, [this] { UIManager::Instance().OpenUI(OpenProfile{friendInfo->_friendUserUId}); });
    // The chat and delete buttons are optional, as not every layout has them, and are tested
    // before each use.
    if (_chatButton)
        _chatButton->OnClick(this, [this] { OpenChatWith(); });
    if (_deleteButton)
        _deleteButton->OnClick(this, [this] { RemoveFriend(); });
}

void FriendSlot::SetSlot(const FriendInfo& info)
{
    // The button rests only when the row passes from one friend to another. A refill with the same
    // friend, as after a change elsewhere in the list, leaves it ready.
    if (_deleteButton && friendInfo && friendInfo->_uId != info->_uId)
        _deleteButton->Rest(); // a doubled tap would remove this one too
    friendInfo = info;
    bool const isSocial = info->_friendType == eFriendType::TYPE_FACEBOOK;
    ShowOnly(_leagueIcons->Children(), info->_leagueGradeType);
    for (auto& mark : _facebookMarks)
        mark->SetActive(isSocial);
    // Friends from Facebook get no button for removal.
    if (_deleteButton)
        _deleteButton->Object().SetActive(!isSocial);
    ShowFace(*_picture, *info);
    FontManager::Instance().ForceConvert(*_name, info->_friendNickName);
    _chip->SetText(ConvertNumber::GetChipNumber(info->_totalChip));
    // The watches of the friend shown before have to end first, or they would write that friend's
    // state into this row.
    disposalbles.Clear();
    WatchPresence(disposalbles, info->_friendUserUId, _setColorGraphics);
    disposalbles.Watch(
        [uid = info->_friendUserUId] { return StateOf(uid); }, [this](eUserState state) { ShowState(state); });
}

void FriendSlot::ShowState(eUserState state)
{
    constexpr int offline = 10029; // the others follow in their order
    // The state's number is added to the first sentence id, so a state with the number 2 shows
    // sentence 10031. A state outside the range leaves the text as it was.
    if (state >= eUserState::STATE_OFFLINE && state <= eUserState::STATE_SLOTMACHINE)
        _state->SetIndex(offline + static_cast<int>(state));
}

void FriendSlot::OpenChatWith()
{
    auto& windows = UIManager::Instance();
    windows.OpenUI(OpenChat{friendInfo->_friendUserUId});
    // The chat takes the place of the window that holds the row. Without such a window there is
    // nothing to close.
    if (auto const window = Object().GetInParents<UIWindow>())
        windows.CloseUI(*window);
}

void FriendSlot::RemoveFriend()
{
    // The removal goes by the record's _uId, while profile and chat take _friendUserUId. Success
    // needs no step here, since FriendListPanel follows the friend list.
    SendPacket_req_friendRemove(friendInfo->_uId, UnderOverlay{this, [](eGameResult result) {
                                                                   if (result != eGameResult::RESULT_OK)
                                                                       TellRefusal(result, Wish::Remove);
                                                               }});
}

}
