#pragma once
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
    // Takes methods of the dispatcher; the notice that one has as its argument says which it hears.
    template <class Dispatcher, class... Notice>
    void Register(void (Dispatcher::*... handlers)(Notice&))
    {
        (RegisterOne(handlers), ...);
    }

private:
    template <class Dispatcher, class Notice>
    void RegisterOne(void (Dispatcher::*handler)(Notice&))
    {
        _netPeer.RegisterMessageHandler(Notice::_packet_id_(), [this, handler](WireReader& wire) {
            Notice notice;
            notice.Parse(wire);
            if (wire.Failed())
                return Debug::LogErrorFormat("Receive Wrong Data: 0x{0:X}", Notice::_packet_id_());
            (static_cast<Dispatcher*>(this)->*handler)(notice);
        });
    }

    JNetPeer& _netPeer;
};
