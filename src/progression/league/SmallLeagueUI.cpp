/*
 * Turns a stack of ranking panels into a row and back. The order list drives both states: its last
 * entry is the panel that shows when folded, and a press moves that panel to the front of the
 * list. Show spreads the panels along x and HideWindow slides them back, both through one tween
 * that the next move kills. Fold sets the resting state without a tween.
 */
#include "engine/Layout.h"
#include "progression/league/SmallRankPanel.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

namespace {
// The rankings beside the lobby's games. Folded, the last panel shows, and a press brings the next. Spread over the
// games they all show, as a window that the player closes.
class SmallLeagueUI final : public UIWindow {
public:
    void Start() override
    {
        UIWindow::Start();
        // Fold reads the last entry, so the order has to be filled first.
        _order.assign(_panels.begin(), _panels.end());
        _panelTapButton->OnClick(this, [this] { ShowNext(); });
        _wideButton->OnClick(this, [this] { UIManager::Instance().OpenUI(*this); });
        Fold();
    }

    bool IsOnPanel() const override { return _isWide; }

    void Show() override
    {
        _isWide = true;
        ShowButtons();
        _back->Object().SetActive(true);
        _back->SetAlpha(0);
        _movement.Kill();
        _movement = Tween::Sequence().Append(_back->FadeTo(0.67f, 0.4f));
        // The front panel goes farthest and the last keeps its folded place: with three panels the
        // places are 1218, 808 and 398.
        float place = folded + step * static_cast<float>(_order.size() - 1);
        for (auto& panel : _order) {
            panel->Object().SetActive(true);
            panel->SetLightBar(panel == _order.front());
            _movement.Join(Tween::PositionX(&panel->Object(), place, 0.2f).Ease(Easing::InExpo));
            place -= step;
        }
        _movement.Then(this, [this] { _closeEffect->SetActive(true); });
    }

    void HideWindow() override
    {
        _isWide = false;
        _closeEffect->SetActive(false);
        _movement.Kill();
        _movement = Tween::Sequence().Append(_back->FadeTo(0, 0.2f));
        for (auto& panel : _order)
            if (panel != _order.back())
                _movement.Join(Tween::PositionX(&panel->Object(), 0, 0.2f).Ease(Easing::InExpo));
        // Show may have run in the meantime, and folding then would hide the panels it has just
        // spread.
        _movement.Finally(this, [this] {
            if (!_isWide)
                Fold();
        });
    }

private:
    static constexpr float folded = 398, step = 410; // where the right edge of a panel stands

    void ShowNext()
    {
        // The panel on view goes beneath the others in the scene and to the front of the list, so
        // that both orders agree: A, B, C becomes C, A, B, and B shows.
        _order.back()->Object().SetSiblingIndex(0);
        std::ranges::rotate(_order, std::prev(_order.end()));
        Fold();
    }

    void Fold()
    {
        for (auto& panel : _order) {
            bool const isShown = panel == _order.back();
            panel->SetLightBar(isShown);
            panel->Object().position.x = isShown ? folded : 0;
            panel->Object().SetActive(isShown);
        }
        _back->Object().SetActive(false);
        ShowButtons();
    }

    void ShowButtons()
    {
        _wideButton->Object().SetActive(!_isWide);
        _panelTapButton->Object().SetActive(!_isWide);
    }

    FieldList<SmallRankPanel> _panels{this, "_panels"};
    Field<Button> _panelTapButton{this, "_panelTapButton"}, _wideButton{this, "_wideButton"};
    Field<SceneObject> _closeEffect{this, "_closeEffect"};
    std::vector<Ref<SmallRankPanel>> _order; // as they lie over each other
    Tween _movement;
    bool _isWide = false;
};
}
static Registered<SmallLeagueUI> const registerSmallLeagueUI{"SmallLeagueUI"};

}
