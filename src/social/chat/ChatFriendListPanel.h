/*
 * The panel hands each friend to a row's ChatFriendSlot, which keeps the id for its click. Each of
 * the two has its own group of watches: the slot's lasts until it is filled anew, the panel's
 * until it is disabled.
 */
#pragma once
#include "engine/controls/Button.h"
#include "engine/controls/RowList.h"
#include "engine/controls/ScrollView.h"
#include "engine/controls/Text.h"
#include "social/friends/FriendLooks.h"

namespace Brenvik::Dalmora {

// A friend to begin a chat with.
class ChatFriendSlot final : public Component {
public:
    void SetSlot(const AcNetData_FriendInfo& info);

    void Start() override;

private:
    Field<PictureLoader> _picture{this, "_picture"};
    Field<Text> _name{this, "_name"};
    Field<Button> _button{this, "_button"};
    FieldList<SetColorGraphic> _setColorGraphics{this, "_setColorGraphics"};
    FieldList<SceneObject> _facebookMarks{this, "_facebookMarks"};
    // Read at the click and not when the handler is bound, so a refilled row leads to its new
    // friend. SetSlot has to run before a click: ChatUI takes 0 as the key of a table's chat.
    std::int64_t _friendUserUid = 0;
    WatchGroup disposalbles;
};

// The friends with whom the player has no chat yet.
class ChatFriendListPanel final : public Component {
public:
    void OnEnable() override;
    // OnEnable adds a watch every time, so without this they would pile up.
    void OnDisable() override { disposalbles.Clear(); }

private:
    void RefreshSlot();

    Field<ScrollView> _scrollRect{this, "_scrollRect"};
    Field<RowList> _list{this, "_list"};
    Field<SceneObject> _nobody{this, "_nobody"};
    WatchGroup disposalbles;
};

}
