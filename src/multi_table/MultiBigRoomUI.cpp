/*
 * Opens and closes a window that holds several game slots and swaps it with the lobby behind it.
 * Show numbers the slots, hides the lobby and then refreshes each slot. HideWindow lets the slots
 * go and brings the lobby back if no other view covers it. A stored setting records that the
 * player uses this window, and it stays on while tables are still held.
 */
#include "data/PlayerPrefsManager.h"
#include "engine/Layout.h"
#include "lobby/TopUI.h"
#include "net/AcUserInfo.h"
#include "table/BaseGameSlot.h"
#include "table/InGameManager.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

namespace {
// Two tables side by side. They go on when the window is closed.
class MultiBigRoomUI final : public UIWindow {
public:
    void Start() override
    {
        UIWindow::Start();
        UIManager::Instance().AddBackButton(); // after a cut link, the lobby has not been shown before
        // The button shows only where the window it opens exists.
        _autoSettingButton->Object().SetActive(UIManager::HasWindow(eGameUI::AutoSelect_UI));
        _autoSettingButton->OnClick(this, [] { UIManager::Instance().OpenUI(eGameUI::AutoSelect_UI); });
    }

    void Show() override
    {
        PlayerPrefsManager::Instance().SetPlayMulti(true);
        // Each slot needs its order before GameRefrsh below, since the order decides which table
        // it looks for.
        for (int order = 0; order < std::ssize(_gameSlots); ++order)
            _gameSlots[order].SetOder(order);
        InGameManager::Instance().OutGame().SetActive(false);
        TopUI::Instance().OnMulti();
        TopUI::Instance().OnWindow();
        Object().SetActive(true);
        _panel->SetActive(true);
        for (auto& slot : _gameSlots)
            slot->GameRefrsh();
    }

    void HideWindow() override
    {
        auto const& windows = UIManager::Instance();
        // The lobby returns only if neither the full table nor the screen saver is active, or it
        // would come up behind them.
        if (!windows.IsActiveSelf(eGameUI::InGame_UI) && !windows.IsActiveSelf(eGameUI::ScreenSaver_UI))
            InGameManager::Instance().OutGame().SetActive(true);
        // Tables still held keep the setting on after the window is closed; it is cleared only
        // once none is left.
        if (AcUserInfo::Instance()._enterRoomDic.empty())
            PlayerPrefsManager::Instance().SetPlayMulti(false);
        for (auto& slot : _gameSlots)
            slot->LeaveGame(false);
        TopUI::Instance().OffMulti();
        TopUI::Instance().CloseWindow();
        _panel->SetActive(false);
    }

    void ClickCloseButton() override { UIManager::Instance().CloseUI(*this); } // and what a table tells with it

    bool IsOnPanel() const override { return _panel->Active(); }

private:
    FieldList<BaseGameSlot> _gameSlots{this, "_gameSlots"}; // by their order
    Field<Button> _autoSettingButton{this, "_autoSettingButton"};
};
}
static Registered<MultiBigRoomUI> const registerMultiBigRoomUI{"MultiBigRoomUI"};

}
