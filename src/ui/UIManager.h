#pragma once
#include "foundation/SceneSingleton.h"
#include "protocol/records/RoomRecords.h"
#include "ui/LoadingUI.h"
#include "ui/UIWindow.h"
#include "ui/WindowHooks.h"
#include <map>

namespace Brenvik::Dalmora {

class BaseGameSlot;

// A table window, which holds the main table of its game family.
struct TableWindow {
    virtual ~TableWindow() = default;
    virtual BaseGameSlot* MainGameSlot() = 0;
};

// The windows of a scene and the stack of the open ones. It makes a window when it is first asked for and keeps it:
//     UIManager::Instance().GetUIWindowWithOpen<ProfileUI>(eGameUI::Profile_UI).Init(userUid);
class UIManager final : public Orvo::SceneSingleton<UIManager> {
public:
    bool IsGlobal() const override { return false; }

    // For a caller that only reads or drives the window, and for one that is about to open it.
    UIWindow& GetUIWindow(eGameUI gameUI);
    UIWindow& GetUIWindowWithOpen(eGameUI gameUI);
    template <class T>
    T& GetUIWindow(eGameUI gameUI)
    {
        return dynamic_cast<T&>(GetUIWindow(gameUI));
    }
    template <class T>
    T& GetUIWindowWithOpen(eGameUI gameUI)
    {
        return dynamic_cast<T&>(GetUIWindowWithOpen(gameUI));
    }

    void OpenUI(UIWindow& window);
    void OpenUI(eGameUI gameUI) { OpenUI(GetUIWindow(gameUI)); }
    // Closes the top window. With none open it opens the base window or asks whether to quit: never call it to be safe.
    // `check` lets pop-ups follow; leave it out when going straight on to something else.
    void CloseUI(bool check);
    void AllCloseUI(); // boxes too; no pop-ups follow

    int UICount() const { return static_cast<int>(uIWindows.size()); }
    bool IsActiveSelf(eGameUI gameUI) const;
    bool IsInGamePlaying() const; // a table window is open
    BaseGameSlot* GetGameSlot(eGameCategory gameCategory); // none for other games than the two families
    int TopBarOrder() const; // where the bar with the balances lies in the picture

    void SetBaseUI(Ref<UIWindow> window) { baseUI = window; } // what the back key opens when no window is open
    void AddBackButton() { isAddBack = true; } // from now on the back key acts on the top window

    // The overlay over a request. One call lifts it, however many have raised it.
    void StartLoading(const std::string& text);
    void StartLoadingImmediately(const std::string& text);
    void FinishLoading();
    bool isLoading = false; // nothing closes. Windows set it too, while a step of theirs must not be left.

    void Update() override;
    void OnDestroy() override;

private:
    void OpenBase();
    void AfterClose(UIWindow& window);
    void Offer(const UIWindow& window, eShopPopUpLocationConditionType when) const;

    Field<LoadingUI> _loadingUI{this, "_loadingUI"};
    Field<Text> _loadingText{this, "_loadingText"};
    std::vector<Ref<UIWindow>> uIWindows; // the open ones; the last lies on top
    std::map<eGameUI, Ref<UIWindow>> uiWindowList;
    Ref<UIWindow> baseUI;
    bool isAddBack = false;
    bool _isClosingAll = false;
};

}
