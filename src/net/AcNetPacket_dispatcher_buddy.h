#pragma once
#include "net/AcNetPacket_dispatcher_base.h"

// The notices of the buddy server: friends come and go, write and invite.
class AcNetPacket_dispatcher_buddy final : public AcNetPacket_dispatcher_base {
public:
    using AcNetPacket_dispatcher_base::AcNetPacket_dispatcher_base;
    void RegisterMessageHandlers() override;
};
