/*
 * Records, under subject 13, a tip and a change of pocket value into Quova points, each with the
 * balances before and after as the caller gives them.
 */
#pragma once
#include "protocol/logs/AsLog_Base.h"

struct AsLog_DururarTip : LogRecord<AsLog_DururarTip, 13, 1> {
    std::int64_t UserUId{};
    std::int64_t TipValue{};
    std::int64_t BeforeValue{};
    std::int64_t AfterValue{};
    std::int64_t BeforePocketValue{};
    std::int64_t AfterPocketValue{};

    LOG_MEMBERS(UserUId, TipValue, BeforeValue, AfterValue, BeforePocketValue, AfterPocketValue)
};

struct AsLog_DururarPocketConvertQP : LogRecord<AsLog_DururarPocketConvertQP, 13, 2> {
    std::int64_t UserUId{};
    std::int64_t BeforePocketValue{};
    /* The caller chooses the sign: no code here adds the change to the value before it. */
    std::int64_t ChangePocketValue{};
    std::int64_t AfterPocketValue{};
    std::int64_t BeforeQuovaPoint{};
    std::int64_t ChangeQuovaPoint{};
    std::int64_t AfterQuovaPoint{};

    LOG_MEMBERS(UserUId, BeforePocketValue, ChangePocketValue, AfterPocketValue, BeforeQuovaPoint, ChangeQuovaPoint,
        AfterQuovaPoint)
};
