#pragma once
#include "engine/controls/RowList.h"
#include "engine/controls/ScrollView.h"
#include "progression/league/LeagueCountdown.h"
#include "progression/league/LeagueInfoSlot.h"

namespace Brenvik::Dalmora {

// The tab with the player's own league group. It shows what the client state holds when the window opens.
class MyLeaguePanel final : public Component {
public:
    void Start() override;
    void OnPanel();
    void HidePanel() { IsInit = false; }

private:
    void Fill(const AcNetData_LeagueGroupInfo& group);

    Field<ScrollView> _scrollRect{this, "_scrollRect"};
    Field<RowList> _members{this, "_members"};
    Field<LeagueCountdown> _remainTime{this, "_remainTime"};
    Field<Text> _prizePoolValue{this, "_prizePoolValue"}, _rank{this, "_rank"};
    Field<Button> _leagueInfoButton{this, "_leagueInfoButton"}, _guideButton{this, "_guideButton"};
    FieldList<SceneObject> _leagueIcons{this, "_leagueIcons"};
    Field<LeagueInfoSlot> _mySlot{this, "_mySlot"};
    bool IsInit = false;
};

}
