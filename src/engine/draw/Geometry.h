#pragma once
#include <algorithm>
#include <cmath>
#include <cstdint>
#include <numbers>

// Flat drawing counts in units of the 1920 x 1200 reference screen. The origin is the middle of the picture, x runs to
// the right and y up, as in the 3D tree.
struct Vector2 {
    float x = 0, y = 0;

    friend constexpr Vector2 operator+(Vector2 a, Vector2 b) { return {a.x + b.x, a.y + b.y}; }
    friend constexpr Vector2 operator-(Vector2 a, Vector2 b) { return {a.x - b.x, a.y - b.y}; }
    friend constexpr Vector2 operator*(Vector2 a, float factor) { return {a.x * factor, a.y * factor}; }
    friend constexpr bool operator==(Vector2, Vector2) = default;
};

// x and y are the lower left corner.
struct Rect {
    float x = 0, y = 0, width = 0, height = 0;

    constexpr float Right() const { return x + width; }
    constexpr float Top() const { return y + height; }
    constexpr Vector2 Centre() const { return {x + width / 2, y + height / 2}; }
    constexpr bool Contains(Vector2 p) const { return p.x >= x && p.x < Right() && p.y >= y && p.y < Top(); }
    constexpr Rect Inset(float by) const { return {x + by, y + by, width - 2 * by, height - 2 * by}; }
    constexpr Rect Overlap(const Rect& other) const
    {
        float const left = std::max(x, other.x), bottom = std::max(y, other.y);
        return {left, bottom, std::max(0.f, std::min(Right(), other.Right()) - left),
            std::max(0.f, std::min(Top(), other.Top()) - bottom)};
    }
    friend constexpr bool operator==(const Rect&, const Rect&) = default;
};

struct Colour {
    float red = 1, green = 1, blue = 1, alpha = 1;

    static constexpr Colour Rgb(std::uint32_t rgb, float alpha = 1)
    {
        return {(rgb >> 16 & 255) / 255.f, (rgb >> 8 & 255) / 255.f, (rgb & 255) / 255.f, alpha};
    }
    constexpr Colour Faded(float by) const { return {red, green, blue, alpha * by}; }
    friend constexpr bool operator==(const Colour&, const Colour&) = default;
};

// Where a thing stands on the flat screen: a point p of its own lands on (p.x * right + p.y * up) + position.
struct Affine {
    Vector2 right{1, 0}, up{0, 1}, position;

    static Affine Place(Vector2 position, float degrees = 0, Vector2 scale = {1, 1})
    {
        float const angle = degrees * std::numbers::pi_v<float> / 180, c = std::cos(angle), s = std::sin(angle);
        return {{c * scale.x, s * scale.x}, {-s * scale.y, c * scale.y}, position};
    }
    constexpr Vector2 operator()(Vector2 p) const { return right * p.x + up * p.y + position; }
    constexpr float Area() const { return right.x * up.y - right.y * up.x; }

    // What takes a screen point back to the thing's own units; a thing scaled to nothing has none, so everything
    // then lands far outside.
    constexpr Affine Inverse() const
    {
        float const area = Area();
        if (area == 0)
            return {{}, {}, {1e9f, 1e9f}};
        Affine back{{up.y / area, -right.y / area}, {-up.x / area, right.x / area}, {}};
        back.position = back(position) * -1;
        return back;
    }
    // The child's place, seen from where its parent is placed.
    friend constexpr Affine operator*(const Affine& parent, const Affine& child)
    {
        return {parent.right * child.right.x + parent.up * child.right.y,
            parent.right * child.up.x + parent.up * child.up.y, parent(child.position)};
    }
    friend constexpr bool operator==(const Affine&, const Affine&) = default;
};
