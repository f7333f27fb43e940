/*
 * Shows what the ranks of one grade earn and lets the player leaf through the grades. Take, with
 * the grade asked for, and Turn, from the arrow buttons, both end in Fill. It remembers the grade
 * in currentType, sets heading, icon and dots, and passes the league on to FillRanks. There the
 * rows and the dividing lines share one order of siblings, so each must be put last at the moment
 * its turn comes.
 */
#include "data/ResourcesManager.h"
#include "data/tables/ItemBaseTable.h"
#include "data/tables/LeagueBaseTable.h"
#include "data/tables/LeagueRewardTable.h"
#include "engine/controls/Image.h"
#include "engine/controls/ScrollView.h"
#include "engine/controls/Toggle.h"
#include "engine/Layout.h"
#include "foundation/Format.h"
#include "progression/league/Grades.h"
#include "progression/league/OpenLeagueReward.h"
#include "progression/RewardText.h"
#include "ui/text/ConvertNumber.h"
#include "ui/text/LocalizationText.h"
#include "ui/UIManager.h"
#include "ui/widgets/CopyList.h"
#include "ui/widgets/ShowOnly.h"

namespace Brenvik::Dalmora {

namespace {
// What one rank earns.
class LeagueRewardSlot final : public Component {
public:
    void SetSlot(const Table::LeagueRewardTableData& data)
    {
        // The number of marks sets the limit. With three marks, rank 2 shows the mark at index 1,
        // and rank 4 shows its number instead.
        bool const isTop = data.LeagueRank <= std::ssize(_top3Ranks);
        _top3->SetActive(isTop);
        _base->SetActive(!isTop);
        ShowOnly(_top3Ranks, data.LeagueRank - 1);
        _baseRank->SetText(std::to_string(data.LeagueRank));
        _prizePool->SetText(Orvo::Format("{0:0%}", data.PrizePerValue));
        _basicPool->SetText(ConvertNumber::GetChipNumber(data.BasicRankPrize));
        auto const item = Table::ItemBaseTable::Instance().GetData(data.RewardItemId);
        _item->SetActive(item != nullptr);
        // The item's parts are hidden by now, so its old icon and count can stay as they are.
        if (!item)
            return;
        _itemIcon->sprite = ResourcesManager::Instance().GetSprite(item->ItemIcon());
        _itemCount->SetText(RewardText(*item, data.RewardItemValue));
    }

private:
    Field<SceneObject> _top3{this, "_top3"}, _base{this, "_base"}, _item{this, "_item"};
    FieldList<SceneObject> _top3Ranks{this, "_top3Ranks"};
    Field<Text> _prizePool{this, "_prizePool"}, _basicPool{this, "_basicPool"}, _baseRank{this, "_baseRank"},
        _itemCount{this, "_itemCount"};
    Field<Image> _itemIcon{this, "_itemIcon"};
};
Registered<LeagueRewardSlot> const registerLeagueRewardSlot{"LeagueRewardSlot"};

// The rewards of a grade, with lines where its group is parted: who moves up, stays, or moves down.
class LeagueRewardUI final : public UIWindow, public Opens<OpenLeagueReward> {
public:
    void Start() override
    {
        UIWindow::Start();
        _leftButton->OnClick(this, [this] { Turn(-1); });
        _rightButton->OnClick(this, [this] { Turn(1); });
        // The dot at a place stands for the grade of the same number, which Fill relies on too.
        // Dots of grades out of use are hidden, just as Turn passes over those grades.
        for (int grade = 0; grade < std::ssize(_dotToggles); ++grade)
            _dotToggles[static_cast<std::size_t>(grade)].Object().SetActive(IsUsed(grade));
    }

    void Take(const OpenLeagueReward& data) override { Fill(static_cast<int>(data.grade)); }

private:
    static const Table::LeagueBaseTableData* LeagueOf(int grade)
    {
        return Table::LeagueBaseTable::Instance().GetData(static_cast<eLeagueGradeType>(grade));
    }
    static bool IsUsed(int grade)
    {
        auto const league = LeagueOf(grade);
        return league && league->LeagueUse;
    }

    // To the next grade in use, each tried once.
    void Turn(int way)
    {
        for (int step = 1; step <= GradeCount; ++step) {
            // GradeCount * step keeps the left side of % from going negative. With six grades,
            // going left from 0 gives (0 - 1 + 6) % 6 = 5. The last step comes back to currentType
            // itself, so a single grade in use is filled again, and with none in use nothing
            // changes.
            int const grade = (currentType + way * step + GradeCount * step) % GradeCount;
            if (IsUsed(grade))
                return Fill(grade);
        }
    }

    void Fill(int grade)
    {
        auto const league = LeagueOf(grade);
        // Left before anything is touched, so a grade without a record keeps the former page and
        // currentType in step.
        if (!league)
            return;
        currentType = grade;
        _leagueTitle->SetIndex(league->LeagueNameId);
        _totalPrizePoolValue->SetText(ConvertNumber::GetChipNumber(league->LeagueBasePrizeChip));
        ShowOnly(_leagueIcon, grade);
        for (int dot = 0; dot < std::ssize(_dotToggles); ++dot)
            _dotToggles[static_cast<std::size_t>(dot)].SetIsOn(dot == grade);
        FillRanks(*league);
        _scrollRect->SetNormalisedPosition({0, 1});
    }

    void FillRanks(const Table::LeagueBaseTableData& league)
    {
        // The lines are shared by all grades, and a grade may lack a border, so the lines of the
        // last page must go first.
        for (auto line : {&_promotionLine, &_safeLine, &_remotionLine})
            (*line)->SetActive(false);
        // With 20 places and 5 of them moving down this is 15, so the border comes after row 15.
        // With none moving down it is 20.
        int const last = league.LeagueLimitNumber - league.GradeDownValue; // that does not move down
        auto const rewards = Table::LeagueRewardTable::Instance().GetDataList(league.Id);
        // The callback holds league and rewards by reference, so it must not be kept beyond this
        // call.
        _ranks.Show(*_slot, rewards, [&](LeagueRewardSlot& slot, auto& reward) {
            slot.SetSlot(*reward);
            // Rows from an earlier page may stand anywhere among the lines. Moving each to the end
            // as it is filled restores the order of the list.
            slot.Object().SetAsLastSibling();
            // No line is drawn below the last row, where nothing is left to divide.
            bool const isEnd = reward == rewards.back();
            // The rank must match exactly, so a border shows only if the list has a reward for
            // that very rank.
            if (reward->LeagueRank == league.GradeUpValue && !isEnd)
                Draw({&_promotionLine, &_safeLine});
            if (reward->LeagueRank == last && !isEnd)
                Draw({&_safeLine, &_remotionLine});
        });
    }

    static void Draw(std::initializer_list<const Field<SceneObject>*> lines)
    {
        for (auto line : lines) {
            (*line)->SetAsLastSibling();
            (*line)->SetActive(true);
        }
    }

    Field<LocalizationText> _leagueTitle{this, "_leagueTitle"};
    Field<Text> _totalPrizePoolValue{this, "_totalPrizePoolValue"};
    FieldList<SceneObject> _leagueIcon{this, "_leagueIcon"};
    Field<ScrollView> _scrollRect{this, "_scrollRect"};
    Field<LeagueRewardSlot> _slot{this, "_slot"};
    Field<SceneObject> _promotionLine{this, "_promotionLine"}, _safeLine{this, "_safeLine"},
        _remotionLine{this, "_remotionLine"};
    Field<Button> _leftButton{this, "_leftButton"}, _rightButton{this, "_rightButton"};
    FieldList<Toggle> _dotToggles{this, "_dotToggles"};
    CopyList<LeagueRewardSlot> _ranks;
    // The grade on the page, from which Turn starts.
    int currentType = 0;
};
}
static Registered<LeagueRewardUI> const registerLeagueRewardUI{"LeagueRewardUI"};

}
