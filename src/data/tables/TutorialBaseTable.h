/*
 * Lays out the day tutorial as rows: on which day, what has to happen how often, which item it
 * earns and how the mascot acts and speaks. The table only lists the steps; progress is not kept
 * here.
 */
#pragma once
#include "data/Table.h"

enum class eTutorialBaseClearType { TYPE_WIN = 0, TYPE_LOSE = 1, TYPE_ATTENDANCE = 2, TYPE_GAMEENTER = 3 };

namespace Brenvik::Dalmora::Table {

struct TutorialBaseTableData {
    int Id = 0;
    int DayNumber = 0;
    eTutorialBaseClearType TutorialBaseClearType{};
    // Goes with TutorialBaseClearType: TYPE_WIN with 3 asks for three wins.
    int ClearCount = 0;
    int RewardItemId = 0;
    std::int64_t RewardItemValue = 0;
    std::string DururarAction; // "None": the reward is claimed at once; "Gacha": the mascot hands it over
    int DururarTextId = 0;

    void Columns(auto& column)
    {
        column("id", Id);
        column("dayNumber", DayNumber);
        column("tutorialBaseClearType", TutorialBaseClearType);
        column("clearCount", ClearCount);
        column("rewardItemId", RewardItemId);
        column("rewardItemValue", RewardItemValue);
        column("dururarAction", DururarAction);
        column("dururarTextId", DururarTextId);
    }
};

// The steps of the day tutorial.
class TutorialBaseTable final : public Table<TutorialBaseTable, TutorialBaseTableData> {
public:
    // Includes every day, so a caller after one day has to compare DayNumber.
    Rows GetDataList() const { return All(); }
};

}
