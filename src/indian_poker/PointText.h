/*
 * Writes stored point amounts into text fields, formatted for their font size, and gives the
 * stored size of one point for either goods type.
 */
#pragma once
#include "engine/controls/Text.h"
#include "ui/text/ConvertNumber.h"

namespace Brenvik::Dalmora {

inline void WritePoints(Text& text, eGamePlayGoodsType type, std::int64_t value)
{
    text.SetText(ConvertNumber::GetBalanceNumber(type, value, static_cast<int>(text.fontSize), false));
}

// One point, as it is stored.
inline std::int64_t OnePoint(eGamePlayGoodsType type)
{
    return type == eGamePlayGoodsType::TYPE_SQP ? ConvertNumber::GetRevertSQP(1) : ConvertNumber::GetRevertQP(1);
}

}
