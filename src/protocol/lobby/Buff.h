#pragma once
#include "protocol/lobby/LobbyMessage.h"

namespace protocol::frontend::lobby {
struct AcNetData_CSReq_BuffInfoList : LobbyMessage<AcNetData_CSReq_BuffInfoList, e_offset::CSReq_BuffInfoList> {
    std::int64_t _uid{};

    void Fields(auto& wire) { wire(_uid); }
};

struct AcNetData_SCRes_BuffInfoList : LobbyMessage<AcNetData_SCRes_BuffInfoList, e_offset::SCRes_BuffInfoList> {
    std::vector<std::shared_ptr<AcNetData_BuffInfo>> _buffInfoList;

    void Fields(auto& wire) { wire(_buffInfoList); }
};

struct AcNetData_SCNotify_BuffUpdate : LobbyMessage<AcNetData_SCNotify_BuffUpdate, e_offset::SCNotify_BuffUpdate> {
    std::vector<std::shared_ptr<AcNetData_BuffInfo>> _updateBuffInfoList;
    std::vector<std::int64_t> _removeBuffInfoList; // the unique ids of those that ended

    void Fields(auto& wire) { wire(_updateBuffInfoList, _removeBuffInfoList); }
};
}
