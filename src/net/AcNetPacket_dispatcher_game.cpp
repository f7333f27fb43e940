#include "net/AcNetPacket_dispatcher_game.h"
#include "net/AccountNotices.h"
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

void AcNetPacket_dispatcher_game::RegisterAccountNotices()
{
    Register(NotifyUserStatChange<AcNetData_SCNotify_UserStatChange>,
        NotifyQuovaPointBuyInOutInfo<AcNetData_SCNotify_QuovaPointBuyInOutInfo>,
        NotifyBuffUpdateInfo<AcNetData_SCNotify_BuffUpdate>);
}
