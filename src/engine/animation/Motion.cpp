#include "engine/animation/Motion.h"
#include "engine/SceneObject.h"

Vec3 Motion::Curve::ValueAt(float time) const
{
    auto const next = std::ranges::find_if(keys, [time](const Key& key) { return key.time > time; });
    if (next == keys.begin())
        return next->value;
    auto const before = next - 1;
    if (next == keys.end())
        return before->value;
    return Lerp(before->value, next->value, Ease(next->ease, (time - before->time) / (next->time - before->time)));
}

void Motion::Curve::Move(SceneObject& object, float time) const
{
    Vec3 const value = ValueAt(time);
    switch (part) {
    case Part::Position:
        object.position = object.position + value;
        break;
    case Part::Rotation:
        object.rotation = object.rotation + value;
        break;
    case Part::Scale:
        object.scale = {object.scale.x * value.x, object.scale.y * value.y, object.scale.z * value.z};
        break;
    case Part::Alpha:
        object.alpha = value.x;
        break;
    }
}
