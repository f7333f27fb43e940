#pragma once
#include "protocol/lobby/e_offset.h"
#include "protocol/Message.h"
#include "protocol/records/ItemRecords.h"

namespace protocol::frontend::lobby {
template <class T, e_offset offset>
using LobbyMessage = Message<T, e_segment::_lobby_server_, offset>;

template <class T, e_offset offset>
struct HeaderOnly : LobbyMessage<T, offset> {
    void Fields(auto&) { }
};

// Most requests begin with the number of the user who asks; for some, that is all.
template <class T, e_offset offset>
struct UserRequest : LobbyMessage<T, offset> {
    std::int64_t _uId{};

    void Fields(auto& wire) { wire(_uId); }
};

template <class T, e_offset offset>
struct ItemRewardAnswer : LobbyMessage<T, offset> {
    std::vector<AcNetData_ItemChangeInfo> _itemChangeInfoList;
    std::vector<AcNetData_ItemAcquireInfo> _itemAcquireInfoList;

    void Fields(auto& wire)
    {
        if (this->_result == eGameResult::RESULT_OK)
            wire(_itemChangeInfoList, _itemAcquireInfoList);
    }
};
}
