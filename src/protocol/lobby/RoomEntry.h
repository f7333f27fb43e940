#pragma once
#include "protocol/lobby/LobbyMessage.h"
#include "protocol/records/RoomRecords.h"

// Every answer that seats the player names the game server of the room: its key goes into the header of all later
// messages for this table.
namespace protocol::frontend::lobby {
struct AcNetData_CSReq_RoomPrivateCreate
    : LobbyMessage<AcNetData_CSReq_RoomPrivateCreate, e_offset::CSReq_RoomPrivateCreate> {
    std::int64_t _uid{};
    std::int32_t _gameModeDataInfoId{};
    bool _isAutoBootChip{};
    std::int32_t _gameRoomDataInfoId{}; // the stake, where it is not automatic
    std::int32_t _turnLimitSecond{};
    std::int32_t _blindLimitCount{};
    bool _isPotLimit{};
    double _latitude{};
    double _longitude{};

    void Fields(auto& wire)
    {
        wire(_uid, _gameModeDataInfoId, _isAutoBootChip);
        if (!_isAutoBootChip)
            wire(_gameRoomDataInfoId);
        wire(_turnLimitSecond, _blindLimitCount, _isPotLimit, _latitude, _longitude);
    }
};

struct AcNetData_SCRes_RoomPrivateCreate
    : LobbyMessage<AcNetData_SCRes_RoomPrivateCreate, e_offset::SCRes_RoomPrivateCreate> {
    std::uint64_t _game_server_session_key{};
    std::shared_ptr<AcNetData_RoomInfo> _roomInfo = std::make_shared<AcNetData_RoomInfo>();

    void Fields(auto& wire)
    {
        if (_result == eGameResult::RESULT_OK)
            wire(_game_server_session_key, _roomInfo);
    }
};

// Enters a known room, such as the one of a friend's invitation.
struct AcNetData_CSReq_RoomEnter : LobbyMessage<AcNetData_CSReq_RoomEnter, e_offset::CSReq_RoomEnter> {
    std::string _userId;
    std::int64_t _uid{};
    std::int64_t _roomIndex{};
    std::uint8_t _multiGameOrder{};
    std::int64_t _buyInChip{};
    double _latitude{};
    double _longitude{};

    void Fields(auto& wire) { wire(_userId, _uid, _roomIndex, _multiGameOrder, _buyInChip, _latitude, _longitude); }
};

struct AcNetData_SCRes_RoomEnter : LobbyMessage<AcNetData_SCRes_RoomEnter, e_offset::SCRes_RoomEnter> {
    std::uint64_t _game_server_session_key{};
    std::uint8_t _multiGameOrder{};
    std::shared_ptr<AcNetData_RoomInfo> _roomInfo = std::make_shared<AcNetData_RoomInfo>();

    void Fields(auto& wire)
    {
        if (_result == eGameResult::RESULT_OK)
            wire(_game_server_session_key, _multiGameOrder, _roomInfo);
    }
};

// The server picks a room of this game mode and stake.
struct AcNetData_CSReq_RoomQuickEnter : LobbyMessage<AcNetData_CSReq_RoomQuickEnter, e_offset::CSReq_RoomQuickEnter> {
    std::int64_t _uid{};
    std::uint8_t _multiGameOrder{};
    std::int32_t _gameModeDataInfoId{};
    std::int32_t _gameDataId{};
    std::int64_t _buyInBalance{};
    std::string _ticketItemUId;
    double _latitude{};
    double _longitude{};

    void Fields(auto& wire)
    {
        wire(_uid, _multiGameOrder, _gameModeDataInfoId, _gameDataId, _buyInBalance, _ticketItemUId, _latitude,
            _longitude);
    }
};

struct AcNetData_SCRes_RoomQuickEnter : LobbyMessage<AcNetData_SCRes_RoomQuickEnter, e_offset::SCRes_RoomQuickEnter> {
    std::uint64_t _game_server_session_key{};
    std::uint8_t _multiGameOrder{};
    std::shared_ptr<AcNetData_RoomInfo> _roomInfo = std::make_shared<AcNetData_RoomInfo>();
    std::int32_t _recommendGameRoomDataId{};

    void Fields(auto& wire)
    {
        if (_result == eGameResult::RESULT_OK)
            wire(_game_server_session_key, _multiGameOrder, _roomInfo, _recommendGameRoomDataId);
    }
};

struct AcNetData_SCNotify_ChannelGameRoomOpen
    : LobbyMessage<AcNetData_SCNotify_ChannelGameRoomOpen, e_offset::SCNotify_ChannelGameRoomOpen> {
    std::vector<std::int32_t> _channelRoomDataIdList;

    void Fields(auto& wire) { wire(_channelRoomDataIdList); }
};
}
