/*
 * Holds what each rank of a league earns: a fixed prize, a share of the points and perhaps an
 * item. One search by league and rank serves both prize methods, so they read the same row.
 */
#pragma once
#include "data/Table.h"
#include "protocol/records/Enumerations.h"

namespace Brenvik::Dalmora::Table {

struct LeagueRewardTableData {
    int Id = 0;
    int LeagueBaseId = 0;
    int LeagueRank = 0;
    // A fraction and not a percentage: 0.25 is a quarter, as GetTotalPrize multiplies by it
    // directly.
    double PrizePerValue = 0; // share of the group's prize points
    std::int64_t BasicRankPrize = 0;
    eItemType RewardItemType{};
    int RewardItemId = 0; // 0 for none
    std::int64_t RewardItemValue = 0;

    void Columns(auto& column)
    {
        column("id", Id);
        column("leagueBaseId", LeagueBaseId);
        column("leagueRank", LeagueRank);
        column("prizePerValue", PrizePerValue);
        column("basicRankPrize", BasicRankPrize);
        column("rewardItemType", RewardItemType);
        column("rewardItemId", RewardItemId);
        column("rewardItemValue", RewardItemValue);
    }
};

// The prize of each rank in each grade.
class LeagueRewardTable final : public Table<LeagueRewardTable, LeagueRewardTableData> {
public:
    Rows GetDataList(int leagueId) const { return Where(&LeagueRewardTableData::LeagueBaseId, leagueId); }
    const LeagueRewardTableData* Find(int leagueId, int rank) const;
    std::int64_t GetTotalPrize(int leagueId, int rank, std::int64_t prize) const; // 0 for a rank without a row
    // Also 0 for a rank without a row, so a caller that must tell this from a prize of 0 should
    // use Find.
    std::int64_t GetBasicPrize(int leagueId, int rank) const;
};

}
