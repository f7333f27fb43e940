#pragma once
#include "data/tables/ShopCategoryTable.h"
#include "engine/controls/Image.h"
#include "engine/controls/Toggle.h"
#include "ui/text/LocalizationText.h"

namespace Brenvik::Dalmora {

// A tab of the shop: the name of its category, over a picture if there is one, or else with a line below it.
class ShopToggle final : public Component {
public:
    void SetToggle(const Table::ShopCategoryTableData& data, bool last, Callback<> chosen);
    void SetToggleOn(int id) { _toggle->SetSilently(id == _id); }

private:
    Field<Toggle> _toggle{this, "_toggle"};
    Field<SceneObject> _line{this, "_line"};
    FieldList<LocalizationText> _labels{this, "_labels"};
    FieldList<Image> _backs{this, "_backs"};
    int _id = 0;
};

}
