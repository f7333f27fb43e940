#include "net/AccountNotices.h"

static void SetSafeChip(int safeNumber, std::int64_t chip)
{
    auto& safes = AcUserInfo::User()._safeInfoList;
    auto const safe = std::ranges::find(safes, safeNumber, &AcNetData_SafeInfo::_number);
    if (safe != safes.end())
        safe->SetChip(chip);
}

bool TakeTotal(std::int64_t userUId, eUserUpdateType type, std::int64_t total, int safeNumber)
{
    auto& user = AcUserInfo::User();
    if (!user._uId || userUId != user._uId)
        return false;
    if (type == eUserUpdateType::TYPE_CHIP)
        SetSafeChip(safeNumber, total);
    else if (type == eUserUpdateType::TYPE_DIAMOND)
        user.SetDiamond(total);
    else if (type == eUserUpdateType::TYPE_QUOVAPOINT && safeNumber == 0)
        user.SetQuovaPoint(total);
    else if (type == eUserUpdateType::TYPE_QUOVAPOINT && safeNumber == 1)
        user.SetQuovaPointBuyIn(total);
    return true;
}
