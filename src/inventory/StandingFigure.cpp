/*
 * Stands one pooled body at a time on a window's stage: the old one is cleared first, then the new
 * one is fetched and given the stage's layer, and if no row or body is found the stage stays empty
 * and the caller gets an empty reference.
 */
#include "inventory/StandingFigure.h"
#include "data/tables/GameConfigTable.h"
#include "engine/Layout.h"
#include "table_view/ObjectPoolManager.h"

namespace Brenvik::Dalmora {

static Registered<StandingFigure> const registerStandingFigure{"StandingFigure"};

static const Table::GameCharacterTableData* CharacterFor(int avatarDataId)
{
    auto const& characters = Table::GameCharacterTable::Instance();
    if (auto const character = characters.GetData(avatarDataId))
        return character;
    // The default id may have no row either, so the result can be null and the caller has to check
    // it.
    auto const usual = Table::GameConfigTable::Instance().GetConfigValue(eConfigType::TYPE_DEFAULTCHARACTERID);
    return characters.GetData(static_cast<int>(usual));
}

Ref<CharParts> StandingFigure::OnCharacterPrefab(int avatarDataId)
{
    Clear();
    auto const character = CharacterFor(avatarDataId);
    if (!character)
        return {};
    auto const body
        = ObjectPoolManager::Instance().GetObject(character->CharacterPrefab + "_Stand", Object(), Object());
    if (!body)
        return {};
    body->SetLayer(Object().layer);
    _figure = body->Get<CharParts>();
    _figure->_layerMask = Object().layer;
    return _figure;
}

// It goes back to its pool.
void StandingFigure::Clear()
{
    if (_figure)
        _figure->Object().SetActive(false);
    _figure = {};
}

}
