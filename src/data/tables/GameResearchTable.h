/*
 * Describes the survey questions, each with three answer ids and a reward in chips and in an item.
 * GetData by type passes over the ids it is given and keeps no record of them, so the caller has
 * to remember what was asked. Without a second argument it gives the same question again at each
 * call while the rows stay the same.
 */
#pragma once
#include "data/Table.h"
#include "protocol/records/UserRecords.h"

namespace Brenvik::Dalmora::Table {

struct GameResearchTableData {
    int Id = 0;
    eResearchType ResearchType{};
    int QuestionId = 0;
    int AnswerId1 = 0;
    int AnswerId2 = 0;
    int AnswerId3 = 0;
    // Has 64 bits, while the item's amount below is an int.
    std::int64_t RewardChipValue = 0;
    int RewardItemId = 0;
    int RewardItemValue = 0;

    void Columns(auto& column)
    {
        column("id", Id);
        column("researchType", ResearchType);
        column("questionId", QuestionId);
        column("answerId1", AnswerId1);
        column("answerId2", AnswerId2);
        column("answerId3", AnswerId3);
        column("rewardChipValue", RewardChipValue);
        column("rewardItemId", RewardItemId);
        column("rewardItemValue", RewardItemValue);
    }
};

// Survey questions with a reward.
class GameResearchTable final : public Table<GameResearchTable, GameResearchTableData> {
public:
    using Table::GetData;
    // The first question of a type that was not asked yet.
    const GameResearchTableData* GetData(eResearchType type, const std::vector<int>& askedIds = {}) const;
};

}
