/*
 * Moves one card through a hand: dealt to its player, held, opened, put aside and taken back at
 * the shuffle. DealCard binds it and ends in Land, Turn starts the delayed opening, Clear puts it
 * aside and Reset makes it ready for reuse. Two flags guard the path: cardOpen stops a second
 * opening, and _isOut keeps a card put aside from being opened by the show-down.
 */
#include "indian_poker/IndianPokerTableCard.h"
#include "engine/Layout.h"
#include "indian_poker/IndianPokerRoom.h"
#include "table/Player.h"
#include "table/RoomInfo.h"
#include "table_view/ObjectTransform.h"

namespace Brenvik::Dalmora {

static Registered<IndianPokerTableCard> const registerIndianPokerTableCard{"IndianPokerTableCard"};

IndianPokerTableCard::IndianPokerTableCard()
{
    using enum eRoundState;
    FollowRounds(*this,
        {STATE_GAMESTART, STATE_DECKSHUFFLECARDRECEIVE, STATE_SHOWDOWN, STATE_SHOWDOWNSKIP, STATE_GAMEEND, STATE_END});
}

void IndianPokerTableCard::DealCard(
    int oder, RoomInfo& view, Player& itsPlayer, const SceneObject& target, float, bool skip)
{
    Init(oder, itsPlayer, view);
    OnCard();
    tween.Kill();
    tween = Tween::Sequence()
                .Append(Tween::Rotation(&Object(), target.rotation, 0.5f).Ease(Easing::OutExpo))
                .Join(Tween::Position(&Object(), target.position, 0.5f).Ease(Easing::OutExpo))
                .Wait(1)
                .Then(this, [this] { Land(); });
    if (skip)
        tween.Complete();
}

// Its player holds it to the forehead now. One who has left meanwhile doesn't.
void IndianPokerTableCard::Land()
{
    if (!player)
        return;
    _rend->SetActive(false);
    // CardSee tells others, who may reset this card or remove the player, so the player is held
    // apart and tested again. The own card stays closed here, as its owner mustn't see it yet.
    auto const holder = player;
    holder->CardSee();
    if (holder && !AcEnterRoomInfo::IsOwn(*holder->slotInfo))
        Turn(0, false);
}

void IndianPokerTableCard::Turn(float delay, bool skip)
{
    // One opening at a time: a new call replaces one that is still waiting.
    _opening.Stop();
    _opening = StartRoutine(Open(delay, skip));
}

Routine IndianPokerTableCard::Open(float delay, bool skip)
{
    // The opponent's card is usually open since Land, so the show-down leaves it alone.
    if (cardOpen || !player)
        co_return;
    if (!skip)
        co_await Seconds{delay};
    // Asked after the wait, so a face that came in meanwhile counts, and a player who has gone
    // gives -1. The card then stays closed with cardOpen false, and a later Turn can try again.
    int const face = player ? IndianPokerRoom::Of(*room).CardAt(*player->slotInfo) : -1;
    if (face < 0)
        co_return;
    SetCard(face);
    cardOpen = true;
    if (skip)
        Object().rotation.z = 0;
    else
        _flip = Tween::Rotation(&Object(), {Object().rotation.x, Object().rotation.y, 0}, 0.4f);
}

void IndianPokerTableCard::ShowDown(bool skip)
{
    constexpr float untilShown = 6; // when the own card is no longer a secret
    if (_isOut)
        return;
    OnCard();
    Turn(untilShown, skip);
}

void IndianPokerTableCard::ShowDownSkip(bool skip)
{
    if (_isOut)
        return;
    OnCard();
    Turn(0, skip);
}

Vec3 IndianPokerTableCard::TurnBelowParent(Vec3 turn) const
{
    // Turns a world rotation into one below the parent: with the parent turned by 30 about y, a
    // wanted 90 about y becomes 60.
    return (Object().Parent()->World().Inverse() * Matrix::Pose({}, turn, {1, 1, 1})).Rotation();
}

// Once, by the end of the hand or by the start of the next one.
void IndianPokerTableCard::Clear(bool skip)
{
    // Marks the card as out and asks in the same step whether it already was.
    if (std::exchange(_isOut, true))
        return;
    // An opening that is still waiting would otherwise show the face of a card already put aside.
    _opening.Stop();
    _flip.Kill();
    OnCard();
    auto const& place = PlacesOf(*roomInfo).GetTempCardPos();
    tween.Kill();
    tween = Tween::Sequence()
                .Append(Tween::Rotation(&Object(), TurnBelowParent({0, place.World().Rotation().y, 180}), 1)
                            .Ease(Easing::OutExpo))
                .Join(Tween::WorldPosition(&Object(), place.WorldPosition(), 1).Ease(Easing::OutExpo));
    if (skip)
        tween.Complete();
}

void IndianPokerTableCard::DeckShuffleCardReceive(bool skip)
{
    auto const& shoot = PlacesOf(*roomInfo).cardShoot;
    // A card that Clear hasn't put aside isn't collected, and without a cardShoot there is nowhere
    // to go.
    if (!_isOut || !shoot)
        return;
    tween.Kill();
    tween =
        Tween::Sequence()
            .Append(Tween::Rotation(&Object(), TurnBelowParent({0, shoot->World().Rotation().y, 180}), 0.2f)
                        .Ease(Easing::OutExpo))
            .Join(
                Tween::WorldPosition(&Object(), shoot->WorldPosition() + Vec3{0, 0.01f, 0}, 0.2f).Ease(Easing::OutExpo))
            .Then(this, [this] { Reset(); });
    if (skip)
        tween.Complete();
}

void IndianPokerTableCard::Reset()
{
    Card::Reset();
    _opening.Stop();
    _flip.Kill();
    tween.Kill();
    player = nullptr;
    // Left true, _isOut would make a reused card ignore both the show-down and Clear, and cardOpen
    // would keep it closed.
    cardOpen = _isOut = false;
    // Puts the back on again, so that the old face doesn't show at the next deal.
    SetCard(cardBack);
    OnCard();
    Object().SetActive(false);
}

void IndianPokerTableCard::OnDestroy()
{
    // Its last steps call back into this card, so it has to stop before the card goes.
    tween.Kill();
    Card::OnDestroy();
}

}
