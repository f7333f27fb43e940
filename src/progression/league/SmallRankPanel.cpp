/*
 * Keeps a small ranking up to date while it is enabled. OnEnable asks at once and then on a timer;
 * the answer reaches Draw, which compares a refresh counter with the one it drew last and rebuilds
 * the rows and the player's own row if they differ. One template does this for points and for
 * chips, with the request and the members to read supplied by two plain structs.
 */
#include "progression/league/SmallRankPanel.h"
#include "data/tables/GameConfigTable.h"
#include "engine/Layout.h"
#include "net/AcUserInfo.h"
#include "net/RankRequests.h"
#include <cmath>

namespace Brenvik::Dalmora {

void SmallRankPanel::OnEnable()
{
    auto const seconds = Table::GameConfigTable::Instance().GetConfigValue(eConfigType::TYPE_LEAGUERANKREFRESHSECOND);
    RefreshSlot();
    // At least a second lies between two requests, even if the table gives 0 or less.
    disposalbles.Every(std::max(1.f, seconds), [this] { RefreshSlot(); });
}

// The own row makes way while the list flies by.
void SmallRankPanel::Update() { _mySlot->Object().SetActive(std::abs(_scrollRect->Velocity().y) < 2); }

void SmallRankPanel::ShowPlaces(std::vector<Place> places)
{
    // Counted before the call, since the lambda takes the vector over and arguments have no fixed
    // order of evaluation.
    auto const count = static_cast<int>(places.size());
    _places->Show(count, [places = std::move(places)](SceneObject& row, int index) {
        auto const& place = places[static_cast<std::size_t>(index)];
        row.Get<SmallLeagueSlot>()->SetSlot(place.rank, place.name, place.points, place.userUid);
    });
}

namespace {
// The client keeps one list, which the league window and the screensaver refresh too. So what counts is whether that
// list is the one that was drawn.
template <class Ranking>
class SmallListPanel final : public SmallRankPanel {
    void RefreshSlot() override
    {
        // The result is not looked at: after a failure the counter decides as well, and an
        // unchanged one leaves the rows as they are.
        Ranking::Ask({this, [this](eGameResult) { Draw(); }});
    }

    void Draw()
    {
        auto& state = AcUserInfo::Instance();
        // Stores the new counter and compares the old one: with 3 drawn and 4 in the state it
        // draws and keeps 4, and the next answer with 4 returns here.
        if (std::exchange(_drawn, state.*Ranking::index) == state.*Ranking::index)
            return;
        std::vector<Place> places;
        for (auto& row : state.*Ranking::list)
            places.push_back({row._rankNumber, row._nickName, row.*Ranking::value, row._userUId});
        ShowPlaces(std::move(places));
        auto const& own = state.*Ranking::own;
        _mySlot->SetSlot(own._rankNumber, own.*Ranking::ownValue);
    }

    int _drawn = 0;
};

struct ByPoints {
    static constexpr auto Ask = SendPacket_req_rankUserList;
    static constexpr auto index = &AcUserInfo::_cupRankRefreshIndex;
    static constexpr auto list = &AcUserInfo::_rankUserList;
    static constexpr auto own = &AcUserInfo::_myRankUserInfo;
    static constexpr auto value = &AcNetData_RankUserInfo::_point;
    static constexpr auto ownValue = &AcNetData_SimpleRankUserInfo::_point;
};
struct ByChips {
    static constexpr auto Ask = SendPacket_req_chipRankUserList;
    static constexpr auto index = &AcUserInfo::_chipRankRefreshIndex;
    static constexpr auto list = &AcUserInfo::_chipRankUserList;
    static constexpr auto own = &AcUserInfo::_myChipRankUserInfo;
    static constexpr auto value = &AcNetData_ChipRankUserInfo::_totalChip;
    static constexpr auto ownValue = &AcNetData_SimpleChipRankUserInfo::_totalChip;
};
}
static Registered<SmallListPanel<ByPoints>> const registerSmallTopPanel{"SmallTopPanel"};
static Registered<SmallListPanel<ByChips>> const registerSmallChipPanel{"SmallChipPanel"};

}
