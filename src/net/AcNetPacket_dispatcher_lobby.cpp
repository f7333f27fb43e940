#include "net/AcNetPacket_dispatcher_lobby.h"
#include "net/ReconnectManager.h"
#include "protocol/lobby/Account.h"

using namespace protocol::frontend::lobby;

static void NotifyUserForceOut(AcNetData_SCNotify_UserKick&) { ReconnectManager::Instance().ForceOut(); }

void AcNetPacket_dispatcher_lobby::RegisterMessageHandlers() { Register(NotifyUserForceOut); }
