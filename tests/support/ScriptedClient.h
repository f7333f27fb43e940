#pragma once
#include "engine/link/MemoryNetwork.h"
#include "practice/Accounts.h"
#include "protocol/relay/Login.h"
#include <functional>
#include <gtest/gtest.h>

// A client of a few lines: it asks, and keeps what it hears.
class ScriptedClient {
public:
    using Wait = std::function<void(const std::function<bool()>& holds)>;
    ScriptedClient(MemoryNetwork& network, Wait wait);

    void LogIn(practice::Accounts& accounts, const std::string& userId); // to an account, new if there is none

    template <class Answer, class Request>
    Answer Ask(Request request)
    {
        auto const before = heard.size();
        Send(Request::_packet_id_(), request);
        std::size_t at = 0;
        _wait([&] { return Poll(), (at = Find(Answer::_packet_id_(), before)) < heard.size(); });
        return at < heard.size() ? Read<Answer>(heard[at]) : Answer{};
    }

    template <class Notice>
    void Send(Notice notice) // which nothing answers
    {
        Send(Notice::_packet_id_(), notice);
    }

    // All notices of a kind, in order.
    template <class Notice>
    std::vector<Notice> All()
    {
        Poll();
        std::vector<Notice> notices;
        for (auto& message : heard)
            if (IdOf(message) == Notice::_packet_id_())
                notices.push_back(Read<Notice>(message));
        return notices;
    }

    using Bytes = std::vector<std::uint8_t>;
    static std::uint32_t IdOf(const Bytes& message);
    template <class Message>
    static Message Read(const Bytes& bytes)
    {
        WireReader wire{bytes};
        wire.Bits(32);
        Message message;
        message.Parse(wire);
        EXPECT_FALSE(wire.Failed());
        return message;
    }

    void Poll();
    void Close() { _link->Disconnect(""); }

    std::vector<Bytes> heard;
    protocol::frontend::relay::AcNetData_SCRes_Login login;
    std::int64_t uid = 0;
    std::uint64_t tableKey = 0; // goes into the header of every request

private:
    void Send(std::uint32_t id, AcNetData_base& request);
    std::size_t Find(std::uint32_t id, std::size_t from) const;

    Wait _wait;
    std::unique_ptr<Link> _link;
    std::int64_t _key = 0;
};
