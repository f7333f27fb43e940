#pragma once
#include "protocol/lobby/LobbyMessage.h"
#include "protocol/records/AccountRecords.h"
#include "protocol/records/SocialRecords.h"
#include "protocol/records/UserRecords.h"

namespace protocol::frontend::lobby {
// Follows the relay's login and repeats its values, with the token of its answer.
struct AcNetData_CSReq_Login : LobbyMessage<AcNetData_CSReq_Login, e_offset::CSReq_Login> {
    std::string _userId;
    std::string _loginToken;
    eAccountLinkType _accoundLinkType{};
    std::string _nickName;
    std::string _deviceCode;
    std::string _mACAddress;

    void Fields(auto& wire) { wire(_userId, _loginToken, _accoundLinkType, _nickName, _deviceCode, _mACAddress); }
};

enum class eCupChampionShipState : std::uint8_t { STATE_NONE = 0, STATE_WAIT = 1, STATE_START = 2, STATE_END = 3 };

struct AcNetData_SCRes_Login : LobbyMessage<AcNetData_SCRes_Login, e_offset::SCRes_Login> {
    std::int64_t _userUId{}; // of a banned account only
    std::vector<AcNetData_BBSNoticeSimpleInfo> _bBSNoticeInfoList;
    std::vector<AcNetData_BBSBannerSimpleInfo> _bBSBannerInfoList;
    std::vector<AcNetData_BBSNoticeSimpleInfo> _bBSEnterShopInfoList;
    eCupChampionShipState _cupChampionShipState{};
    DateTime _cupChampionShipEndDateTime;
    std::int32_t _cupChampionShipGameModeDataId{};

    void Fields(auto& wire)
    {
        if (_result == eGameResult::RESULT_LOGIN_BANID)
            wire(_userUId);
        if (_result != eGameResult::RESULT_OK)
            return;
        wire(_bBSNoticeInfoList, _bBSBannerInfoList, _bBSEnterShopInfoList, _cupChampionShipState);
        if (_cupChampionShipState == eCupChampionShipState::STATE_START)
            wire(_cupChampionShipEndDateTime, _cupChampionShipGameModeDataId);
    }
};

struct AcNetData_CSReq_Logout : UserRequest<AcNetData_CSReq_Logout, e_offset::CSReq_Logout> {
    std::string _userId;
    std::string _pass; // always sent empty

    void Fields(auto& wire) { wire(_uId, _userId, _pass); }
};

struct AcNetData_SCRes_Logout : HeaderOnly<AcNetData_SCRes_Logout, e_offset::SCRes_Logout> { };

struct AcNetData_CSReq_LatancyLogin : LobbyMessage<AcNetData_CSReq_LatancyLogin, e_offset::CSReq_LatancyLogin> {
    std::string _deviceInfo;
    std::string _location;
    std::string _networkInfo;
    std::int64_t _uId{};

    void Fields(auto& wire) { wire(_deviceInfo, _location, _networkInfo, _uId); }
};

struct AcNetData_CSNotify_UserInLobby : UserRequest<AcNetData_CSNotify_UserInLobby, e_offset::CSNotify_UserInLobby> { };

struct AcNetData_SCNotify_UserKick : HeaderOnly<AcNetData_SCNotify_UserKick, e_offset::SCNotify_UserKick> { };

// Links the account to one of the social network.
struct AcNetData_CSReq_AccountLink : LobbyMessage<AcNetData_CSReq_AccountLink, e_offset::CSReq_AccountLink> {
    std::int64_t _userUId{};
    std::string _userId;
    std::string _linkUserId;
    std::string _nickName;
    eAccountLinkType _accountLinkType{};
    std::string _deviceCode;
    std::string _macAddress;

    void Fields(auto& wire)
    {
        wire(_userUId, _userId, _linkUserId, _nickName, _accountLinkType, _deviceCode, _macAddress);
    }
};

struct AcNetData_SCRes_AccountLink : LobbyMessage<AcNetData_SCRes_AccountLink, e_offset::SCRes_AccountLink> {
    std::string _linkUserId; // from now on the account's login id
    std::string _nickName;
    eAccountLinkType _accountLinkType{};

    void Fields(auto& wire) { wire(_linkUserId, _nickName, _accountLinkType); }
};

struct AcNetData_CSReq_UserPolicyAccept
    : UserRequest<AcNetData_CSReq_UserPolicyAccept, e_offset::CSReq_UserPolicyAccept> { };

struct AcNetData_SCRes_UserPolicyAccept
    : LobbyMessage<AcNetData_SCRes_UserPolicyAccept, e_offset::SCRes_UserPolicyAccept> {
    std::int64_t _userUId{};

    void Fields(auto& wire) { wire(_userUId); }
};

struct AcNetData_CSReq_ContentsLockCheck
    : UserRequest<AcNetData_CSReq_ContentsLockCheck, e_offset::CSReq_ContentsLockCheck> {
    eContentMainLockType _mainLockType{};
    std::int32_t _dataId{}; // 0 asks about the whole area

    void Fields(auto& wire) { wire(_uId, _mainLockType, _dataId); }
};

// RESULT_CONTENTLOCK says that the content is locked.
struct AcNetData_SCRes_ContentsLockCheck
    : HeaderOnly<AcNetData_SCRes_ContentsLockCheck, e_offset::SCRes_ContentsLockCheck> { };

// The state of every content area, replacing any earlier one.
struct AcNetData_SCNotify_ContentLockInfo
    : LobbyMessage<AcNetData_SCNotify_ContentLockInfo, e_offset::SCNotify_ContentLockInfo> {
    std::vector<AcNetData_ContentMainLockInfo> _contentMainLockInfoList;

    void Fields(auto& wire) { wire(_contentMainLockInfoList); }
};

struct AcNetData_SCNotify_BBSNoticeInfo
    : LobbyMessage<AcNetData_SCNotify_BBSNoticeInfo, e_offset::SCNotify_BBSNoticeInfo> {
    std::string _noticeStr;

    void Fields(auto& wire) { wire(_noticeStr); }
};
}
