/*
 * Describes accounts, servers, the load of their rooms and the locks on content, as records that
 * list their members in Fields. The order of the arguments there is the order on the wire, so
 * moving one changes the format for both ends. Channel data nests three deep: a server holds game
 * modes, a mode holds rooms by data id, and the two inner levels decide by a flag of their own
 * whether the operators' numbers come along. Records with Header::With carry a header with the
 * result besides their own fields.
 */
#pragma once
#include "protocol/records/RoomRecords.h"

// Another player's profile card.
struct AcNetData_UserProfileInfo : Record<AcNetData_UserProfileInfo> {
    std::int64_t _uId = 0;
    std::string _userId;
    std::string _nickName;
    std::int32_t _avatarDataId = 0;
    std::int32_t _pictureDataId = 0;
    eAccountLinkType _accountLinkType{};
    std::int64_t _chip = 0;
    std::int64_t _quovaPoint = 0;
    std::int32_t _winCount = 0;
    std::int32_t _loseCount = 0;
    eLeagueGradeType _leagueGradeType{};
    eLeagueGradeType _bestLeagueGradeType{};
    // Sixteen bits, as in the ranking by points: places above 32767 do not fit.
    std::int16_t _bestLeagueRankNumber = 0;
    AcNetData_ItemEquipSimpleInfo _itemEquipSimpleInfo;
    std::int16_t _rankNumber = 0;

    void Fields(auto& wire)
    {
        wire(_uId, _userId, _nickName, _avatarDataId, _pictureDataId, _accountLinkType, _chip, _quovaPoint, _winCount,
            _loseCount, _leagueGradeType, _bestLeagueGradeType, _bestLeagueRankNumber, _itemEquipSimpleInfo,
            _rankNumber);
    }
};

struct AcNetData_UserLoginInfo : Record<AcNetData_UserLoginInfo, Header::With> {
    std::int64_t _uId = 0;
    eAccountLinkType _accountLinkType{};
    DateTime _regDate;
    DateTime _lastLoginDate;
    bool _payTMUseUser = false;

    void Fields(auto& wire) { wire(_uId, _accountLinkType, _regDate, _lastLoginDate, _payTMUseUser); }
};

struct AcNetData_UserConnectInfo : Record<AcNetData_UserConnectInfo> {
    std::int64_t _userUId = 0;
    std::string _userId;

    void Fields(auto& wire) { wire(_userUId, _userId); }
};

// Counts the kinds of peers one by one, where e_certification_type has a bit for each.
enum class eCertificationType : std::int32_t {
    // Values run on without gaps and cannot be combined as flags: 1 | 2 gives 3, which is
    // TYPE_GAMESERVER and not a client and a login server together.
    TYPE_NONE = 0,
    TYPE_CLIENT = 1,
    TYPE_LOGINSERVER = 2,
    TYPE_GAMESERVER = 3,
    TYPE_RANKSERVER = 4,
    TYPE_DATABASESERVER = 5,
    TYPE_SUPPORTSERVER = 6,
    TYPE_CHIPRANKSERVER = 7,
    TYPE_FRIENDSERVER = 8,
};

struct AcNetData_Certification : Record<AcNetData_Certification, Header::With> {
    eCertificationType _netType{};

    void Fields(auto& wire) { wire(_netType); }
};

struct AcNetData_Debug : Record<AcNetData_Debug, Header::With> {
    std::string _writeString;

    void Fields(auto& wire) { wire(_writeString); }
};

// An answer that is nothing but its result.
struct AcNetDataSC_response : Record<AcNetDataSC_response, Header::With> {
    // Empty because the result goes with the header, which leaves no member to hand over.
    void Fields(auto&) { }
};

enum class eGameServerGroupType : std::uint8_t { TYPE_A = 0, TYPE_B = 1 };

struct AcNetData_ServerInfo : Record<AcNetData_ServerInfo, Header::With> {
    std::int32_t _gameServerUId = 0;
    std::string _ip;
    std::int32_t _port = 0;
    std::int32_t _overload = 0;
    eGameServerGroupType _gameServerGroupType{};

    void Fields(auto& wire) { wire(_gameServerUId, _ip, _port, _overload, _gameServerGroupType); }
};

// How full the rooms of one stake level are; with what operators need, on request.
struct AcNetData_ChannelGameRoomInfo : Record<AcNetData_ChannelGameRoomInfo> {
    std::int32_t _gameModeDataId = 0;
    std::int32_t _gameRoomDataId = 0;
    std::int32_t _roomCount = 0;
    std::int32_t _roomUserCount = 0;
    std::int32_t _botCount = 0;
    std::int32_t _enablePlayUserCount = 0;
    // Decides whether the six members below, up to _autoChannelBotLock, travel. They keep their
    // defaults in a fresh record that is received without them.
    bool _needManagementData = false;
    std::int64_t _minChipLimit = 0;
    bool _botEnable = false;
    bool _channelLock = false;
    bool _autoChannelLock = false;
    bool _autoChannelLockEnable = false;
    bool _autoChannelBotLock = false;

    // These stay off the wire.
    std::int64_t _uId = 0;
    std::int64_t _maxChipLimit = 0;
    std::int64_t _maxChipLimit_IncludeLock = 0;

    void Fields(auto& wire)
    {
        wire(_gameModeDataId, _gameRoomDataId, _roomCount, _roomUserCount, _botCount, _enablePlayUserCount,
            _needManagementData);
        // Tested after it has been handed to the wire, because a reader knows the flag only from
        // then on. With false the record ends after seven values, with true after thirteen.
        if (_needManagementData)
            wire(
                _minChipLimit, _botEnable, _channelLock, _autoChannelLock, _autoChannelLockEnable, _autoChannelBotLock);
    }
};

// The channels of one game mode, by the data id of their rooms.
struct AcNetData_ChannelGameModeInfo : Record<AcNetData_ChannelGameModeInfo> {
    std::int32_t _gameModeDataId = 0;
    // Speaks for the two settings of the mode alone; the rooms in the map carry a flag of their
    // own, so both levels have to be set to get everything.
    bool _needManagementData = false;
    bool _autoChannelLockMode = false;
    std::int32_t _channelRecommandUserCount = 0;
    // Keeps the rooms sorted by data id and holds an id once at most.
    std::map<std::int32_t, AcNetData_ChannelGameRoomInfo> _channelGameRoomInfoDic;

    // These stay off the wire.
    std::int64_t _uId = 0;
    std::int32_t _autoChannelLockCount = 0;
    std::int32_t _autoChannelUnlockCount = 0;
    // Separate copies of rooms, not views into the map: a change to one does not show in the
    // other.
    std::vector<AcNetData_ChannelGameRoomInfo> _channelGameRoomInfoList;
    std::vector<AcNetData_ChannelGameRoomInfo> _channelGameRoomInfoList_IncludeLock;

    void Fields(auto& wire)
    {
        wire(_gameModeDataId, _needManagementData);
        if (_needManagementData)
            wire(_autoChannelLockMode, _channelRecommandUserCount);
        // Outside the condition: the rooms go along whether or not the operators' settings do.
        wire(_channelGameRoomInfoDic);
    }
};

struct AcNetData_ServerChannelInfo : Record<AcNetData_ServerChannelInfo> {
    std::string _ip;
    std::int32_t _serverUserCount = 0;
    std::vector<AcNetData_ChannelGameModeInfo> _channelGameModeInfoList;

    void Fields(auto& wire) { wire(_ip, _serverUserCount, _channelGameModeInfoList); }
};

struct AcNetData_ServerContentLockInfo : Record<AcNetData_ServerContentLockInfo> {
    std::string _ip;
    std::vector<AcNetData_ChannelGameModeInfo> _channelGameModeInfoList;

    void Fields(auto& wire) { wire(_ip, _channelGameModeInfoList); }
};

struct AcNetData_EnableEnterChannelInfo : Record<AcNetData_EnableEnterChannelInfo> {
    std::int32_t _gameDataId = 0;
    std::int32_t _roomUserCount = 0;

    void Fields(auto& wire) { wire(_gameDataId, _roomUserCount); }
};

struct AcNetData_EnableEnterHighGradeChannelInfo : Record<AcNetData_EnableEnterHighGradeChannelInfo> {
    std::int32_t _gameDataId = 0;

    void Fields(auto& wire) { wire(_gameDataId); }
};

// Names its content and data id itself, so that it can be read apart from the map that holds it.
struct AcNetData_ContentSubLockInfo : Record<AcNetData_ContentSubLockInfo> {
    eContentMainLockType _contentMainLockType{};
    std::int32_t _dataId = 0;
    bool _contentLock = false;

    void Fields(auto& wire) { wire(_contentMainLockType, _dataId, _contentLock); }
};

// Whether a content is locked, as a whole or for single data ids.
struct AcNetData_ContentMainLockInfo : Record<AcNetData_ContentMainLockInfo> {
    eContentMainLockType _contentMainLockType{};
    bool _contentLock = false;
    std::map<std::int32_t, AcNetData_ContentSubLockInfo> _contentSubLockInfoDic;

    void Fields(auto& wire) { wire(_contentMainLockType, _contentLock, _contentSubLockInfoDic); }
};

// The tables to sit down at again after a lost connection.
struct AcNetData_ReconnectionInfo : Record<AcNetData_ReconnectionInfo> {
    std::int64_t _mainRoomIndex = 0;
    // Goes by position with _roomInfoList: the first number is the slot of the first room. Whoever
    // fills one list has to fill the other to the same length.
    std::vector<std::int32_t> _roomInfoNumberList; // the table slot of each room
    // Shared pointers: a copy of this record refers to the same rooms, and a change to one is seen
    // through both.
    std::vector<std::shared_ptr<AcNetData_RoomInfo>> _roomInfoList;

    void Fields(auto& wire) { wire(_mainRoomIndex, _roomInfoNumberList, _roomInfoList); }
};
