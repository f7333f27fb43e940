#pragma once
#include "engine/controls/Image.h"
#include "engine/Tween.h"

namespace Brenvik::Dalmora {

// The show-down: both cards drop in, and a back slides slowly off the own one.
class IndianPokerShow final : public Component {
public:
    void SetShow(int myCardIndex, int otherCardIndex, bool skip);
    void CloseShow();

    void OnDisable() override { CloseShow(); }

private:
    void BuildSequence();

    Field<SceneObject> _panel{this, "_panel"}, _myCardRect{this, "_myCardRect"}, _otherCardRect{this, "_otherCardRect"},
        _backCardRect{this, "_backCardRect"}, _backImage{this, "_backImage"};
    Field<Image> _myCard{this, "_myCard"}, _otherCard{this, "_otherCard"};
    Tween sequence;
};

}
