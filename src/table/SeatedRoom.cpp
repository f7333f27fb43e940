/*
 * Keeps the list of players in step with the seats in the shared table record. Init builds it on
 * entry; afterwards SetPlayerSlot fills or frees a seat as notices come, while PlayerTurn and
 * SetPlayerChip pass theirs on to the players. A newcomer goes into the room first and to the
 * views second, because a view looks the player up in the room.
 */
#include "table/SeatedRoom.h"
#include "engine/SceneObject.h"
#include "net/AcUserInfo.h"
#include "table/FreedSeats.h"
#include "table/InGameManager.h"
#include "table/Player.h"
#include "table/RoomInfo.h"

namespace Brenvik::Dalmora {

void SeatedRoom::Init(Entered record, int)
{
    roomInfoList.clear();
    roomInfo = std::move(record);
    SetGameDataId();
    auto const seats = roomInfo->_netData_room->_slotList;
    auto const own = roomInfo->SeatOf(AcUserInfo::User()._uId);
    // Set before any player is made, since PlaceOf works out each seat's place from it.
    selfSeatNumber = own ? own->_number : -1;
    for (auto& seat : seats)
        if (seat->_state != eRoomSlotState::STATE_WAIT)
            AddPlayer(seat);
    // On entry in the middle of a turn, the player whose turn it is gets the state at once, with a
    // default notice for lack of a real one.
    if (auto const player = GetPlayer(roomInfo->_netData_room->_currentTurnSlotNumber);
        player && roomInfo->_currentRoundState == eRoundState::STATE_USERTURN) {
        game::AcNetData_SCNotify_CurrentTurn const notice{};
        player->SetPlayerState(ePlayerState::STATE_TURN, &notice);
    }
    CountPlayers();
}

void SeatedRoom::AddPlayer(const std::shared_ptr<AcNetData_RoomSlotInfo>& seat)
{
    auto& player = MakePlayer();
    player.Init(*this, seat, PlaceOf(*seat));
    _players.emplace_back(&player);
    if (!AcEnterRoomInfo::IsOwn(*seat))
        return;
    mainPlayer = &player;
    AttendMe = true;
    FreedSeats::Instance().SatDown(roomInfo->_netData_room->_roomIndex);
}

void SeatedRoom::JoinPlayer(const std::shared_ptr<AcNetData_RoomSlotInfo>& seat)
{
    AddPlayer(seat);
    ForViews([&](RoomInfo& view) { view.JoinPlayer(seat); });
}

// The dispatcher has brought the seat's record up to date.
void SeatedRoom::SetPlayerSlot(const game::AcNetData_SCNotify_RoomSlotInfo& notice)
{
    using enum eRoomSlotState;
    int const number = notice._roomSlotInfo->_number;
    auto const state = notice._roomSlotInfo->_state;
    auto const player = GetPlayer(number);
    // Other cases, such as an attending seat that already has its player, change no seat and just
    // bring a recount.
    if (state == STATE_WAIT)
        FreeSeat(number);
    else if (state == STATE_ATTEND && !player)
        TakeSeat(number);
    CountPlayers();
}

void SeatedRoom::TakeSeat(int number)
{
    auto const& seats = roomInfo->_netData_room->_slotList;
    // The player gets the record from the room's list, not the notice's own, and so shares later
    // updates to it.
    auto const seat = std::ranges::find_if(seats, [number](auto& it) { return it->_number == number; });
    if (seat == seats.end())
        return;
    if (AcEnterRoomInfo::IsOwn(**seat))
        selfSeatNumber = number; // first of all: every seat's place follows from it
    JoinPlayer(*seat);
}

void SeatedRoom::FreeSeat(int number)
{
    if (auto const player = GetPlayer(number)) {
        // The slot's handlers may do away with the player; the next step then drops entries that
        // have become empty.
        player->SetRoomSlotState(eRoomSlotState::STATE_WAIT);
        std::erase_if(_players, [&](auto& it) { return !it; });
    }
    if (number != selfSeatNumber)
        return;
    AttendMe = false;
    // With -1, GetSlotNumber shows each seat under the server's number again.
    selfSeatNumber = -1;
    mainPlayer = nullptr;
}

void SeatedRoom::CountPlayers()
{
    // Both counts read the entries unchecked, so empty ones must be out of the list by now.
    GamePlayerCount =
        static_cast<int>(std::ranges::count_if(_players, [](auto& player) { return IsPlaying(*player->slotInfo); }));
    AttendPlayerCount = static_cast<int>(std::ranges::count_if(
        _players, [](auto& player) { return player->slotInfo->_state != eRoomSlotState::STATE_WAIT; }));
}

void SeatedRoom::PlayerTurn(const game::AcNetData_SCNotify_CurrentTurn& notice)
{
    // A copy, since a state's handler may change the list. Players who are not in the hand keep
    // the state they have instead of going back to waiting.
    auto const players = _players;
    for (auto& player : players)
        if (player->slotInfo->_number == notice._currentTurnSlotNumber)
            player->SetPlayerState(ePlayerState::STATE_TURN, &notice);
        else if (IsPlaying(*player->slotInfo))
            player->SetPlayerState(ePlayerState::STATE_WAIT, &notice);
}

void SeatedRoom::SetPlayerChip(const game::AcNetData_SCNotify_RoomSlotUserBalanceInfo& notice)
{
    for (auto& entry : notice._roomSlotUserBalanceInfoList)
        if (auto const player = GetPlayer(entry._number))
            player->SetChip(entry._balance);
}

void SeatedRoom::ForgetPlayers()
{
    disposalbles.Clear();
    RemoveEvent();
    _players.clear();
    mainPlayer = nullptr;
    AttendMe = false;
    AttendPlayerCount = 0;
    InGameManager::Instance().RemoveRoom(roomInfo->_netData_room->_roomIndex);
}

}
