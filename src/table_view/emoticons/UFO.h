#pragma once
#include "data/tables/GameEmoticonTable.h"
#include "engine/Tween.h"
#include "table_view/people/Character.h"

namespace Brenvik::Dalmora {

// Carries emoticons from seat to seat. It comes, flies to its target or turns to it, attacks, and leaves into its pool.
class UFO final : public Component {
public:
    // `destination`: above the target's seat or, for the own one, where the own player sees it. Whoever sits there may
    // leave meanwhile.
    void Init(int id, Ref<Character> target, PlayerTransform& targetPlace, PlayerTransform& destination, bool isMain);

    void Awake() override;
    void OnDisable() override;

private:
    void Approach();
    void Leave();
    void Attack();
    void ShowAttack(bool on);
    void ShowGun(bool on);
    void ApplyEmoticon();
    void SpawnEffect();

    Field<SceneObject> _attackFx{this, "_attackFx"}, _gunFx{this, "_gunFx"};
    const Table::GameEmoticonTableData* data = nullptr;
    Ref<Character> player;
    Ref<PlayerTransform> playerTransform, dstPlayerTransform;
    bool isMain = false;
    Tween _way;
};

}
