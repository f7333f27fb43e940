/*
 * Works out what a rank earns from the one row that matches both league and rank.
 */
#include "data/tables/LeagueRewardTable.h"

namespace Brenvik::Dalmora::Table {

const LeagueRewardTableData* LeagueRewardTable::Find(int leagueId, int rank) const
{
    return First([=](auto& row) { return row.LeagueBaseId == leagueId && row.LeagueRank == rank; });
}

std::int64_t LeagueRewardTable::GetTotalPrize(int leagueId, int rank, std::int64_t prize) const
{
    auto const row = Find(leagueId, rank);
    if (!row)
        return 0;
    // The share is cut to whole chips before the fixed part is added: with 100 fixed, a share of
    // 0.25 and 1001 points, 250.25 becomes 250 and the total is 350.
    return row->BasicRankPrize + static_cast<std::int64_t>(row->PrizePerValue * static_cast<double>(prize));
}

std::int64_t LeagueRewardTable::GetBasicPrize(int leagueId, int rank) const
{
    auto const row = Find(leagueId, rank);
    return row ? row->BasicRankPrize : 0;
}

}
