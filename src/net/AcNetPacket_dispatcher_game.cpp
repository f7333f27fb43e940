#include "net/AcNetPacket_dispatcher_game.h"
#include "net/AcUserInfo.h"
#include "protocol/game/Account.h"

using namespace protocol::frontend::game;

std::shared_ptr<AcEnterRoomInfo> AcNetPacket_dispatcher_game::EnteredRoom(std::int64_t roomIndex)
{
    return AcUserInfo::Instance().GetEnterRoom(roomIndex);
}

void AcNetPacket_dispatcher_game::RegisterMessageHandlers()
{
    RegisterRoomNotices();
    RegisterHandNotices();
    RegisterAccountNotices();
}

static void SetSafeChip(int safeNumber, std::int64_t chip)
{
    auto& safes = AcUserInfo::User()._safeInfoList;
    auto const safe = std::ranges::find(safes, safeNumber, &AcNetData_SafeInfo::_number);
    if (safe != safes.end())
        safe->SetChip(chip);
}

static bool NotifyUserStatChange(AcNetData_SCNotify_UserStatChange& notice)
{
    auto& user = AcUserInfo::User();
    if (!user._uId || notice._userUId != user._uId)
        return false;
    switch (notice._updateType) {
    case eUserUpdateType::TYPE_CHIP:
        SetSafeChip(notice._safeNumber, notice._updateValue);
        break;
    case eUserUpdateType::TYPE_QUOVAPOINT:
        if (notice._safeNumber == 0)
            user.SetQuovaPoint(notice._updateValue);
        else if (notice._safeNumber == 1)
            user.SetQuovaPointBuyIn(notice._updateValue);
        break;
    case eUserUpdateType::TYPE_DIAMOND:
        user.SetDiamond(notice._updateValue);
        break;
    }
    return true;
}

static void NotifyQuovaPointBuyInOutInfo(AcNetData_SCNotify_QuovaPointBuyInOutInfo& notice)
{
    AcUserInfo::User()._quovaPointInfo = notice._mainInfo;
    AcUserInfo::User()._quovaPointInfo_BuyIn = notice._buyInInfo;
}

static void NotifyBuffUpdateInfo(AcNetData_SCNotify_BuffUpdate& notice)
{
    AcUserInfo::Instance().UpdateBuffs(notice._updateBuffInfoList, notice._removeBuffInfoList);
}

void AcNetPacket_dispatcher_game::RegisterAccountNotices()
{
    Register(NotifyUserStatChange, NotifyQuovaPointBuyInOutInfo, NotifyBuffUpdateInfo);
}
