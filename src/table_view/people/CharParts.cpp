/*
 * Dresses a body with one child skin for each worn slot and keeps tattoos apart as picture names.
 * Both forms of SetAllEquipment turn their entries into prefab names and hand them to WearAll,
 * which strips the body and then calls Equipment for each name. Changes to the worn parts or to
 * the cover flags end in Refresh, which works out anew what is hidden instead of undoing earlier
 * steps. It ends with RefreshTattoos, as a change of top also changes what carries the pictures.
 */
#include "table_view/people/CharParts.h"
#include "data/tables/ItemEquipTable.h"
#include "engine/Layout.h"
#include "foundation/logging/Debug.h"
#include "net/AcUserInfo.h"
#include "net/EquipPlace.h"

namespace Brenvik::Dalmora {

static Registered<CharParts> const registerCharParts{"CharParts"};

using enum eItemEquipSubType;

static bool IsTattoo(eItemEquipSubType slot) { return slot == TYPE_LEFT_TATOO || slot == TYPE_RIGHT_TATOO; }

static bool IsOnHead(eItemEquipSubType slot)
{
    return slot == TYPE_HEAD || slot == TYPE_GLASSES || slot == TYPE_MUSTACHE || slot == TYPE_EARRING;
}

// Which slot of the body a part takes the place of.
static const char* Replaced(eItemEquipSubType slot)
{
    switch (slot) {
    case TYPE_HEAD:
        return " hair";
    case TYPE_TOP:
        return " top";
    case TYPE_PANTS:
        return " pants";
    case TYPE_SHOOSE:
        return " shoes";
    default:
        return "";
    }
}

// What is worn on one hand brings both sides along.
static const char* OtherSide(eItemEquipSubType slot)
{
    if (slot == TYPE_LEFT_WRIST || slot == TYPE_LEFT_RING)
        return "right";
    return slot == TYPE_RIGHT_WRIST || slot == TYPE_RIGHT_RING ? "left" : "";
}

// The index of an item decides its slot through TabOf, so empty entries must stay in the list to
// keep the later ones in place. Entries without a slot or a name are passed over.
template <class Ids, class NameOf>
void CharParts::WearAll(const Ids& equipment, NameOf nameOf)
{
    AllRemoveEquip();
    for (auto const& [type, items] : equipment)
        for (std::size_t entry = 0; entry < items.size(); ++entry)
            if (auto const slot = TabOf({type, entry}))
                if (std::string const name = nameOf(items[entry]); !name.empty())
                    Equipment(*slot, name);
}

std::string CharParts::PrefabOf(int itemDataId) const
{
    return Table::ItemEquipTable::Instance().GetPrefab(
        itemDataId, eCharacterType(int(characterType)), eCharacterBodyType(int(characterBodyType)));
}

void CharParts::SetAllEquipment(const ItemDataIds& equipment)
{
    WearAll(equipment, [this](int id) { return id == 0 ? std::string{} : PrefabOf(id); });
}

// One that has run out is still in the map until the servers tell.
void CharParts::SetAllEquipment(const ItemUIds& equipment)
{
    auto const owned = AcUserInfo::Instance().ItemInfoList();
    WearAll(equipment, [&](const std::string& uId) {
        auto const item = std::ranges::find(owned, uId, [](auto& item) { return item->_uId; });
        // The check for the end comes before the item is read, so an id that is not owned counts
        // as nothing worn.
        return uId.empty() || item == owned.end() ? std::string{} : PrefabOf((*item)->_itemDataId);
    });
}

void CharParts::AllRemoveEquip()
{
    // Empties the map before the parts are destroyed, so that Refresh below does not touch them.
    for (auto const& [slot, part] : std::exchange(_worn, {}))
        if (part)
            part->Object().Destroy();
    _tattoos.clear();
    Refresh();
}

void CharParts::Equipment(eItemEquipSubType slot, const std::string& partName)
{
    RemoveEquipment(slot);
    if (IsTattoo(slot)) {
        _tattoos[slot] = partName;
        return RefreshTattoos();
    }
    // The old part is already gone here, so an unknown name leaves the slot empty.
    if (!Skin::Exists(partName))
        return Debug::LogWarning(partName + "이 없습니다.");
    auto& object = Object().AddChild(partName);
    // Stays off until mesh, hidden side and layer are set, so that it does not appear half
    // prepared.
    object.SetActive(false);
    auto& part = object.Add<Skin>();
    part.mesh = partName;
    part.hide = OtherSide(slot);
    _worn[slot] = &part;
    object.SetLayer(_layerMask);
    object.SetActive(true);
    // May switch the new part off again, for example glasses put on below a mask.
    Refresh();
}

void CharParts::RemoveEquipment(eItemEquipSubType slot)
{
    _tattoos.erase(slot);
    // An empty slot gives an empty node, and the reference in a filled one may be null; both are
    // passed over.
    if (auto const part = _worn.extract(slot); part && part.mapped())
        part.mapped()->Object().Destroy();
    Refresh();
}

void CharParts::CoverHead(bool covered)
{
    _isCovered = covered;
    Refresh();
}

void CharParts::HideLegs(bool hidden)
{
    if (std::exchange(_hidesLegs, hidden) != hidden)
        Refresh();
}

bool CharParts::IsHidden(eItemEquipSubType slot) const
{
    // What is on the head depends on the mask alone; of the rest, only pants and shoes can be
    // hidden.
    return IsOnHead(slot) ? _isCovered : _hidesLegs && (slot == TYPE_PANTS || slot == TYPE_SHOOSE);
}

void CharParts::Refresh()
{
    auto& body = Body();
    // Read once, before the first overwrite below. Later the field holds the words added here,
    // which would then never go away again.
    if (!std::exchange(_knowsLayout, true))
        _hiddenByLayout = *body.hide;
    // Each word brings its own leading space: an empty layout, a mask and a worn top give " hair
    // top".
    std::string hidden = _hiddenByLayout + (_isCovered ? " hair" : "") + (_hidesLegs ? " pants shoes" : "");
    for (auto const& [slot, part] : _worn) {
        // Counts even if the part itself is hidden, so a hat below a mask still keeps the hair
        // away.
        hidden += Replaced(slot);
        part->Object().SetActive(!IsHidden(slot));
    }
    body.hide = hidden;
    RefreshTattoos();
}

// They lie on whatever brings the arms.
void CharParts::RefreshTattoos()
{
    auto const top = _worn.find(TYPE_TOP);
    auto const pictureOn = [&](eItemEquipSubType slot) {
        auto const worn = _tattoos.find(slot);
        return worn == _tattoos.end() ? Sprite{} : FindSprite(worn->second);
    };
    auto& body = Body();
    // Both are cleared first, as the pictures may have been on the body until a top was put on.
    body.leftTattoo = Sprite{};
    body.rightTattoo = Sprite{};
    auto& arms = top == _worn.end() ? body : *top->second;
    arms.leftTattoo = pictureOn(TYPE_LEFT_TATOO);
    arms.rightTattoo = pictureOn(TYPE_RIGHT_TATOO);
}

}
