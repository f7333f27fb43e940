/*
 * Serves both the heads to choose from and the one above the chat: _main decides where a click
 * leads, and the optional fields decide what else is shown. SetSlot stores the friend's id, which
 * the click handlers and the unread watch read afresh.
 */
#include "social/chat/ChatPictureSlot.h"
#include "engine/Layout.h"
#include "net/PlayerDataManager.h"
#include "social/chat/ChatUI.h"
#include "ui/open/OpenProfile.h"
#include "ui/text/FontManager.h"
#include "ui/widgets/NotiButton.h"

namespace Brenvik::Dalmora {

static Registered<ChatPictureSlot> const registerChatPictureSlot{"ChatPictureSlot"};

void ChatPictureSlot::Start()
{
    _button->OnClick(this, [this] {
        if (_main)
            UIManager::Instance().OpenUI(OpenProfile{_friendUserUid});
        else
            ChatUI::Around(*this).SetCurrentChat(_friendUserUid);
    });
    // Only the chat is removed here. ChatPicturePanel watches the chats and takes the head away
    // itself.
    if (_deleteButton)
        _deleteButton->OnClick(this, [this] { PlayerDataManager::Instance().RemoveChatList(_friendUserUid); });
}

void ChatPictureSlot::SetSlot(const AcNetData_FriendInfo& info)
{
    _friendUserUid = info._friendUserUId;
    ShowFace(*_picture, info);
    if (_name)
        FontManager::Instance().ForceConvert(*_name, info._friendNickName);
    // Has to come before both watches below. ChatUI fills its head again whenever the header is
    // shown, and each time would otherwise add another set.
    disposalbles.Clear();
    WatchPresence(disposalbles, _friendUserUid, _setColorGraphics);
    if (_new)
        WatchUnread();
}

void ChatPictureSlot::WatchUnread()
{
    // _newCount is dereferenced as soon as _new exists, so a layout that has the one needs the
    // other.
    disposalbles.Watch([this] { return PlayerDataManager::Instance().UnreadCount(_friendUserUid); },
        [this](int count) { ShowCount(*_new, *_newCount, count); });
}

}
