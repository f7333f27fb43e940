/*
 * Shows one bet as a pile of chips, lets it hang below a hand if there is one, and slides it to
 * the middle or to the dealer. InitChip comes first, since the routine behind Move reads the
 * anchors, place, type and value that it stores. Move picks one of two paths by the type, waits
 * for it and then switches the object off. Only the path to the pot changes the pot's value,
 * shortly before its slide would end.
 */
#include "table_view/chips/BetChips.h"
#include "data/tables/GameSoundTable.h"
#include "engine/Layout.h"
#include "table_view/ObjectTransform.h"
#include "ui/sound/UISoundManager.h"

namespace Brenvik::Dalmora {

static Registered<BetChips> const registerBetChips{"BetChips"};

void BetChips::InitChip(
    ObjectTransform& anchors, std::int64_t value, const SceneObject& place, eBettingType type, Ref<SceneObject> holder)
{
    objectTransform = &anchors;
    hand = holder;
    betType = type;
    betPoint = place.WorldPosition();
    chipValue = value;
    // PayOut raises this number, so a bet that arrives after it no longer matches in AddBet and is
    // dropped.
    _potHand = anchors._centerChip->Hand();
    auto const chips = ChipCount::Of(value, value, 2);
    onCount = chips.count;
    betChips->SetChip(chips);
    SetVisible(!hand);
    FollowHand();
}

// An amount for which no chip is found has a count of 0 and stays hidden, whatever is asked here.
void BetChips::SetVisible(bool on) { betChips->Object().SetActive(on && onCount > 0); }

void BetChips::SetChipMateria(eGamePlayGoodsType type)
{
    chipType = type;
    betChips->SetMaterial(type);
}

void BetChips::LateUpdate() { FollowHand(); }

void BetChips::FollowHand()
{
    constexpr float chipHeight = 0.01f;
    // A pile of 5 hangs 0.05 below the hand.
    if (hand)
        Object().SetWorldPosition(hand->WorldPosition() - Vec3{0, chipHeight * float(onCount), 0});
}

Routine BetChips::Move(bool cancle)
{
    // Otherwise LateUpdate would pull the pile back below the hand during the slide.
    hand = nullptr;
    auto& object = Object();
    Vec3 const from = object.WorldPosition();
    object.SetParent(*objectTransform->_mainBetCenter);
    object.rotation = {};
    object.scale = {1, 1, 1};
    object.SetWorldPosition({from.x, betPoint.y, from.z});
    SetVisible(true);
    auto const way = betType == eBettingType::TYPE_NONE ? ToDealer(cancle) : ToPot(cancle);
    co_await way;
    Reset();
}

Routine BetChips::ToPot(bool cancle)
{
    if (cancle)
        _way = Tween::WorldPosition(&Object(), betPoint, 0.7f).Then(this, [this] { PlaySound(Moment::Landing); });
    else
        PlaySound(Moment::Landing);
    // Longer than the flight of 0.7 s, which must be over before the slide moves the same object.
    co_await Seconds{1};
    PlaySound(Moment::Slide);
    _way = Tween::WorldPosition(&Object(), {0, betPoint.y, 0}, 0.3f);
    // The slide takes 0.3 s, so the value counts and the pile vanishes about 0.1 s before its end.
    co_await Seconds{0.2f};
    objectTransform->_centerChip->AddBet(chipValue, _potHand);
}

Routine BetChips::ToDealer(bool cancle)
{
    if (cancle) {
        co_await Seconds{0.1f};
        _way = Tween::WorldPosition(&Object(), betPoint, 0.7f);
    }
    co_await Seconds{1};
    UISoundManager::Instance().Play(Table::GameSoundTable::Instance().GetSoundPath(10006));
    Vec3 const dealer = objectTransform->_dealerPos->WorldPosition();
    _way = Tween::WorldPosition(&Object(), {dealer.x, Object().WorldPosition().y, dealer.z}, 0.3f);
    co_await Seconds{0.2f};
}

void BetChips::PlaySound(Moment moment) const
{
    struct Sounds {
        int landing, slide, landingOfGoods, slideOfGoods;
    };
    Sounds sounds{10021, 10006, 10027, 10025};
    switch (betType) {
    case eBettingType::TYPE_RAISE:
        sounds = {10022, 10007, 10028, 10025};
        break;
    case eBettingType::TYPE_FOLD:
    case eBettingType::TYPE_ALLINPOTLIMIT:
    case eBettingType::TYPE_ALLINACCEPT:
        return;
    default:
        break;
    }
    bool const isChip = chipType == eGamePlayGoodsType::TYPE_CHIP;
    int const id = moment == Moment::Landing ? (isChip ? sounds.landing : sounds.landingOfGoods)
                                             : (isChip ? sounds.slide : sounds.slideOfGoods);
    UISoundManager::Instance().Play(Table::GameSoundTable::Instance().GetSoundPath(id));
}

// Hidden with the table around it, it must not hang in the air at the next one.
void BetChips::OnDisable()
{
    Object().SetActive(false);
    _way.Kill();
    hand = nullptr;
}

}
