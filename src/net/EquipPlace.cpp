/*
 * Translates between the equipment tabs and the places in the map of worn pieces, and looks up
 * what is worn. One table serves both directions: its index is the tab, its value the place.
 */
#include "net/EquipPlace.h"
#include "net/AcUserInfo.h"
#include <array>

using enum eItemEquipType;

// The order must match the numbers of eItemEquipSubType. TYPE_RING, for example, fills indices 10
// and 11 with entries 0 and 1.
static constexpr std::array<EquipPlace, equipTabs> places{{{TYPE_HEAD}, {TYPE_GLASSES}, {TYPE_MUSTACHE}, {TYPE_TOP},
    {TYPE_PANTS}, {TYPE_SHOSE}, {TYPE_TATOO, 0}, {TYPE_TATOO, 1}, {TYPE_WRIST, 0}, {TYPE_WRIST, 1}, {TYPE_RING, 0},
    {TYPE_RING, 1}, {TYPE_EARING}}};

// A tab number of 13 or more throws std::out_of_range.
EquipPlace PlaceOf(eItemEquipSubType tab) { return places.at(static_cast<std::size_t>(tab)); }

std::optional<eItemEquipSubType> TabOf(const EquipPlace& place)
{
    auto const found = std::ranges::find(places, place);
    return found == places.end() ? std::nullopt : std::optional{eItemEquipSubType(found - places.begin())};
}

std::string WornAt(const EquipmentDic& worn, const EquipPlace& place)
{
    auto const items = worn.find(place.type);
    // A kind may be absent or have a shorter list than the entry asks for; both count as nothing
    // worn.
    return items == worn.end() || place.entry >= items->second.size() ? std::string{} : items->second[place.entry];
}

EquipmentDic OwnOutfit()
{
    auto const outfit = AcUserInfo::Instance().ItemEquipInfo();
    return outfit ? outfit->_itemEquipDic : EquipmentDic{};
}

bool IsWorn(const std::string& itemUId)
{
    return std::ranges::any_of(
        OwnOutfit(), [&](auto& place) { return std::ranges::count(place.second, itemUId) > 0; });
}
