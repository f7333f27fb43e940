#include "practice/tables/Tables.h"
#include "practice/PracticeServer.h"
#include "practice/tables/IndianPoker.h"
#include "practice/tables/TeenPatti.h"

using enum eGameResult;

namespace practice {

// A guest logs in with its id, so others get its number in place of that.
AcNetData_UserSimpleInfo Shown(const Account& account)
{
    auto const& user = account.user;
    AcNetData_UserSimpleInfo shown;
    shown._uId = user._uId;
    shown._userId = user._accountLinkType == eAccountLinkType::TYPE_GUEST ? std::to_string(user._uId) : user._userId;
    shown._nickName = user._nickName;
    shown._avatarDataId = user._avatarDataId;
    shown._pictureDataId = user._pictureDataId;
    shown._accountLinkType = user._accountLinkType;
    shown._leagueGradeType = user._leagueGradeType;
    return shown;
}

Tables::Visit* Tables::Room::VisitOf(const Account& account)
{
    auto const visit = std::ranges::find(visits, &account, &Visit::account);
    return visit == visits.end() ? nullptr : &*visit;
}

void Tables::Step(double now)
{
    for (auto& [index, room] : _rooms) {
        if (room.visits.empty())
            continue;
        room.table->pace = pace;
        room.table->Step(now);
        if (room.opponents)
            room.opponents->Step(now);
    }
}

Tables::Room* Tables::At(std::int64_t roomIndex)
{
    auto const found = _rooms.find(roomIndex);
    return found == _rooms.end() ? nullptr : &found->second;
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
    auto const room = At(roomIndex);
    auto const visit = room ? room->VisitOf(account) : nullptr;
    return visit && visit->sessionKey == sessionKey ? Place{room, visit} : Place{};
}

Tables::Place Tables::FindByOrder(const Account& account, int order)
{
    for (auto const& place : PlacesOf(account))
        if (place.visit->order == order)
            return place;
    return {};
}

Tables::Room& Tables::Open(const Rules& rules)
{
    auto const index = _nextIndex++;
    auto& room = _rooms[index];
    Table::Settings const settings{.rules = rules,
        .roomIndex = index,
        .date = [this] { return _server.Date(); },
        .tell = [this, index](const Notice& notice) { Tell(index, notice); },
        .seed = _random()};
    if (rules.category == eGameCategory::CATEGORY_INDIANPOKER)
        room.table = std::make_unique<IndianPoker>(settings);
    else
        room.table = std::make_unique<TeenPatti>(settings);
    return room;
}

// One with people at it comes first; one that rests goes on.
Tables::Room& Tables::RoomToPlay(const Rules& rules, const Room* otherThan)
{
    Room* best = nullptr;
    for (auto& [index, room] : _rooms)
        if (room.opponents && &room != otherThan && room.table->FreeSeat() >= 0
            && room.table->GetRules().roomDataId == rules.roomDataId
            && (!best || best->visits.size() < room.visits.size()))
            best = &room;
    if (best)
        return *best;
    auto& room = Open(rules);
    room.opponents = std::make_unique<Opponents>(*room.table, _random());
    room.opponents->Fill(static_cast<int>(Pick(_random, rules.Seats() / 2, rules.Seats() - 1)));
    return room;
}

Tables::Place Tables::Enter(Room& room, Account& account, int order)
{
    auto const holds = room.table->GetRules().isForPoints ? AccountPurse::Holds::Points : AccountPurse::Holds::Chips;
    auto const purse = std::make_shared<AccountPurse>(_server, account, holds, order);
    if (auto const seat = room.table->FreeSeat(); seat >= 0)
        room.table->Sit(seat, {Shown(account), purse});
    room.visits.push_back({&account, MakeSessionKey(), order, purse});
    return {&room, &room.visits.back()};
}

Tables::Entry Tables::QuickEnter(Account& account, const Wish& wish)
{
    auto const balance = AccountPurse{_server, account, AccountPurse::Holds::Chips, wish.order}.Balance();
    auto const level = wish.roomDataId ? wish.roomDataId : BestLevel(wish.gameModeId, balance);
    auto const rules = FindRules(wish.gameModeId, level);
    if (!rules)
        return {wish.roomDataId ? RESULT_NOTEXIST : RESULT_LACKCHIP};
    if (balance < rules->minBalance)
        return {RESULT_LACKCHIP};
    if (auto const held = FindByOrder(account, wish.order); held)
        Leave(held);
    return {RESULT_OK, Enter(RoomToPlay(*rules, wish.otherThan), account, wish.order)};
}

AcNetData_RoomInfo Tables::RoomFor(const Place& place) const
{
    return place.room->table->RoomFor(place.room->table->SeatOf(place.visit->account->user._uId));
}

void Tables::Leave(const Place& place)
{
    auto const account = place.visit->account;
    if (auto const seat = place.room->table->SeatOf(account->user._uId); seat >= 0)
        place.room->table->StandUp(seat);
    std::erase_if(place.room->visits, [&](auto& visit) { return visit.account == account; });
    _server.accounts.Save();
}

void Tables::Tell(std::int64_t roomIndex, const Notice& notice)
{
    auto& room = _rooms.at(roomIndex);
    for (auto& visit : room.visits) {
        auto const isMeant = notice.seat == Everybody || room.table->SeatOf(visit.account->user._uId) == notice.seat;
        if (auto const client = isMeant ? _server.FindByAccount(*visit.account) : nullptr)
            client->NotifyRecord(notice.id, *notice.message);
    }
}

}
