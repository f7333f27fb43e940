/*
 * Describes the advert rewards, gives them out by level and keeps the highest level in maxLevel,
 * which Derive sets from the rows.
 */
#pragma once
#include "data/Table.h"

namespace Brenvik::Dalmora::Table {

struct GameAdRewardTableData {
    int Id = 0;
    int AdLevel = 0;
    int RewardItemId = 0;
    int RewardValue = 0; // always below 2147483648
    int RewardLevel = 0;
    int RewardDescId = 0;
    std::string RewardIcon;

    // The visitor gets each column's name with a reference to the member itself, so it can write
    // the member as well as read it.
    void Columns(auto& column)
    {
        column("id", Id);
        column("adLevel", AdLevel);
        column("rewardItemId", RewardItemId);
        column("rewardValue", RewardValue);
        column("rewardLevel", RewardLevel);
        column("rewardDescId", RewardDescId);
        column("rewardIcon", RewardIcon);
    }
};

// The rewards of one day of videos, level by level.
class GameAdRewardTable final : public Table<GameAdRewardTable, GameAdRewardTableData> {
public:
    // Stays 0 until Derive has run.
    int maxLevel = 0;

    Rows GetDataList() const { return Ordered(All(), &GameAdRewardTableData::AdLevel); }

private:
    void Derive() override;
};

}
