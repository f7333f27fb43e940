/*
 * Moves a strip of bricks sideways and reads its offset back as whole steps. Dragging and settling
 * both go through TurnTo, which keeps the offset inside the range that SetDial gave.
 */
#include "indian_poker/LowDial.h"
#include "engine/Layout.h"
#include "indian_poker/PointText.h"
#include <cmath>

namespace Brenvik::Dalmora {

static Registered<LowDial> const registerLowDial{"LowDial"};

void LowDial::SetDial(const DialRange& range, eGamePlayGoodsType type)
{
    _settling.Kill();
    _range = range;
    for (int i = 0; i < std::ssize(_bricks); ++i) {
        _bricks[i].SetActive(i < range.Bricks());
        _bricks[i].position.x = static_cast<float>(i) * _brickWidth;
        WritePoints(_values[i], type, (i - range.down) * range.step);
    }
    TurnTo(0);
}

void LowDial::TurnTo(float steps)
{
    _turned = std::clamp(steps, -static_cast<float>(_range.down), static_cast<float>(_range.up));
    // Brick number `down` carries the zero. With 3 steps down and bricks 96 wide the strip starts
    // at -288, which puts that brick at the mark.
    _strip->position.x = -(static_cast<float>(_range.down) + _turned) * _brickWidth;
}

std::int64_t LowDial::ResultValue() const { return std::llround(_turned) * _range.step; }

bool LowDial::Drags(Vec2 direction) const { return std::abs(direction.x) > std::abs(direction.y); }

// Drawing to the left raises the amount.
void LowDial::Drag(const PointerEvent& event) { TurnTo(_turned - event.moved.x / _brickWidth); }

void LowDial::EndDrag(const PointerEvent&)
{
    _settling = Tween::To<float>(
        this, [this] { return _turned; }, [this](float steps) { TurnTo(steps); }, std::round(_turned), 0.15f);
}

}
