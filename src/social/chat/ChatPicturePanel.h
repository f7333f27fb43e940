#pragma once
#include "engine/controls/Toggle.h"
#include "social/chat/ChatFriendListPanel.h"
#include "social/chat/ChatPictureSlot.h"
#include "ui/widgets/CopyList.h"

namespace Brenvik::Dalmora {

// The friends with whom the player has a chat, and the way to another one.
class ChatPicturePanel final : public Component {
public:
    void SetToggle(bool flag) { _toggle->SetIsOn(flag); } // the list of all other friends
    void SetFriendList(ChatFriendListPanel& panel) { _chatFriendListPanel = &panel; }

    void Start() override;
    void OnEnable() override;
    void OnDisable() override { disposalbles.Clear(); }

private:
    Field<ChatPictureSlot> _slot{this, "_slot"};
    Field<Toggle> _toggle{this, "_toggle"};
    Field<SceneObject> _toggleIcon{this, "_toggleIcon"};
    Ref<ChatFriendListPanel> _chatFriendListPanel;
    CopyList<ChatPictureSlot> _heads;
    WatchGroup disposalbles;
};

}
