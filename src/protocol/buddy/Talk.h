#pragma once
#include "protocol/buddy/BuddyMessage.h"
#include "protocol/records/SocialRecords.h"

namespace protocol::frontend::buddy {
struct AcNetData_CSReq_FriendTalk : BuddyRequest<AcNetData_CSReq_FriendTalk, e_offset::CSReq_FriendTalk> {
    std::int64_t _friendUserUId{};
    std::string _talkStr;

    void Fields(auto& wire) { wire(_uid, _friendUserUId, _talkStr); }
};

struct AcNetData_SCRes_FriendTalk : BuddyMessage<AcNetData_SCRes_FriendTalk, e_offset::SCRes_FriendTalk> {
    void Fields(auto&) { }
};

struct AcNetData_SCNotify_FriendTalk : BuddyMessage<AcNetData_SCNotify_FriendTalk, e_offset::SCNotify_FriendTalk> {
    std::int64_t _receiveUserUId{};
    AcNetData_TalkInfo _talkInfo;

    void Fields(auto& wire) { wire(_receiveUserUId, _talkInfo); }
};
}
