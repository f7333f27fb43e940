#pragma once
#include "engine/controls/RowList.h"
#include "engine/controls/ScrollView.h"
#include "net/RequestPeer.h"
#include "progression/league/TopRankSlot.h"

namespace Brenvik::Dalmora {

// A tab of the league window with everybody in one order. It asks for its list once each time that the window is open.
class RankingPanel : public Component {
public:
    void OnPanel();
    void HidePanel() { IsInit = false; }

protected:
    virtual void Ask(ResultCallback callback) = 0;
    virtual void ShowRanking() = 0; // what the client state has
    template <class Row>
    void ShowRanking(const std::vector<Row>& rows, Row own);

private:
    Field<ScrollView> _scrollRect{this, "_scrollRect"};
    Field<RowList> _ranks{this, "_ranks"}; // from the fourth on
    FieldList<TopRankSlot> _top3Slots{this, "_top3Slots"};
    Field<TopRankSlot> _mySlot{this, "_mySlot"};
    Field<SceneObject> _noRank{this, "_noRank"};
    bool IsInit = false;
};

}
