#pragma once
#include "engine/controls/InputField.h"
#include "engine/controls/ScrollView.h"
#include "engine/Routine.h"
#include "engine/Watch.h"
#include "social/chat/ChatPicturePanel.h"
#include "social/chat/ChatSlot.h"
#include "social/chat/ShotCutButton.h"
#include "ui/open/OpenChat.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

// The chat with the tables and the friends. It slides in over whatever is there. What it shows is always the log of one
// chat: lines come in and go out there, and nowhere else.
class ChatUI final : public UIWindow, public Opens<OpenChat> {
public:
    static ChatUI& Around(const Component& part) { return *part.Object().GetInParents<ChatUI>(); }

    void SetCurrentChat(std::int64_t key);
    void SendTalk(const std::string& text);

    void Take(const OpenChat& chat) override { SetCurrentChat(chat.key); }
    void Initialize() override;
    void Show() override;
    void HideWindow() override;
    void OnEnable() override;
    void OnDisable() override { disposalbles.Clear(); }

private:
    void WatchTables();
    void WatchUnsent();
    void ShowHeader();
    void RefreshSlot();
    Routine ScrollToNewest();

    Field<InputField> _inputField{this, "_inputField"};
    Field<SceneObject> _talking{this, "_talking"}, _noTable{this, "_noTable"}; // one of them shows
    Field<ChatSlot> _chatSlot{this, "_chatSlot"}, _chatSelfSlot{this, "_chatSelfSlot"};
    Field<ScrollView> _scrollRect{this, "_scrollRect"}, _buttonScrollRect{this, "_buttonScrollRect"};
    Field<ShotCutButton> _shotCutButton{this, "_shotCutButton"};
    Field<SceneObject> _roomChatSlot{this, "_roomChatSlot"};
    Field<LocalizationText> _roomTitle{this, "_roomTitle"};
    Field<ChatPictureSlot> _chatPictureSlot{this, "_chatPictureSlot"};
    Field<ChatPicturePanel> _chatPicturePanel{this, "_chatPicturePanel"};
    Field<ChatFriendListPanel> _chatFriendListPanel{this, "_chatFriendListPanel"};
    // Of each table chat, by its key.
    FieldList<Button> _roomButton{this, "_roomButton"};
    FieldList<SceneObject> _roomButtonOn{this, "_roomButtonOn"}, _toggleCount{this, "_toggleCount"};
    FieldList<Text> _toggleCountText{this, "_toggleCountText"};
    FieldList<SceneObject> _room{this, "_room"};
    FieldList<LocalizationText> _roomName{this, "_roomName"};

    std::int64_t chatIndex = 0;
    std::string _cameBack; // what the field shows, or has shown, of lines that were taken back
    std::vector<Ref<ChatSlot>> _bubbles;
    WatchGroup disposalbles;
};

}
