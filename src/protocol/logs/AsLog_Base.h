#pragma once
#include "engine/Json.h"
#include "protocol/records/Enumerations.h"
#include "protocol/relay/Server.h"

// One event for the servers' log, known by two numbers: its subject and its kind there.
class AsLog_Base {
public:
    DateTime _dateTime; // when it happened; travels beside the event's text, not in it
    std::uint8_t _mainLogType;
    std::uint8_t _subLogType;

    virtual ~AsLog_Base() = default;
    virtual std::string CreateLogStr() = 0; // its JSON text
    std::string CreateLogJson(); // the same, in an envelope with time and numbers
    protocol::frontend::relay::AcNetData_CSReq_LogSave CreateRequestPacket();

protected:
    AsLog_Base(std::uint8_t mainLogType, std::uint8_t subLogType);
    AsLog_Base(const AsLog_Base&) = default;
    AsLog_Base& operator=(const AsLog_Base&) = default;
};

template <class T, std::uint8_t mainLogType, std::uint8_t subLogType>
class LogRecord : public AsLog_Base {
public:
    LogRecord() : AsLog_Base{mainLogType, subLogType} { }
    std::string CreateLogStr() override { return ToJson(static_cast<T&>(*this)); }
};

// The servers know each member by the name that it has here, so a record lists its members once and the names follow.
#define LOG_MEMBERS(...)                                                                                               \
    void Members(auto& member) { ListLogMembers(*this, member, #__VA_ARGS__, __VA_ARGS__); }

template <class T>
void ListLogMembers(T& record, auto& member, std::string_view names, auto&... values)
{
    if constexpr (std::is_base_of_v<AsLog_Base, T>) {
        member("_mainLogType", record._mainLogType);
        member("_subLogType", record._subLogType);
    }
    auto const next = [&names] {
        auto const name = names.substr(0, names.find(','));
        names.remove_prefix(std::min(names.size(), name.size() + 2));
        return name;
    };
    (member(next(), values), ...);
}
