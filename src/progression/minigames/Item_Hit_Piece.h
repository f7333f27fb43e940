/*
 * One piece of the wheel, which works from a pointer to its table row. SetData has to come first,
 * since the id and the fever cover are read through that pointer.
 */
#pragma once
#include "data/tables/SlotMachineRouletteSymbolProbTable.h"
#include "engine/animation/Figure.h"
#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "ui/NearField.h"

namespace Brenvik::Dalmora {

// A piece of the roulette's wheel.
class Item_Hit_Piece final : public Component {
public:
    void SetData(const Table::SlotMachineRouletteSymbolProbTableData& row);
    int Id() const { return data->Id; }

    void StartAni() { _effAni->Play("GoldAttendance_Choice"); } // it has won
    void EndAni() { _effAni->Play("GoldAttendance_None"); }
    // During fever the pieces whose row is not marked for it are covered; outside fever none is.
    void SetHitPanel(bool isFever) { _disable->SetActive(isFever && !data->FeverItem); }

private:
    Field<Image> _icon{this, "_icon"};
    FieldList<Image> _imagList{this, "_imagList"};
    Field<Text> _value{this, "_value"};
    NearField<Figure> _effAni{this, "_effAni"};
    Field<SceneObject> _disable{this, "_disable"};

    const Table::SlotMachineRouletteSymbolProbTableData* data = nullptr;
};

}
