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
    // Takes functions or, where they need the dispatcher, its methods; the notice that one has as its argument says
    // which it hears. Each changes the client state and calls nothing above it: whoever registered with After<Notice>()
    // hears the notice then. One that gives false drops it, as a notice about a table that is not held.
    void Register(auto... handlers) { (RegisterOne(handlers), ...); }

    template <class Notice>
    void Hear(std::function<bool(Notice&)> take)
    {
        _netPeer.RegisterMessageHandler(Notice::_packet_id_(), [take = std::move(take)](WireReader& wire) {
            Notice notice;
            notice.Parse(wire);
            if (wire.Failed())
                Debug::LogErrorFormat("Receive Wrong Data: 0x{0:X}", Notice::_packet_id_());
            else if (take(notice))
                Announce(notice);
        });
    }

private:
    template <class Notice, class Result>
    void RegisterOne(Result (*handler)(Notice&))
    {
        Hear<Notice>([handler](Notice& notice) { return IsToBeHeard([&] { return handler(notice); }); });
    }
    template <class Dispatcher, class Notice, class Result>
    void RegisterOne(Result (Dispatcher::*handler)(Notice&))
    {
        Hear<Notice>([this, handler](Notice& notice) {
            return IsToBeHeard([&] { return (static_cast<Dispatcher*>(this)->*handler)(notice); });
        });
    }
    static bool IsToBeHeard(auto take)
    {
        if constexpr (std::is_same_v<decltype(take()), bool>)
            return take();
        else
            return take(), true;
    }

    JNetPeer& _netPeer;
};
