#pragma once
#include "protocol/lobby/LobbyMessage.h"

namespace protocol::frontend::lobby {
struct AcNetData_CSReq_InventoryInfo : UserRequest<AcNetData_CSReq_InventoryInfo, e_offset::CSReq_InventoryInfo> { };

struct AcNetData_SCRes_InventoryInfo : LobbyMessage<AcNetData_SCRes_InventoryInfo, e_offset::SCRes_InventoryInfo> {
    AcNetData_InventoryInfo _inventoryInfo;

    void Fields(auto& wire) { wire(_inventoryInfo); }
};

// An entry whose count is 0 is gone from the inventory.
struct AcNetData_SCNotify_UserInventoryChange
    : LobbyMessage<AcNetData_SCNotify_UserInventoryChange, e_offset::SCNotify_UserInventoryChange> {
    std::vector<AcNetData_ItemChangeInfo> _itemChangeInfoList;

    void Fields(auto& wire) { wire(_itemChangeInfoList); }
};

struct AcNetData_CSReq_ItemEquip : UserRequest<AcNetData_CSReq_ItemEquip, e_offset::CSReq_ItemEquip> {
    std::map<eItemEquipType, std::vector<std::string>> _itemEquipDic; // the items worn, by their unique ids

    void Fields(auto& wire) { wire(_uId, _itemEquipDic); }
};

struct AcNetData_SCRes_ItemEquip : LobbyMessage<AcNetData_SCRes_ItemEquip, e_offset::SCRes_ItemEquip> {
    AcNetData_ItemEquipInfo _itemEquipInfo;

    void Fields(auto& wire)
    {
        if (_result == eGameResult::RESULT_OK)
            wire(_itemEquipInfo);
    }
};

struct AcNetData_CSReq_ItemUnEquip : UserRequest<AcNetData_CSReq_ItemUnEquip, e_offset::CSReq_ItemUnEquip> {
    std::uint8_t _slotNumber{};
    eItemEquipType _itemEquipType{};

    void Fields(auto& wire) { wire(_uId, _slotNumber, _itemEquipType); }
};

struct AcNetData_SCRes_ItemUnEquip : LobbyMessage<AcNetData_SCRes_ItemUnEquip, e_offset::SCRes_ItemUnEquip> {
    std::uint8_t _slotNumber{};
    eItemEquipType _itemEquipType{};

    void Fields(auto& wire)
    {
        if (_result == eGameResult::RESULT_OK)
            wire(_slotNumber, _itemEquipType);
    }
};

struct AcNetData_CSReq_ItemSell : UserRequest<AcNetData_CSReq_ItemSell, e_offset::CSReq_ItemSell> {
    std::string _itemUId;
    std::int32_t _itemDataId{};
    std::int64_t _count{};

    void Fields(auto& wire) { wire(_uId, _itemUId, _itemDataId, _count); }
};

struct AcNetData_SCRes_ItemSell : LobbyMessage<AcNetData_SCRes_ItemSell, e_offset::SCRes_ItemSell> {
    std::vector<AcNetData_ItemChangeInfo> _itemChangeInfoList;

    void Fields(auto& wire)
    {
        if (_result == eGameResult::RESULT_OK)
            wire(_itemChangeInfoList);
    }
};

struct AcNetData_CSReq_ItemSafeUse : UserRequest<AcNetData_CSReq_ItemSafeUse, e_offset::CSReq_ItemSafeUse> {
    std::int32_t _itemDataId{};
    std::int64_t _count{};
    std::uint8_t _safeSlotNumber{};
    std::int64_t _safeChip{};

    void Fields(auto& wire) { wire(_uId, _itemDataId, _count, _safeSlotNumber, _safeChip); }
};

struct AcNetData_SCRes_ItemSafeUse : LobbyMessage<AcNetData_SCRes_ItemSafeUse, e_offset::SCRes_ItemSafeUse> {
    std::vector<AcNetData_ItemChangeInfo> _itemChangeInfoList;
    AcNetData_SafeInfo _mainSafeInfo;
    AcNetData_SafeInfo _changeSafeInfo;

    void Fields(auto& wire)
    {
        if (_result == eGameResult::RESULT_OK)
            wire(_itemChangeInfoList, _mainSafeInfo, _changeSafeInfo);
    }
};

struct AcNetData_CSReq_ItemUse : UserRequest<AcNetData_CSReq_ItemUse, e_offset::CSReq_ItemUse> {
    std::string _itemUId;

    void Fields(auto& wire) { wire(_uId, _itemUId); }
};

struct AcNetData_SCRes_ItemUse : ItemRewardAnswer<AcNetData_SCRes_ItemUse, e_offset::SCRes_ItemUse> { };

struct AcNetData_CSReq_ItemPieceCraft : UserRequest<AcNetData_CSReq_ItemPieceCraft, e_offset::CSReq_ItemPieceCraft> {
    std::int32_t _itemDataId{};
    std::int64_t _craftCount{};

    void Fields(auto& wire) { wire(_uId, _itemDataId, _craftCount); }
};

struct AcNetData_SCRes_ItemPieceCraft
    : ItemRewardAnswer<AcNetData_SCRes_ItemPieceCraft, e_offset::SCRes_ItemPieceCraft> { };
}
