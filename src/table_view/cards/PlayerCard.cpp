/*
 * Moves and tints the flat cards of a seat's small set. Another player's card just jumps back to
 * its place and hides, while the own card travels between the dealer, its place in the hand and
 * the pack place. Each new movement of the own card kills the one before, and turning to the back
 * also clears the tint.
 */
#include "table_view/cards/PlayerCard.h"
#include "data/ResourcesManager.h"
#include "engine/Layout.h"
#include "table_view/cards/Card.h"

namespace Brenvik::Dalmora {

static Registered<NetPlayerCard> const registerNetPlayerCard{"NetPlayerCard"};
static Registered<MainPlayerCard> const registerMainPlayerCard{"MainPlayerCard"};

static constexpr Colour white, gray{0.5f, 0.5f, 0.5f}, yellow{1, 0.92156863f, 0.015686275f},
    darkYellow{0.267f, 0.227f, 0.117f};

void PlayerCard::SetCard(int face) { _image->sprite = ResourcesManager::Instance().GetCardImage(face); }

void PlayerCard::SetVariation() { _image->colour = yellow; }

// The wild tint is looked for here, so a wild card darkens to its own shade and the others turn
// gray. SetVariation therefore has to come before this, and a second call would turn the dark
// yellow to gray.
void PlayerCard::SetLose() { _image->colour = *_image->colour == yellow ? darkYellow : gray; }

void PlayerCard::TurnToBack()
{
    _image->colour = white;
    SetCard(cardBack);
}

void PlayerCard::GameEnd(bool) { TurnToBack(); }

void PlayerCard::Reset()
{
    TurnToBack();
    sequence.Kill();
}

void NetPlayerCard::Reset()
{
    PlayerCard::Reset();
    // The opening of the set moves and scales the picture, so both are put back before it is
    // hidden.
    Picture().scale = _dealTrans->scale;
    Picture().SetWorldPosition(_dealTrans->WorldPosition());
    Picture().SetActive(false);
}

// The position is taken in the world, but the rotation as it stands below the parent.
static Tween MoveTo(SceneObject& card, const SceneObject& place, float seconds)
{
    return Tween::Sequence()
        .Append(Tween::WorldPosition(&card, place.WorldPosition(), seconds).Ease(Easing::OutExpo))
        .Join(Tween::Rotation(&card, place.rotation, seconds).Ease(Easing::OutExpo));
}

void MainPlayerCard::DealCard(bool skip)
{
    sequence.Kill();
    sequence = MoveTo(Picture(), *_dealTrans, 0.2f);
    if (skip)
        sequence.Complete();
}

void MainPlayerCard::PackCard()
{
    // The face is hidden before the card leaves. It waits 0.5 s, slides for 0.33 s while
    // straightening in the first 0.1 s, and rests for 1 s before it goes back to the dealer.
    TurnToBack();
    sequence.Kill();
    auto const card = &Picture();
    sequence = Tween::Sequence()
                   .Wait(0.5f)
                   .Append(Tween::WorldPosition(card, _packTrans->WorldPosition(), 0.33f).Ease(Easing::Linear))
                   .Join(Tween::RotationShortest(card, _dealTrans->rotation, 0.1f).Ease(Easing::Linear))
                   .Wait(1)
                   .Then(this, [this] { GameEnd(false); });
}

void MainPlayerCard::GameEnd(bool skip)
{
    TurnToBack();
    sequence.Kill();
    sequence = MoveTo(Picture(), *_shootTrans, 1);
    if (skip)
        sequence.Complete();
}

void MainPlayerCard::Reset()
{
    PlayerCard::Reset();
    // The card waits at the dealer's place, from where the next DealCard moves it.
    Picture().StandAt(*_shootTrans);
}

}
