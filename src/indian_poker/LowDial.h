#pragma once
#include "engine/controls/Text.h"
#include "engine/input/PressListener.h"
#include "engine/Tween.h"
#include "indian_poker/DialRange.h"
#include "ui/text/eGamePlayGoodsType.h"

namespace Brenvik::Dalmora {

// A strip of bricks that a finger draws past a mark, for small changes of the raise. The brick of the amount that it
// was set to lies at the mark first.
class LowDial final : public Component, public DragListener {
public:
    void SetDial(const DialRange& range, eGamePlayGoodsType type);
    std::int64_t ResultValue() const; // what was chosen beyond that amount, in whole steps

    bool Drags(Vec2 direction) const override;
    void BeginDrag(const PointerEvent&) override { _settling.Kill(); }
    void Drag(const PointerEvent& event) override;
    void EndDrag(const PointerEvent&) override;

private:
    void TurnTo(float steps);

    Field<SceneObject> _strip{this, "_strip"};
    FieldList<SceneObject> _bricks{this, "_bricks"};
    FieldList<Text> _values{this, "_values"};
    Setting<float> _brickWidth{this, "brickWidth", 96};
    DialRange _range;
    float _turned = 0; // in steps
    Tween _settling;
};

}
