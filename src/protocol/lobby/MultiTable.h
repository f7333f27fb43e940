#pragma once
#include "protocol/lobby/LobbyMessage.h"
#include "protocol/records/UserRecords.h"

// The slots of several tables at once, and the presets by which a slot plays on its own.
namespace protocol::frontend::lobby {
struct AcNetData_SCNotify_MultiSlotInfo
    : LobbyMessage<AcNetData_SCNotify_MultiSlotInfo, e_offset::SCNotify_MultiSlotInfo> {
    std::shared_ptr<AcNetData_MultiSlotInfo> _multiSlotInfo = std::make_shared<AcNetData_MultiSlotInfo>();

    void Fields(auto& wire) { wire(_multiSlotInfo); }
};

struct AcNetData_CSReq_AutoInfoSave : UserRequest<AcNetData_CSReq_AutoInfoSave, e_offset::CSReq_AutoInfoSave> {
    std::uint8_t _number{};
    bool _auto{};

    void Fields(auto& wire) { wire(_uId, _number, _auto); }
};

struct AcNetData_CSReq_SetAutoSettingSelect
    : UserRequest<AcNetData_CSReq_SetAutoSettingSelect, e_offset::CSReq_SetAutoSettingSelect> {
    std::uint8_t _number{};
    std::uint8_t _settingNumber{};

    void Fields(auto& wire) { wire(_uId, _number, _settingNumber); }
};

// The preset as the server now stores it.
template <class T, e_offset offset>
struct SetAutoAnswer : LobbyMessage<T, offset> {
    std::shared_ptr<AcNetData_SetAutoInfo> _setAutoInfo = std::make_shared<AcNetData_SetAutoInfo>();

    void Fields(auto& wire)
    {
        if (this->_result == eGameResult::RESULT_OK)
            wire(_setAutoInfo);
    }
};

struct AcNetData_CSReq_SetAutoInfoSave : UserRequest<AcNetData_CSReq_SetAutoInfoSave, e_offset::CSReq_SetAutoInfoSave> {
    std::shared_ptr<AcNetData_SetAutoInfo> _setAutoInfo = std::make_shared<AcNetData_SetAutoInfo>();

    void Fields(auto& wire) { wire(_uId, _setAutoInfo); }
};

struct AcNetData_SCRes_SetAutoInfoSave
    : SetAutoAnswer<AcNetData_SCRes_SetAutoInfoSave, e_offset::SCRes_SetAutoInfoSave> { };

struct AcNetData_CSReq_SetAutoSettingReset
    : UserRequest<AcNetData_CSReq_SetAutoSettingReset, e_offset::CSReq_SetAutoSettingReset> {
    std::uint8_t _settingNumber{};

    void Fields(auto& wire) { wire(_uId, _settingNumber); }
};

struct AcNetData_SCRes_SetAutoSettingReset
    : SetAutoAnswer<AcNetData_SCRes_SetAutoSettingReset, e_offset::SCRes_SetAutoSettingReset> { };

struct AcNetData_CSReq_ItemMultiAutoUseTicketUse
    : UserRequest<AcNetData_CSReq_ItemMultiAutoUseTicketUse, e_offset::CSReq_ItemMultiAutoUseTicketUse> {
    std::int32_t _itemDataId{};
    std::uint8_t _multiSlotNumber{};

    void Fields(auto& wire) { wire(_uId, _itemDataId, _multiSlotNumber); }
};

struct AcNetData_SCRes_ItemMultiAutoUseTicketUse
    : LobbyMessage<AcNetData_SCRes_ItemMultiAutoUseTicketUse, e_offset::SCRes_ItemMultiAutoUseTicketUse> {
    std::vector<AcNetData_ItemChangeInfo> _itemChangeInfoList;

    void Fields(auto& wire)
    {
        if (_result == eGameResult::RESULT_OK)
            wire(_itemChangeInfoList);
    }
};
}
