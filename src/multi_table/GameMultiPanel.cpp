/*
 * Drives a side panel that slides between a wide and a narrow state, with a button that leads to
 * the window of two tables. The toggle and OnEnable both go through Slide, which owns the one
 * running tween. OnDisable puts everything back to the narrow state at once, so that the next
 * OnEnable can slide the panel open from there.
 */
#include "engine/controls/Button.h"
#include "engine/controls/Toggle.h"
#include "engine/Layout.h"
#include "engine/Tween.h"
#include "multi_table/MultiTables.h"
#include "net/AcUserInfo.h"
#include "table/BaseGameSlot.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

namespace {
// All tables of the player, at the side of the one that fills the screen. It slides open and shut.
class GameMultiPanel final : public Component {
public:
    void Start() override
    {
        _multiToggle->OnChange(this, [this](bool on) { Slide(on); });
        _multiButton->OnClick(this, [] {
            auto& windows = UIManager::Instance();
            // The window is opened before the full view is told to leave its game.
            windows.OpenUI(eGameUI::MultiBigRoom_UI);
            if (auto const full = windows.GetGameSlot(eGameCategory::CATEGORY_TEENPATTI))
                full->LeaveGame(true);
        });
    }

    // A table for points cannot stand beside others.
    void OnEnable() override
    {
        // Set without telling the OnChange handler, since Slide is called directly on the next
        // line.
        _multiToggle->SetSilently(true);
        Slide(true);
        // With no tables at all none_of is true and the button shows. One table with a game mode
        // other than 0 that is not played for chips is enough to hide it.
        _multiButton->Object().SetActive(std::ranges::none_of(AcUserInfo::Instance()._enterRoomDic,
            [](auto& table) { return GameModeOf(*table) != 0 && !PlaysForChips(*table); }));
    }

    void OnDisable() override
    {
        // A tween left alive could go on changing the width set below.
        _slide.Kill();
        _multiToggle->SetSilently(false);
        _panel->size.x = shutWidth;
        _contents->SetActive(false);
    }

private:
    static constexpr float openWidth = 520, shutWidth = 50, seconds = 0.3f;

    // Contents appear before the panel widens and vanish only after it has narrowed, so they are
    // visible during both slides. The height stays as it is: shutting goes from 520 to 50 in width
    // alone.
    void Slide(bool open)
    {
        if (open)
            _contents->SetActive(true);
        // Otherwise an earlier shutting slide could end later and hide the contents that a new
        // opening has just shown.
        _slide.Kill();
        _slide = Tween::Size(_panel, {open ? openWidth : shutWidth, _panel->size.y}, seconds).Then(this, [this, open] {
            _contents->SetActive(open);
        });
    }

    Field<Toggle> _multiToggle{this, "_multiToggle"};
    Field<SceneObject> _panel{this, "_panel"}, _contents{this, "_contents"};
    Field<Button> _multiButton{this, "_multiButton"}; // to the window of two tables
    Tween _slide;
};
}
static Registered<GameMultiPanel> const registerGameMultiPanel{"GameMultiPanel"};

}
