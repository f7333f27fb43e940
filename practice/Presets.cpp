#include "practice/Presets.h"
#include "data/tables/GameStrengthTable.h"

using Brenvik::Dalmora::Table::GameStrengthTable;

namespace practice {

// The hand at a share of the way from the weakest to the strongest.
static std::int16_t HandAt(double share)
{
    auto const& hands = GameStrengthTable::Instance();
    int const order = std::max(1, static_cast<int>(hands.MaxOrder() * share));
    return static_cast<std::int16_t>(hands.GetIndexInOrder(order));
}

void FillPreset(AcNetData_SetAutoInfo& preset, int number)
{
    double const boldness = static_cast<double>(number) / (PresetCount - 1);
    auto const less = eOverBelowType::TYPE_LESS;
    auto const none = eOverBelowType::TYPE_NONE;
    auto const count = [](double value) { return static_cast<std::int16_t>(value); };
    preset._number = static_cast<std::uint8_t>(number);
    preset._settingType = static_cast<eSetAutoSettingType>(number + 1);
    using enum eSetAutoType;
    preset._setAutoValueInfoDic = {
        {TYPE_BLINDCOUNT, {{}, none, count(1 + 3 * boldness)}},
        {TYPE_BLINDBATMULTIPLE, {{}, none, count(boldness > 0.6)}},
        {TYPE_FOLD, {{}, none, HandAt(0.2 - 0.15 * boldness)}},
        {TYPE_RAISEBET, {{}, none, HandAt(0.8 - 0.3 * boldness)}},
        {TYPE_AUTOSWITCHINGTABLE, {{}, none, 0}},
        {TYPE_SIDESHOW, {{}, less, HandAt(0.5)}},
        {TYPE_SIDESHOWREFUSEFOLD, {{}, none, count(boldness < 0.3)}},
        {TYPE_SIDESHOWREFUSE, {{}, less, HandAt(0.3)}},
        {TYPE_SIDESHOWREJECTION, {{}, none, 0}},
        {TYPE_SHOW, {{}, none, HandAt(0.4)}},
        {TYPE_MOREBETTINGSHOW, {{}, none, count(3 + 4 * boldness)}},
        {TYPE_ONLYCALLBET, {{}, none, count(boldness < 0.3)}},
        {TYPE_MAXBETTING, {{}, none, HandAt(0.6 + 0.2 * boldness)}},
    };
}

void AddPresets(AcNetData_UserInfo& user)
{
    for (int number = static_cast<int>(user._setAutoInfoList.size()); number < PresetCount; ++number) {
        auto const preset = user._setAutoInfoList.emplace_back(std::make_shared<AcNetData_SetAutoInfo>());
        preset->_uId = user._uId * 10 + number;
        FillPreset(*preset, number);
    }
}

}
