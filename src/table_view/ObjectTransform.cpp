#include "table_view/ObjectTransform.h"
#include "engine/Layout.h"
#include <random>

namespace Brenvik::Dalmora {

static Registered<PlayerTransform> const registerPlayerTransform{"PlayerTransform"};
static Registered<ObjectTransform> const registerObjectTransform{"ObjectTransform"};

void ObjectTransform::SetPlayerTransform(std::span<const int> numbers)
{
    auto const seats = std::min(numbers.size(), _playerTransforms.size());
    for (std::size_t seat = 0; seat < seats; ++seat)
        if (auto const place = std::size_t(numbers[seat]); place < _player5Transform.size())
            _playerTransforms[seat].Object().StandAt(_player5Transform[place]);
}

PlayerTransform* ObjectTransform::Seat(int number) const
{
    return number >= 0 && std::size_t(number) < _playerTransforms.size() ? &_playerTransforms[std::size_t(number)]
                                                                         : nullptr;
}

SceneObject& ObjectTransform::GetTempCardPos()
{
    static std::minstd_rand random;
    std::uniform_real_distribution<float> aside{-0.08f, 0.08f};
    constexpr float cardThickness = 0.001f;
    Vec3 const origin = _originCardPos->position;
    float const x = aside(random), z = aside(random);
    _tempCardPos->position = {origin.x + x, _tempCardPos->position.y + cardThickness, origin.z + z};
    _tempCardPos->rotation = {0, float(std::uniform_int_distribution{0, 359}(random)), 0};
    return *_tempCardPos;
}

void ObjectTransform::ResetTempCardPos() { _tempCardPos->StandAt(*_originCardPos); }

}
