/*
 * Fires the projectiles of a volley one after the other, waits, and switches the volley off. Old
 * marks go before the first shot, so they do not mix with the new ones.
 */
#include "table_view/emoticons/EmoticonProjectileGroup.h"
#include "engine/Layout.h"

namespace Brenvik::Dalmora {

static Registered<EmoticonProjectileGroup> registerEmoticonProjectileGroup{"EmoticonProjectileGroup"};

void EmoticonProjectileGroup::OnProjectile(Ref<Decals> decalSystem, bool skip)
{
    if (decalSystem)
        decalSystem->Remove(*_decal);
    StartRoutine(Fire(decalSystem, skip));
}

Routine EmoticonProjectileGroup::Fire(Ref<Decals> decalSystem, bool skip)
{
    constexpr float soon = 0.1f;
    // A total of 1 s and 5 children give steps of 0.2 s; the minimum of 1 avoids a division by
    // zero.
    float const step = _totalTime / float(std::max<std::size_t>(Object().Children().size(), 1));
    for (Ref<EmoticonProjectile> projectile : _emoticonProjectiles) {
        projectile->OnProjectile(decalSystem, skip);
        co_await Seconds{skip ? soon : step};
    }
    co_await Seconds{skip ? soon : *_time};
    Object().SetActive(false);
}

}
