/*
 * Plays the opening of the own hand as one timed sequence. Open sets the first faces, gathers the
 * cards, turns their common parent over and draws them apart, then asks whether the player is
 * still in the hand. Finish swaps in the final faces and starts the gauge. The sequence handle
 * also holds the pause before Finish, so Close can stop the opening at either stage.
 */
#include "table_view/cards/OwnHand.h"
#include "data/tables/GameSoundTable.h"
#include "engine/Layout.h"
#include "ui/sound/UISoundManager.h"

namespace Brenvik::Dalmora {

static Registered<OwnHand> const registerOwnHand{"OwnHand"};

enum { cardsLift = 10010, cardsFlip = 10011, cardSlide = 10012 };

static void PlaySound(int id) { UISoundManager::Instance().Play(Table::GameSoundTable::Instance().GetSoundPath(id)); }

void OwnHand::Init(Player& player, RoomInfo& view)
{
    for (int i = 0; i < std::ssize(_cards); ++i)
        _cards[i].Init(i, player, view);
}

void OwnHand::ShowFirstFaces(const ShownHand& hand)
{
    auto const& jokers = hand.jokers;
    // Two entries are the plain cards beside a joker. The joker takes place 0 and the others
    // follow in reverse, so entry 0 lies at place 2.
    if (jokers.size() == 2) {
        int const faces[] = {jokerFace, jokers[1].CardIndex(), jokers[0].CardIndex()};
        for (int i = 0; i < 3; ++i)
            _cards[i].SetCard(faces[i]);
        return;
    }
    // Three entries are the hand as dealt with wild cards in it, and each is marked by its own
    // face. With none, the ranked deck is shown at once.
    bool const hasWild = jokers.size() == 3;
    for (int i = 0; i < 3; ++i) {
        auto const face = (hasWild ? jokers : hand.deck._cardList)[i].CardIndex();
        if (hasWild)
            _cards[i].SetVariation(face);
        _cards[i].SetCard(face);
    }
}

void OwnHand::ShowLastFaces(const ShownHand& hand)
{
    bool const hasJoker = hand.jokers.size() == 2;
    // The joker's place is marked whatever face is passed in a joker game, so 0 serves as well as
    // another.
    if (hasJoker)
        _cards[0].SetVariation(0);
    // A joker hand is read backwards, to match the first faces: place 0, where the joker lay, gets
    // card 2 of the deck.
    for (int i = 0; i < 3; ++i)
        _cards[i].SetCard(hand.deck._cardList[hasJoker ? 2 - i : i].CardIndex());
}

Tween OwnHand::Draw(int card, const SceneObject& to) const
{
    return Tween::Position(&_cards[card].Object(), to.position, 0.2f).Ease(Easing::InOutSine);
}

void OwnHand::Open(const ShownHand& hand, bool skip, std::function<bool()> isInHand)
{
    // A tween of no length gives the sound its moment in the sequence. When skipping, it stays
    // silent.
    auto const sound = [this, skip](int id) {
        return Tween::Delay(this, 0).Then(this, [skip, id] {
            if (!skip)
                PlaySound(id);
        });
    };
    if (!skip)
        PlaySound(cardsLift);
    ShowFirstFaces(hand);
    sequence.Kill();
    sequence = Tween::Sequence();
    for (int i = 0; i < std::ssize(_cards); ++i) {
        auto const card = &_cards[i].Object();
        auto const& to = _openCardTrans1[i];
        sequence.Join(Tween::Position(card, to.position, 0.05f).Ease(Easing::OutExpo))
            .Join(Tween::RotationShortest(card, to.rotation, 0.05f).Ease(Easing::OutExpo));
    }
    // The cards are gathered at 0.05 s, turned from 0.15 to 0.25 s, and drawn apart by about 0.95
    // s. The hand is captured by value because the last step runs long after Open has returned.
    sequence.Wait(0.1f)
        .Append(sound(cardsFlip))
        .Append(Tween::RotationShortest(_card, {0, 180, 0}, 0.1f).Ease(Easing::OutExpo))
        .Wait(0.1f)
        .Append(Draw(0, _openCardTrans2[0]))
        .Append(sound(cardSlide))
        .Wait(0.2f)
        .Append(Draw(0, _openCardTrans3[0]))
        .Join(Draw(1, _openCardTrans3[1]))
        .Append(sound(cardSlide))
        .Call(this, [this, hand, skip, isInHand] {
            if (!isInHand())
                return;
            if (hand.jokers.empty() || skip)
                return Finish(hand, skip);
            // The handle passes to the pause, which leaves the jokers visible for half a second.
            // The player may pack meanwhile, so the question is put again.
            sequence = Tween::Delay(this, 0.5f).Then(this, [this, hand, isInHand] {
                if (isInHand())
                    Finish(hand, false);
            });
        });
    if (skip)
        sequence.Complete();
}

void OwnHand::Finish(const ShownHand& hand, bool skip)
{
    if (!hand.jokers.empty())
        ShowLastFaces(hand);
    _cardGage->OnCardGage(hand.deck, hand.game, skip);
}

void OwnHand::Close()
{
    // Stopped first, or a running step could move the cards again after they are put back.
    sequence.Kill();
    _card->rotation = {};
    for (auto& card : _cards)
        card->ResetTransform();
    HideGauge();
}

}
