#pragma once
#ifdef DEVELOPER_BUILD
#include "engine/Routine.h"
#include <string>

void SendPacket_req_DebugCommand(const std::string& command);
// Posts a report to the developers' chat.
Routine SendPacket_req_slackMessage(
    std::string channelId, std::string boardColor, std::string authorName, std::string title, std::string message);
#endif
