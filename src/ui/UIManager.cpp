/*
 * Keeps the stack of open windows, builds windows from their layouts when first needed, and counts
 * the waits behind the loading overlay. Opening takes a window off the stack, and Put later lays
 * it on top with a higher order. Closing removes the top window or a given one, and may announce
 * what the shop and the lobby react to. The back key goes through Update to the top window, or to
 * the base window when the stack is empty.
 */
#include "ui/UIManager.h"
#include "engine/After.h"
#include "engine/device/Device.h"
#include "engine/input/Input.h"
#include "engine/Layout.h"
#include "ui/MessageBoxManager.h"
#include <ranges>

namespace Brenvik::Dalmora {

static Registered<UIManager> const registerUIManager{"UIManager"};

UIWindow& UIManager::GetUIWindow(eGameUI gameUI)
{
    // An entry can remain after its window has gone, so the reference is tested too; the window is
    // then built again and replaces the entry.
    if (auto const known = uiWindowList.find(gameUI); known != uiWindowList.end() && known->second)
        return *known->second;
    auto const name = NameOf(gameUI);
    auto layout = BuildLayout("ui/" + name);
    auto const window = layout->Get<UIWindow>();
    if (!window)
        throw std::runtime_error("no window: " + name);
    layout->name = name;
    Application::Current().Scene().Add(std::move(layout));
    uiWindowList[gameUI] = window;
    return *window;
}

UIWindow& UIManager::GetUIWindowWithOpen(eGameUI gameUI)
{
    auto& window = GetUIWindow(gameUI);
    TakeOff(window);
    return window;
}

// At once, or the end of its way out would clear what it is about to show.
void UIManager::TakeOff(UIWindow& window)
{
    if (std::erase(uIWindows, Ref<UIWindow>{&window}) > 0)
        window.HideWindow();
    window.FinishHiding();
}

// Two steps from window to window leave room for the bar with the balances.
static constexpr int barOrder = 2, firstWindowOrder = 7, orderStep = 2;

bool UIManager::HasWindow(eGameUI gameUI) { return HasLayout("ui/" + NameOf(gameUI)); }

void UIManager::OpenUI(eGameUI gameUI)
{
    if (HasWindow(gameUI))
        OpenUI(GetUIWindow(gameUI));
}

void UIManager::OpenUI(UIWindow& window)
{
    TakeOff(window);
    window.Open();
}

void UIManager::Put(UIWindow& window)
{
    TakeOff(window); // it may have been opened while it asked
    window.LetGo();
    // The first window gets 7 and the next one 9. A message box over that gets 9 + 2 + 1 = 12, and
    // a window after it 14.
    int const order = uIWindows.empty() ? firstWindowOrder : uIWindows.back()->Order() + orderStep;
    bool const isBox = dynamic_cast<MessageBoxUI*>(&window); // over a window that is on its way out, too
    window.Raise(order + isBox);
    uIWindows.emplace_back(&window);
    window.Show();
    Offer(window, eShopPopUpLocationConditionType::TYPE_AFTEROPEN);
}

void UIManager::CloseUI(bool check)
{
    // While something loads, or while the top window is held, the call changes nothing.
    if (isLoading())
        return;
    if (uIWindows.empty())
        return OpenBase();
    auto const window = uIWindows.back();
    if (window->IsHeld())
        return;
    // Off the stack before it hides, so that code run by the closing already sees the window below
    // as the top.
    uIWindows.pop_back();
    window->HideWindow();
    window->Lower();
    if (check)
        AfterClose(*window);
}

// Works at any depth of the stack and checks neither loading nor a hold. A window that is not on
// the stack is left alone, so a second call does no harm.
void UIManager::CloseUI(UIWindow& window, bool check)
{
    if (std::erase(uIWindows, Ref<UIWindow>{&window}) == 0)
        return;
    window.HideWindow();
    if (check)
        AfterClose(window);
}

void UIManager::OpenBase()
{
    if (baseUI)
        OpenUI(*baseUI);
    else
        OpenUI(eGameUI::Quit_UI);
}

void UIManager::AfterClose(UIWindow& window)
{
    Offer(window, eShopPopUpLocationConditionType::TYPE_AFTERCLOSE);
    StaysClosed();
}

void UIManager::StaysClosed()
{
    // An empty stack is not enough: at a table, under the screen saver or while all windows are
    // being closed, nothing is announced.
    if (uIWindows.empty() && !IsInGamePlaying() && !IsActiveSelf(eGameUI::ScreenSaver_UI) && !_isClosingAll)
        Announce(NoWindowLeft{});
}

void UIManager::Offer(const UIWindow& window, eShopPopUpLocationConditionType when) const
{
    auto const gameUI = WindowNamed(window.Object().name);
    // The shop's own offer window is left out, so that an offer does not lead to the next one.
    if (gameUI && gameUI != eGameUI::PopUpShop_UI && !_isClosingAll)
        Announce(WindowChanged{*gameUI, when});
}

void UIManager::AllCloseUI()
{
    // Holds back the announcements of Offer and StaysClosed while the loop runs.
    _isClosingAll = true;
    while (!uIWindows.empty()) { // a window that closes may open another one
        auto const window = uIWindows.back();
        uIWindows.pop_back();
        Application::Current().Guard(window.Get(), [&] {
            window->HideWindow();
            window->FinishHiding();
            window->Lower();
        });
    }
    _isClosingAll = false;
    // Boxes on their way out are no longer on the stack, so the manager has to end them itself.
    if (MessageBoxManager::HasInstance())
        MessageBoxManager::Instance().CloseAll();
}

bool UIManager::IsActiveSelf(eGameUI gameUI) const
{
    auto const known = uiWindowList.find(gameUI);
    return known != uiWindowList.end() && known->second && known->second->IsOnPanel();
}

Ref<UIWindow> UIManager::TopWindow() const { return uIWindows.empty() ? Ref<UIWindow>{} : uIWindows.back(); }

bool UIManager::IsInGamePlaying() const
{
    return IsActiveSelf(eGameUI::InGame_UI) || IsActiveSelf(eGameUI::IndianPoker_UI);
}

BaseGameSlot* UIManager::GetGameSlot(eGameCategory gameCategory)
{
    using enum eGameCategory;
    if (gameCategory != CATEGORY_TEENPATTI && gameCategory != CATEGORY_INDIANPOKER)
        return nullptr;
    auto const window = gameCategory == CATEGORY_TEENPATTI ? eGameUI::InGame_UI : eGameUI::IndianPoker_UI;
    // Asking for the slot builds the window if it is not there yet. A category without a window or
    // a layout gives null.
    return HasWindow(window) ? dynamic_cast<TableWindow&>(GetUIWindow(window)).MainGameSlot() : nullptr;
}

int UIManager::TopBarOrder() const
{
    // The bar goes just over the topmost window that uses it: with such a window at 7 and another
    // at 9, it gets 8 and stays below the second.
    for (auto& window : uIWindows | std::views::reverse)
        if (window->UsesTopBar())
            return window->Order() + 1;
    return barOrder;
}

int UIManager::StartLoading(const std::string& text)
{
    // Each wait has its own number, so several can run at once and end in any order.
    _waits[++_lastWait] = text;
    _loadingText->SetText(text);
    _loadingUI->Object().SetActive(true);
    return _lastWait;
}

void UIManager::StartLoadingImmediately(const std::string& text)
{
    StartLoading(text);
    _loadingUI->OnLoadingImmediately();
}

void UIManager::FinishLoading(int wait)
{
    // A number that has ended already, or was cleared with all the others, is ignored. That lets
    // an Overlay be lifted more than once.
    if (_waits.erase(wait) == 0)
        return;
    if (_waits.empty())
        _loadingUI->Object().SetActive(false);
    else
        _loadingText->SetText(_waits.rbegin()->second);
}

void UIManager::FinishLoading()
{
    _waits.clear();
    _loadingUI->Object().SetActive(false);
}

void UIManager::Update()
{
    bool const isPressed = Device::Instance().hasFocus && Input::Current().Pressed(Key::Back);
    // The key counts only after AddBackButton, with the app in focus and nothing loading.
    if (!isAddBack || isLoading() || !isPressed)
        return;
    if (uIWindows.empty())
        CloseUI(true);
    else if (!uIWindows.back()->IsHeld())
        uIWindows.back()->ClickCloseButton();
}

// The boxes outlive the scene, but not what they ask about.
void UIManager::OnDestroy()
{
    SceneSingleton::OnDestroy();
    if (MessageBoxManager::HasInstance())
        MessageBoxManager::Instance().CloseAll();
}

}
