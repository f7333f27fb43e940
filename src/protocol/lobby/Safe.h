#pragma once
#include "protocol/lobby/LobbyMessage.h"

namespace protocol::frontend::lobby {
// The main safe and the table's safe, both as they are after the change.
template <class T, e_offset offset>
struct SafeAnswer : LobbyMessage<T, offset> {
    AcNetData_SafeInfo _mainSafeInfo;
    AcNetData_SafeInfo _changeSafeInfo;

    void Fields(auto& wire)
    {
        if (this->_result == eGameResult::RESULT_OK)
            wire(_mainSafeInfo, _changeSafeInfo);
    }
};

struct AcNetData_CSReq_SafeDeposit : UserRequest<AcNetData_CSReq_SafeDeposit, e_offset::CSReq_SafeDeposit> {
    std::uint8_t _safeSlotNumber{};
    std::int64_t _depositChip{};

    void Fields(auto& wire) { wire(_uId, _safeSlotNumber, _depositChip); }
};

struct AcNetData_SCRes_SafeDeposit : SafeAnswer<AcNetData_SCRes_SafeDeposit, e_offset::SCRes_SafeDeposit> { };

struct AcNetData_CSReq_SafeWithdraw : UserRequest<AcNetData_CSReq_SafeWithdraw, e_offset::CSReq_SafeWithdraw> {
    std::uint8_t _safeSlotNumber{};
    std::int64_t _withdrawChip{};

    void Fields(auto& wire) { wire(_uId, _safeSlotNumber, _withdrawChip); }
};

struct AcNetData_SCRes_SafeWithdraw : SafeAnswer<AcNetData_SCRes_SafeWithdraw, e_offset::SCRes_SafeWithdraw> { };

// Buys in with the same chips as the last time.
struct AcNetData_CSReq_SafeBuyInSameChipBefore
    : UserRequest<AcNetData_CSReq_SafeBuyInSameChipBefore, e_offset::CSReq_SafeBuyInSameChipBefore> {
    std::uint8_t _safeSlotNumber{};

    void Fields(auto& wire) { wire(_uId, _safeSlotNumber); }
};

struct AcNetData_SCRes_SafeBuyInSameChipBefore
    : SafeAnswer<AcNetData_SCRes_SafeBuyInSameChipBefore, e_offset::SCRes_SafeBuyInSameChipBefore> { };

struct AcNetData_SCNotify_SafeBuyInOutInfo
    : LobbyMessage<AcNetData_SCNotify_SafeBuyInOutInfo, e_offset::SCNotify_SafeBuyInOutInfo> {
    AcNetData_SafeInfo _mainSafeInfo;
    AcNetData_SafeInfo _changeSafeInfo;

    void Fields(auto& wire) { wire(_mainSafeInfo, _changeSafeInfo); }
};

struct AcNetData_SCNotify_QuovaPointBuyInOutInfo
    : LobbyMessage<AcNetData_SCNotify_QuovaPointBuyInOutInfo, e_offset::SCNotify_QuovaPointBuyInOutInfo> {
    AcNetData_QuovaPointInfo _mainInfo;
    AcNetData_QuovaPointInfo _buyInInfo;

    void Fields(auto& wire) { wire(_mainInfo, _buyInInfo); }
};

struct AcNetData_SCNotify_UserAllInEventClear
    : LobbyMessage<AcNetData_SCNotify_UserAllInEventClear, e_offset::SCNotify_UserAllInEventClear> {
    std::int64_t _allInCount{};

    void Fields(auto& wire) { wire(_allInCount); }
};
}
