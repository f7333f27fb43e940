#pragma once
#include "engine/controls/Button.h"
#include "engine/controls/Text.h"
#include "social/friends/FriendLooks.h"

namespace Brenvik::Dalmora {

// A friend's head in the chat: one of those to choose from, or the one at the top with whom the player talks.
class ChatPictureSlot final : public Component {
public:
    void SetSlot(const AcNetData_FriendInfo& info);

    void Start() override;

private:
    void WatchUnread();

    Setting<bool> _main{this, "main"}; // the one at the top: it leads to the friend's profile
    Field<PictureLoader> _picture{this, "_picture"};
    Field<Button> _button{this, "_button"};
    FieldList<SetColorGraphic> _setColorGraphics{this, "_setColorGraphics"};
    OptionalField<Text> _name{this, "_name"};
    OptionalField<SceneObject> _new{this, "_new"};
    OptionalField<Text> _newCount{this, "_newCount"};
    OptionalField<Button> _deleteButton{this, "_deleteButton"};
    std::int64_t _friendUserUid = 0;
    WatchGroup disposalbles;
};

}
