/*
 * Lists the friends who have no chat and begins one at a click. The panel drops from the friend
 * list everyone for whom PlayerDataManager has a chat, and fills a row for each of the others. A
 * click passes the friend's id to the surrounding ChatUI, which adds the chat; that changes the
 * number of chats, which the panel watches, and so the friend leaves the list without further
 * calls.
 */
#include "social/chat/ChatFriendListPanel.h"
#include "engine/Layout.h"
#include "net/PlayerDataManager.h"
#include "social/chat/ChatUI.h"
#include "ui/text/FontManager.h"

namespace Brenvik::Dalmora {

static Registered<ChatFriendSlot> const registerChatFriendSlot{"ChatFriendSlot"};
static Registered<ChatFriendListPanel> const registerChatFriendListPanel{"ChatFriendListPanel"};

void ChatFriendSlot::Start()
{
    _button->OnClick(this, [this] { ChatUI::Around(*this).SetCurrentChat(_friendUserUid); });
}

void ChatFriendSlot::SetSlot(const AcNetData_FriendInfo& info)
{
    _friendUserUid = info._friendUserUId;
    for (auto& mark : _facebookMarks)
        mark->SetActive(info._friendType == eFriendType::TYPE_FACEBOOK);
    ShowFace(*_picture, info);
    FontManager::Instance().ForceConvert(*_name, info._friendNickName);
    // A row can be filled again for another friend. Without this, the watch of the former friend
    // would go on colouring the same graphics.
    disposalbles.Clear();
    WatchPresence(disposalbles, _friendUserUid, _setColorGraphics);
}

static std::vector<FriendInfo> FriendsWithoutChat()
{
    auto friends = FriendsWhoAreHereFirst();
    // Erasing keeps the order of the rest, so the sorting of FriendsWhoAreHereFirst survives.
    std::erase_if(friends,
        [](auto& one) { return PlayerDataManager::Instance().GetFriendChatList(one->_friendUserUId) != nullptr; });
    return friends;
}

void ChatFriendListPanel::RefreshSlot()
{
    auto const friends = FriendsWithoutChat();
    _nobody->SetActive(friends.empty());
    // The friends are captured by value, so the callback still has its list if a row is filled
    // after this method has returned. Each index counts from 0 into that list.
    _list->Show(static_cast<int>(friends.size()), [friends](SceneObject& row, int index) {
        row.Get<ChatFriendSlot>()->SetSlot(*friends[static_cast<std::size_t>(index)]);
    });
}

void ChatFriendListPanel::OnEnable()
{
    // A chat that is deleted brings its friend back.
    disposalbles.Watch(
        [] { return PlayerDataManager::Instance().GetFriendChatList().size(); }, [this](auto) { RefreshSlot(); });
    // Here y = 1 is the top; ChatUI uses 0 to reach its newest line at the bottom.
    _scrollRect->SetNormalisedPosition({0, 1});
}

}
