/*
 * Binds a seat's panel to a player and a view by merging its handlers into theirs, and passes
 * balances on to the chip text, which may be absent.
 */
#include "table/PlayerInfo.h"
#include "table/Room.h"
#include "table/RoomInfo.h"

namespace Brenvik::Dalmora {

void PlayerInfo::Init(Player& player, RoomInfo& view)
{
    this->player = &player;
    roomInfo = &view;
    room = player.room;
    // Comes last, since it merges into the maps of the player and the view set above.
    AddEvent();
}

void PlayerInfo::AddEvent()
{
    // Merging reaches only states that the player has already filed, so the player's own handlers
    // must be in place by now.
    MergeHandlers(player->playerStateHandlers, playerStateHandlers);
    MergeHandlers(player->roomSlotStateHandler, roomSlotStateHandler);
    MergeHandlers(roomInfo->roomStateHandlers, roomStateHandlers);
}

void PlayerInfo::RemoveEvent()
{
    // Player and view are checked apart, as one may be gone before the other.
    if (player.InMemory()) {
        TakeOutHandlers(player->playerStateHandlers, playerStateHandlers);
        TakeOutHandlers(player->roomSlotStateHandler, roomSlotStateHandler);
    }
    if (roomInfo.InMemory())
        TakeOutHandlers(roomInfo->roomStateHandlers, roomStateHandlers);
}

void PlayerInfo::RefreshChipValue(float delay)
{
    if (_chip && player && room)
        _chip->SetBalanceValue(room->gamePlayGoodsType, player->slotInfo->_userInfo._balance, delay);
}

void PlayerInfo::SetChip(std::int64_t balance)
{
    if (_chip && room)
        _chip->SetBalanceValue(room->gamePlayGoodsType, balance);
}

// The seat's record has the new balance already.
void PlayerInfo::DealerTip(std::int64_t)
{
    RefreshChipValue(0.1f);
    if (roomInfo)
        roomInfo->ThankForTip();
}

Routine PlayerInfo::CardOpen(bool) { co_await NextFrame{}; }

}
