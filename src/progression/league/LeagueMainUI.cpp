#include "engine/controls/Toggle.h"
#include "engine/Layout.h"
#include "progression/league/MyLeaguePanel.h"
#include "progression/league/RankingPanel.h"
#include "ui/UIWindow.h"

namespace Brenvik::Dalmora {

namespace {
// The player's league group, and the rankings of everybody by points and by chips.
class LeagueMainUI final : public UIWindow {
public:
    void Start() override
    {
        UIWindow::Start();
        Leads(*_myLeagueToggle, *_myLeaguePanel);
        Leads(*_cupRankToggle, *_topRankPanel);
        Leads(*_chipToggle, *_chipRankPanel);
    }

    void Refresh() override
    {
        _myLeaguePanel->HidePanel(); // a new group may have come
        _myLeaguePanel->OnPanel();
    }

private:
    // Each opening begins with the first tab, and asks for the rankings anew.
    void Hide() override
    {
        _myLeagueToggle->SetIsOn(true);
        _topRankPanel->HidePanel();
        _chipRankPanel->HidePanel();
    }

    template <class Panel>
    void Leads(Toggle& toggle, Panel& panel)
    {
        toggle.OnChange(this, [panel = Ref<Panel>{&panel}](bool on) {
            if (on)
                panel->OnPanel();
            else
                panel->Object().SetActive(false);
        });
    }

    Field<Toggle> _myLeagueToggle{this, "_myLeagueToggle"}, _cupRankToggle{this, "_cupRankToggle"},
        _chipToggle{this, "_chipToggle"};
    Field<MyLeaguePanel> _myLeaguePanel{this, "_myLeaguePanel"};
    Field<RankingPanel> _topRankPanel{this, "_topRankPanel"}, _chipRankPanel{this, "_chipRankPanel"};
};
}
static Registered<LeagueMainUI> const registerLeagueMainUI{"LeagueMainUI"};

}
