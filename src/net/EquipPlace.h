#pragma once
#include "net/PlayerDataManager.h"

// Where the map of what is worn keeps the piece of a tab: left and right share one kind.
struct EquipPlace {
    eItemEquipType type{};
    std::size_t entry = 0;
    friend bool operator==(const EquipPlace&, const EquipPlace&) = default;
};
constexpr int equipTabs = 13;

EquipPlace PlaceOf(eItemEquipSubType tab);
std::optional<eItemEquipSubType> TabOf(const EquipPlace& place); // none for what nobody can see

using EquipmentDic = std::map<eItemEquipType, std::vector<std::string>>; // by the owned pieces' ids; empty: nothing
EquipmentDic OwnOutfit();
std::string WornAt(const EquipmentDic& worn, const EquipPlace& place);
bool IsWorn(const std::string& itemUId); // by the player, anywhere
