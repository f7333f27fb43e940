/*
 * Does the arithmetic of turns: products, conversion from and to degrees, and turning vectors.
 * Turn and ToMatrix count on a quaternion of length 1, which FromEuler yields and products keep.
 */
#include "foundation_ext/engine/Quaternion.h"
#include <numbers>

Quaternion operator*(Quaternion a, Quaternion b)
{
    Vec3 const u{a.x, a.y, a.z}, v{b.x, b.y, b.z};
    Vec3 const axis = v * a.w + u * b.w + Cross(u, v);
    return {axis.x, axis.y, axis.z, a.w * b.w - Dot(u, v)};
}

Quaternion Quaternion::FromEuler(Vec3 degrees)
{
    // A quaternion holds half the angle, hence 360 and not 180: 90 degrees become pi / 4.
    Vec3 const half = degrees * (std::numbers::pi_v<float> / 360);
    // The rightmost factor acts first, so this order gives x, then y, then z.
    return Quaternion{0, 0, std::sin(half.z), std::cos(half.z)} * Quaternion{0, std::sin(half.y), 0, std::cos(half.y)}
    * Quaternion{std::sin(half.x), 0, 0, std::cos(half.x)};
}

Vec3 Quaternion::Turn(Vec3 direction) const
{
    Vec3 const axis{x, y, z}, aside = Cross(axis, direction) * 2;
    return direction + aside * w + Cross(axis, aside);
}

Matrix Quaternion::ToMatrix() const
{
    Vec3 const a = Turn({1, 0, 0}), b = Turn({0, 1, 0}), c = Turn({0, 0, 1});
    return {{a.x, a.y, a.z, 0, b.x, b.y, b.z, 0, c.x, c.y, c.z, 0, 0, 0, 0, 1}};
}

Vec3 Quaternion::ToEuler() const { return ToMatrix().Rotation(); }

Quaternion Quaternion::LookRotation(Vec3 direction)
{
    constexpr float toDegrees = 180 / std::numbers::pi_v<float>;
    float const across = std::hypot(direction.x, direction.z);
    // The pitch is negated because a positive turn about x takes the z axis towards -y; straight
    // up needs -90.
    return FromEuler({0, std::atan2(direction.x, direction.z) * toDegrees, 0})
        * FromEuler({-std::atan2(direction.y, across) * toDegrees, 0, 0});
}
