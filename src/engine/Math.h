/*
 * Small value types with their arithmetic written inline, and the matrix that places things in
 * space. Vectors and colours are plain numbers, and their == compares exactly, without tolerance.
 * A Matrix is made by Pose, joined to others by *, and read back through Position, Rotation and
 * Scale.
 */
#pragma once
#include <algorithm>
#include <array>
#include <cmath>
#include <cstdint>

// Vectors, colours and matrices of the tree and its picture. Angles are in degrees, counter-clockwise, y points up.

struct Vec2 {
    float x = 0, y = 0;

    friend constexpr Vec2 operator+(Vec2 a, Vec2 b) { return {a.x + b.x, a.y + b.y}; }
    friend constexpr Vec2 operator-(Vec2 a, Vec2 b) { return {a.x - b.x, a.y - b.y}; }
    friend constexpr Vec2 operator*(Vec2 a, Vec2 b) { return {a.x * b.x, a.y * b.y}; }
    friend constexpr Vec2 operator*(Vec2 a, float b) { return {a.x * b, a.y * b}; }
    friend constexpr bool operator==(const Vec2&, const Vec2&) = default;
    float Length() const { return std::hypot(x, y); }
};

struct Vec3 {
    float x = 0, y = 0, z = 0;

    constexpr Vec3() = default;
    constexpr Vec3(float x, float y, float z = 0) : x(x), y(y), z(z) { }
    // Not explicit, so a Vec2 passes where a Vec3 is wanted, with z at 0.
    constexpr Vec3(Vec2 flat) : x(flat.x), y(flat.y) { }
    constexpr Vec2 Flat() const { return {x, y}; }

    friend constexpr Vec3 operator+(Vec3 a, Vec3 b) { return {a.x + b.x, a.y + b.y, a.z + b.z}; }
    friend constexpr Vec3 operator-(Vec3 a, Vec3 b) { return {a.x - b.x, a.y - b.y, a.z - b.z}; }
    friend constexpr Vec3 operator*(Vec3 a, float b) { return {a.x * b, a.y * b, a.z * b}; }
    friend constexpr bool operator==(const Vec3&, const Vec3&) = default;
    float Length() const { return std::hypot(x, y, z); }
};

constexpr float Dot(Vec3 a, Vec3 b) { return a.x * b.x + a.y * b.y + a.z * b.z; }
// The order matters: the x axis with the y axis gives {0, 0, 1}, the other way round {0, 0, -1}.
constexpr Vec3 Cross(Vec3 a, Vec3 b) { return {a.y * b.z - a.z * b.y, a.z * b.x - a.x * b.z, a.x * b.y - a.y * b.x}; }

struct Colour {
    // Opaque white, which leaves a colour multiplied by it unchanged.
    float r = 1, g = 1, b = 1, a = 1;

    constexpr Colour WithAlpha(float alpha) const { return {r, g, b, alpha}; }
    friend constexpr Colour operator*(Colour x, Colour y) { return {x.r * y.r, x.g * y.g, x.b * y.b, x.a * y.a}; }
    friend constexpr bool operator==(const Colour&, const Colour&) = default;
};

// t is not held within 0 to 1: Lerp(10, 20, 1.5) gives 25.
constexpr float Lerp(float from, float to, float t) { return from + (to - from) * t; }
constexpr Vec2 Lerp(Vec2 from, Vec2 to, float t) { return from + (to - from) * t; }
constexpr Vec3 Lerp(Vec3 from, Vec3 to, float t) { return from + (to - from) * t; }
constexpr Colour Lerp(Colour from, Colour to, float t)
{
    return {Lerp(from.r, to.r, t), Lerp(from.g, to.g, t), Lerp(from.b, to.b, t), Lerp(from.a, to.a, t)};
}

// Column-major, as the graphics library takes it: m[column * 4 + row].
struct Matrix {
    // Starts as the identity. The y of the third axis is m[2 * 4 + 1], which is m[9].
    std::array<float, 16> m{1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1};

    // Turned about x, then y, then z around the object's own point, scaled before that.
    static Matrix Pose(Vec3 position, Vec3 rotation, Vec3 scale);
    Vec3 Point(Vec3 p) const;
    // Turns and scales but does not move, unlike Point.
    Vec3 Direction(Vec3 d) const;
    Matrix Inverse() const;
    Vec3 Position() const { return {m[12], m[13], m[14]}; }
    // All zeros if an axis is scaled to nothing.
    Vec3 Rotation() const;
    Vec3 Scale() const;

    // The right one acts first: with poses, (a * b).Point(p) is a.Point(b.Point(p)), up to
    // rounding.
    friend Matrix operator*(const Matrix& a, const Matrix& b);
    friend bool operator==(const Matrix&, const Matrix&) = default;
};
