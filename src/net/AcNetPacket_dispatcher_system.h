#pragma once
#include "net/AcNetPacket_dispatcher_base.h"
#include "net/system_client.h"

// The relay's side of the handshake that opens a connection.
class AcNetPacket_dispatcher_system final : public AcNetPacket_dispatcher_base {
public:
    explicit AcNetPacket_dispatcher_system(system_client& client) : AcNetPacket_dispatcher_base(client), _client(client)
    {
    }
    void RegisterMessageHandlers() override;

private:
    void ConnectSuccess(protocol::system::AcNetData_sc_connect_success& notice);
    void Certified(protocol::system::AcNetData_sc_app_certification_res& notice);
    void ServerCertified(protocol::system::AcNetData_sc_certification_res& notice);
    void KeepAlive(protocol::system::AcNetData_sc_keep_alive&) { }

    system_client& _client;
};
