#pragma once
#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "lobby/games/Channel.h"

namespace Brenvik::Dalmora {

// A stake level in the list of channels, with the ways to a table: by the player's points, or by a ticket.
class GameRoomChannelSlot final : public Component {
public:
    void SetSlot(const Channel& channel, int userCount);
    void Start() override;

private:
    void ShowLimits();
    void ShowPenalty();
    void ShowWayIn();
    std::string Points(std::int64_t value, Text& text, bool dot) const;
    void Join();
    void JoinByTicket();

    Field<Text> _userCount{this, "_userCount"}, _minValue{this, "_minValue"}, _maxValue{this, "_maxValue"},
        _boot{this, "_boot"};
    Field<SceneObject> _onImage{this, "_onImage"}, _noLimit{this, "_noLimit"};
    Field<Button> _joinButton{this, "_joinButton"}, _itemJoinButton{this, "_itemJoinButton"};
    Field<SceneObject> _joinDisable{this, "_joinDisable"}, _iconQP{this, "_iconQP"}, _iconSQP{this, "_iconSQP"};
    Field<SceneObject> _penalty{this, "_penalty"}, _noPenalty{this, "_noPenalty"};
    Field<Text> _penaltyValue{this, "_penaltyValue"}, _needValue{this, "_needValue"};
    Field<Image> _back{this, "_back"};
    Field<Button> _infoButton{this, "_infoButton"};
    Channel _channel;
};

}
