#pragma once
#include "protocol/game/GameMessage.h"
#include "protocol/records/AccountRecords.h"
#include "protocol/records/SocialRecords.h"

// What players do at a table besides playing: talk, look at each other, throw things, tip the dealer.
namespace protocol::frontend::game {
struct AcNetData_CSReq_RoomTalk : TableRequest<AcNetData_CSReq_RoomTalk, e_offset::CSReq_RoomTalk> {
    std::string _talkStr;

    void Fields(auto& wire) { wire(_uid, _roomIndex, _talkStr); }
};

struct AcNetData_SCRes_RoomTalk : GameMessage<AcNetData_SCRes_RoomTalk, e_offset::SCRes_RoomTalk> {
    void Fields(auto&) { }
};

struct AcNetData_SCNotify_RoomTalk : TableMessage<AcNetData_SCNotify_RoomTalk, e_offset::SCNotify_RoomTalk> {
    AcNetData_TalkInfo _talkInfo;

    void Fields(auto& wire) { wire(_roomIndex, _talkInfo); }
};

struct AcNetData_CSReq_UserProfileInfo : GameRequest<AcNetData_CSReq_UserProfileInfo, e_offset::CSReq_UserProfileInfo> {
    std::int64_t _targetUserUId{};

    void Fields(auto& wire) { wire(_uid, _targetUserUId); }
};

struct AcNetData_SCRes_UserProfileInfo : GameMessage<AcNetData_SCRes_UserProfileInfo, e_offset::SCRes_UserProfileInfo> {
    AcNetData_UserProfileInfo _userProfileInfo;

    void Fields(auto& wire)
    {
        if (_result == eGameResult::RESULT_OK)
            wire(_userProfileInfo);
    }
};

struct AcNetData_CSReq_Animation : TableRequest<AcNetData_CSReq_Animation, e_offset::CSReq_Animation> {
    std::int16_t _animationId{};
    std::uint8_t _dstSlotNumber{};

    void Fields(auto& wire) { wire(_uid, _roomIndex, _animationId, _dstSlotNumber); }
};

struct AcNetData_SCRes_Animation : GameMessage<AcNetData_SCRes_Animation, e_offset::SCRes_Animation> {
    std::uint8_t _dstSlotNumber{};

    void Fields(auto& wire) { wire(_dstSlotNumber); }
};

struct AcNetData_SCNotify_Animation : TableMessage<AcNetData_SCNotify_Animation, e_offset::SCNotify_Animation> {
    std::int32_t _animationId{}; // wider than in the request
    std::uint8_t _srcSlotNumber{};
    std::uint8_t _dstSlotNumber{};
    std::int64_t _userSafeChip{}; // what the thrower has left

    void Fields(auto& wire) { wire(_roomIndex, _animationId, _srcSlotNumber, _dstSlotNumber, _userSafeChip); }
};

struct AcNetData_CSReq_DealerTip : TableRequest<AcNetData_CSReq_DealerTip, e_offset::CSReq_DealerTip> { };

struct AcNetData_SCRes_DealerTip : GameMessage<AcNetData_SCRes_DealerTip, e_offset::SCRes_DealerTip> {
    void Fields(auto&) { }
};

struct AcNetData_SCNotify_DealerTip : TableMessage<AcNetData_SCNotify_DealerTip, e_offset::SCNotify_DealerTip> {
    std::uint8_t _slotNumber{};
    std::int64_t _userSafeChip{};

    // The one notice that names its table last.
    void Fields(auto& wire) { wire(_slotNumber, _userSafeChip, _roomIndex); }
};

struct AcNetData_CSReq_DebugCommand : GameRequest<AcNetData_CSReq_DebugCommand, e_offset::CSReq_DebugCommand> {
    std::int64_t _room_index{};
    std::string _writeString;

    void Fields(auto& wire) { wire(_uid, _room_index, _writeString); }
};

struct AcNetData_SCRes_DebugCommand : GameMessage<AcNetData_SCRes_DebugCommand, e_offset::SCRes_DebugCommand> {
    std::string _writeString;
    std::vector<AcNetData_ItemChangeInfo> _itemChangeInfoList;
    DateTime _dateTime;
    std::int32_t _integerValue{};

    void Fields(auto& wire)
    {
        if (_result == eGameResult::RESULT_OK)
            wire(_writeString, _itemChangeInfoList, _dateTime, _integerValue);
    }
};
}
