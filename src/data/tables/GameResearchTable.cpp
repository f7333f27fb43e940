/*
 * Finds the next survey question by skipping the ids already asked.
 */
#include "data/tables/GameResearchTable.h"

namespace Brenvik::Dalmora::Table {

const GameResearchTableData* GameResearchTable::GetData(eResearchType type, const std::vector<int>& askedIds) const
{
    // The type is tested first, so askedIds is searched only for rows of that type. With questions
    // 1, 2 and 3 of one type and 1 asked, the result is 2; once all are asked, it is null.
    return First([&](auto& row) { return row.ResearchType == type && std::ranges::count(askedIds, row.Id) == 0; });
}

}
