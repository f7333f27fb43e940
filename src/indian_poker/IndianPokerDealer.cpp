/*
 * Deals one card to each seat that plays. BeginDeal queues the players and starts a motion, and
 * each later call of DealCard throws one card from that queue. With `skip` there is no motion and
 * no sound: BeginDeal throws all the cards itself.
 */
#include "indian_poker/IndianPokerDealer.h"
#include "data/tables/GameSoundTable.h"
#include "indian_poker/IndianPokerTableCard.h"
#include "table/Room.h"
#include "table/RoomInfo.h"
#include "table_view/ObjectPoolManager.h"
#include "ui/sound/UISoundManager.h"

namespace Brenvik::Dalmora {

IndianPokerDealer::IndianPokerDealer()
{
    using enum eRoundState;
    FollowRounds(*this, {STATE_DECKSHUFFLECARDRECEIVE, STATE_DEFAULTCARDRECEIVE, STATE_END});
}

void IndianPokerDealer::Init(RoomInfo& view, ObjectTransform& places)
{
    roomInfo = &view;
    _places = &places;
    places.cardShoot = cardShoot;
    // Puts this dealer's rounds into the view's map, so that the view's round changes reach it.
    MergeHandlers(view.roomStateHandlers, roomStateHandlers);
}

void IndianPokerDealer::BeginDeal(const char* motion, bool skip)
{
    auto& room = *roomInfo->room;
    int const dealer = room.roomInfo->_netData_room->_dealerSlotNumber;
    _waiting.clear();
    // DealCard takes from the back, so the dealer is queued first and served last. With dealer 1
    // the queue is 1, 0, and seat 0 gets the first card.
    for (int const seat : {dealer, 1 - dealer})
        if (auto const player = room.GetPlayer(seat); player && IsPlaying(*player->slotInfo))
            _waiting.push_back(player);
    if (!skip)
        return Rig().Motions().SetTrigger(motion);
    // The exchange empties the queue before the first throw, so a later DealCard finds nobody left
    // to serve.
    for (auto& player : std::exchange(_waiting, {}))
        ThrowCard(*player, true);
}

// A motion may throw more often than there are players.
void IndianPokerDealer::DealCard()
{
    constexpr int cardDealt = 10005;
    while (!_waiting.empty()) {
        auto const player = _waiting.back();
        _waiting.pop_back();
        // Somebody may have left or stopped playing since the queue was filled. That entry is
        // dropped and the next one tried in the same call, so the motion's throw is not wasted.
        if (!player || !IsPlaying(*player->slotInfo))
            continue;
        ThrowCard(*player, false);
        UISoundManager::Instance().Play(Table::GameSoundTable::Instance().GetSoundPath(cardDealt));
        break;
    }
    if (_waiting.empty())
        Rig().Motions().SetTrigger("Idlego");
}

void IndianPokerDealer::ThrowCard(Player& player, bool skip) const
{
    auto const from = cardShoot->World();
    auto const object =
        ObjectPoolManager::Instance().GetObject("IndianPokerTableCard", from.Position(), {0, from.Rotation().y, 180});
    auto* const place = _places->Seat(player.slotNumber);
    if (!object || !place)
        return;
    // KeepWorld leaves the card where the throw starts while it becomes a child of the seat's
    // place.
    object->SetParent(*place->_cardsParent, Pose::KeepWorld);
    object->scale = {1, 1, 1};
    object->Get<IndianPokerTableCard>()->DealCard(0, *roomInfo, player, place->_cardDealPos[0], 0, skip);
}

void IndianPokerDealer::Reset()
{
    RoomEvent::Reset();
    _waiting.clear();
    Rig().Motions().ResetTriggers();
    Object().SetActive(false);
    Object().Destroy(*this);
}

}
