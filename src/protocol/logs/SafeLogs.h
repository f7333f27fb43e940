/*
 * Tells what happens to a safe and the chips in it, under subject 5: fitted with an item, charged
 * with time, paid into and drawn from. The records hold the state before, the amount and the state
 * after, as the caller worked them out. SafeNumber stands in all four beside UserUId, so entries
 * about one safe can be put together.
 */
#pragma once
#include "protocol/logs/AsLog_Base.h"

/* Has the same three fields as AsLog_SafeChargeAfterSafeItemInfo, and since Members hands over no
   type name, the rows of both look alike in the log. */
struct AsLog_SafeEquipAfterSafeItemInfo {
    std::string AfterSafeItemUId;
    std::int64_t BeforeItemValue{};
    std::int64_t AfterItemValue{};

    LOG_MEMBERS(AfterSafeItemUId, BeforeItemValue, AfterItemValue)
};

struct AsLog_SafeEquip : LogRecord<AsLog_SafeEquip, 5, 1> {
    std::int64_t UserUId{};
    std::int32_t SafeNumber{};
    std::int64_t BeforeRestTime{};
    std::int64_t BeforeMaxVolume{};
    std::int32_t AfterSafeItemIndex{};
    std::vector<AsLog_SafeEquipAfterSafeItemInfo> AfterSafeItemInfo;
    std::int64_t SafeMaxVolume{};
    std::int64_t SafeMaxChargeChip{};
    std::int64_t RestTime{};
    std::int64_t BeforeInSafeChip{};
    std::int64_t AutoWithdrawOverChip{};
    /* Goes beside the chips taken, so a reader need not know how a fraction was rounded: a rate of
       0.05 on 1010 chips would give 50.5, and WithdrawTexChip holds only whole numbers. */
    double WithdrawTexRate{};
    std::int64_t WithdrawTexChip{};
    std::int64_t AfterInSafeChip{};

    LOG_MEMBERS(UserUId, SafeNumber, BeforeRestTime, BeforeMaxVolume, AfterSafeItemIndex, AfterSafeItemInfo,
        SafeMaxVolume, SafeMaxChargeChip, RestTime, BeforeInSafeChip, AutoWithdrawOverChip, WithdrawTexRate,
        WithdrawTexChip, AfterInSafeChip)
};

struct AsLog_SafeChargeAfterSafeItemInfo {
    std::string AfterSafeItemUId;
    std::int64_t BeforeItemValue{};
    std::int64_t AfterItemValue{};

    LOG_MEMBERS(AfterSafeItemUId, BeforeItemValue, AfterItemValue)
};

struct AsLog_SafeCharge : LogRecord<AsLog_SafeCharge, 5, 2> {
    std::int64_t UserUId{};
    std::int32_t SafeNumber{};
    std::int64_t MaxRestTime{};
    std::int64_t NowRestTime{};
    std::int32_t ChargeSafeItemIndex{};
    std::int64_t ChargeRestTime{};
    std::int64_t ChargeItemValue{};
    /* Not worked out here from ChargeRestTime and ChargeItemValue; the caller sets it. */
    std::int64_t AllChargeTime{};
    std::int64_t AfterRestTime{};
    std::vector<AsLog_SafeChargeAfterSafeItemInfo> AfterSafeItemInfo;

    LOG_MEMBERS(UserUId, SafeNumber, MaxRestTime, NowRestTime, ChargeSafeItemIndex, ChargeRestTime, ChargeItemValue,
        AllChargeTime, AfterRestTime, AfterSafeItemInfo)
};

struct AsLog_SafeDeposit : LogRecord<AsLog_SafeDeposit, 5, 3> {
    std::int64_t UserUId{};
    std::int32_t SafeNumber{};
    std::int64_t MaxVolume{};
    std::int64_t MaxChargeVolume{};
    std::int64_t BeforeInSafeChip{};
    std::int64_t BeforeMainChip{};
    std::int64_t ChargeChip{};
    /* The key has a small s, unlike BeforeInSafeChip above and AfterInSafeChip in AsLog_SafeEquip;
       AsLog_SafeWithdraw spells it as here. */
    std::int64_t AfterInsafeChip{};
    std::int64_t AfterMainChip{};

    LOG_MEMBERS(UserUId, SafeNumber, MaxVolume, MaxChargeVolume, BeforeInSafeChip, BeforeMainChip, ChargeChip,
        AfterInsafeChip, AfterMainChip)
};

struct AsLog_SafeWithdraw : LogRecord<AsLog_SafeWithdraw, 5, 4> {
    std::int64_t UserUId{};
    std::int32_t SafeNumber{};
    std::int64_t MaxVolume{};
    std::int64_t MaxChargeVolume{};
    std::int64_t BeforeInSafeChip{};
    std::int64_t BeforeMainChip{};
    /* Takes the place of ChargeChip; together with the kind, 4 instead of 3, it is all that sets
       this record apart from AsLog_SafeDeposit. */
    std::int64_t WithdrawChip{};
    std::int64_t AfterInsafeChip{};
    std::int64_t AfterMainChip{};

    LOG_MEMBERS(UserUId, SafeNumber, MaxVolume, MaxChargeVolume, BeforeInSafeChip, BeforeMainChip, WithdrawChip,
        AfterInsafeChip, AfterMainChip)
};
