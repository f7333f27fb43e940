#pragma once
#include "net/AcNetPacket_dispatcher_base.h"

struct AcEnterRoomInfo;

// The notices of the game servers. They keep the entered tables current; one about a table that is not held, or about a
// seat that it lacks, is dropped.
class AcNetPacket_dispatcher_game final : public AcNetPacket_dispatcher_base {
public:
    using AcNetPacket_dispatcher_base::AcNetPacket_dispatcher_base;
    void RegisterMessageHandlers() override;

private:
    void RegisterRoomNotices();
    void RegisterHandNotices();
    void RegisterAccountNotices();

    // Takes functions like Register does, which get the table that the notice is about too.
    void RegisterOfTable(auto... handlers) { (RegisterOneOfTable(handlers), ...); }
    template <class Notice>
    void RegisterOneOfTable(bool (*handler)(AcEnterRoomInfo&, Notice&))
    {
        Hear<Notice>([handler](Notice& notice) {
            auto const entered = EnteredRoom(notice._roomIndex);
            return entered && handler(*entered, notice);
        });
    }
    static std::shared_ptr<AcEnterRoomInfo> EnteredRoom(std::int64_t roomIndex);
};
