/*
 * Logs a play of a slot machine and the reward it brings, under subject 12. The two are separate
 * records that both carry a RewardUId, by which a reward can be traced to its play.
 */
#pragma once
#include "protocol/logs/AsLog_Base.h"

// Left unset, a field of this type reads as TYPE_FREE.
enum class eGoodsType : std::int32_t {
    TYPE_FREE = 0,
    TYPE_BOT = 1,
    TYPE_EVENT = 2,
    TYPE_COUPON = 3,
    TYPE_REWARD = 4,
    TYPE_BUY = 5,
};

// The data tables say what this is; a log only passes its number on.
enum class eSlotMachineType;

struct AsLog_SlotMachinePlay : LogRecord<AsLog_SlotMachinePlay, 12, 1> {
    std::int64_t UserUId{};
    std::int32_t SlotMachineDataId{};
    eSlotMachineType SlotMachineType{};
    eItemType NeedItemType{};
    eGoodsType NeedItemGoodsType{};
    std::int64_t NeedItemBeforeValue{};
    std::int64_t NeedItemValue{};
    std::int64_t NeedItemAfterValue{};
    std::string MadeRecord;
    std::int64_t RewardUId{};
    std::int32_t AttendanceBonusDay{};
    std::int32_t AttendanceBonusValue{};

    LOG_MEMBERS(UserUId, SlotMachineDataId, SlotMachineType, NeedItemType, NeedItemGoodsType, NeedItemBeforeValue,
        NeedItemValue, NeedItemAfterValue, MadeRecord, RewardUId, AttendanceBonusDay, AttendanceBonusValue)
};

struct AsLog_SlotMachineReward : LogRecord<AsLog_SlotMachineReward, 12, 2> {
    std::int64_t UserUId{};
    // Tells only the type of machine; SlotMachineDataId is in the play record, to be found through
    // RewardUId.
    eSlotMachineType SlotMachineType{};
    std::int64_t RewardUId{};
    eItemType RewardItemType{};
    eGoodsType RewardItemGoodsType{};
    std::int64_t RewardBeforeValue{};
    std::int64_t RewardValue{};
    std::int64_t RewardAfterValue{};
    bool FreeMode{};
    std::int32_t RewardDayCount{};

    LOG_MEMBERS(UserUId, SlotMachineType, RewardUId, RewardItemType, RewardItemGoodsType, RewardBeforeValue,
        RewardValue, RewardAfterValue, FreeMode, RewardDayCount)
};
