/*
 * Writes stored amounts as text and converts between stored and whole points. Points are divided
 * by a power of ten whose exponent comes from the game configuration, while chips pass as they
 * are. Below ten lakh the whole part is written out in digit groups; from there on Large picks
 * lakh, crore or lakh crore with two decimals. The configuration is read on each call, so nothing
 * is kept here between calls.
 */
#include "ui/text/ConvertNumber.h"
#include "data/tables/GameConfigTable.h"
#include <algorithm>
#include <cstdlib>

namespace {
constexpr std::int64_t lakh = 100'000, tenLakh = 10 * lakh, crore = 100 * lakh, lakhCrore = lakh * crore;

// 10 to the 18th is the largest power of ten that a signed 64-bit number holds, so PowerOfTen
// stops there.
constexpr int mostDecimals = 18; // of a 64-bit amount; the settings come from outside

const auto& Decimals() { return Brenvik::Dalmora::Table::GameConfigTable::Instance().Decimals(); }

std::int64_t PowerOfTen(int exponent)
{
    std::int64_t power = 1;
    for (int i = 0; i < std::min(exponent, mostDecimals); ++i)
        power *= 10;
    return power;
}

// A comma before the last three digits, then before every `size` digits.
std::string Grouped(std::int64_t value, int size = 2)
{
    std::string text = std::to_string(value);
    int const first = value < 0 ? 1 : 0;
    // 1234567 gets a comma at 4 and then at 2, which makes 12,34,567. Working from the right keeps
    // the positions still to come valid, and `first` prevents a comma right after the minus sign.
    for (int comma = int(text.size()) - 3; comma > first; comma -= size)
        text.insert(comma, ",");
    return text;
}

// With two decimals, halves rounded up.
std::string InUnits(std::int64_t value, std::int64_t unit, const char* name)
{
    std::int64_t const step = unit / 100;
    // For 1234567 chips in lakh the step is 1000: 1234 with a rest of 567 rounds up to 1235
    // hundredths, written as 12.35L. Callers pass no negative values.
    std::int64_t const hundredths = value / step + (value % step >= step / 2 ? 1 : 0);
    return Grouped(hundredths / 100) + '.' + std::to_string(hundredths % 100 + 100).substr(1) + name;
}

// `one` is how a whole chip or point is stored.
std::string Large(std::int64_t value, std::int64_t one)
{
    // Dividing the value avoids a product that could overflow: a unit is multiplied by `one` only
    // once the value is known to reach it.
    if (value / one < crore)
        return InUnits(value, lakh * one, "L");
    if (value / one < lakhCrore)
        return InUnits(value, crore * one, "Cr");
    return InUnits(value, lakhCrore * one, "LCr");
}

std::string Points(std::int64_t value, int decimals, const std::string& fraction)
{
    std::int64_t const one = PowerOfTen(decimals);
    return value / one < tenLakh ? Grouped(value / one) + fraction : Large(value, one);
}

std::string SmallFraction(std::int64_t value, int decimals, int shown, int fontSize)
{
    std::int64_t const one = PowerOfTen(decimals);
    // Adding `one` keeps leading zeros: with 4 decimals, 1230045 leaves 45, which becomes 10045
    // and then 0045.
    std::string digits = std::to_string(one + std::abs(value % one)).substr(1);
    // Digits are cut, not rounded: of 4567, two shown digits are 45, and six are 456700.
    digits.resize(std::clamp(shown, 0, mostDecimals), '0');
    if (fontSize == 0)
        return '.' + digits;
    int const size = static_cast<int>(static_cast<float>(fontSize) * 0.8f);
    return "<size=" + std::to_string(size) + ">." + digits + "</size>";
}

std::string Points(std::int64_t value, int decimals, int fontSize, bool dot)
{
    return Points(value, decimals, dot ? SmallFraction(value, decimals, Decimals().viewCount, fontSize) : "");
}

// Unsigned, so that an absurd amount from outside wraps around.
std::int64_t Stored(std::int64_t points, int decimals)
{
    return static_cast<std::int64_t>(static_cast<std::uint64_t>(points) * PowerOfTen(decimals));
}
}

namespace ConvertNumber {

std::string GetChipNumber(std::int64_t value)
{
    if (value < 0)
        return Grouped(value, 3);
    return value < tenLakh ? Grouped(value) : Large(value, 1);
}

std::string GetQPNumber(std::int64_t value, int fontSize, bool dot)
{
    return Points(value, Decimals().unitCount, fontSize, dot);
}

std::string GetSQPNumber(std::int64_t value, int fontSize, bool dot)
{
    return Points(value, Decimals().sqpCount, fontSize, dot);
}

std::string GetBalanceNumber(eGamePlayGoodsType type, std::int64_t value, int fontSize, bool dot)
{
    switch (type) {
    case eGamePlayGoodsType::TYPE_CHIP:
        return GetChipNumber(value);
    case eGamePlayGoodsType::TYPE_QP:
        return GetQPNumber(value, fontSize, dot);
    case eGamePlayGoodsType::TYPE_SQP:
        return GetSQPNumber(value, fontSize, dot);
    }
    return "-";
}

std::string GetItemNumber(eItemType type, std::int64_t value, int fontSize, bool dot)
{
    return type == eItemType::TYPE_QUOVAPOINT ? GetQPNumber(value, fontSize, dot) : GetChipNumber(value);
}

std::string GetQPNumberSQP(std::int64_t value, int fontSize)
{
    // The binding goes by the order of the members, not by their names, so it has to follow any
    // change of that order.
    auto const [viewCount, unitCount, sqpCount] = Decimals();
    return Points(value, unitCount, SmallFraction(value, unitCount, unitCount - sqpCount, fontSize));
}

std::int64_t GetQPViewIntiger(std::int64_t value) { return value / PowerOfTen(Decimals().unitCount); }
std::int64_t GetSQPViewIntiger(std::int64_t value) { return value / PowerOfTen(Decimals().sqpCount); }

std::int64_t GetRevertQP(std::int64_t points) { return Stored(points, Decimals().unitCount); }
std::int64_t GetRevertSQP(std::int64_t points) { return Stored(points, Decimals().sqpCount); }

// Division drops the decimals towards zero: with 4 decimals, 1234567 becomes 123 and then 1230000.
std::int64_t GetQPIntiger(std::int64_t value) { return GetRevertQP(GetQPViewIntiger(value)); }
std::int64_t GetSQPIntiger(std::int64_t value) { return GetRevertSQP(GetSQPViewIntiger(value)); }

std::int64_t GetBalaceIntiger(eGamePlayGoodsType type, std::int64_t value)
{
    switch (type) {
    case eGamePlayGoodsType::TYPE_QP:
        return GetQPIntiger(value);
    case eGamePlayGoodsType::TYPE_SQP:
        return GetSQPIntiger(value);
    default:
        return value;
    }
}

}
