/*
 * These messages need no login: a version check, the server's clock, a lock check and a log entry.
 * Each Fields lists its body in wire order; two are empty, since there the message id or the
 * result code says enough. The log entry is the one request here without an answer beside it.
 */
#pragma once
#include "protocol/records/Enumerations.h"
#include "protocol/relay/RelayMessage.h"

// What the relay answers before anybody has logged in, and the log that it takes.
namespace protocol::frontend::relay {
struct AcNetData_CSReq_ServerConnectionInfoCheck
    : RelayMessage<AcNetData_CSReq_ServerConnectionInfoCheck, e_offset::CSReq_ServerConnectionInfoCheck> {
    float _version{};
    std::string _mACAddress;

    void Fields(auto& wire) { wire(_version, _mACAddress); }
};

struct AcNetData_SCRes_ServerConnectionInfoCheck
    : RelayMessage<AcNetData_SCRes_ServerConnectionInfoCheck, e_offset::SCRes_ServerConnectionInfoCheck> {
    std::string _serverCheckString; // what to tell the player during maintenance

    void Fields(auto& wire) { wire(_serverCheckString); }
};

struct AcNetData_CSReq_ServerDateTime : RelayMessage<AcNetData_CSReq_ServerDateTime, e_offset::CSReq_ServerDateTime> {
    void Fields(auto&) { }
};

struct AcNetData_SCRes_ServerDateTime : RelayMessage<AcNetData_SCRes_ServerDateTime, e_offset::SCRes_ServerDateTime> {
    DateTime _serverDate;

    void Fields(auto& wire) { wire(_serverDate); }
};

struct AcNetData_CSReq_ContentsLockCheck
    : RelayMessage<AcNetData_CSReq_ContentsLockCheck, e_offset::CSReq_ContentsLockCheck> {
    std::int64_t _uId{}; // stays 0: nobody has logged in yet
    eContentMainLockType _mainLockType{};
    std::int32_t _dataId{};

    // The id is written even while it is 0, so the two fields after it keep their places.
    void Fields(auto& wire) { wire(_uId, _mainLockType, _dataId); }
};

// The result code is the answer.
struct AcNetData_SCRes_ContentsLockCheck
    : RelayMessage<AcNetData_SCRes_ContentsLockCheck, e_offset::SCRes_ContentsLockCheck> {
    void Fields(auto&) { }
};

struct AcNetData_CSReq_LogSave : RelayMessage<AcNetData_CSReq_LogSave, e_offset::CSReq_LogSave> {
    DateTime _dateTime;
    std::uint8_t _mainLogType{};
    std::uint8_t _subLogType{};
    std::string _logStr;

    // The time travels wrapped in ShortDate, unlike _serverDate above, which goes as a plain
    // DateTime. Whoever reads this message has to use the same wrapper.
    void Fields(auto& wire) { wire(ShortDate{_dateTime}, _mainLogType, _subLogType, _logStr); }
};
}
