/*
 * Keeps the player's presets for auto-play and the choice of preset for each table slot.
 * SavePreset and ResetPreset change one entry of the account's list and give it back in the
 * answer. SelectPreset and SaveAutoPlay set one field in the slot with the requested number and
 * send no answer, so the client does not hear whether a slot matched.
 */
#include "practice/Presets.h"
#include "practice/Answers.h"
#include "practice/PracticeServer.h"
#include "protocol/lobby/MultiTable.h"

using namespace protocol::frontend::lobby;
using enum eGameResult;

namespace practice {

static eGameResult SavePreset(
    Client& client, AcNetData_CSReq_SetAutoInfoSave& request, AcNetData_SCRes_SetAutoInfoSave& answer)
{
    auto& presets = client.account->user._setAutoInfoList;
    // Looked up by uid, whereas ResetPreset goes by the number.
    auto const held =
        std::ranges::find_if(presets, [&](auto& preset) { return preset->_uId == request._setAutoInfo->_uId; });
    if (held == presets.end())
        return RESULT_NOTEXIST;
    // Number and type are set here whatever the request says. Saving therefore cannot move a
    // preset to another number, and a saved preset counts as custom from then on.
    request._setAutoInfo->_number = (*held)->_number;
    request._setAutoInfo->_settingType = eSetAutoSettingType::TYPE_CUSTOM;
    *held = answer._setAutoInfo = request._setAutoInfo;
    client.server.accounts.Save();
    return RESULT_OK;
}

static eGameResult ResetPreset(
    Client& client, AcNetData_CSReq_SetAutoSettingReset& request, AcNetData_SCRes_SetAutoSettingReset& answer)
{
    auto& presets = client.account->user._setAutoInfoList;
    auto const held =
        std::ranges::find_if(presets, [&](auto& preset) { return preset->_number == request._settingNumber; });
    if (held == presets.end())
        return RESULT_NOTEXIST;
    // The preset is overwritten in place, so the list needs no new entry.
    FillPreset(**held, request._settingNumber);
    answer._setAutoInfo = *held;
    client.server.accounts.Save();
    return RESULT_OK;
}

static void SelectPreset(Client& client, AcNetData_CSReq_SetAutoSettingSelect& request)
{
    // A setting number of PresetCount or above changes nothing, which keeps a slot from pointing
    // behind the last preset.
    for (auto& slot : client.account->user._multiSlotInfoList)
        if (slot->_number == request._number && request._settingNumber < PresetCount)
            slot->_autoSettingSelectNumber = request._settingNumber;
    client.server.accounts.Save();
}

static void SaveAutoPlay(Client& client, AcNetData_CSReq_AutoInfoSave& request)
{
    // Only the switch for auto-play is set; the end time that a time card prolongs is not looked
    // at.
    for (auto& slot : client.account->user._multiSlotInfoList)
        if (slot->_number == request._number)
            slot->_autoUse = request._auto;
    client.server.accounts.Save();
}

static Answers const presetAnswers{SavePreset, ResetPreset, SelectPreset, SaveAutoPlay};

}
