#include "data/tables/GameConfigTable.h"
#include "engine/controls/Button.h"
#include "engine/Layout.h"
#include "engine/Watch.h"
#include "net/AcUserInfo.h"
#include "ui/UIManager.h"
#include "ui/widgets/ShowOnly.h"

namespace Brenvik::Dalmora {
namespace {

// Fills with the mascot's pocket, and leads there.
class Bowl final : public Component {
    void Awake() override
    {
        convertChip = static_cast<std::int64_t>(
            Table::GameConfigTable::Instance().GetConfigValue(eConfigType::TYPE_DURURARCONVERTCHIP));
        _button->OnClick(this, [] { UIManager::Instance().OpenUI(eGameUI::Dururar_UI); });
    }
    void OnEnable() override
    {
        disposalbles.Watch([] { return AcUserInfo::User()._dururarPocketChip; },
            [this](std::int64_t pocket) { ShowLevel(LevelOf(pocket)); });
    }
    void OnDisable() override { disposalbles.Clear(); }

    std::size_t LevelOf(std::int64_t pocket) const
    {
        if (pocket >= convertChip)
            return 4;
        return static_cast<std::size_t>(std::max(0., 4. * static_cast<double>(pocket) / static_cast<double>(convertChip)));
    }

    void ShowLevel(std::size_t level)
    {
        ShowOnly(_level, level);
        ShowOnly(_levelEffect, level);
        _maxEffect->SetActive(level == 4);
    }

    FieldList<SceneObject> _level{this, "_level"}, _levelEffect{this, "_levelEffect"};
    Field<SceneObject> _maxEffect{this, "_maxEffect"};
    Field<Button> _button{this, "_button"};
    std::int64_t convertChip = 0; // fills it
    WatchGroup disposalbles;
};

Registered<Bowl> const registerBowl{"Bowl"};

}
}
