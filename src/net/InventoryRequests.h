#pragma once
#include "net/EquipPlace.h"
#include "net/RequestPeer.h"
#include "protocol/records/ItemRecords.h"

// What the player owns, wears and uses.

void SendPacket_req_inventoryInfo(ResultCallback callback);

void SendPacket_req_itemEquip(EquipmentDic itemEquipDic, ResultCallback callback); // the whole outfit
void SendPacket_req_itemUnEquip(
    int slotNumber, eItemEquipType itemEquipType, Callback<eGameResult, eItemEquipType, int> callback);

// These tell what the player has gained.
using AcquireCallback = Callback<eGameResult, std::vector<AcNetData_ItemAcquireInfo>>;
void SendPacket_req_itemUse(const std::string& itemUId, AcquireCallback callback);
void SendPacket_req_itemPieceCraft(int itemDataId, std::int64_t craftCount, AcquireCallback callback);

void SendPacket_req_itemSell(const std::string& itemUId, int itemDataId, std::int64_t count, ResultCallback callback);
void SendPacket_req_itemSafeUse(
    int itemDataId, std::int64_t count, int safeSlotNumber, std::int64_t safeChip, ResultCallback callback);
void SendPacket_req_itemMultiAutoUseTicketUse(int itemDataId, int multiSlotNumber, ResultCallback callback);

// Items' counts change by this rule alone. Only one kind of change tells held items a new end of their time, and one
// tells not even new ones.
enum class TimeLimits { OfNewItems, OfAllItems, OfNone };
void RefreshInventory(const std::vector<AcNetData_ItemChangeInfo>& changes, TimeLimits limits = TimeLimits::OfNewItems);

// For answers that say what has changed in the inventory and, mostly, what the player has gained.
void TakeItems(auto& answer) { RefreshInventory(answer._itemChangeInfoList); }
inline auto TellGain(AcquireCallback callback)
{
    return [callback](auto& answer) { callback(answer._result, answer._itemAcquireInfoList); };
}
