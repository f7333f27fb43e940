#pragma once
#include "protocol/eGameResult.h"
#include "protocol/Wire.h"

// Base of every message and record, with the header that each message begins with.
class AcNetData_base {
public:
    std::int64_t _proxy_guid = 0;
    std::uint64_t _server_session_key = 0;
    eGameResult _result = eGameResult::RESULT_OK;

    virtual ~AcNetData_base() = default;
    virtual void Parse(WireReader& wire) = 0;
    virtual void Packing(WireWriter& wire) = 0;

protected:
    AcNetData_base() = default;
    AcNetData_base(const AcNetData_base&) = default;
    AcNetData_base& operator=(const AcNetData_base&) = default;
};

enum class Header : bool { Without, With };

// A record lists its fields once, in Fields(auto& wire); that list reads and writes.
template <class T, Header header = Header::Without>
class Record : public AcNetData_base {
public:
    static constexpr bool HasHeader = header == Header::With;

    void WireFields(auto& wire)
    {
        if constexpr (HasHeader)
            wire(_proxy_guid, _server_session_key, _result);
        static_cast<T&>(*this).Fields(wire);
    }
    void Parse(WireReader& wire) override { WireFields(wire); }
    void Packing(WireWriter& wire) override { WireFields(wire); }
};
