/*
 * Writes the name and description of one auto-play setting, found in the table by the number given
 * in the layout.
 */
#include "data/tables/GameSetAutoTable.h"
#include "engine/Layout.h"
#include "ui/text/LocalizationText.h"

namespace Brenvik::Dalmora {

namespace {
// What a setting of auto-play is called, and what it does: setting="3".
class AutoSettingName final : public Component {
    void Awake() override
    {
        auto const row = Table::GameSetAutoTable::Instance().GetData(static_cast<eSetAutoType>(*_setting));
        // A number without a row gives index 0 for both texts and raises no error.
        _name->SetIndex(row ? row->NameId : 0);
        _description->SetIndex(row ? row->DescriptId : 0);
    }

    Setting<int> _setting{this, "setting"};
    Field<LocalizationText> _name{this, "_name"}, _description{this, "_description"};
};
}
static Registered<AutoSettingName> const registerAutoSettingName{"AutoSettingName"};

}
