#pragma once
#include "data/tables/SlotMachineAttendanceSymbolProbTable.h"
#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "engine/Tween.h"

namespace Brenvik::Dalmora {

// A cell on a reel of the attendance machine: an item with its amount, a sign or a number.
class AttendanceSlotSymbol final : public Component {
public:
    void Init(eAttendanceSymbolType type);
    void SetSymbol(int id); // 0 for the first there is; one that is unknown leaves it as it is
    void RandomSymbol();
    int currentIndex() const { return _currentIndex; }

    void FinishEffect(); // celebrates an item
    void ResetEffect();

    void OnDisable() override { ResetEffect(); }

private:
    void Burst();
    void Sway();

    FieldList<SceneObject> _typeObj{this, "_typeObj"}; // what each type of symbol shows
    FieldList<SceneObject> _signObj{this, "_signObj"};
    Field<SceneObject> _item{this, "_item"};
    Field<Image> _itemIcon{this, "_itemIcon"}, _effect{this, "_effect"};
    Field<Text> _itemValue{this, "_itemValue"}, _value{this, "_value"};

    std::vector<const Table::SlotMachineAttendanceSymbolProbTableData*> symbolDataList;
    int _currentIndex = 0;
    Tween _swing, _burst;
};

}
