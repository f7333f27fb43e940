#pragma once
#include "engine/Routine.h"
#include "engine/Tween.h"
#include "protocol/game/Betting.h"
#include "table_view/chips/Chip.h"

namespace Brenvik::Dalmora {

class ObjectTransform;

// A bet on its way from a player to the pot, or a tip to the dealer. It goes back to its pool by itself.
class BetChips final : public Component {
public:
    // With a hand it stays there, unseen, until it is shown and moved.
    void InitChip(ObjectTransform& anchors, std::int64_t value, const SceneObject& betPoint, eBettingType type,
        Ref<SceneObject> hand);
    void SetVisible(bool on);
    void SetChipMateria(eGamePlayGoodsType type);
    // `cancle`: it is not over its place yet, and flies there first.
    void MoveBet(bool cancle) { StartRoutine(Move(cancle)); }
    void Reset() { Object().SetActive(false); }

    void LateUpdate() override;
    void OnDisable() override;

private:
    enum class Moment { Landing, Slide };
    Routine Move(bool cancle);
    Routine ToPot(bool cancle);
    Routine ToDealer(bool cancle);
    void FollowHand();
    void PlaySound(Moment moment) const;

    Field<Chip> betChips{this, "betChips"};
    Ref<ObjectTransform> objectTransform;
    Ref<SceneObject> hand;
    eBettingType betType{};
    Vec3 betPoint; // in the world
    std::int64_t chipValue = 0;
    int onCount = 0;
    int _potHand = 0; // of the pot that it was thrown for
    eGamePlayGoodsType chipType{};
    Tween _way;
};

}
