/*
 * Translates between the corners of a flat object and its size and position. Moving one corner
 * reads the other first and then rewrites both properties.
 */
#include "foundation_ext/engine/RectTransformExtensionMethods.h"

namespace Orvo::ExtensionMethods::Engine::inline RectTransformExtensionMethods {

// One corner moves, the other stays.
static void SetCorners(SceneObject& object, Vec2 low, Vec2 high)
{
    SizeDelta::Set(object, high - low);
    // Corners (10, 20) and (110, 60) with a pivot of (0.5, 0.5) give size (100, 40) and position
    // (60, 40).
    AnchoredPosition::Set(object, low + (high - low) * object.pivot);
}

Vec2 OffsetMin::Get(const SceneObject& object) { return object.position.Flat() - object.size * object.pivot; }
Vec2 OffsetMax::Get(const SceneObject& object) { return OffsetMin::Get(object) + object.size; }
void OffsetMin::Set(SceneObject& object, Vec2 value) { SetCorners(object, value, OffsetMax::Get(object)); }
void OffsetMax::Set(SceneObject& object, Vec2 value) { SetCorners(object, OffsetMin::Get(object), value); }

}
