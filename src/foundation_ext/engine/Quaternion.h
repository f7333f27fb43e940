#pragma once
#include "engine/Math.h"

// A turn in space.
struct Quaternion {
    float x = 0, y = 0, z = 0, w = 1;

    static Quaternion FromEuler(Vec3 degrees); // about x, then y, then z, as the objects of the tree
    // Turns the z axis into a direction, with the y axis as near to upright as it can be.
    static Quaternion LookRotation(Vec3 direction);
    Vec3 ToEuler() const;
    Matrix ToMatrix() const;
    Vec3 Turn(Vec3 direction) const;
    Quaternion Inverse() const { return {-x, -y, -z, w}; }

    // First b, then a.
    friend Quaternion operator*(Quaternion a, Quaternion b);
    friend bool operator==(const Quaternion&, const Quaternion&) = default;
};
