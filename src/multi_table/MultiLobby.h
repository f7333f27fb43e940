#pragma once
#include "multi_table/AutoChargeSlot.h"
#include "ui/widgets/CopyList.h"

namespace Brenvik::Dalmora {

// What one half of the window of two tables shows without a table: the games, and the time to be had for it.
class MultiLobby final : public Component {
public:
    void RefreshSlot();
    void OnEnable() override { RefreshSlot(); }

private:
    Field<AutoChargeSlot> _slot{this, "_slot"}; // template of a card
    OptionalField<SceneObject> _lock{this, "_lock"}; // the time of this table is over
    CopyList<AutoChargeSlot> slots;
};

}
