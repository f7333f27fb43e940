/*
 * Gives the client's own events their records: button clicks, installs after an invite, terms of
 * service and item counts. They do not share one subject: three stand under 8 and the invite under
 * 10. ServiceLogs.h uses subject 8 too, so a new kind there must avoid 7, 12 and 13, which are
 * taken here.
 */
#pragma once
#include "protocol/logs/AsLog_Base.h"

// The events that the client itself reports.

// What a logged button is; the numbers stand in the servers' log.
enum class eButtonType : std::int32_t {
    // Values count up from 0 in the order written, so TYPE_SHOP is 28 and TYPE_CHATTING_CLOSE is
    // 52. One put in the middle would move all those after it and change what numbers already
    // logged mean; new ones belong at the end.
    TYPE_NONE,
    TYPE_INGAME_POST,
    TYPE_INGAME_FRIEND,
    TYPE_INGAME_INFO,
    TYPE_INGAME_MULTIEXPAND,
    TYPE_INGAME_CHATTING,
    TYPE_LEAGUEBOARD_EXPAND,
    TYPE_LEAGUEBOARD_INFOCHANGE,
    TYPE_CLASSIC,
    TYPE_VARIATION,
    TYPE_MULTI_AUTOSETTINGS,
    TYPE_MULTI_CLASSIC,
    TYPE_MULTI_VARIATION,
    TYPE_MULTI_SCREENSWITCH,
    TYPE_MULTI_INGAME,
    TYPE_MULTI_HISTORY,
    TYPE_PRIVATE_SELECTGAME,
    TYPE_PRIVATE_AUTOBOOTSETTING,
    TYPE_PRIVATE_ACTIONTIME,
    TYPE_PRIVATE_BLINDSELECT,
    TYPE_PRIVATE_POTLIMITSELECT,
    TYPE_COSTUME,
    TYPE_RANK_LEAGUEINFO,
    TYPE_RANK_CUPINFO,
    TYPE_RANK_CHIPINFO,
    TYPE_INVENTORY_ALL,
    TYPE_INVENTORY_CLOTHES,
    TYPE_INVENTORY_ITEM,
    TYPE_SHOP,
    TYPE_POST,
    TYPE_ATTENDANCE,
    TYPE_FRIEND_RANKINFO,
    TYPE_FRIEND_REQUEST,
    TYPE_FRIEND_INVITATION,
    TYPE_PROFILE,
    TYPE_PROFILE_AVATAR,
    TYPE_PROFILE_ADDFRIEND,
    TYPE_AD,
    TYPE_SETTING_LANGUAGE,
    TYPE_SETTING_SOUND,
    TYPE_SETTING_VIBRATE,
    TYPE_SETTING_PUSH,
    TYPE_SETTING_SCREENSAVER,
    TYPE_SETTING_TERMSOFSERVICE,
    TYPE_SETTING_PRIVACYPOLICY,
    TYPE_SETTING_SUPPORT,
    TYPE_SETTING_FANPAGE,
    TYPE_SETTING_LOGOUT,
    TYPE_CHATTING_MAIN,
    TYPE_CHATTING_MULTI1,
    TYPE_CHATTING_MULTI2,
    TYPE_CHATTING_FRIENDCHATTINGADD,
    TYPE_CHATTING_CLOSE,
};

// An unset field reads as TYPE_POPUP, since that is 0.
enum class eTermsOfServiceLogType : std::int32_t { TYPE_POPUP = 0, TYPE_OK = 1 };

struct AsLog_ButtonClick : LogRecord<AsLog_ButtonClick, 8, 7> {
    // The underscore is part of the JSON key, so this one is _userUId where AsLog_ItemCheating has
    // UserUId.
    std::int64_t _userUId{};
    eButtonType _buttonType{};
    std::int32_t _value{};

    LOG_MEMBERS(_userUId, _buttonType, _value)
};

// Names a device and not a user: there is no UserUId to match with other records.
struct AsLog_FriendInviteInstallInfo : LogRecord<AsLog_FriendInviteInstallInfo, 10, 3> {
    std::string DeviceCode;
    std::string InviteCode;

    LOG_MEMBERS(DeviceCode, InviteCode)
};

struct AsLog_TermsOfService : LogRecord<AsLog_TermsOfService, 8, 12> {
    std::string MACAddress;
    eTermsOfServiceLogType TermsOfServiceLogType{};

    LOG_MEMBERS(MACAddress, TermsOfServiceLogType)
};

struct AsLog_ItemCheating : LogRecord<AsLog_ItemCheating, 8, 13> {
    std::int64_t UserUId{};
    std::int32_t ItemIndex{};
    // Both counts are logged as given; the difference is left to whoever reads them.
    std::int64_t ItemCountOriginal{};
    std::int64_t ItemCountChange{};
    std::string StringInfo;

    LOG_MEMBERS(UserUId, ItemIndex, ItemCountOriginal, ItemCountChange, StringInfo)
};
