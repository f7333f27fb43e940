/*
 * Follows a league group under subject 4: who starts, how it ends and what a user then collects.
 * The start and end records carry rows of users, while the reward record is about a single user.
 * LeagueId stands in all three and lets their entries be matched.
 */
#pragma once
#include "protocol/logs/AsLog_Base.h"

struct AsLog_LeagueStartUserInfo {
    std::int64_t UserUId{};
    std::int32_t Rank{};
    std::int64_t QP{};

    LOG_MEMBERS(UserUId, Rank, QP)
};

struct AsLog_LeagueStart : LogRecord<AsLog_LeagueStart, 4, 1> {
    std::int64_t LeagueId{};
    std::string GroupId;
    eLeagueGradeType LeagueGradeType{};
    /* Set apart from UserInfo: no code here takes it from the list's length, so the caller has to
       keep the two in step. */
    std::int32_t UserCount{};
    std::vector<AsLog_LeagueStartUserInfo> UserInfo;

    LOG_MEMBERS(LeagueId, GroupId, LeagueGradeType, UserCount, UserInfo)
};

struct AsLog_LeagueEndUserInfo {
    std::int64_t UserUId{};
    std::int32_t Rank{};
    std::int64_t Point{};
    std::int64_t QuovaPoint{};
    std::int64_t SavePrize{};
    /* Text here, but a 64-bit number under the same key in AsLog_LeagueRewardAcquire, so a reader
       of the log has to take both forms. */
    std::string RGPrizeChip;
    std::int32_t RGItemId{};
    std::int64_t RGItemValue{};

    LOG_MEMBERS(UserUId, Rank, Point, QuovaPoint, SavePrize, RGPrizeChip, RGItemId, RGItemValue)
};

struct AsLog_LeagueEnd : LogRecord<AsLog_LeagueEnd, 4, 2> {
    std::int64_t LeagueId{};
    std::string GroupId;
    eLeagueGradeType LeagueGradeType{};
    std::int32_t UserCount{};
    /* The rows of UserInfo have a SavePrize too; this one is not summed from them here. */
    std::int64_t SavePrize{};
    std::int64_t TotalGivePrize{};
    std::int64_t TotalGiveQuovaPoint{};
    std::vector<AsLog_LeagueEndUserInfo> UserInfo;

    LOG_MEMBERS(LeagueId, GroupId, LeagueGradeType, UserCount, SavePrize, TotalGivePrize, TotalGiveQuovaPoint, UserInfo)
};

struct AsLog_LeagueRewardAcquire : LogRecord<AsLog_LeagueRewardAcquire, 4, 3> {
    std::int64_t LeagueId{};
    std::int64_t UserUId{};
    eLeagueGradeType UserLeagueGradeType{};
    std::int32_t UserRank{};
    std::int64_t RGPrizeChip{};
    std::int32_t RGItemId{};
    std::int64_t RGItemValue{};
    std::int64_t BeforeChip{};
    std::int64_t AfterChip{};
    std::int64_t RGQuovaPoint{};
    std::int64_t BeforeQuovaPoint{};
    std::int64_t AfterQuovaPoint{};

    LOG_MEMBERS(LeagueId, UserUId, UserLeagueGradeType, UserRank, RGPrizeChip, RGItemId, RGItemValue, BeforeChip,
        AfterChip, RGQuovaPoint, BeforeQuovaPoint, AfterQuovaPoint)
};
