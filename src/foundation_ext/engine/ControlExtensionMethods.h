#pragma once
#include "engine/animation/Motion.h"
#include "engine/controls/Canvas.h"
#include "engine/draw/Sprite.h"
#include <optional>

namespace Orvo::ExtensionMethods::Engine {

inline Vec2 GetBorderSize(const Sprite& sprite)
{
    auto const& borders = sprite.borders;
    return {borders.left + borders.right, borders.bottom + borders.top};
}

// The part of the screen that nothing covers, in whole units of the canvas from the screen's lower left corner.
Rect GetSafeArea(const Canvas& canvas);
// Takes the place of the device's own, if any; in units of the screen.
std::optional<Rect>& CustomSafeArea();

inline void SetAlpha(CanvasGroup& group, float value) { group.Object().alpha = value; }
inline void SetEnabled(Component& behaviour, bool enabled) { behaviour.SetEnabled(enabled); }
inline bool GetEnabled(const Component& behaviour) { return behaviour.Enabled(); }
inline float GetTime(const Motion::Curve& curve) { return curve.keys.empty() ? 0 : curve.keys.back().time; }

}
