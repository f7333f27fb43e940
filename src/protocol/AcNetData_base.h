#pragma once
#include "protocol/eGameResult.h"
#include "protocol/Wire.h"

// Base of every message and of the few records that travel with a header of their own.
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
class Record {
public:
    void WireFields(auto& wire) { static_cast<T&>(*this).Fields(wire); }
    void Parse(WireReader& wire) { WireFields(wire); }
    void Packing(WireWriter& wire) { WireFields(wire); }
};

template <class T>
class Record<T, Header::With> : public AcNetData_base {
public:
    void WireFields(auto& wire)
    {
        wire(_proxy_guid, _server_session_key, _result);
        static_cast<T&>(*this).Fields(wire);
    }
    void Parse(WireReader& wire) override { WireFields(wire); }
    void Packing(WireWriter& wire) override { WireFields(wire); }
};
