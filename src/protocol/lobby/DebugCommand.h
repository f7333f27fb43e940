#pragma once
#include "protocol/lobby/LobbyMessage.h"

namespace protocol::frontend::lobby {
struct AcNetData_CSReq_DebugCommand : LobbyMessage<AcNetData_CSReq_DebugCommand, e_offset::CSReq_DebugCommand> {
    std::int64_t _uid{};
    std::string _writeString;

    void Fields(auto& wire) { wire(_uid, _writeString); }
};

struct AcNetData_SCRes_DebugCommand : LobbyMessage<AcNetData_SCRes_DebugCommand, e_offset::SCRes_DebugCommand> {
    std::string _writeString; // the command it answers
    std::vector<AcNetData_ItemChangeInfo> _itemChangeInfoList;
    DateTime _dateTime;
    std::int32_t _integerValue{};

    void Fields(auto& wire)
    {
        if (_result == eGameResult::RESULT_OK)
            wire(_writeString, _itemChangeInfoList, _dateTime, _integerValue);
    }
};
}
