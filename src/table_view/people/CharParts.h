#pragma once
#include "data/tables/GameCharacterTable.h"
#include "engine/models/Skin.h"
#include "net/PlayerDataManager.h"
#include "table_view/Layers.h"

namespace Brenvik::Dalmora {

// Dresses the body on whose object it is. What bends with the body and what hangs on it are skins alike; they find
// their bones by themselves.
class CharParts final : public Component {
public:
    using ItemDataIds = std::map<eItemEquipType, std::vector<std::int32_t>>; // as others wear them; 0: nothing
    using ItemUIds = std::map<eItemEquipType, std::vector<std::string>>; // the own ones; empty: nothing

    void SetAllEquipment(const ItemDataIds& equipment);
    void SetAllEquipment(const ItemUIds& equipment);
    void AllRemoveEquip();
    void Equipment(eItemEquipSubType slot, const std::string& partName); // instead of what is worn there
    void RemoveEquipment(eItemEquipSubType slot);

    void CoverHead(bool covered); // by a mask: whatever else is on the head hides below it
    void HideLegs(bool hidden); // where nobody sees them, as they cost a sixth of a body's time

    int _layerMask = LAYER_LOBBYPLAYER; // of all that is worn

    Setting<int> characterType{this, "characterType"};
    Setting<int> characterBodyType{this, "characterBodyType", 1};

private:
    template <class Ids, class NameOf>
    void WearAll(const Ids& equipment, NameOf nameOf);
    std::string PrefabOf(int itemDataId) const;
    bool IsHidden(eItemEquipSubType slot) const;
    void Refresh();
    void RefreshTattoos();

    Skin& Body() const { return *Object().Get<Skin>(); }

    std::map<eItemEquipSubType, Ref<Skin>> _worn;
    std::map<eItemEquipSubType, std::string> _tattoos;
    std::string _hiddenByLayout;
    bool _knowsLayout = false, _isCovered = false, _hidesLegs = false;
};

}
