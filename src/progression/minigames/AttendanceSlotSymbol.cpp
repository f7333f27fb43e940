/*
 * Shows a symbol on a reel's cell and animates the winning one. Init has to come first, as it
 * supplies the symbols from which SetSymbol takes its default and RandomSymbol its pick.
 * FinishEffect runs a chain of tweens, a jump with a burst and then an endless sway, that lasts
 * until ResetEffect ends it.
 */
#include "progression/minigames/AttendanceSlotSymbol.h"
#include "data/ResourcesManager.h"
#include "data/tables/ItemBaseTable.h"
#include "engine/Chance.h"
#include "engine/Layout.h"
#include "ui/text/ConvertNumber.h"
#include "ui/widgets/ShowOnly.h"

namespace Brenvik::Dalmora {

static Registered<AttendanceSlotSymbol> const registerAttendanceSlotSymbol{"AttendanceSlotSymbol"};

void AttendanceSlotSymbol::Init(eAttendanceSymbolType type)
{
    symbolDataList = Table::SlotMachineAttendanceSymbolProbTable::Instance().GetDataList(type);
}

void AttendanceSlotSymbol::SetSymbol(int id)
{
    // An id of 0 stands for the first symbol of the cell's type.
    if (id == 0 && !symbolDataList.empty())
        id = symbolDataList.front()->Id;
    auto const symbol = Table::SlotMachineAttendanceSymbolProbTable::Instance().GetData(id);
    // An unknown id leaves the cell and its index as they were.
    if (!symbol)
        return;
    _currentIndex = id;
    ShowOnly(_typeObj, static_cast<int>(symbol->AttendanceSymbolType));
    ShowOnly(_signObj, static_cast<int>(symbol->AttendanceCalcSignType));
    auto const amount = ConvertNumber::GetChipNumber(symbol->SymbolValue);
    _value->SetText(amount);
    _itemValue->SetText(amount);
    if (auto const item = Table::ItemBaseTable::Instance().GetData(symbol->ExchangeItemId))
        _itemIcon->sprite = ResourcesManager::Instance().GetSprite(item->ItemIcon());
}

void AttendanceSlotSymbol::RandomSymbol()
{
    if (!symbolDataList.empty())
        SetSymbol(symbolDataList[static_cast<std::size_t>(Chance::Below(static_cast<int>(symbolDataList.size())))]->Id);
}

static Tween GrowTo(Ref<SceneObject> object, float scale, float seconds)
{
    return Tween::Scale(object, scale, seconds).Ease(Easing::Linear);
}

void AttendanceSlotSymbol::FinishEffect()
{
    ResetEffect();
    _swing = Tween::Sequence()
                 .Append(GrowTo(_item, 1.3f, 0.1f))
                 .Call(this, [this] { Burst(); })
                 .Append(GrowTo(_item, 1, 0.3f))
                 .Then(this, [this] { Sway(); });
}

void AttendanceSlotSymbol::Burst()
{
    _effect->Object().scale = {1.5f, 1.5f, 1.5f};
    _effect->SetAlpha(1);
    _effect->Object().SetActive(true);
    // Grows from 1.5 to 2 in 0.2 seconds, then on to 2.5 while it fades out in the last 0.1.
    _burst = Tween::Sequence()
                 .Append(GrowTo(&_effect->Object(), 2, 0.2f))
                 .Append(GrowTo(&_effect->Object(), 2.5f, 0.1f))
                 .Join(_effect->FadeTo(0, 0.1f).Ease(Easing::Linear))
                 .Finally(this, [this] { _effect->Object().SetActive(false); });
}

void AttendanceSlotSymbol::Sway()
{
    // Takes the place of the finished sequence in _swing, so ResetEffect can reach it. One round
    // lasts 3 seconds: two for the item, one for the value.
    _swing = Tween::Sequence()
                 .Append(GrowTo(_item, 1.2f, 1))
                 .Append(GrowTo(_item, 1, 1))
                 .Append(GrowTo(&_itemValue->Object(), 1.2f, 0.5f))
                 .Append(GrowTo(&_itemValue->Object(), 1, 0.5f))
                 .Loop(Endless);
}

void AttendanceSlotSymbol::ResetEffect()
{
    // The tweens have to end first, or they would go on writing the scales that are set back
    // below.
    _swing.Kill();
    _burst.Kill();
    _item->scale = _itemValue->Object().scale = {1, 1, 1};
}

}
