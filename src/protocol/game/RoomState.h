#pragma once
#include "protocol/game/GameMessage.h"
#include "protocol/records/RoomRecords.h"

// Changes to the table itself: its state, its stake level, its master.
namespace protocol::frontend::game {
struct AcNetData_SCNotify_RoomStateChange
    : TableMessage<AcNetData_SCNotify_RoomStateChange, e_offset::SCNotify_RoomStateChange> {
    eRoomState _roomState{};
    DateTime _gameStartDateTime;

    void Fields(auto& wire)
    {
        wire(_roomIndex, _roomState);
        if (_roomState == eRoomState::STATE_COUNTDOWN)
            wire(_gameStartDateTime);
    }
};

struct AcNetData_SCNotify_RoomGameRoomDataChange
    : TableMessage<AcNetData_SCNotify_RoomGameRoomDataChange, e_offset::SCNotify_RoomGameRoomDataChange> {
    std::int32_t _gameRoomDataId{};

    void Fields(auto& wire) { wire(_roomIndex, _gameRoomDataId); }
};

struct AcNetData_SCNotify_RoomMasterChange
    : TableMessage<AcNetData_SCNotify_RoomMasterChange, e_offset::SCNotify_RoomMasterChange> {
    std::int64_t _masterUserUId{};

    void Fields(auto& wire) { wire(_roomIndex, _masterUserUId); }
};

struct AcNetData_CSReq_RoomPrivatePlayStateChange
    : TableRequest<AcNetData_CSReq_RoomPrivatePlayStateChange, e_offset::CSReq_RoomPrivatePlayStateChange> {
    ePrivateRoomPlayState _privateRoomPlayState{};

    void Fields(auto& wire) { wire(_uid, _roomIndex, _privateRoomPlayState); }
};

struct AcNetData_SCRes_RoomPrivatePlayStateChange
    : TableMessage<AcNetData_SCRes_RoomPrivatePlayStateChange, e_offset::SCRes_RoomPrivatePlayStateChange> { };

struct AcNetData_SCNotify_RoomPrivatePlayStateChange
    : TableMessage<AcNetData_SCNotify_RoomPrivatePlayStateChange, e_offset::SCNotify_RoomPrivatePlayStateChange> {
    ePrivateRoomPlayState _privateRoomPlayState{};

    void Fields(auto& wire) { wire(_roomIndex, _privateRoomPlayState); }
};
}
