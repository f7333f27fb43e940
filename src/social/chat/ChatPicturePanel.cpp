/*
 * Shows a head for each friend with a chat, and opens or closes the list of the other friends with
 * a toggle. SetFriendList must come before the toggle first changes, since its handler uses that
 * panel; ChatUI does so in Initialize.
 */
#include "social/chat/ChatPicturePanel.h"
#include "engine/Layout.h"
#include "engine/Tween.h"
#include "net/FriendRequests.h"
#include "net/PlayerDataManager.h"

namespace Brenvik::Dalmora {

static Registered<ChatPicturePanel> const registerChatPicturePanel{"ChatPicturePanel"};

static constexpr float turnSeconds = 0.2f;

void ChatPicturePanel::Start()
{
    _toggle->OnChange(this, [this](bool on) {
        _chatFriendListPanel->Object().SetActive(on);
        Tween::Rotation(_toggleIcon, {0, 0, on ? 0.f : 45.f}, turnSeconds); // from plus to cross
    });
}

// Friends that have a chat.
static std::vector<FriendInfo> Partners()
{
    std::vector<FriendInfo> partners;
    for (auto& chat : PlayerDataManager::Instance().GetFriendChatList())
        if (auto const partner = FindFriend(chat->_index))
            partners.push_back(partner);
    return partners;
}

void ChatPicturePanel::OnEnable()
{
    disposalbles.Watch(Partners, [this](auto& partners) {
        _heads.Show(*_slot, partners, [](ChatPictureSlot& head, auto& partner) { head.SetSlot(*partner); });
    });
}

}
