/*
 * Moves a card from the dealer to a seat, turns it over at the show-down and brings it back.
 * DealCard binds the card and starts its flight; ShowDown waits for the hand to arrive and then
 * calls the subclass's TurnOver. Pack and GameEnd replace whatever movement is running, and the
 * way back ends in Reset. One tween handle carries the movements, so each new one has to kill or
 * complete the last.
 */
#include "table_view/cards/DealtCard.h"
#include "engine/Layout.h"
#include "net/AcUserInfo.h"
#include "table/RoomInfo.h"
#include "table_view/ObjectTransform.h"
#include "table_view/TableRules.h"

namespace Brenvik::Dalmora {

static Registered<Card3D> const registerCard3D{"Card3D"};
static Registered<CardImage> const registerCardImage{"CardImage"};

DealtCard::DealtCard()
{
    using enum eRoundState;
    FollowRounds(*this, {STATE_SHOWDOWN, STATE_GAMEEND, STATE_END});
    FollowPlayer(*this, {ePlayerState::STATE_PACK});
    roomSlotStateHandler[eRoomSlotState::STATE_WAIT] = {this, [this] { RoomSlotWait(); }};
}

void DealtCard::DealCard(int oder, RoomInfo& view, Player& player, const SceneObject& target, float delay, bool skip)
{
    Init(oder, player, view);
    tween.Kill();
    tween = Tween::Sequence()
                .Wait(delay)
                .Append(Tween::Rotation(&Object(), target.rotation, 0.5f).Ease(Easing::OutExpo))
                .Join(Tween::Position(&Object(), target.position, 0.5f).Ease(Easing::OutExpo));
    if (skip)
        tween.Complete();
}

void DealtCard::ShowDown(bool)
{
    // A wait from an earlier call is stopped, so that the card is not turned twice.
    _show.Stop();
    _show = StartRoutine(Show());
}

Routine DealtCard::Show()
{
    while (IsInHand() && !HandOf(*room, player->slotInfo->_number)) // the cards come a moment later
        co_await NextFrame{};
    // Asked again because the wait also ends when the seat packs or Reset clears the player, and
    // then there is no card to show.
    if (IsInHand())
        TurnOver(HandOf(*room, player->slotInfo->_number)->_cardList[PlaceInHand()].CardIndex());
}

void DealtCard::Pack(const AcNetData_base*)
{
    auto const seat = PlacesOf(*roomInfo).Seat(player->slotInfo->_number);
    // Without a seat in this view there is nowhere to slide to, so the card goes back at once.
    if (!seat)
        return GameEnd(false);
    // The card waits 0.5 s, slides for 0.33 s and rests for 1 s, so the way back begins after
    // about 1.83 s.
    tween.Kill();
    tween = Tween::Sequence()
                .Wait(0.5f)
                .Append(Tween::Position(&Object(), seat->_cardPackPos[oder].position, 0.33f).Ease(Easing::Linear))
                .Wait(1)
                .Then(this, [this] { GameEnd(false); });
}

// The turn that the card has below its parent when it has this one in the world.
static Vec3 TurnBelow(const SceneObject& parent, Vec3 turn)
{
    // Undoing the parent's pose turns a world rotation into a local one. Position and scale are
    // neutral since only the rotation is read.
    return (parent.World().Inverse() * Matrix::Pose({}, turn, {1, 1, 1})).Rotation();
}

void DealtCard::GameEnd(bool skip)
{
    // A show-down still waiting must not turn the card over on its way back.
    _show.Stop();
    tween.Kill();
    auto const& shoot = PlacesOf(*roomInfo).cardShoot;
    if (!shoot)
        return Reset();
    auto const place = shoot->World();
    // The rotation is tweened below the parent but the position in the world, so only the rotation
    // needs converting.
    auto const turn = TurnBelow(*Object().Parent(), TurnAtDealer(place.Rotation()));
    tween = Tween::Sequence()
                .Append(Tween::Rotation(&Object(), turn, 1).Ease(Easing::OutExpo))
                .Join(Tween::WorldPosition(&Object(), place.Position() + Vec3{0, 0.01f, 0}, 1).Ease(Easing::OutExpo))
                .Then(this, [this] { Reset(); });
    if (skip)
        tween.Complete();
}

void DealtCard::Reset()
{
    TeenPattiCard::Reset();
    player = nullptr;
    tween.Kill();
    Object().SetActive(false);
}

// The own cards are seen from the other side.
int Card3D::PlaceInHand() const
{
    // For the own seat place 0 shows card 2, place 1 shows card 1 and place 2 shows card 0.
    return player->slotInfo->_userInfo._uId == AcUserInfo::User()._uId ? 2 - oder : oder;
}

void Card3D::TurnOver(int face)
{
    SetCard(face);
    // Finishing the flight puts the card at its target first, so the half turn is taken from the
    // rotation it was dealt with. A pack or the end of the game within the next half second kills
    // the turn.
    tween.Complete(); // where it was going
    tween = Tween::Sequence().Wait(0.5f).Call(this, [this] { Object().rotation.z -= 180; });
}

void CardImage::TurnOver(int face)
{
    if (Object().Active())
        StartRoutine(SetImage(face, 1));
}

void CardImage::GameEnd(bool skip)
{
    // Started before the base call, which may reset the card and deactivate its object at once.
    // Otherwise the back appears 0.3 s into the flight of 1 s.
    if (Object().Active())
        StartRoutine(SetImage(cardBack, 0.3f));
    DealtCard::GameEnd(skip);
}

Routine CardImage::SetImage(int face, float delay)
{
    co_await Seconds{delay};
    SetCard(face);
}

void CardImage::Reset()
{
    DealtCard::Reset();
    SetCard(cardBack);
}

}
