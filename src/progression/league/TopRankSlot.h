#pragma once
#include "progression/league/RankingRow.h"
#include "protocol/records/LeagueRecords.h"

namespace Brenvik::Dalmora {

// An entry of the rankings by points and by chips: with the player's grade and, but for the three large ones on top,
// the ranks won or lost.
class TopRankSlot final : public RankingRow {
public:
    void SetSlot(const AcNetData_RankUserInfo& info);
    void SetSlot(const AcNetData_ChipRankUserInfo& info);

private:
    void Draw(const auto& info, std::int64_t value);
    void ShowChange(int won, Look look);

    Setting<bool> _isTop3{this, "isTop3"};
    FieldList<SceneObject> _leagueIcons{this, "_leagueIcons"}, _rankUp{this, "_rankUp"}, _rankDown{this, "_rankDown"};
    FieldList<Text> _rankUpValue{this, "_rankUpValue"}, _rankDownValue{this, "_rankDownValue"};
};

}
