#pragma once
#include "net/AcNetPacket_dispatcher_base.h"

// The notices of the rank server.
class AcNetPacket_dispatcher_rank final : public AcNetPacket_dispatcher_base {
public:
    using AcNetPacket_dispatcher_base::AcNetPacket_dispatcher_base;
    void RegisterMessageHandlers() override;
};
