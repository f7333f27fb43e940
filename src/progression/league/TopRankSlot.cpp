/*
 * Fills a ranking row from either kind of record: the value is passed beside the record because
 * its member differs, and the chosen look picks the objects to fill.
 */
#include "progression/league/TopRankSlot.h"
#include "engine/Layout.h"
#include "ui/widgets/ShowOnly.h"

namespace Brenvik::Dalmora {

static Registered<TopRankSlot> const registerTopRankSlot{"TopRankSlot"};

void TopRankSlot::Draw(const auto& info, std::int64_t value)
{
    Entry const entry{info._userUId, info._rankNumber, value, info._nickName, info._userId, info._pictureDataId};
    auto const look = _isTop3 ? First : Choose(entry);
    Fill(entry, look);
    ShowOnly(_leagueIcons[look].Children(), info._leagueGradeType);
    // A previous rank of 0 counts as no change. From 8 to 5 gives 3, shown as +3; from 5 to 8
    // gives -3, which brings its own sign.
    if (!_isTop3)
        ShowChange(info._prevRankNumber ? info._prevRankNumber - info._rankNumber : 0, look);
}

void TopRankSlot::SetSlot(const AcNetData_RankUserInfo& info) { Draw(info, info._point); }
void TopRankSlot::SetSlot(const AcNetData_ChipRankUserInfo& info) { Draw(info, info._totalChip); }

void TopRankSlot::ShowChange(int won, Look look)
{
    _rankUp[look].SetActive(won > 0);
    _rankDown[look].SetActive(won < 0);
    _rankUpValue[look].SetText("+" + std::to_string(won));
    _rankDownValue[look].SetText(std::to_string(won));
}

}
