#include "practice/tables/AccountPurse.h"
#include "practice/Boosts.h"
#include "practice/PracticeServer.h"
#include "protocol/game/Account.h"
#include "protocol/lobby/Safe.h"
#include <cmath>

using namespace protocol::frontend;

namespace practice {

static AcNetData_SafeInfo& SafeOf(Account& account, int number)
{
    auto const safe = std::ranges::find(account.user._safeInfoList, number, &AcNetData_SafeInfo::_number);
    if (safe == account.user._safeInfoList.end())
        throw std::out_of_range("no such safe");
    return *safe;
}

AccountPurse::AccountPurse(PracticeServer& server, Account& account, const Rules& rules, int order)
    : _server(server)
    , _account(account)
    , _isForPoints(rules.isForPoints)
    , _maxBalance(rules.maxBalance > 0 ? rules.maxBalance : INT64_MAX)
    , _order(order)
    , _gameModeId(rules.gameModeId)
{
}

std::int64_t AccountPurse::Balance() const
{
    return _isForPoints ? _account.user.QuovaPointBuyIn() : SafeOf(_account, _order).Chip();
}

bool AccountPurse::HasChangedElsewhere()
{
    auto const balance = Balance();
    return std::exchange(_known, balance) != balance;
}

void AccountPurse::Set(std::int64_t balance)
{
    _known = balance;
    if (!_isForPoints)
        return SafeOf(_account, _order).SetChip(balance);
    auto const isTicket = _account.user._quovaPointInfo_BuyIn._ticketQuovaPoint;
    _account.user.SetQuovaPointBuyIn(balance);
    _account.user._quovaPointInfo_BuyIn._ticketQuovaPoint = isTicket;
}

static void TellValue(PracticeServer& server, Account& account, eUserUpdateType type, std::int64_t value, int number)
{
    game::AcNetData_SCNotify_UserStatChange notice;
    notice._userUId = account.user._uId;
    notice._updateType = type;
    notice._updateValue = value;
    notice._safeNumber = static_cast<std::uint8_t>(number);
    if (auto const client = server.FindByAccount(account))
        client->Notify(notice);
}

void AccountPurse::Add(std::int64_t amount)
{
    if (amount == 0)
        return;
    Set(Balance() + amount);
    change += amount;
    if (_isForPoints)
        TellValue(_server, _account, eUserUpdateType::TYPE_QUOVAPOINT, Balance(), 1);
    else
        TellValue(_server, _account, eUserUpdateType::TYPE_CHIP, Balance(), _order);
}

// Small bets bring less than a point more, so what is left over counts for the next.
static constexpr std::int64_t ratesParts = 1000, boostParts = chipsAPoint * ratesParts;

std::int64_t AccountPurse::BoostBet(std::int64_t chips, eRoomOpenType openType)
{
    auto const rate = BoostOf(_account, _server.Date(), _gameModeId, openType);
    auto const before = _boost / boostParts;
    _boost += chips * std::lround(rate * ratesParts);
    return _boost / boostParts - before;
}

void AccountPurse::EarnPoints(std::int64_t points)
{
    auto& user = _account.user;
    auto const boosted = _boost / boostParts;
    _boost %= boostParts;
    points += boosted;
    user.SetQuovaPoint(user.QuovaPoint() + points);
    earnedPoints += points;
    boostedPoints += boosted;
    TellValue(_server, _account, eUserUpdateType::TYPE_QUOVAPOINT, user.QuovaPoint(), 0);
}

// Points come along as far as the table allows, whatever was asked for.
std::int64_t AccountPurse::Reach(std::int64_t buyIn) const
{
    if (_isForPoints)
        return std::min(_maxBalance, _account.user.QuovaPoint());
    if (_order == 0)
        return Balance();
    auto const main = SafeOf(_account, 0).Chip();
    return buyIn < 0 || buyIn > main ? -1 : Balance() + buyIn;
}

void AccountPurse::BuyIn(std::int64_t buyIn)
{
    if (_isForPoints)
        MoveFromMain(Reach(0));
    else if (_order != 0)
        MoveFromMain(buyIn);
    _known = Balance();
}

void AccountPurse::BuyInWithTicket(std::int64_t points)
{
    ticket = points;
    Set(Balance() + points);
    _account.user._quovaPointInfo_BuyIn._ticketQuovaPoint = true;
    TellMoved();
}

// Of a ticket's points only what was won with them stays with the player.
void AccountPurse::CashOut()
{
    auto const forHouse = std::min(ticket, Balance());
    Set(Balance() - forHouse);
    if (ticket) {
        _account.user._quovaPointInfo_BuyIn._ticketQuovaPoint = false;
        change = Balance();
    }
    if (_isForPoints || _order != 0)
        MoveFromMain(-Balance());
}

void AccountPurse::PutAway(std::int64_t most)
{
    if (_isForPoints && Balance() > most)
        MoveFromMain(most - Balance());
}

void AccountPurse::MoveFromMain(std::int64_t amount)
{
    if (_isForPoints)
        _account.user.SetQuovaPoint(_account.user.QuovaPoint() - amount);
    else
        SafeOf(_account, 0).SetChip(SafeOf(_account, 0).Chip() - amount);
    Set(Balance() + amount);
    TellMoved();
}

void AccountPurse::TellMoved()
{
    auto const client = _server.FindByAccount(_account);
    if (!client)
        return;
    if (_isForPoints) {
        game::AcNetData_SCNotify_QuovaPointBuyInOutInfo notice;
        notice._mainInfo = _account.user._quovaPointInfo;
        notice._buyInInfo = _account.user._quovaPointInfo_BuyIn;
        return client->Notify(notice);
    }
    lobby::AcNetData_SCNotify_SafeBuyInOutInfo notice;
    notice._mainSafeInfo = SafeOf(_account, 0);
    notice._changeSafeInfo = SafeOf(_account, _order);
    client->Notify(notice);
}

}
