#pragma once
#include "foundation_ext/engine/Setters.h"

// Short forms for the place of a flat object:
//     SetSizeDelta(panel, 300, 80); AddAnchoredPositionY(panel, -10); SetOffsetMinX(panel, 24);
namespace Orvo::ExtensionMethods::Engine::inline RectTransformExtensionMethods {

struct SizeDelta { // how much larger than the distance of the anchors
    using Value = Vec2;
    static constexpr bool takesOneForAll = true;
    static Vec2 Get(const SceneObject& object) { return object.size; }
    static void Set(SceneObject& object, Vec2 value) { object.size = value; }
};
struct AnchoredPosition { // from the anchor to the pivot
    using Value = Vec2;
    static Vec2 Get(const SceneObject& object) { return object.position.Flat(); }
    static void Set(SceneObject& object, Vec2 value) { object.position = {value.x, value.y, object.position.z}; }
};
struct OffsetMin { // from the lower left anchor to that corner
    using Value = Vec2;
    static Vec2 Get(const SceneObject& object);
    static void Set(SceneObject& object, Vec2 value);
};
struct OffsetMax { // and at the upper right
    using Value = Vec2;
    static Vec2 Get(const SceneObject& object);
    static void Set(SceneObject& object, Vec2 value);
};

inline constexpr Setter<SizeDelta, 0, 1> SetSizeDelta;
inline constexpr Setter<AnchoredPosition, 0, 1> SetAnchoredPosition;

#define SETTERS(Name, Property)                                                                                        \
    inline constexpr Setter<Property, 0> Set##Name##X;                                                                 \
    inline constexpr Setter<Property, 1> Set##Name##Y;                                                                 \
    inline constexpr Adder<Property, 0> Add##Name##X;                                                                  \
    inline constexpr Adder<Property, 1> Add##Name##Y;
SETTERS(SizeDelta, SizeDelta)
SETTERS(AnchoredPosition, AnchoredPosition)
SETTERS(OffsetMin, OffsetMin)
SETTERS(OffsetMax, OffsetMax)
#undef SETTERS

}
