/*
 * Sends the requests that save, reset and select a preset, and keeps the copies in AcUserInfo in
 * step with them. Saving and resetting share one answer handler, which puts the preset from the
 * answer in place of the one held. Selecting has no answer to wait for, so it changes the held
 * slots itself right after sending. CheckAutoInfoList runs after either kind of change, so it sees
 * the new state.
 */
#include "net/AutoPlayRequests.h"
#include "net/AcNetFacade.h"
#include "net/AcUserInfo.h"
#include "net/PlayerDataManager.h"
#include "protocol/lobby/MultiTable.h"

using namespace protocol::frontend::lobby;

// The servers say how they have stored a preset; there are never more of them.
static void ReplacePreset(auto& answer)
{
    auto& presets = AcUserInfo::User()._setAutoInfoList;
    auto const held =
        std::ranges::find_if(presets, [&](auto& preset) { return preset->_uId == answer._setAutoInfo->_uId; });
    // A preset whose id is not held is dropped, not added, and the check below is skipped with it.
    if (held == presets.end())
        return;
    *held = answer._setAutoInfo;
    PlayerDataManager::Instance().CheckAutoInfoList();
}

void SendPacket_req_setAutoInfoSave(const AcNetData_SetAutoInfo& setAutoInfo, ResultCallback callback)
{
    using Answer = AcNetData_SCRes_SetAutoInfoSave;
    AcNetData_CSReq_SetAutoInfoSave request;
    *request._setAutoInfo = setAutoInfo;
    AcNetFacade::Instance().Ask<Answer>(request, callback, ReplacePreset<Answer>);
}

void SendPacket_req_setAutoInfoReset(int settingNumber, ResultCallback callback)
{
    using Answer = AcNetData_SCRes_SetAutoSettingReset;
    AcNetData_CSReq_SetAutoSettingReset request;
    request._settingNumber = static_cast<std::uint8_t>(settingNumber);
    AcNetFacade::Instance().Ask<Answer>(request, callback, ReplacePreset<Answer>);
}

void SendPacket_req_SetAutoSettingSelect(int slotNumber, int settingNumber)
{
    AcNetData_CSReq_SetAutoSettingSelect request;
    request._number = static_cast<std::uint8_t>(slotNumber);
    request._settingNumber = static_cast<std::uint8_t>(settingNumber);
    AcNetFacade::Instance().Tell(request);
    // Slots store the narrowed byte from the request, so the copy here equals what was sent.
    for (auto& slot : AcUserInfo::User()._multiSlotInfoList)
        if (slot->_number == slotNumber)
            slot->_autoSettingSelectNumber = request._settingNumber;
    PlayerDataManager::Instance().CheckAutoInfoList();
}
