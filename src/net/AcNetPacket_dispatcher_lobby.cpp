#include "net/AcNetPacket_dispatcher_lobby.h"
#include "net/ReconnectManager.h"

using namespace protocol::frontend::lobby;

void AcNetPacket_dispatcher_lobby::RegisterMessageHandlers()
{
    using Self = AcNetPacket_dispatcher_lobby;
    Register(&Self::NotifyUserForceOut);
}

void AcNetPacket_dispatcher_lobby::NotifyUserForceOut(AcNetData_SCNotify_UserKick&)
{
    ReconnectManager::Instance().ForceOut();
}
