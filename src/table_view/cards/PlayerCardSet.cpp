/*
 * Deals, opens and clears the three flat cards of a seat. CardOpen builds one sequence that moves
 * the pictures to their anchors and sets the faces in two passes, first as dealt and then as
 * ranked. The shared face methods turn a place into a card of the hand, while the subclasses
 * decide on timing and on what follows: a name for another player, the gauge for the own hand. The
 * own set also keeps a flag that holds off dealing while its cards are open.
 */
#include "table_view/cards/PlayerCardSet.h"
#include "engine/Layout.h"
#include "table_view/cards/Card.h"

namespace Brenvik::Dalmora {

static Registered<NetPlayerCardSet> const registerNetPlayerCardSet{"NetPlayerCardSet"};
static Registered<MainPlayerCardSet> const registerMainPlayerCardSet{"MainPlayerCardSet"};

static constexpr int cardCount = 3, jokerPlace = 2;

void PlayerCardSet::Reset()
{
    for (auto& card : _mainPlayerCards)
        card->Reset();
    sequence.Kill();
}

void PlayerCardSet::SetLose()
{
    for (auto& card : _mainPlayerCards)
        card->SetLose();
}

void PlayerCardSet::ShowFirstFace(int place, const ShownHand& hand)
{
    auto const& jokers = hand.jokers;
    auto& card = _mainPlayerCards[place];
    // With two entries, places 0 and 1 show them in order and place 2 shows the joker. Otherwise
    // the order is reversed: place 0 shows card 2 of the dealt hand, or of the deck when nothing
    // is wild.
    if (jokers.size() == 2) // the third is the joker
        card.SetCard(place == jokerPlace ? jokerFace : jokers[place].CardIndex());
    else
        card.SetCard((jokers.size() == cardCount ? jokers : hand.deck._cardList)[2 - place].CardIndex());
}

void PlayerCardSet::ShowLastFace(int place, const ShownHand& hand)
{
    auto& card = _mainPlayerCards[place];
    // In a joker game only the joker's place changes; the other two keep their first faces.
    if (hand.game == eGameType::TYPE_JOKER && place == jokerPlace) {
        card.SetCard(hand.deck._cardList[2].CardIndex());
        card.SetVariation();
    }
    if (hand.game == eGameType::TYPE_AK47 && hand.jokers.size() == cardCount) {
        card.SetCard(hand.deck._cardList[2 - place].CardIndex());
        // Wildness is judged by the card as dealt, while the face shown is the one it stands for.
        // A dealt four that stands for a queen shows the queen, in yellow.
        if (IsWildAtAK47(hand.jokers[2 - place].CardIndex()))
            card.SetVariation();
    }
}

void NetPlayerCardSet::Reset()
{
    PlayerCardSet::Reset();
    if (_handName)
        _handName->SetActive(false);
}

void NetPlayerCardSet::GameEnd(bool skip)
{
    for (auto& card : _mainPlayerCards)
        card->GameEnd(skip);
    // Clears the hand's name too, and stops an opening that would otherwise move the cards again.
    Reset();
}

void NetPlayerCardSet::Name(const ShownHand& hand)
{
    if (!_handName)
        return;
    _handName->SetActive(true);
    _handNameText->SetString(HandName(hand.deck));
}

void NetPlayerCardSet::CardOpen(bool skip, ShownHand hand)
{
    // The places index the list directly, so a hand that is not made of three cards is left
    // unopened.
    if (hand.deck._cardList.size() != cardCount)
        return;
    sequence.Kill();
    sequence = Tween::Sequence();
    for (int place = 0; place < cardCount; ++place) {
        auto& card = _mainPlayerCards[place].Picture();
        auto const& anchor = _openCardTrans1[place];
        // The hand is copied into the step, since it runs after CardOpen has returned. Both passes
        // happen together here, so a wild card appears at once as what it stands for.
        auto const show = [this, place, hand] {
            ShowFirstFace(place, hand);
            if (!hand.jokers.empty())
                ShowLastFace(place, hand);
        };
        card.SetActive(true);
        // The cards start at 0, 0.2 and 0.4 s and travel for 0.5 s, so the last arrives at 0.9 s
        // and the name follows. Each face is set 0.15 s after its card starts.
        float const start = 0.2f * static_cast<float>(place);
        sequence.Join(Tween::Sequence()
                          .Append(Tween::WorldPosition(&card, anchor.WorldPosition(), 0.5f).Ease(Easing::OutExpo))
                          .Join(Tween::Scale(&card, anchor.scale.x, 0.5f).Ease(Easing::OutExpo))
                          .Join(Tween::Delay(this, 0.15f).Then(this, show))
                          .After(start));
    }
    sequence.Then(this, [this, hand] { Name(hand); });
    if (skip)
        sequence.Complete();
}

void MainPlayerCardSet::DealCards(int place, bool skip)
{
    // A deal that comes after the opening must not pull a card back from its open place.
    if (!cardOpen)
        _mainPlayerCards[place].DealCard(skip);
}

// Ends an opening at whatever stage it is, and lets DealCards move the cards again.
void MainPlayerCardSet::EndOpening()
{
    sequence.Kill();
    if (_cardGage)
        _cardGage->Object().SetActive(false);
    cardOpen = false;
}

void MainPlayerCardSet::PackCards()
{
    for (auto& card : _mainPlayerCards)
        card->PackCard();
    // The cards now move by their own sequences, so the set's must stop, or both would pull at the
    // same pictures.
    EndOpening();
}

void MainPlayerCardSet::GameEnd(bool skip)
{
    for (auto& card : _mainPlayerCards)
        card->GameEnd(skip);
    EndOpening();
}

void MainPlayerCardSet::Reset()
{
    EndOpening();
    PlayerCardSet::Reset();
}

void MainPlayerCardSet::ShowFirstFaces(const ShownHand& hand)
{
    // Here the wild cards are marked from the first pass on, while they still show their dealt
    // faces.
    bool const isAK47 = hand.game == eGameType::TYPE_AK47 && hand.jokers.size() == cardCount;
    for (int place = 0; place < cardCount; ++place) {
        ShowFirstFace(place, hand);
        if (isAK47 && IsWildAtAK47(hand.jokers[2 - place].CardIndex()))
            _mainPlayerCards[place].SetVariation();
    }
}

void MainPlayerCardSet::ShowResult(const ShownHand& hand, bool skip)
{
    // With nothing wild the first faces are already the final ones.
    if (!hand.jokers.empty())
        for (int place = 0; place < cardCount; ++place)
            ShowLastFace(place, hand);
    if (_cardGage)
        _cardGage->OnCardGage(hand.deck, hand.game, skip);
}

void MainPlayerCardSet::CardOpen(bool skip, ShownHand hand)
{
    if (hand.deck._cardList.size() != cardCount)
        return;
    // Set before anything moves, so that cards dealt from now on are ignored until EndOpening.
    cardOpen = true;
    auto const slide = [this](int place, const FieldList<SceneObject>& to) {
        return Tween::WorldPosition(&_mainPlayerCards[place].Picture(), to[place].WorldPosition(), 0.2f);
    };
    sequence.Kill();
    sequence = Tween::Sequence();
    for (int place = 0; place < cardCount; ++place) {
        auto& card = _mainPlayerCards[place].Picture();
        auto const& anchor = _openCardTrans1[place];
        sequence.Join(Tween::WorldPosition(&card, anchor.WorldPosition(), 0.05f).Ease(Easing::OutExpo))
            .Join(Tween::RotationShortest(&card, anchor.rotation, 0.05f).Ease(Easing::OutExpo));
    }
    // The cards are gathered by 0.05 s, show their faces at 0.25 s and lie apart at about 0.95 s.
    // Place 2 slides first, then places 2 and 1 together, while place 0 stays. A hand with wild
    // cards rests for another 0.5 s, so that the dealt faces can be seen before ShowResult
    // replaces them.
    sequence.Wait(0.2f)
        .Call(this, [this, hand] { ShowFirstFaces(hand); })
        .Wait(0.1f)
        .Append(slide(2, _openCardTrans2))
        .Wait(0.2f)
        .Append(slide(2, _openCardTrans3))
        .Join(slide(1, _openCardTrans3))
        .Wait(hand.jokers.empty() ? 0 : 0.5f)
        .Call(this, [this, hand, skip] { ShowResult(hand, skip); });
    if (skip)
        sequence.Complete();
}

}
