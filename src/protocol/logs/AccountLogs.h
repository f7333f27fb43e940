/*
 * Holds the records of subject 1, kinds 1 to 6, which tell of accounts, logins, logouts, patches,
 * linking and profiles. A caller makes a record, which stamps the time, fills its fields and asks
 * the base for JSON text or a request packet. Nothing here checks a field, so one left unset is
 * handed on as 0 or empty text.
 */
#pragma once
#include "protocol/logs/AsLog_Base.h"

/* The first value, 0, is what an unset LogoutType holds, so a record that nobody fills reads as a
   normal logout. */
enum class eUserLogOutType : std::int32_t {
    TYPE_NORMAL = 0,
    TYPE_DISCONNECT = 1,
    TYPE_DUPLICATELOGIN = 2,
    TYPE_ADMINKICK = 3,
    TYPE_SERVERCHANGE = 10,
};

struct AsLog_Account : LogRecord<AsLog_Account, 1, 1> {
    std::int64_t UserUId{};
    std::uint8_t OS{};
    std::string SystemLanguageType;
    std::string MacAddress;
    std::string DeviceCode;
    std::uint8_t AccountCode{};
    std::int64_t StartDiamond{};
    std::int64_t StartQP{};
    std::int64_t StartChip{};

    LOG_MEMBERS(UserUId, OS, SystemLanguageType, MacAddress, DeviceCode, AccountCode, StartDiamond, StartQP, StartChip)
};

struct AsLog_Login : LogRecord<AsLog_Login, 1, 2> {
    std::int64_t UserUId{};
    std::uint8_t OS{};
    std::string OSVersion;
    std::string SystemLanguageType;
    std::string DeviceCode;
    std::uint8_t AccountCode{};
    /* One number holds the whole version, so 1.10 and 1.1 are the same value here. */
    float ClientVersion{};
    std::string MacAddress;

    LOG_MEMBERS(UserUId, OS, OSVersion, SystemLanguageType, DeviceCode, AccountCode, ClientVersion, MacAddress)
};

struct AsLog_Logout : LogRecord<AsLog_Logout, 1, 3> {
    std::int64_t UserUId{};
    /* The spelling becomes the JSON key: this record has MACAddress where AsLog_Login has
       MacAddress, so a search of the log needs both. */
    std::string MACAddress;
    std::string DeviceCode;
    eUserLogOutType LogoutType{};
    eLanguageType LanguageType{};
    std::uint8_t OptionPushStates{};
    std::int64_t LastTotalChip{};

    LOG_MEMBERS(UserUId, MACAddress, DeviceCode, LogoutType, LanguageType, OptionPushStates, LastTotalChip)
};

/* Carries no UserUId, so DeviceCode is what ties it to the other records. */
struct AsLog_Patch : LogRecord<AsLog_Patch, 1, 4> {
    float BeforeVersion{};
    float AfterVersion{};
    std::string EndDateTime;
    std::string DeviceCode;
    std::uint8_t PatchRetryCount{};
    std::uint8_t ErrorType{};

    LOG_MEMBERS(BeforeVersion, AfterVersion, EndDateTime, DeviceCode, PatchRetryCount, ErrorType)
};

struct AsLog_AccountLink : LogRecord<AsLog_AccountLink, 1, 5> {
    std::int64_t UserUId{};
    eAccountLinkType AccountLinkType{};
    std::int32_t TransitionDay{};
    /* Nothing here works out AfterChip from BeforeChip and RewardChip; the caller sets all three. */
    std::int64_t RewardChip{};
    std::int64_t BeforeChip{};
    std::int64_t AfterChip{};
    std::string DeviceCode;
    std::string MacAddress;

    LOG_MEMBERS(UserUId, AccountLinkType, TransitionDay, RewardChip, BeforeChip, AfterChip, DeviceCode, MacAddress)
};

struct AsLog_ProfileRegister : LogRecord<AsLog_ProfileRegister, 1, 6> {
    std::int64_t UserUId{};
    std::int32_t TransitionDay{};
    std::string NickName;
    std::int32_t AvatarDataId{};
    std::int32_t PictureDataId{};
    std::int64_t BeforeChip{};
    std::int64_t AfterChip{};
    std::int64_t RewardChip{};

    LOG_MEMBERS(UserUId, TransitionDay, NickName, AvatarDataId, PictureDataId, BeforeChip, AfterChip, RewardChip)
};
