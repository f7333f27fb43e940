#pragma once
#include "net/AcNetPacket_dispatcher_base.h"

// The notices of the lobby server.
class AcNetPacket_dispatcher_lobby final : public AcNetPacket_dispatcher_base {
public:
    using AcNetPacket_dispatcher_base::AcNetPacket_dispatcher_base;
    void RegisterMessageHandlers() override;

private:
    void RegisterProgressNotices();
    void RegisterShopNotices();
};
