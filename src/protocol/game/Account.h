#pragma once
#include "protocol/game/GameMessage.h"
#include "protocol/records/ItemRecords.h"

// The user's money and boosters, as far as a table changes them. The client asks the lobby for most of this.
namespace protocol::frontend::game {
struct AcNetData_SCNotify_UserStatChange
    : GameMessage<AcNetData_SCNotify_UserStatChange, e_offset::SCNotify_UserStatChange> {
    std::int64_t _userUId{};
    eUserUpdateType _updateType{};
    std::int64_t _updateValue{};
    std::uint8_t _safeNumber{}; // for chips the safe; for points 0 is the main account, 1 what is at the tables

    void Fields(auto& wire) { wire(_userUId, _updateType, _updateValue, _safeNumber); }
};

struct AcNetData_SCNotify_QuovaPointBuyInOutInfo
    : GameMessage<AcNetData_SCNotify_QuovaPointBuyInOutInfo, e_offset::SCNotify_QuovaPointBuyInOutInfo> {
    AcNetData_QuovaPointInfo _mainInfo;
    AcNetData_QuovaPointInfo _buyInInfo;

    void Fields(auto& wire) { wire(_mainInfo, _buyInInfo); }
};

struct AcNetData_SCNotify_UserAllInEventClear
    : GameMessage<AcNetData_SCNotify_UserAllInEventClear, e_offset::SCNotify_UserAllInEventClear> {
    std::int64_t _allInCount{};

    void Fields(auto& wire) { wire(_allInCount); }
};

struct AcNetData_CSReq_BuffInfoList : GameRequest<AcNetData_CSReq_BuffInfoList, e_offset::CSReq_BuffInfoList> { };

struct AcNetData_SCRes_BuffInfoList : GameMessage<AcNetData_SCRes_BuffInfoList, e_offset::SCRes_BuffInfoList> {
    std::vector<std::shared_ptr<AcNetData_BuffInfo>> _buffInfoList;

    void Fields(auto& wire) { wire(_buffInfoList); }
};

struct AcNetData_SCNotify_BuffUpdate : GameMessage<AcNetData_SCNotify_BuffUpdate, e_offset::SCNotify_BuffUpdate> {
    std::vector<std::shared_ptr<AcNetData_BuffInfo>> _updateBuffInfoList;
    std::vector<std::int64_t> _removeBuffInfoList;

    void Fields(auto& wire) { wire(_updateBuffInfoList, _removeBuffInfoList); }
};

// Switches a table slot's auto-play; nothing answers it.
struct AcNetData_CSReq_AutoInfoSave : GameMessage<AcNetData_CSReq_AutoInfoSave, e_offset::CSReq_AutoInfoSave> {
    std::int64_t _uId{};
    std::uint8_t _number{};
    bool _auto{};

    void Fields(auto& wire) { wire(_uId, _number, _auto); }
};

struct AcNetData_CSReq_SafeDeposit : GameMessage<AcNetData_CSReq_SafeDeposit, e_offset::CSReq_SafeDeposit> {
    std::int64_t _uId{};
    std::uint8_t _safeSlotNumber{};
    std::int64_t _depositChip{};

    void Fields(auto& wire) { wire(_uId, _safeSlotNumber, _depositChip); }
};

struct AcNetData_CSReq_SafeWithdraw : GameMessage<AcNetData_CSReq_SafeWithdraw, e_offset::CSReq_SafeWithdraw> {
    std::int64_t _uId{};
    std::uint8_t _safeSlotNumber{};
    std::int64_t _withdrawChip{};

    void Fields(auto& wire) { wire(_uId, _safeSlotNumber, _withdrawChip); }
};

struct AcNetData_CSReq_SafeBuyInSameChipBefore
    : GameMessage<AcNetData_CSReq_SafeBuyInSameChipBefore, e_offset::CSReq_SafeBuyInSameChipBefore> {
    std::int64_t _uId{};
    std::uint8_t _safeSlotNumber{};

    void Fields(auto& wire) { wire(_uId, _safeSlotNumber); }
};

// Every answer about a safe: the main safe and the other one, if it worked.
template <class T, e_offset offset>
struct SafeAnswer : GameMessage<T, offset> {
    AcNetData_SafeInfo _mainSafeInfo;
    AcNetData_SafeInfo _changeSafeInfo;

    void Fields(auto& wire)
    {
        if (this->_result == eGameResult::RESULT_OK)
            wire(_mainSafeInfo, _changeSafeInfo);
    }
};

struct AcNetData_SCRes_SafeDeposit : SafeAnswer<AcNetData_SCRes_SafeDeposit, e_offset::SCRes_SafeDeposit> { };

struct AcNetData_SCRes_SafeWithdraw : SafeAnswer<AcNetData_SCRes_SafeWithdraw, e_offset::SCRes_SafeWithdraw> { };

struct AcNetData_SCRes_SafeBuyInSameChipBefore
    : SafeAnswer<AcNetData_SCRes_SafeBuyInSameChipBefore, e_offset::SCRes_SafeBuyInSameChipBefore> { };

struct AcNetData_SCNotify_SafeBuyInOutInfo
    : GameMessage<AcNetData_SCNotify_SafeBuyInOutInfo, e_offset::SCNotify_SafeBuyInOutInfo> {
    AcNetData_SafeInfo _mainSafeInfo;
    AcNetData_SafeInfo _changeSafeInfo;

    void Fields(auto& wire) { wire(_mainSafeInfo, _changeSafeInfo); }
};
}
