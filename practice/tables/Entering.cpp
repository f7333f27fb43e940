#include "data/tables/GameConfigTable.h"
#include "practice/People.h"
#include "practice/PracticeServer.h"
#include "practice/Profile.h"
#include "practice/tables/IndianPoker.h"
#include "practice/tables/TeenPatti.h"

using enum eGameResult;
using Brenvik::Dalmora::Table::GameConfigTable;

namespace practice {

Tables::Room& Tables::Open(std::int64_t index, const Rules& rules, bool picksBoot)
{
    auto& room = _rooms[index];
    Table::Settings settings{.rules = rules,
        .roomIndex = index,
        .date = [this] { return _server.Date(); },
        .tell = [this, index](const Notice& notice) { Tell(index, notice); },
        .seed = _random()};
    if (picksBoot)
        settings.levelFor = [](const Rules& now, std::int64_t balance) { return Raised(now, balance); };
    if (rules.category == eGameCategory::CATEGORY_INDIANPOKER)
        room.table = std::make_unique<IndianPoker>(settings);
    else
        room.table = std::make_unique<TeenPatti>(settings);
    return room;
}

// One with people at it comes first; one that rests goes on.
Tables::Room& Tables::RoomToPlay(const Account& account, const Rules& rules, const Room* otherThan)
{
    Room* best = nullptr;
    for (auto& [index, room] : _rooms)
        if (!room.IsPrivate() && &room != otherThan && !room.VisitOf(account) && room.table->FreeSeat() >= 0
            && room.table->GetRules().roomDataId == rules.roomDataId
            && (!best || best->visits.size() < room.visits.size()))
            best = &room;
    if (best)
        return *best;
    auto& room = Open(_nextIndex++, rules);
    room.opponents = std::make_unique<Opponents>(*room.table, _random());
    auto const standard = GameConfigTable::Instance().GetConfigValue(eConfigType::TYPE_DEFAULTCHARACTERID);
    auto const avatar = account.user._avatarDataId;
    room.opponents->guestAvatar = avatar > 0 ? avatar : static_cast<int>(standard); // as everybody shows it
    room.opponents->Fill(static_cast<int>(Pick(_random, rules.Seats() / 2, rules.Seats() - 1)));
    return room;
}

// The table hears nothing of its own entry, since its first word to the client is the answer.
Tables::Place Tables::Join(Room& room, Account& account, int order, std::shared_ptr<AccountPurse> purse)
{
    Visit visit{&account, MakeSessionKey(), order, std::move(purse), _server.Now()};
    if (auto const seat = room.table->FreeSeat(); seat >= 0)
        SitDown({&room, &visit}, seat);
    return {&room, &room.visits.emplace_back(std::move(visit))};
}

eGameResult Tables::SitDown(const Place& place, int seat)
{
    auto player = Shown(*place.visit->account);
    player._ticketBalance = place.visit->purse->ticket > 0;
    return place.room->table->Sit(seat, {player, place.visit->purse});
}

// A player has one table at each place and one purse of points; what stands there gives way.
void Tables::MakeRoomFor(Account& account, int order, bool isForPoints)
{
    for (auto const& place : PlacesOf(account))
        if (place.visit->order == order || (isForPoints && place.room->table->GetRules().isForPoints))
            SendAway(FindByKey(account, place.visit->sessionKey), eUserRoomLeaveType::TYPE_NORMAL);
}

static eGameResult Lacking(const Rules& rules) { return rules.isForPoints ? RESULT_LACKQUOVAPOINT : RESULT_LACKCHIP; }

Tables::Entry Tables::QuickEnter(Account& account, const Wish& wish)
{
    for (auto const& place : PlacesOf(account)) // perhaps the client has forgotten it
        if (auto const& rules = place.room->table->GetRules(); place.visit->order == wish.order
            && rules.gameModeId == wish.gameModeId && (!wish.roomDataId || rules.roomDataId == wish.roomDataId))
            return {RESULT_OK, place};
    auto const anyLevel =
        FindRules(wish.gameModeId, wish.roomDataId ? wish.roomDataId : BestLevel(wish.gameModeId, INT64_MAX));
    if (!anyLevel)
        return {RESULT_NOTEXIST};
    if (!HasTime(_server.Date(), account, wish.order))
        return {RESULT_SAFE_LACKTIME};
    MakeRoomFor(account, wish.order, anyLevel->isForPoints);

    auto const reach =
        wish.ticket ? wish.ticket : AccountPurse{_server, account, *anyLevel, wish.order}.Reach(wish.buyIn);
    auto const best = BestLevel(wish.gameModeId, reach);
    auto const rules =
        FindRules(wish.gameModeId, wish.roomDataId ? wish.roomDataId : FittingLevel(wish.gameModeId, reach));
    if (!rules || reach < rules->minBalance)
        return {Lacking(*anyLevel)};
    auto const purse = std::make_shared<AccountPurse>(_server, account, *rules, wish.order);
    if (wish.ticket)
        purse->BuyInWithTicket(wish.ticket);
    else
        purse->BuyIn(wish.buyIn);
    // Only who plays far below what they have is told of it.
    auto const isFarBelow = !wish.ticket && rules->minBalance > 0 && reach / rules->minBalance >= 1000;
    return {RESULT_OK, Join(RoomToPlay(account, *rules, nullptr), account, wish.order, purse), isFarBelow ? best : 0};
}

Tables::Entry Tables::Enter(Account& account, std::int64_t roomIndex, int order, std::int64_t buyIn)
{
    auto const room = At(roomIndex);
    if (!room)
        return {RESULT_NOTEXIST};
    if (auto const visit = room->VisitOf(account))
        return {RESULT_OK, {room, visit}};
    auto const& rules = room->table->GetRules();
    auto const purse = std::make_shared<AccountPurse>(_server, account, rules, order);
    if (!HasTime(_server.Date(), account, order))
        return {RESULT_SAFE_LACKTIME};
    MakeRoomFor(account, order, rules.isForPoints);
    if (purse->Reach(buyIn) < rules.minBalance)
        return {Lacking(rules)};
    purse->BuyIn(buyIn);
    return {RESULT_OK, Join(*room, account, order, purse)};
}

// Whoever is invited learns the index; nobody can guess it.
Tables::Room& Tables::OpenPrivate(std::int64_t masterUid, const Rules& rules, bool picksBoot)
{
    auto& room = Open(static_cast<std::int64_t>(MakeSessionKey() >> 1), rules, picksBoot);
    room.isPrivate = true;
    room.table->MakePrivate(masterUid, picksBoot);
    return room;
}

Tables::Entry Tables::OpenPrivate(Account& account, const Rules& rules, bool picksBoot)
{
    MakeRoomFor(account, 0, rules.isForPoints);
    auto const purse = std::make_shared<AccountPurse>(_server, account, rules, 0);
    if (purse->Reach(0) < rules.minBalance)
        return {Lacking(rules)};
    purse->BuyIn(0);
    return {RESULT_OK, Join(OpenPrivate(account.user._uId, rules, picksBoot), account, 0, purse)};
}

void Tables::Welcome(std::int64_t roomIndex, std::int64_t person)
{
    auto const room = At(roomIndex);
    if (!room || !room->IsPrivate() || IsAtPrivateTable(person))
        return;
    if (!room->opponents) {
        room->opponents = std::make_unique<Opponents>(*room->table, _random());
        room->opponents->comeAndGo = false;
    }
    room->opponents->Join(Person(person));
}

std::int64_t Tables::OpenPrivateOf(std::int64_t person, const Rules& rules, double waits)
{
    auto& room = OpenPrivate(person, rules, false);
    room.isKeptUntil = _server.Now() + waits;
    room.table->SetPlayState(ePrivateRoomPlayState::STATE_PLAY);
    Welcome(room.table->RoomIndex(), person);
    return room.table->RoomIndex();
}

std::int64_t Tables::PrivateTableOf(std::int64_t userUid) const
{
    auto const found = std::ranges::find_if(_rooms,
        [userUid](auto& entry) { return entry.second.IsPrivate() && entry.second.table->SeatOf(userUid) >= 0; });
    return found == _rooms.end() ? 0 : found->first;
}

eGameResult Tables::MaySwitch(const Place& from, int roomDataId) const
{
    auto const& now = from.room->table->GetRules();
    auto const rules = FindRules(now.gameModeId, roomDataId ? roomDataId : now.roomDataId);
    if (from.room->IsPrivate() || !rules)
        return RESULT_FAIL;
    auto const balance = from.visit->purse->Balance() + from.room->table->DepositOf(from.Seat());
    return balance < std::max(rules->minBalance, 3 * rules->boot) ? Lacking(*rules) : RESULT_OK;
}

// The purse comes along, so a ticket goes on and the chips of a further table stay in its safe.
Tables::Place Tables::Switch(const Place& from, int roomDataId)
{
    auto const& now = from.room->table->GetRules();
    auto const rules = FindRules(now.gameModeId, roomDataId ? roomDataId : now.roomDataId);
    auto const visit = *from.visit;
    auto const left = from.room;
    TakeOut(from);
    auto& purse = *visit.purse;
    purse.change = purse.earnedPoints = purse.boostedPoints = purse.tippedPoints = 0;
    return Join(RoomToPlay(*visit.account, *rules, left), *visit.account, visit.order, visit.purse);
}

void Tables::TakeOut(const Place& place)
{
    auto const account = place.visit->account;
    if (auto const seat = place.Seat(); seat >= 0)
        place.room->table->StandUp(seat);
    std::erase_if(place.room->visits, [&](auto& visit) { return visit.account == account; });
    if (place.room->table->Master() == account->user._uId && !place.room->visits.empty())
        place.room->table->SetMaster(place.room->visits.front().account->user._uId);
}

void Tables::Leave(const Place& place)
{
    auto const purse = place.visit->purse;
    TakeOut(place);
    purse->CashOut();
    _server.accounts.Save();
}

void Tables::SendAway(const Place& place, eUserRoomLeaveType reason)
{
    auto const visit = *place.visit;
    protocol::frontend::game::AcNetData_SCNotify_RoomForceLeave notice;
    notice._roomIndex = place.room->table->RoomIndex();
    notice._userRoomLeaveType = reason;
    Leave(place);
    notice._totalChangeBalance = visit.purse->change;
    notice._totalChangeQP = visit.purse->earnedPoints;
    notice._totalChangeBuffQP = visit.purse->boostedPoints;
    notice._totalDealerCostQP = visit.purse->tippedPoints;
    if (auto const client = _server.FindByAccount(*visit.account))
        client->Notify(notice);
}

}
