#include "net/AcNetPacket_dispatcher_system.h"

using namespace protocol::system;

void AcNetPacket_dispatcher_system::RegisterMessageHandlers()
{
    using Self = AcNetPacket_dispatcher_system;
    Register(&Self::ConnectSuccess, &Self::Certified, &Self::ServerCertified, &Self::KeepAlive);
}

void AcNetPacket_dispatcher_system::ConnectSuccess(AcNetData_sc_connect_success&) { _client.RequestCertification(); }

void AcNetPacket_dispatcher_system::Certified(AcNetData_sc_app_certification_res& notice)
{
    _client.on_certification_end(notice.session_key);
}

void AcNetPacket_dispatcher_system::ServerCertified(AcNetData_sc_certification_res& notice)
{
    _client.TakeServerCertification(notice.server_session_key);
}
