#include "engine/Math.h"
#include <numbers>

static constexpr float degree = std::numbers::pi_v<float> / 180;

Matrix operator*(const Matrix& a, const Matrix& b)
{
    Matrix result;
    for (int column = 0; column < 4; ++column)
        for (int row = 0; row < 4; ++row) {
            float sum = 0;
            for (int i = 0; i < 4; ++i)
                sum += a.m[i * 4 + row] * b.m[column * 4 + i];
            result.m[column * 4 + row] = sum;
        }
    return result;
}

Matrix Matrix::Pose(Vec3 position, Vec3 rotation, Vec3 scale)
{
    float const cx = std::cos(rotation.x * degree), sx = std::sin(rotation.x * degree);
    float const cy = std::cos(rotation.y * degree), sy = std::sin(rotation.y * degree);
    float const cz = std::cos(rotation.z * degree), sz = std::sin(rotation.z * degree);
    Matrix r;
    r.m = {cz * cy * scale.x, sz * cy * scale.x, -sy * scale.x, 0, //
        (cz * sy * sx - sz * cx) * scale.y, (sz * sy * sx + cz * cx) * scale.y, cy * sx * scale.y, 0, //
        (cz * sy * cx + sz * sx) * scale.z, (sz * sy * cx - cz * sx) * scale.z, cy * cx * scale.z, 0, //
        position.x, position.y, position.z, 1};
    return r;
}

Vec3 Matrix::Direction(Vec3 d) const
{
    return {m[0] * d.x + m[4] * d.y + m[8] * d.z, m[1] * d.x + m[5] * d.y + m[9] * d.z,
        m[2] * d.x + m[6] * d.y + m[10] * d.z};
}

Vec3 Matrix::Point(Vec3 p) const { return Direction(p) + Position(); }

// Of poses only, whose last row is 0 0 0 1. What is scaled to nothing stays there.
Matrix Matrix::Inverse() const
{
    Vec3 const x{m[0], m[1], m[2]}, y{m[4], m[5], m[6]}, z{m[8], m[9], m[10]};
    float const volume = Dot(x, Cross(y, z));
    float const by = volume == 0 ? 0 : 1 / volume;
    Vec3 const a = Cross(y, z) * by, b = Cross(z, x) * by, c = Cross(x, y) * by;
    Matrix r;
    r.m = {a.x, b.x, c.x, 0, a.y, b.y, c.y, 0, a.z, b.z, c.z, 0, -Dot(a, Position()), -Dot(b, Position()),
        -Dot(c, Position()), 1};
    return r;
}

// A mirrored pose counts as mirrored along x.
Vec3 Matrix::Scale() const
{
    Vec3 const x{m[0], m[1], m[2]}, y{m[4], m[5], m[6]}, z{m[8], m[9], m[10]};
    return {std::copysign(x.Length(), Dot(x, Cross(y, z))), y.Length(), z.Length()};
}

Vec3 Matrix::Rotation() const
{
    auto const scale = Scale();
    if (scale.x == 0 || scale.y == 0 || scale.z == 0)
        return {};
    float const y = std::asin(std::clamp(-m[2] / scale.x, -1.f, 1.f));
    if (std::abs(m[2] / scale.x) > 0.99999f) // looking along the axis: only the sum of the other two shows
        return Vec3{0, y / degree, std::atan2(-m[4] / scale.y, m[5] / scale.y) / degree};
    Vec3 const turn =
        Vec3{std::atan2(m[6] / scale.y, m[10] / scale.z), y, std::atan2(m[1] / scale.x, m[0] / scale.x)} * (1 / degree);
    // Of the ways to say it the one that does not stand on its head, and with half a turn always to the same side: then
    // what turns on from here by its angles takes no detour.
    auto const usual = [](float angle) { return angle < -179.99f ? angle + 360 : angle; };
    if (std::abs(turn.x) <= 90)
        return {turn.x, turn.y, usual(turn.z)};
    auto const back = [](float angle) { return angle > 0 ? angle - 180 : angle + 180; };
    return {back(turn.x), usual((turn.y < 0 ? -180 : 180) - turn.y), usual(back(turn.z))};
}
