#pragma once
#include "multi_table/AutoInfoSlot.h"
#include "ui/UIWindow.h"
#include "ui/widgets/MultiImageToggle.h"

namespace Brenvik::Dalmora {

// The presets of auto-play, to choose one for each of the tables that are played at once.
class AutoSelectUI final : public UIWindow {
public:
    void SetSlot(int order); // shows what this table uses
    void RefreshSlot(int preset);

    void Start() override;
    void Refresh() override;

private:
    FieldList<AutoInfoSlot> _slots{this, "_slots"}; // by the presets' numbers
    FieldList<MultiImageToggle> _toggle{this, "_toggle"}; // by the tables' orders
};

}
