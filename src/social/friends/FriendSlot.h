#pragma once
#include "engine/controls/Button.h"
#include "social/friends/FriendLooks.h"
#include "ui/text/LocalizationText.h"

namespace Brenvik::Dalmora {

// A friend in a list. What else one can do there stands at the end of the row: its layout has the buttons for it.
class FriendSlot final : public Component {
public:
    void SetSlot(const FriendInfo& info);

    void Start() override;

private:
    void ShowState(eUserState state);
    void OpenChatWith();
    void RemoveFriend();

    Field<PictureLoader> _picture{this, "_picture"};
    Field<Text> _name{this, "_name"}, _chip{this, "_chip"};
    Field<Button> _button{this, "_button"};
    Field<SceneObject> _leagueIcons{this, "_leagueIcons"};
    FieldList<SetColorGraphic> _setColorGraphics{this, "_setColorGraphics"};
    Field<LocalizationText> _state{this, "_state"};
    FieldList<SceneObject> _facebookMarks{this, "_facebookMarks"};
    OptionalField<Button> _chatButton{this, "_chatButton"}, _deleteButton{this, "_deleteButton"};
    FriendInfo friendInfo;
    WatchGroup disposalbles;
};

}
