#pragma once
#include "protocol/lobby/LobbyMessage.h"
#include "protocol/records/AccountRecords.h"
#include "protocol/records/UserRecords.h"

namespace protocol::frontend::lobby {
struct AcNetData_CSReq_UserInfo : LobbyMessage<AcNetData_CSReq_UserInfo, e_offset::CSReq_UserInfo> {
    std::string _userId;

    void Fields(auto& wire) { wire(_userId); }
};

struct AcNetData_SCRes_UserInfo : LobbyMessage<AcNetData_SCRes_UserInfo, e_offset::SCRes_UserInfo> {
    std::int64_t _uId{};
    AcNetData_UserInfo _userInfo;

    void Fields(auto& wire)
    {
        if (_result == eGameResult::RESULT_OK)
            wire(_uId, _userInfo);
    }
};

struct AcNetData_CSReq_UserProfileRegister
    : UserRequest<AcNetData_CSReq_UserProfileRegister, e_offset::CSReq_UserProfileRegister> {
    std::string _nickName;
    std::int32_t _avatarDataId{};

    void Fields(auto& wire) { wire(_uId, _nickName, _avatarDataId); }
};

struct AcNetData_SCRes_UserProfileRegister
    : LobbyMessage<AcNetData_SCRes_UserProfileRegister, e_offset::SCRes_UserProfileRegister> {
    std::string _nickName;
    std::int32_t _avatarDataId{};
    std::int32_t _pictureDataId{};

    void Fields(auto& wire)
    {
        if (_result == eGameResult::RESULT_OK)
            wire(_nickName, _avatarDataId, _pictureDataId);
    }
};

struct AcNetData_CSReq_UserPictureChange
    : UserRequest<AcNetData_CSReq_UserPictureChange, e_offset::CSReq_UserPictureChange> {
    std::int32_t _pictureDataId{};

    void Fields(auto& wire) { wire(_uId, _pictureDataId); }
};

struct AcNetData_SCRes_UserPictureChange
    : LobbyMessage<AcNetData_SCRes_UserPictureChange, e_offset::SCRes_UserPictureChange> {
    std::int32_t _pictureDataId{};

    void Fields(auto& wire)
    {
        if (_result == eGameResult::RESULT_OK)
            wire(_pictureDataId);
    }
};

struct AcNetData_CSReq_UserOptionInfoSave
    : UserRequest<AcNetData_CSReq_UserOptionInfoSave, e_offset::CSReq_UserOptionInfoSave> {
    AcNetData_UserOptionInfo _optionInfo;

    void Fields(auto& wire) { wire(_uId, _optionInfo); }
};

// Another user's profile.
struct AcNetData_CSReq_UserProfileInfo
    : LobbyMessage<AcNetData_CSReq_UserProfileInfo, e_offset::CSReq_UserProfileInfo> {
    std::int64_t _uid{};
    std::int64_t _targetUserUId{};

    void Fields(auto& wire) { wire(_uid, _targetUserUId); }
};

struct AcNetData_SCRes_UserProfileInfo
    : LobbyMessage<AcNetData_SCRes_UserProfileInfo, e_offset::SCRes_UserProfileInfo> {
    AcNetData_UserProfileInfo _userProfileInfo;

    void Fields(auto& wire)
    {
        if (_result == eGameResult::RESULT_OK)
            wire(_userProfileInfo);
    }
};

struct AcNetData_SCNotify_UserStatChange
    : LobbyMessage<AcNetData_SCNotify_UserStatChange, e_offset::SCNotify_UserStatChange> {
    std::int64_t _userUId{};
    eUserUpdateType _updateType{};
    std::int64_t _updateValue{}; // the new total, not a difference
    std::uint8_t _safeNumber{}; // for chips the safe; for points 0 is the main amount and 1 what is at tables

    void Fields(auto& wire) { wire(_userUId, _updateType, _updateValue, _safeNumber); }
};
}
