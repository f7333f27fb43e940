/*
 * Lays down what is logged about friend invitations and about posts. A record gives LogRecord its
 * own type and a pair of numbers, and LOG_MEMBERS names the members to log in the order of their
 * declaration. The pairs differ between the records: 10 goes with 1 and 2 for friends, 14 with 1
 * to 3 for posts. A member added later has to be named in the list as well.
 */
#pragma once
#include "protocol/logs/AsLog_Base.h"
#include "protocol/records/SocialRecords.h"

struct AsLog_FriendRecommendInfo : LogRecord<AsLog_FriendRecommendInfo, 10, 1> {
    std::int64_t UserUId{};
    std::string InviteCode;
    std::string DeviceCode;
    std::int64_t DstUserUId{};
    std::int32_t DstUserInviteTotalCount{};

    LOG_MEMBERS(UserUId, InviteCode, DeviceCode, DstUserUId, DstUserInviteTotalCount)
};

struct AsLog_FriendInviteRewardAcquireInfo : LogRecord<AsLog_FriendInviteRewardAcquireInfo, 10, 2> {
    std::int64_t UserUId{};
    std::int32_t FriendInviteRewardDataId{};
    std::int32_t InviteCount{};
    std::int32_t RewardItemId{};
    std::int64_t RewardItemValue{};

    LOG_MEMBERS(UserUId, FriendInviteRewardDataId, InviteCount, RewardItemId, RewardItemValue)
};

struct AsLog_PostSend : LogRecord<AsLog_PostSend, 14, 1> {
    std::int64_t UserUId{};
    std::string PostUId;
    ePostSendType SendType{};
    std::int32_t ItemDataId{};
    std::int64_t ItemCount{};
    eItemType ItemType{};
    ePostPeriodType PeriodType{};
    DateTime EndDatetime;

    LOG_MEMBERS(UserUId, PostUId, SendType, ItemDataId, ItemCount, ItemType, PeriodType, EndDatetime)
};

/* Drops the period and the end date that sending and removing log; PostUId is in all three. */
struct AsLog_PostItemAcquire : LogRecord<AsLog_PostItemAcquire, 14, 2> {
    std::int64_t UserUId{};
    std::string PostUId;
    ePostSendType SendType{};
    std::int32_t ItemDataId{};
    std::int64_t ItemCount{};
    eItemType ItemType{};

    LOG_MEMBERS(UserUId, PostUId, SendType, ItemDataId, ItemCount, ItemType)
};

struct AsLog_PostRemove : LogRecord<AsLog_PostRemove, 14, 3> {
    std::int64_t UserUId{};
    std::string PostUId;
    ePostSendType SendType{};
    std::int32_t ItemDataId{};
    std::int64_t ItemCount{};
    eItemType ItemType{};
    ePostPeriodType PeriodType{};
    DateTime EndDatetime;

    LOG_MEMBERS(UserUId, PostUId, SendType, ItemDataId, ItemCount, ItemType, PeriodType, EndDatetime)
};
