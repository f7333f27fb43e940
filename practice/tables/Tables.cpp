/*
 * Runs every table on one clock and links accounts to the rooms they visit. Step first tells
 * changed balances, then moves the table and its opponents, then sees who has to go, and drops
 * private rooms that nobody needs any longer. Requests come in through Find or FindByKey, which
 * give a Place. A Place points straight into a room's list of visits, so it must not be kept once
 * somebody joins or leaves there.
 */
#include "practice/tables/Tables.h"
#include "practice/PracticeServer.h"
#include "practice/tables/IndianPoker.h"
#include "practice/tables/PlayedHands.h"
#include "practice/tables/TeenPatti.h"

namespace practice {

// Order 0 is the main table and needs no time. For any other order the account must have a slot of
// that number, and an end equal to now still counts.
bool HasTime(DateTime now, const Account& account, int order)
{
    auto const& slots = account.user._multiSlotInfoList;
    auto const slot = std::ranges::find_if(slots, [&](auto& each) { return each->_number == order; });
    return order == 0 || (slot != slots.end() && (*slot)->_multiEndDateTime >= now);
}

Tables::Visit* Tables::Room::VisitOf(const Account& account)
{
    // Compares the address of the account, not its contents. The pointer returned goes into the
    // vector and holds only until that vector changes.
    auto const visit = std::ranges::find(visits, &account, &Visit::account);
    return visit == visits.end() ? nullptr : &*visit;
}

int Tables::Place::Seat() const { return room->table->SeatOf(visit->account->user._uId); }

void Tables::Step(double now)
{
    for (auto& [index, room] : _rooms) {
        if (room.visits.empty())
            continue;
        // Comes before the table's step, so that the step works after changed balances have been
        // told.
        SeeWhatTheyHave(room);
        room.table->pace = pace;
        room.table->Step(now);
        if (room.opponents)
            room.opponents->Step(now);
        // Comes after the step, so that whoever it has sent away goes in the same pass.
        SeeWhoIsThere(room, now);
    }
    // Erasing waits until the loop is over, since it would spoil the loop's own iterator. Public
    // rooms stay even when empty.
    std::erase_if(_rooms, [now](auto& entry) {
        auto const& room = entry.second;
        return room.IsPrivate() && room.visits.empty() && now >= room.isKeptUntil;
    });
}

bool Tables::HasPeople() const
{
    return std::ranges::any_of(_rooms, [](auto& room) { return !room.second.visits.empty(); });
}

// Whoever is away for long leaves between two hands, and at once whom the table has sent away.
void Tables::SeeWhoIsThere(Room& room, double now)
{
    constexpr double patience = 120;
    auto const visits = room.visits; // some may end here
    for (auto& each : visits) {
        // Looked up afresh in the room, because an earlier turn of this loop may have removed
        // visits and moved the others.
        Place const place{&room, room.VisitOf(*each.account)};
        auto const seat = place.Seat();
        if (_server.FindByAccount(*each.account))
            place.visit->seenAt = now;
        // The order of the cases matters: being sent away counts even during a hand, while a seat
        // still playing is spared the two below. Last seen at 100, a player leaves at the first
        // step after 220. When only the time of a further table is over, the player loses the seat
        // but goes on watching.
        if (auto const reason = room.table->TakeSentAway(each.account->user._uId))
            SendAway(place,
                *reason == StandUpReason::MissedTurns ? eUserRoomLeaveType::TYPE_TURNLIMITTIMEFORCE
                                                      : eUserRoomLeaveType::TYPE_FORCE);
        else if (seat >= 0 && room.table->IsPlaying(seat))
            continue;
        else if (now - place.visit->seenAt > patience)
            Leave(place);
        else if (seat >= 0 && !HasTime(_server.Date(), *each.account, each.order))
            room.table->StandUp(seat, StandUpReason::EndOfMultiTime);
    }
}

// A seat plays straight from an account, which changes outside the hand too.
void Tables::SeeWhatTheyHave(Room& room)
{
    bool hasChanged = false;
    // Unlike ||, this asks each purse even after one has said yes.
    for (auto& visit : room.visits)
        hasChanged |= visit.purse->HasChangedElsewhere();
    if (hasChanged)
        room.table->TellBalances();
}

void Tables::Close()
{
    for (auto& [index, room] : _rooms) {
        // Hands are called off while their players are still there; only then do people leave.
        room.table->CallOff();
        // Takes the front anew each time, as leaving shortens the list that a plain loop would
        // walk.
        while (!room.visits.empty())
            Leave({&room, &room.visits.front()});
    }
    _rooms.clear();
}

Tables::Room* Tables::At(std::int64_t roomIndex)
{
    auto const found = _rooms.find(roomIndex);
    return found == _rooms.end() ? nullptr : &found->second;
}

std::vector<std::int64_t> Tables::Indexes() const
{
    std::vector<std::int64_t> indexes;
    for (auto& [index, room] : _rooms)
        indexes.push_back(index);
    return indexes;
}

int Tables::CountPlayers(int roomDataId) const
{
    int count = 0;
    for (auto& [index, room] : _rooms)
        if (room.table->GetRules().roomDataId == roomDataId)
            count += room.table->PlayerCount();
    return count;
}

std::vector<Tables::Place> Tables::PlacesOf(const Account& account)
{
    std::vector<Place> places;
    for (auto& [index, room] : _rooms)
        if (auto const visit = room.VisitOf(account))
            places.push_back({&room, visit});
    return places;
}

Tables::Place Tables::Find(const Account& account, std::int64_t roomIndex, std::uint64_t sessionKey)
{
    auto const place = FindByKey(account, sessionKey);
    // The key alone finds the place, but a request that names another room with it gets an empty
    // Place.
    return place && place.room->table->RoomIndex() == roomIndex ? place : Place{};
}

Tables::Place Tables::FindByKey(const Account& account, std::uint64_t sessionKey)
{
    for (auto const& place : PlacesOf(account))
        if (place.visit->sessionKey == sessionKey)
            return place;
    return {};
}

AcNetData_RoomInfo Tables::RoomFor(const Place& place) const { return place.room->table->RoomFor(place.Seat()); }

void Tables::Tell(std::int64_t roomIndex, const Notice& notice)
{
    // Throws for an index that is not in the map, so a table may only tell while its room is
    // there.
    auto& room = _rooms.at(roomIndex);
    for (auto& visit : room.visits) {
        auto const isMeant = notice.seat == Everybody || room.table->SeatOf(visit.account->user._uId) == notice.seat;
        // Whoever is not connected misses the notice; nothing is kept for later here.
        if (auto const client = isMeant ? _server.FindByAccount(*visit.account) : nullptr)
            client->NotifyRecord(notice.id, *notice.message);
    }
    // Stands outside the loop, so a notice is passed on for counting once, however many people
    // have heard it.
    CountPlayedHand(_server, room, notice);
}

}
