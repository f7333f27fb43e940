/*
 * Flies an object in a straight line by a set offset and leaves a mark where it arrives.
 * OnProjectile starts the tween, and its end calls Hit.
 */
#include "table_view/emoticons/EmoticonProjectile.h"
#include "engine/Chance.h"
#include "engine/Layout.h"

namespace Brenvik::Dalmora {

static Registered<EmoticonProjectile> registerEmoticonProjectile{"EmoticonProjectile"};

static Vec3 Scattered()
{
    float const x = Chance::Between(-0.1f, 0.1f), y = Chance::Between(-0.1f, 0.1f), z = Chance::Between(-0.1f, 0.1f);
    return {x, y, z};
}

void EmoticonProjectile::OnProjectile(Ref<Decals> decalSystem, bool skip)
{
    Object().SetActive(true);
    _decalSystem = decalSystem;
    _go->SetActive(true);
    Vec3 const goal = Object().position + *_offSetPostion + (_randPosition ? Scattered() : Vec3{});
    _flight = Tween::Position(&Object(), goal, _time).Ease(Easing::Linear).Then(this, [this, skip] { Hit(skip); });
    // Ends the flight at once, so that only the mark remains to be seen.
    if (skip)
        _flight.Complete();
}

void EmoticonProjectile::Hit(bool skip)
{
    if (_fx && !skip)
        _fx->SetActive(true);
    constexpr Vec3 overTheTable{0, 2, 0};
    // Skip does not matter here: a latecomer gets the mark too.
    if (_decalSystem && !_decal->empty())
        _decalSystem->Add(_decal, overTheTable, Object().WorldPosition() - overTheTable);
    _go->SetActive(false);
}

void EmoticonProjectile::OnDisable()
{
    Object().SetActive(false); // it may fly while the table is left
    _flight.Kill();
    // The next goal is counted from this position, so without the reset each reuse would start
    // where the last flight stopped.
    Object().position = {};
    if (_fx)
        _fx->SetActive(false);
}

}
