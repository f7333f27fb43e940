/*
 * Covers research answers under subject 7 and, under subject 8, figures for the whole server,
 * connection reports and small rewards or uses. Some records concern one user and carry a UserUId;
 * the totals and user counts do not. Subject 8 is also used in ClientLogs.h, where kind 7 is
 * AsLog_ButtonClick, so the kinds here pass from 6 to 8.
 */
#pragma once
#include "protocol/logs/AsLog_Base.h"
#include "protocol/logs/ItemLogs.h"
#include "protocol/records/UserRecords.h"

struct AsLog_Research : LogRecord<AsLog_Research, 7, 1> {
    std::int64_t UserUId{};
    eResearchType ResearchType{};
    std::int32_t ResearchIndex{};
    std::int32_t AnswerNumber{};
    std::string AnswerString;
    std::int64_t RewardChip{};
    std::int64_t BeforeMainChip{};
    std::int64_t AfterMainChip{};
    std::int32_t RewardItemIndex{};
    /* ItemLogs.h is included for this row type. The key is ItemAcuireInfo, just as the member is
       spelled. */
    std::vector<AsLog_ItemAcquireItemInfo> ItemAcuireInfo;

    LOG_MEMBERS(UserUId, ResearchType, ResearchIndex, AnswerNumber, AnswerString, RewardChip, BeforeMainChip,
        AfterMainChip, RewardItemIndex, ItemAcuireInfo)
};

/* Does not say which research it belongs to: it has no ResearchIndex, unlike AsLog_Research. */
struct AsLog_ResearchEndLackChipReward : LogRecord<AsLog_ResearchEndLackChipReward, 7, 2> {
    std::int64_t UserUId{};
    std::int64_t RewardChip{};
    std::int64_t BeforeMainChip{};
    std::int64_t AfterMainChip{};

    LOG_MEMBERS(UserUId, RewardChip, BeforeMainChip, AfterMainChip)
};

/* Has the same single field as AsLog_ServerCurrentUser; only the kind, 1 against 10, tells their
   entries apart. */
struct AsLog_MaximumCurrentUser : LogRecord<AsLog_MaximumCurrentUser, 8, 1> {
    std::int64_t UserCount{};

    LOG_MEMBERS(UserCount)
};

struct AsLog_LatancyLogin : LogRecord<AsLog_LatancyLogin, 8, 2> {
    /* Stands in AsLog_LatancyLogout as well, so the two entries can be matched if the caller gives
       both the same value. */
    std::int64_t LatancyUId{};
    std::int64_t UserUId{};
    std::string DeviceInfo;
    std::string Location;
    std::string NetworkInfo;

    LOG_MEMBERS(LatancyUId, UserUId, DeviceInfo, Location, NetworkInfo)
};

/* Serves as a row in PacketInfoList, with 0 and 0 for its numbers. As it is still a LogRecord,
   each row hands both zeros over beside its own field, and making one reads the application's
   clock. */
struct AsLog_LatancyLivePacket : LogRecord<AsLog_LatancyLivePacket, 0, 0> {
    double M{};

    LOG_MEMBERS(M)
};

struct AsLog_LatancyLogout : LogRecord<AsLog_LatancyLogout, 8, 3> {
    std::int64_t LatancyUId{};
    std::int64_t UserUId{};
    /* Not taken from the length of PacketInfoList here; the caller sets both. */
    std::int64_t PacketCount{};
    std::vector<AsLog_LatancyLivePacket> PacketInfoList;

    LOG_MEMBERS(LatancyUId, UserUId, PacketCount, PacketInfoList)
};

struct AsLog_ServerTotalChip : LogRecord<AsLog_ServerTotalChip, 8, 4> {
    std::int64_t TotalChip{};

    LOG_MEMBERS(TotalChip)
};

struct AsLog_ServerTotalDiamond : LogRecord<AsLog_ServerTotalDiamond, 8, 5> {
    std::int64_t TotalDiamond{};

    LOG_MEMBERS(TotalDiamond)
};

struct AsLog_DailyReward : LogRecord<AsLog_DailyReward, 8, 6> {
    std::int64_t UserUId{};
    std::int64_t RewardChip{};

    LOG_MEMBERS(UserUId, RewardChip)
};

struct AsLog_ADViewReward : LogRecord<AsLog_ADViewReward, 8, 8> {
    std::int64_t UserUId{};
    std::int64_t BeforeValue{};
    std::int64_t ChangeValue{};
    std::int64_t AfterValue{};

    LOG_MEMBERS(UserUId, BeforeValue, ChangeValue, AfterValue)
};

struct AsLog_EmoticonUse : LogRecord<AsLog_EmoticonUse, 8, 9> {
    std::int64_t UserUId{};
    std::int32_t EmoticonDataId{};
    std::int64_t BeforeValue{};
    /* Nothing here fixes the sign: going from 5 to 4 could be given as 1 or as -1, so callers need
       to agree on one. */
    std::int64_t ChangeValue{};
    std::int64_t AfterValue{};

    LOG_MEMBERS(UserUId, EmoticonDataId, BeforeValue, ChangeValue, AfterValue)
};

struct AsLog_ServerCurrentUser : LogRecord<AsLog_ServerCurrentUser, 8, 10> {
    std::int64_t UserCount{};

    LOG_MEMBERS(UserCount)
};
