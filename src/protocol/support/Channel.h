/*
 * A client asks by game mode, and the answer repeats the mode before it lists the channels.
 */
#pragma once
#include "protocol/records/AccountRecords.h"
#include "protocol/support/SupportMessage.h"

// Which channels of a game mode can be entered now.
namespace protocol::frontend::support {
struct AcNetData_CSReq_EnableEnterChannelInfo
    : SupportMessage<AcNetData_CSReq_EnableEnterChannelInfo, e_offset::CSReq_EnableEnterChannelInfo> {
    std::int32_t _gameModeDataId{};

    void Fields(auto& wire) { wire(_gameModeDataId); }
};

struct AcNetData_SCRes_EnableEnterChannelInfo
    : SupportMessage<AcNetData_SCRes_EnableEnterChannelInfo, e_offset::SCRes_EnableEnterChannelInfo> {
    std::int32_t _gameModeDataId{};
    std::vector<AcNetData_EnableEnterChannelInfo> _enableEnterChannelInfoList;

    void Fields(auto& wire)
    {
        wire(_gameModeDataId);
        // The mode passes whatever the result, the list only on success. A refusal therefore
        // leaves the list as it was, so check _result before taking an empty list for "no channel
        // open".
        if (_result == eGameResult::RESULT_OK)
            wire(_enableEnterChannelInfoList);
    }
};
}
