#pragma once
#include "net/AcUserInfo.h"

// What both the lobby and the tables tell of the user's money and boosts, each with messages of its own.

// False if it is another user's.
bool TakeTotal(std::int64_t userUId, eUserUpdateType type, std::int64_t total, int safeNumber);

template <class Notice>
bool NotifyUserStatChange(Notice& notice)
{
    return TakeTotal(notice._userUId, notice._updateType, notice._updateValue, notice._safeNumber);
}

template <class Notice>
void NotifyQuovaPointBuyInOutInfo(Notice& notice)
{
    AcUserInfo::User()._quovaPointInfo = notice._mainInfo;
    AcUserInfo::User()._quovaPointInfo_BuyIn = notice._buyInInfo;
}

template <class Notice>
void NotifyBuffUpdateInfo(Notice& notice)
{
    AcUserInfo::Instance().UpdateBuffs(notice._updateBuffInfoList, notice._removeBuffInfoList);
}
