/*
 * Ties the mascot's visits to what happens in play: a condition with its count, the reward, the
 * way it is given and the mascot's action and text. Rows are listed without a filter by day or
 * condition.
 */
#pragma once
#include "data/Table.h"

// Not interchangeable with eTutorialBaseClearType: the two agree on 0 and 1, but 2 is
// TYPE_GAMEPLAY here and TYPE_ATTENDANCE there.
enum class eTutorialDururarClearType {
    TYPE_WIN = 0,
    TYPE_LOSE = 1,
    TYPE_GAMEPLAY = 2,
    TYPE_LACKCHIP = 3,
    TYPE_CUP = 4
};
enum class eTutorialRewardGiveType { TYPE_PROMPT = 0, TYPE_POST = 1 };

namespace Brenvik::Dalmora::Table {

struct TutorialDururarTableData {
    int Id = 0;
    int DayNumber = 0;
    eTutorialDururarClearType TutorialDururarClearType{};
    int ClearCount = 0;
    int RewardItemId = 0;
    std::int64_t RewardItemValue = 0;
    // Separate from DururarAction, which holds only what the mascot shows.
    eTutorialRewardGiveType RewardGiveType{};
    std::string DururarAction; // "Post": it holds a gift box; "Chip": it holds chips
    int DururarTextId = 0;

    void Columns(auto& column)
    {
        column("id", Id);
        column("dayNumber", DayNumber);
        column("tutorialDururarClearType", TutorialDururarClearType);
        column("clearCount", ClearCount);
        column("rewardItemId", RewardItemId);
        column("rewardItemValue", RewardItemValue);
        column("rewardGiveType", RewardGiveType);
        column("dururarAction", DururarAction);
        column("dururarTextId", DururarTextId);
    }
};

// The mascot's visits at the table.
class TutorialDururarTable final : public Table<TutorialDururarTable, TutorialDururarTableData> {
public:
    Rows GetDataList() const { return All(); }
};

}
