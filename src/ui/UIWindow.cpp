#include "ui/UIWindow.h"
#include "engine/After.h"
#include "engine/controls/Canvas.h"
#include "ui/UIManager.h"
#include <utility>

namespace Brenvik::Dalmora {

static constexpr float seconds = 0.2f;

void UIWindow::Start()
{
    for (auto button : {&_closeButton, &_backButton})
        if (*button)
            (*button)->OnClick(this, [this] { ClickCloseButton(); });
}

void UIWindow::Show()
{
    FinishHiding();
    if (!std::exchange(isInitialize, true))
        Initialize();
    Refresh();
    if (_useTopValue)
        Announce(TopBarWanted{true});
    if (_back)
        _back->colour = {0, 0, 0, 0};
    float const start = _isPopUp ? 0.8f : 1;
    if (_panel)
        _panel->scale = {start, start, start};
    Move(Way::In, _isPopUp ? Tween::Scale(_panel, 1, seconds).Ease(Easing::OutBack) : Tween::Sequence());
    if (!_isPopUp)
        Obstruct(false); // it stands at once
    Object().SetActive(true);
}

void UIWindow::HideWindow()
{
    if (_backButton)
        _backButton->SetInteractable(false);
    if (_useTopValue)
        Announce(TopBarWanted{false});
    Move(Way::Out, _isPopUp ? Tween::Scale(_panel, 0.8f, seconds).Ease(Easing::InBack) : Tween::Sequence());
    if (!_isPopUp)
        FinishHiding(); // at once
}

void UIWindow::Open() { UIManager::Instance().Put(*this); }

void UIWindow::ClickCloseButton() { UIManager::Instance().CloseUI(true); }

void UIWindow::FinishHiding()
{
    if (_way == Way::Out)
        _movement.Kill();
}

void UIWindow::Move(Way way, Tween panel)
{
    _way = way;
    _isLeaving = way == Way::Out;
    int const count = ++_movements;
    _movement.Kill(); // it hands over where it stands
    Obstruct(true);
    // The window takes part, so that it arrives even if its panel does not exist any more.
    auto const movement = Tween::Sequence().Append(Tween::Delay(this, 0)).Join(panel);
    if (_back)
        movement.Join(_back->FadeTo(way == Way::In ? 0.67f : 0, seconds));
    _movement = movement.Finally(this, [this, count] {
        if (count == _movements)
            Arrive();
    });
}

void UIWindow::Arrive()
{
    if (_way == Way::Out)
        return Disappear();
    Obstruct(false);
    if (_back && _backButton)
        _backButton->SetInteractable(true);
}

static Canvas& CanvasOf(const UIWindow& window)
{
    auto const canvas = window.Object().Get<Canvas>();
    return canvas ? *canvas : window.Object().Add<Canvas>();
}

int UIWindow::Order() const { return CanvasOf(*this).order; }

void UIWindow::Raise(int order)
{
    if (!_orderAtRest)
        _orderAtRest = Order();
    CanvasOf(*this).order = order;
}

void UIWindow::Lower()
{
    if (_orderAtRest && !_isLeaving)
        CanvasOf(*this).order = *std::exchange(_orderAtRest, {});
}

void UIWindow::Disappear()
{
    Hide();
    if (_way == Way::In)
        return; // Hide has opened it again
    Obstruct(false);
    Object().SetActive(false);
    _isLeaving = false;
    Lower();
}

void UIWindow::Obstruct(bool on)
{
    if (!_obstruct && on) {
        _obstruct = &Object().AddChild("_obstruct");
        _obstruct->ReadAttribute("anchor", "fill");
        _obstruct->Add<Blocker>();
    }
    if (!_obstruct)
        return;
    _obstruct->SetAsLastSibling();
    _obstruct->SetActive(on);
}

}
