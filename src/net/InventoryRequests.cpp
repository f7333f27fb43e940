#include "net/AcNetFacade.h"
#include "net/AcUserInfo.h"
#include "protocol/lobby/Inventory.h"

using namespace protocol::frontend::lobby;

void AcNetFacade::SendPacket_req_inventoryInfo(ResultCallback callback)
{
    AcNetData_CSReq_InventoryInfo const request;
    Ask<AcNetData_SCRes_InventoryInfo>(
        request, callback, [](auto& answer) { AcUserInfo::Instance()._netData_inventory = answer._inventoryInfo; });
}
