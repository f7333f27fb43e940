#pragma once
#include "engine/controls/Image.h"
#include "engine/controls/ToggleGroup.h"
#include "engine/controls/Toggle.h"
#include "net/EquipPlace.h"
#include "ui/text/LocalizationText.h"
#include "ui/text/TextTimer.h"

namespace Brenvik::Dalmora {

// A piece of clothing to put on.
class CustomSlot final : public Component {
public:
    // `chosen` runs when the player puts it on.
    void SetSlot(ToggleGroup& group, const std::shared_ptr<AcNetData_ItemInfo>& item, eItemEquipSubType tab,
        std::function<void()> chosen);
    void ShowWorn(); // as it is now

private:
    void ShowNew();
    void SetLimitedTime();

    Field<Toggle> _toggle{this, "_toggle"};
    Field<Image> _icon{this, "_icon"};
    Field<LocalizationText> _equipText{this, "_equipText"};
    Field<SceneObject> _equip{this, "_equip"}, _new{this, "_new"}, _expired{this, "_expired"};
    Field<TextTimer> _remainTime{this, "_remainTime"};
    Ref<ToggleGroup> toggleGroup;
    eItemEquipSubType type{};
    std::shared_ptr<AcNetData_ItemInfo> itemInfo;
    bool _hasExpired = false;
};

}
