/*
 * Fills the tab of the player's own league group from the client state, without a request of its
 * own. OnPanel fills it on the first call after HidePanel, and later calls just show it and reset
 * the scrolling. Fill works out each member's prize once for the total and again for the rows.
 */
#include "progression/league/MyLeaguePanel.h"
#include "data/tables/LeagueBaseTable.h"
#include "data/tables/LeagueRewardTable.h"
#include "engine/Layout.h"
#include "net/AcUserInfo.h"
#include "ui/text/ConvertNumber.h"
#include "ui/UIManager.h"
#include "ui/widgets/ShowOnly.h"

namespace Brenvik::Dalmora {

static Registered<MyLeaguePanel> const registerMyLeaguePanel{"MyLeaguePanel"};

void MyLeaguePanel::Start()
{
    _leagueInfoButton->OnClick(this, [] { UIManager::Instance().OpenUI(eGameUI::LeagueInfo_UI); });
    _guideButton->OnClick(this, [] { UIManager::Instance().OpenUI(eGameUI::LeagueGuide_UI); });
}

void MyLeaguePanel::OnPanel()
{
    auto const& state = AcUserInfo::Instance();
    // The exchange comes first, so the flag is set even without a group, and the next try waits
    // for HidePanel.
    if (!std::exchange(IsInit, true) && state._leagueGroupInfo) {
        // The state holds the seconds left, but the countdown wants a moment, which is reckoned on
        // the server's clock.
        _remainTime->CountTo(AcUserInfo::ServerDateTime().AddSeconds(state._leagueCalcRestSecond));
        Fill(*state._leagueGroupInfo);
    }
    Object().SetActive(true);
    _scrollRect->SetNormalisedPosition({0, 1});
}

void MyLeaguePanel::Fill(const AcNetData_LeagueGroupInfo& group)
{
    ShowOnly(_leagueIcons, group._leagueGradeType);
    auto const league = Table::LeagueBaseTable::Instance().GetData(group._leagueGradeType);
    auto const prizeOf = [id = league ? league->Id : 0, points = group._prizePoint](
                             const AcNetData_LeagueUserInfo& member) {
        return Table::LeagueRewardTable::Instance().GetTotalPrize(id, member._rankNumber, points);
    };
    std::int64_t sum = 0;
    // These stand if the player is not among the members.
    _mySlot->Object().SetActive(false);
    _rank->SetText("-");
    for (auto& member : group._leagueUserList) {
        sum += prizeOf(member);
        if (member._userUId != AcUserInfo::User()._uId)
            continue;
        _mySlot->Object().SetActive(true);
        _mySlot->SetSlot(member, prizeOf(member));
        _rank->SetText(std::to_string(member._rankNumber));
    }
    _prizePoolValue->SetText(ConvertNumber::GetChipNumber(sum));
    auto const& members = group._leagueUserList;
    // The capture copies the member list and prizeOf, so the rows do not depend on the group that
    // was passed in.
    _members->Show(static_cast<int>(members.size()), [=](SceneObject& row, int index) {
        auto const& member = members[static_cast<std::size_t>(index)];
        row.Get<LeagueInfoSlot>()->SetSlot(member, prizeOf(member));
    });
}

}
