/*
 * Puts a symbol's material on one face, and lets it step out of the drum and back. Only the
 * renderer's object moves and grows, so the face's own rotation, from which the drum knows its
 * place, stays as it is.
 */
#include "progression/minigames/SlotSymbol.h"
#include "data/ResourcesManager.h"
#include "data/tables/SlotMachineSymbolProbTable.h"
#include "engine/Layout.h"

namespace Brenvik::Dalmora {

static Registered<SlotSymbol> const registerSlotSymbol{"SlotSymbol"};

void SlotSymbol::RandomSymbol()
{
    if (auto const symbol = Table::SlotMachineSymbolProbTable::Instance().GetRandomData())
        SetSymbol(symbol->Id);
}

void SlotSymbol::SetSymbol(int id)
{
    auto const symbol = Table::SlotMachineSymbolProbTable::Instance().GetData(id);
    auto const material = symbol ? ResourcesManager::Instance().GetMaterial(symbol->ContentsIcon) : std::nullopt;
    if (material)
        _renderer->SetMaterial(0, *material);
}

void SlotSymbol::OnSymbol(bool skip)
{
    if (_onTransform)
        _renderer->Object().position = _onTransform->position;
    _growth = Tween::Scale(&_renderer->Object(), {1.1f, 1.1f, 1}, 0.2f).Ease(Easing::OutBack);
    if (skip)
        _growth.Complete();
}

void SlotSymbol::OffSymbol()
{
    // A growth that still runs would write its scale over the one set here.
    _growth.Kill();
    _renderer->Object().position = {};
    _renderer->Object().scale = {1, 1, 1};
}

}
