#pragma once
#include "engine/After.h"
#include "foundation/logging/Debug.h"
#include "net/JNetPeer.h"

// Base of what hears the servers' notices, one for each kind of server. A notice can come at any time, also before the
// user record, the tables or the table manager are there.
class AcNetPacket_dispatcher_base {
public:
    explicit AcNetPacket_dispatcher_base(JNetPeer& peer) : _netPeer(peer) { }
    virtual ~AcNetPacket_dispatcher_base() = default;
    virtual void RegisterMessageHandlers() = 0;

protected:
    // Takes methods of the dispatcher; the notice that one has as its argument says which it hears. Each changes the
    // client state and calls nothing above it: whoever registered with After<Notice>() hears the notice then. A method
    // that gives false drops it, as one about a table that is not held.
    template <class... Handler>
    void Register(Handler... handlers)
    {
        (RegisterOne(handlers), ...);
    }

private:
    template <class Dispatcher, class Notice, class Result>
    void RegisterOne(Result (Dispatcher::*handler)(Notice&))
    {
        _netPeer.RegisterMessageHandler(Notice::_packet_id_(), [this, handler](WireReader& wire) {
            Notice notice;
            notice.Parse(wire);
            if (wire.Failed())
                return Debug::LogErrorFormat("Receive Wrong Data: 0x{0:X}", Notice::_packet_id_());
            auto& self = *static_cast<Dispatcher*>(this);
            if constexpr (std::is_same_v<Result, bool>) {
                if (!(self.*handler)(notice))
                    return;
            } else
                (self.*handler)(notice);
            Announce(notice);
        });
    }

    JNetPeer& _netPeer;
};
