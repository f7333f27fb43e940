#pragma once
#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/Tween.h"
#include "engine/Watch.h"
#include "protocol/buddy/Invite.h"
#include "ui/text/LocalizationText.h"

namespace Brenvik::Dalmora {

// Asks for a while whether to go to a friend's table.
class InviteMessageBox final : public Component {
public:
    using Invitation = protocol::frontend::buddy::AcNetData_SCNotify_FriendPrivateRoomInvite;
    // An invitation to a table that the tables do not know is dropped.
    void SetSlot(const Invitation& invitation, std::function<void()> accept);

    void Start() override;
    void OnEnable() override;
    void OnDisable() override;

private:
    void CountDown();

    Field<Button> _refuseButton{this, "_refuseButton"}, _acceptButton{this, "_acceptButton"};
    Field<SceneObject> _rectTransform{this, "_rectTransform"};
    Field<Image> _timeGage{this, "_timeGage"};
    Field<Text> _remainTime{this, "_remainTime"}, _name{this, "_name"}, _boot{this, "_boot"};
    Field<LocalizationText> _gameMode{this, "_gameMode"};
    Field<SceneObject> _alret{this, "_alret"}; // the player would leave a table
    Tween _slide, _countdown;
    WatchGroup disposalbles;
};

}
