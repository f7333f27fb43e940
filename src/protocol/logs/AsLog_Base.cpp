/*
 * Stamps a record with the application's local time as it is made and wraps its text for sending,
 * either as one JSON string or as a relay request. Both call the record's own CreateLogStr anew,
 * so a field changed in between shows in the later one.
 */
#include "protocol/logs/AsLog_Base.h"
#include "engine/Application.h"

namespace {
// Not an AsLog_Base, so ListLogMembers adds no numbers by itself and the list has to name them.
struct AsLog_Json {
    std::string _dateTime;
    std::uint8_t _mainLogType;
    std::uint8_t _subLogType;
    std::string _logStr;

    LOG_MEMBERS(_dateTime, _mainLogType, _subLogType, _logStr)
};
}

AsLog_Base::AsLog_Base(std::uint8_t mainLogType, std::uint8_t subLogType)
    : _dateTime(Application::Current().LocalTime())
    , _mainLogType(mainLogType)
    , _subLogType(subLogType)
{
}

std::string AsLog_Base::CreateLogJson()
{
    AsLog_Json envelope{_dateTime.Text(), _mainLogType, _subLogType, CreateLogStr()};
    return ToJson(envelope);
}

protocol::frontend::relay::AcNetData_CSReq_LogSave AsLog_Base::CreateRequestPacket()
{
    protocol::frontend::relay::AcNetData_CSReq_LogSave request;
    request._dateTime = _dateTime;
    request._mainLogType = _mainLogType;
    request._subLogType = _subLogType;
    request._logStr = CreateLogStr();
    return request;
}
