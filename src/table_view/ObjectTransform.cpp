/*
 * Moves the seats of a table to their display places and gives each dealt card a spot on the pile.
 * SetPlayerTransform moves the seat objects themselves, so whoever asks Seat afterwards gets the
 * seat where it now stands. The pile's height is kept in _tempCardPos alone, so it grows until
 * ResetTempCardPos is called.
 */
#include "table_view/ObjectTransform.h"
#include "engine/Chance.h"
#include "engine/Layout.h"

namespace Brenvik::Dalmora {

static Registered<PlayerTransform> const registerPlayerTransform{"PlayerTransform"};
static Registered<ObjectTransform> const registerObjectTransform{"ObjectTransform"};

void ObjectTransform::SetPlayerTransform(std::span<const int> numbers)
{
    // A seat without a number, or with one outside the places, stays where it stood. A negative
    // number turns into a huge unsigned one and fails the same test.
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
    constexpr float cardThickness = 0.001f;
    Vec3 const origin = _originCardPos->position;
    float const x = Chance::Between(-0.08f, 0.08f), z = Chance::Between(-0.08f, 0.08f);
    // The height adds up from the card before, while x and z start anew from the origin: three
    // cards lie 0.003 higher, but the pile does not drift sideways.
    _tempCardPos->position = {origin.x + x, _tempCardPos->position.y + cardThickness, origin.z + z};
    _tempCardPos->rotation = {0, float(Chance::Whole(0, 359)), 0};
    return *_tempCardPos;
}

void ObjectTransform::ResetTempCardPos() { _tempCardPos->StandAt(*_originCardPos); }

ObjectTransform& PlacesOf(const Component& view)
{
    auto const places = view.Object().GetBelow<ObjectTransform>();
    if (places.empty())
        throw std::logic_error("a view without places for a table: " + view.Object().name);
    return *places.front();
}

}
