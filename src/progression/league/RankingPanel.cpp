/*
 * Shows a ranking, with the first places in fixed slots and everybody else in a list. OnPanel has
 * the derived panel Ask for its data, and a usable answer calls that panel's ShowRanking. This
 * takes the rows and the player's own standing from the client state and passes them to the shared
 * template, which fills the slots. IsInit holds back further requests until HidePanel.
 */
#include "progression/league/RankingPanel.h"
#include "engine/Layout.h"
#include "net/AcUserInfo.h"
#include "net/RankRequests.h"
#include "ui/UnderOverlay.h"

using enum eGameResult;

namespace Brenvik::Dalmora {

void RankingPanel::OnPanel()
{
    auto const show = [this] {
        Object().SetActive(true);
        _scrollRect->SetNormalisedPosition({0, 1});
    };
    if (IsInit)
        return show();
    // The panel appears only with the answer. After any other refusal IsInit stays false, so the
    // next OnPanel asks again.
    Ask(UnderOverlay{this, [this, show](eGameResult result) {
                         // While the leagues are settled, the standings come all the same.
                         if (result != RESULT_OK && result != RESULT_RANKNOTREFRESH
                             && result != RESULT_LEAGUECALCULATION)
                             return;
                         IsInit = true;
                         ShowRanking();
                         show();
                     }});
}

// The body stands in this source file, so the panels that use it must be defined here too. The own
// row comes by value because it is completed below.
template <class Row>
void RankingPanel::ShowRanking(const std::vector<Row>& rows, Row own)
{
    _noRank->SetActive(rows.empty());
    for (auto& slot : _top3Slots)
        slot->Object().SetActive(false);
    std::vector<Row> others;
    // The slot follows from the rank, not from the place in the list: rank 2 goes to index 1. Rank
    // 0 gives -1 and lands among the others.
    for (auto& row : rows)
        if (auto const place = row._rankNumber - 1; place >= 0 && place < std::ssize(_top3Slots)) {
            auto& slot = _top3Slots[static_cast<std::size_t>(place)];
            slot.Object().SetActive(true);
            slot.SetSlot(row);
        } else
            others.push_back(row);
    // Counted before the list is moved into the callback, which leaves the local one without its
    // rows.
    auto const count = static_cast<int>(others.size());
    _ranks->Show(count, [others = std::move(others)](SceneObject& row, int index) {
        row.Get<TopRankSlot>()->SetSlot(others[static_cast<std::size_t>(index)]);
    });

    auto const& user = AcUserInfo::User();
    // The derived panels set just the ranks and the value, so who the player is comes from the
    // account data.
    own._userUId = user._uId;
    own._userId = user._userId;
    own._nickName = user._nickName;
    own._pictureDataId = user._pictureDataId;
    own._leagueGradeType = user._leagueGradeType;
    _mySlot->SetSlot(own);
}

namespace {
class TopRankPanel final : public RankingPanel {
    void Ask(ResultCallback callback) override { SendPacket_req_rankUserList(callback); }
    void ShowRanking() override
    {
        auto const& state = AcUserInfo::Instance();
        auto const& own = state._myRankUserInfo;
        AcNetData_RankUserInfo row;
        row._rankNumber = own._rankNumber;
        row._prevRankNumber = own._prevRankNumber;
        row._point = own._point;
        // The qualifier is needed because the override without parameters hides the template of
        // the same name.
        RankingPanel::ShowRanking(state._rankUserList, row);
    }
};

class ChipRankPanel final : public RankingPanel {
    void Ask(ResultCallback callback) override { SendPacket_req_chipRankUserList(callback); }
    void ShowRanking() override
    {
        auto const& state = AcUserInfo::Instance();
        auto const& own = state._myChipRankUserInfo;
        AcNetData_ChipRankUserInfo row;
        row._rankNumber = own._rankNumber;
        row._prevRankNumber = own._prevRankNumber;
        row._totalChip = own._totalChip;
        RankingPanel::ShowRanking(state._chipRankUserList, row);
    }
};
}
static Registered<TopRankPanel> const registerTopRankPanel{"TopRankPanel"};
static Registered<ChipRankPanel> const registerChipRankPanel{"ChipRankPanel"};

}
