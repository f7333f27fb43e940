/*
 * Deals the cards of a round, either in step with the dealer's motion or all at once.
 * DefaultCardReceive fixes the order of seats in _served and starts "Shuffle"; the motion then
 * calls DealCard once for each card per seat. cardCount is shared by both ways and is at once the
 * number of cards dealt and the index of the next.
 */
#include "table_view/people/TeenPattiDealer.h"
#include "data/GameDefine.h"
#include "data/tables/GameSoundTable.h"
#include "net/AcUserInfo.h"
#include "table/Room.h"
#include "table/RoomInfo.h"
#include "table_view/cards/Card.h"
#include "table_view/ObjectPoolManager.h"
#include "ui/sound/UISoundManager.h"

namespace Brenvik::Dalmora {

static constexpr int cardDealt = 10005;

TeenPattiDealer::TeenPattiDealer()
{
    FollowRounds(*this, {eRoundState::STATE_DEFAULTCARDRECEIVE, eRoundState::STATE_END});
}

void TeenPattiDealer::Init(RoomInfo& view, ObjectTransform& places)
{
    roomInfo = &view;
    _places = &places;
    // Others who hold the places find the dealer's hand through them, so cardShoot must be set
    // before this call.
    places.cardShoot = cardShoot;
    MergeHandlers(view.roomStateHandlers, roomStateHandlers);
}

// Gives the player only if the seat is in the game and has not folded, otherwise nothing.
Ref<Player> TeenPattiDealer::PlayingAt(int seat) const
{
    auto const player = roomInfo->room ? roomInfo->room->GetPlayer(seat) : nullptr;
    bool const plays = player && player->slotInfo->_state == eRoomSlotState::STATE_GAMEPLAY && !player->slotInfo->_fold;
    return plays ? player : nullptr;
}

void TeenPattiDealer::DefaultCardReceive(bool skip)
{
    _served.clear();
    cardCount = 0;
    auto const record = AcUserInfo::Instance().GetEnterRoom(roomInfo->room->roomInfo->_netData_room->_roomIndex);
    if (!record) // left already
        return;
    // Starts one seat after the dealer and wraps round, so the dealer's own seat comes last. With
    // five seats and the dealer at 3 the order is 4, 0, 1, 2, 3, less the seats that do not play.
    for (int i = 1; i <= GameDefine::maxPlayer; ++i)
        if (int const seat = (record->_netData_room->_dealerSlotNumber + i) % GameDefine::maxPlayer; PlayingAt(seat))
            _served.push_back(seat);
    if (!skip)
        return Rig().Motions().SetTrigger("Shuffle");
    // When skipping, all cards go out round by round without motion, delay or sound.
    for (; cardCount < GameDefine::receiveMaxCardCount; ++cardCount)
        for (int const seat : _served)
            ThrowCard(seat, 0, true);
}

void TeenPattiDealer::DealCard()
{
    // A motion event that comes after the last round deals nothing more.
    if (cardCount >= GameDefine::receiveMaxCardCount)
        return;
    constexpr float apart = 0.1f;
    float delay = 0;
    // Whoever has packed since the start is passed over and leaves no gap: three remaining seats
    // get delays of 0, 0.1 and 0.2.
    for (int const seat : _served)
        if (PlayingAt(seat)) {
            ThrowCard(seat, delay, false);
            CardLeaves();
            delay += apart;
        }
    // Counted up only after the round, because ThrowCard uses the count as the index of the card's
    // place.
    if (++cardCount == GameDefine::receiveMaxCardCount)
        Rig().Motions().SetTrigger("Idlego");
}

Ref<SceneObject> TeenPattiDealer::TakeCard(SceneObject& parent) const
{
    auto const from = cardShoot->World();
    auto const card = ObjectPoolManager::Instance().GetObject("Card", from.Position(), {0, from.Rotation().y, 180});
    if (card) {
        // The card starts at the dealer's hand, so it must keep its place in the world when it
        // moves under the seat's parent.
        card->SetParent(parent, Pose::KeepWorld);
        card->scale = {1, 1, 1};
    }
    return card;
}

void TeenPattiDealer::CardLeaves() const
{
    UISoundManager::Instance().Play(Table::GameSoundTable::Instance().GetSoundPath(cardDealt));
}

void TeenPattiDealer::ThrowCard(int seat, float delay, bool skip) const
{
    auto const* const place = _places->Seat(seat);
    auto const player = PlayingAt(seat);
    // Also guards the index below: a seat may have fewer card places than there are rounds.
    if (!place || !player || std::size_t(cardCount) >= place->_cardDealPos.size())
        return;
    auto const object = TakeCard(*place->_cardsParent);
    if (auto* const card = object ? object->Get<Card>() : nullptr)
        card->DealCard(cardCount, *roomInfo, *player, place->_cardDealPos[std::size_t(cardCount)], delay, skip);
}

void TeenPattiDealer::Reset()
{
    RoomEvent::Reset();
    Rig().Motions().ResetTriggers();
    Object().SetActive(false);
    Object().Destroy(*this);
}

}
