#include "practice/tables/AccountPurse.h"
#include "practice/PracticeServer.h"
#include "protocol/game/Account.h"

namespace practice {

static AcNetData_SafeInfo& SafeOf(Account& account, int number)
{
    auto const safe = std::ranges::find(account.user._safeInfoList, number, &AcNetData_SafeInfo::_number);
    if (safe == account.user._safeInfoList.end())
        throw std::out_of_range("no such safe");
    return *safe;
}

std::int64_t AccountPurse::Balance() const
{
    return _holds == Holds::Points ? _account.user.QuovaPointBuyIn() : SafeOf(_account, _safeNumber).Chip();
}

void AccountPurse::Add(std::int64_t amount)
{
    protocol::frontend::game::AcNetData_SCNotify_UserStatChange notice;
    notice._userUId = _account.user._uId;
    notice._updateValue = Balance() + amount;
    if (_holds == Holds::Points) {
        _account.user.SetQuovaPointBuyIn(notice._updateValue);
        notice._updateType = eUserUpdateType::TYPE_QUOVAPOINT;
        notice._safeNumber = 1; // what is at the tables
    } else {
        SafeOf(_account, _safeNumber).SetChip(notice._updateValue);
        notice._updateType = eUserUpdateType::TYPE_CHIP;
        notice._safeNumber = static_cast<std::uint8_t>(_safeNumber);
    }
    _change += amount;
    if (auto const client = _server.FindByAccount(_account))
        client->Notify(notice);
}

}
