/*
 * Passes a table's rounds to its views and then to its own handlers, and converts between the
 * server's seat numbers and the places where seats are shown. Views join through AddRoomInfo and
 * drop out through RemoveRoomInfo, even while a round is being told. The conversion rests on
 * selfSeatNumber.
 */
#include "table/Room.h"
#include "data/GameDefine.h"
#include "net/TableRequests.h"
#include "table/FreedSeats.h"
#include "table/Player.h"
#include "table/RoomInfo.h"

namespace Brenvik::Dalmora {

// From the last to the first, so that a view may leave while it hears. If one has taken all of them away, the table is
// somebody else's business by now.
void Room::SetRoundState(eRoundState state, bool skip)
{
    for (auto i = roomInfoList.size(); i-- > 0;) {
        if (roomInfoList.empty())
            return;
        // Tested again because a view can remove others too: if the last of three takes itself and
        // the second out, index 1 is past the end and is skipped.
        if (i < roomInfoList.size() && roomInfoList[i])
            roomInfoList[i]->SetRoundState(state, skip);
    }
    RoomEvent::SetRoundState(state, skip);
}

void Room::AddRoomInfo(RoomInfo& view)
{
    roomInfoList.emplace_back(&view);
    view.Init(*this);
    // Zero means that no reason is waiting. Asked after Init, so the message reaches a view that
    // is already bound.
    if (int const reason = FreedSeats::Instance().TakeReason(roomInfo->_netData_room->_roomIndex))
        view.OnStandUpMessage(reason);
}

void Room::StandUp() const
{
    auto const index = roomInfo->_netData_room->_roomIndex;
    FreedSeats::Instance().StoodUp(index, FreedSeats::OwnWish);
    SendPacket_req_roomSlotStandUp(roomInfo->_gameServerSessionKey, index);
}

void Room::RemoveRoomInfo(RoomInfo& view) { std::erase(roomInfoList, Ref<RoomInfo>{&view}); }

void Room::OnDestroy()
{
    RoomEvent::OnDestroy();
    _players.clear();
    roomInfoList.clear();
}

static constexpr int ownSlot = 2;

int Room::GetSlotNumber(int seat) const
{
    constexpr int seats = GameDefine::maxPlayer;
    // Turns the ring so that the own seat lands on place 2. Taking five seats and own seat 4, seat
    // 0 gives (0 + 5 - 4 + 2) % 5 = 3.
    return selfSeatNumber < 0 ? seat : (seat + seats - selfSeatNumber + ownSlot) % seats;
}

int Room::GetSeatSlotNumber(int slot) const
{
    constexpr int seats = GameDefine::maxPlayer;
    // The inverse: in the same example, place 3 gives (3 + 4 + 5 - 2) % 5 = 0.
    return selfSeatNumber < 0 ? slot : (slot + selfSeatNumber + seats - ownSlot) % seats;
}

std::vector<int> Room::GetSlotNumbers() const
{
    std::vector<int> slots;
    for (int seat = 0; seat < GameDefine::maxPlayer; ++seat)
        slots.push_back(GetSlotNumber(seat));
    return slots;
}

Ref<Player> Room::GetPlayer(int seat) const
{
    for (auto& player : _players)
        if (player && player->slotInfo->_number == seat)
            return player;
    return nullptr;
}

}
