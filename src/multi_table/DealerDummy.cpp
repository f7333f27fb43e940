/*
 * Takes a card from the pool at the place and rotation of the shooting point and hangs it under
 * the given parent without moving it in the world. The result is null if the pool gives none.
 */
#include "multi_table/DealerDummy.h"
#include "table_view/ObjectPoolManager.h"

namespace Brenvik::Dalmora {

Ref<SceneObject> DealerDummy::TakeCard(SceneObject& parent) const
{
    auto const from = cardShoot->World();
    auto const card = ObjectPoolManager::Instance().GetObject("CardImage", from.Position(), from.Rotation());
    if (card) {
        card->SetParent(parent, Pose::KeepWorld); // last, and so over those before it
        card->scale = {0.5f, 0.5f, 0.5f};
    }
    return card;
}

}
