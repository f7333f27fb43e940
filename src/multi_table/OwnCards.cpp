#include "multi_table/OwnCards.h"
#include "data/GameDefine.h"
#include "table/Player.h"
#include "table_view/TableRules.h"

namespace Brenvik::Dalmora {

static bool IsServed(const Room& room, int seat)
{
    auto const player = room.GetPlayer(seat);
    return player && IsPlaying(*player->slotInfo);
}

Routine DealOwnCards(Ref<Room> room, Ref<PlayerCardSet> cards, float delay, bool skip)
{
    if (!skip)
        co_await Seconds(delay);
    for (int card = 0; card < GameDefine::receiveMaxCardCount; ++card) {
        for (int i = 1; i <= GameDefine::maxPlayer; ++i) {
            if (!room || !cards)
                co_return;
            int const seat = (room->roomInfo->_netData_room->_dealerSlotNumber + i) % GameDefine::maxPlayer;
            if (seat != room->selfSeatNumber || !IsServed(*room, seat))
                continue;
            cards->DealCards(card, skip);
            if (!skip)
                co_await Seconds(0.1f);
        }
        if (!skip)
            co_await Seconds(0.3f);
    }
}

std::optional<ShownHand> OwnHandOf(const Room& room)
{
    auto const deck = HandOf(room, room.selfSeatNumber);
    if (!deck)
        return {};
    return ShownHand{*deck, JokersOf(room, room.selfSeatNumber), ModeOf(room).GameType};
}

}
