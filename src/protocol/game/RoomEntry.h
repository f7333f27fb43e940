#pragma once
#include "protocol/game/GameMessage.h"
#include "protocol/records/AccountRecords.h"

// Why the server took a user from a table.
enum class eUserRoomLeaveType : std::uint8_t {
    TYPE_NORMAL = 0,
    TYPE_SWITCHING = 1,
    TYPE_FORCE = 2,
    TYPE_TURNLIMITTIMEFORCE = 3,
};

// Moving from table to table, and leaving.
namespace protocol::frontend::game {
// Answered twice: first whether the switch goes ahead, then with the new table.
struct AcNetData_CSReq_RoomSwitchingEnter
    : TableRequest<AcNetData_CSReq_RoomSwitchingEnter, e_offset::CSReq_RoomSwitchingEnter> {
    bool _gradeUpSwitching{}; // to the stake level that fits the balance

    void Fields(auto& wire) { wire(_uid, _roomIndex, _gradeUpSwitching); }
};

struct AcNetData_SCRes_RoomSwitchingEnterEnable
    : GameMessage<AcNetData_SCRes_RoomSwitchingEnterEnable, e_offset::SCRes_RoomSwitchingEnterEnable> {
    void Fields(auto&) { }
};

struct AcNetData_SCRes_RoomSwitchingEnter
    : GameMessage<AcNetData_SCRes_RoomSwitchingEnter, e_offset::SCRes_RoomSwitchingEnter> {
    std::uint64_t _game_server_session_key{};
    std::uint8_t _multiGameOrder{};
    std::int64_t _leaveRoomIndex{};
    std::shared_ptr<AcNetData_RoomInfo> _roomInfo = std::make_shared<AcNetData_RoomInfo>();
    std::int32_t _recommendGameRoomDataId{}; // above 1: a stake level to recommend

    void Fields(auto& wire)
    {
        if (_result == eGameResult::RESULT_OK)
            wire(_game_server_session_key, _multiGameOrder, _leaveRoomIndex, _roomInfo, _recommendGameRoomDataId);
    }
};

struct AcNetData_CSReq_RoomRecommendEnter
    : GameRequest<AcNetData_CSReq_RoomRecommendEnter, e_offset::CSReq_RoomRecommendEnter> {
    std::uint8_t _multiGameOrder{};
    std::int32_t _gameModeDataId{};
    std::int32_t _gameRoomDataId{};

    void Fields(auto& wire) { wire(_uid, _multiGameOrder, _gameModeDataId, _gameRoomDataId); }
};

struct AcNetData_SCRes_RoomRecommendEnter
    : GameMessage<AcNetData_SCRes_RoomRecommendEnter, e_offset::SCRes_RoomRecommendEnter> {
    std::uint64_t _game_server_session_key{};
    std::uint8_t _multiGameOrder{};
    std::int64_t _leaveRoomIndex{};
    std::shared_ptr<AcNetData_RoomInfo> _roomInfo = std::make_shared<AcNetData_RoomInfo>();

    void Fields(auto& wire)
    {
        if (_result == eGameResult::RESULT_OK)
            wire(_game_server_session_key, _multiGameOrder, _leaveRoomIndex, _roomInfo);
    }
};

struct AcNetData_CSReq_EnableEnterHighGradeChannel
    : TableRequest<AcNetData_CSReq_EnableEnterHighGradeChannel, e_offset::CSReq_EnableEnterHighGradeChannel> { };

struct AcNetData_SCRes_EnableEnterHighGradeChannel
    : GameMessage<AcNetData_SCRes_EnableEnterHighGradeChannel, e_offset::SCRes_EnableEnterHighGradeChannel> {
    std::int32_t _gameModeDataId{};
    std::int32_t _gameDataId{};

    void Fields(auto& wire) { wire(_gameModeDataId, _gameDataId); }
};

// Sent after a login for each table where the user still sits, under that table's session key.
struct AcNetData_CSReq_ReconnectionInfo
    : GameRequest<AcNetData_CSReq_ReconnectionInfo, e_offset::CSReq_ReconnectionInfo> {
    std::int64_t _room_index{};

    void Fields(auto& wire) { wire(_uid, _room_index); }
};

struct AcNetData_SCRes_ReconnectionInfo
    : GameMessage<AcNetData_SCRes_ReconnectionInfo, e_offset::SCRes_ReconnectionInfo> {
    std::int64_t _room_index{};
    AcNetData_ReconnectionInfo _reconnectionInfo;

    void Fields(auto& wire)
    {
        wire(_room_index);
        if (_result == eGameResult::RESULT_OK)
            wire(_reconnectionInfo);
    }
};

struct AcNetData_CSReq_RoomLeave : TableRequest<AcNetData_CSReq_RoomLeave, e_offset::CSReq_RoomLeave> { };

struct AcNetData_SCRes_RoomLeave : TableMessage<AcNetData_SCRes_RoomLeave, e_offset::SCRes_RoomLeave> {
    std::int64_t _totalChangeBalance{};
    std::int64_t _totalChangeQP{};
    std::int64_t _totalChangeBuffQP{};
    std::int64_t _totalDealerCostQP{};

    void Fields(auto& wire)
    {
        wire(_roomIndex, _totalChangeBalance, _totalChangeQP, _totalChangeBuffQP, _totalDealerCostQP);
    }
};

struct AcNetData_SCNotify_RoomForceLeave
    : TableMessage<AcNetData_SCNotify_RoomForceLeave, e_offset::SCNotify_RoomForceLeave> {
    eUserRoomLeaveType _userRoomLeaveType{};
    std::int64_t _totalChangeBalance{};
    std::int64_t _totalChangeQP{};
    std::int64_t _totalChangeBuffQP{};
    std::int64_t _totalDealerCostQP{};

    void Fields(auto& wire)
    {
        wire(_roomIndex, _userRoomLeaveType, _totalChangeBalance, _totalChangeQP, _totalChangeBuffQP,
            _totalDealerCostQP);
    }
};
}
