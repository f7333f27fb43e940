/*
 * Describes the league grades and finds them either by row id or by grade.
 */
#pragma once
#include "data/Table.h"
#include "protocol/records/Enumerations.h"

namespace Brenvik::Dalmora::Table {

struct LeagueBaseTableData {
    int Id = 0;
    int LeagueNameId = 0;
    eLeagueGradeType LeagueGradeType{};
    std::int64_t LeagueBasePrizeChip = 0;
    int LeagueLimitNumber = 0; // players in one group
    // In a full group of 30 with 5 here and 5 in GradeDownValue, ranks 1 to 5 move up and ranks 26
    // to 30 move down.
    int GradeUpValue = 0; // so many first ranks move up
    int GradeDownValue = 0; // so many last ranks move down
    std::string LeagueIcon;
    bool LeagueUse = false;

    void Columns(auto& column)
    {
        column("id", Id);
        column("leagueNameId", LeagueNameId);
        column("leagueGradeType", LeagueGradeType);
        column("leagueBasePrizeChip", LeagueBasePrizeChip);
        column("leagueLimitNumber", LeagueLimitNumber);
        column("gradeUpValue", GradeUpValue);
        column("gradeDownValue", GradeDownValue);
        column("leagueIcon", LeagueIcon);
        column("leagueUse", LeagueUse);
    }
};

// The league grades.
class LeagueBaseTable final : public Table<LeagueBaseTable, LeagueBaseTableData> {
public:
    using Table::GetData;
    // The using line above is needed because this overload would otherwise hide the base's search
    // by id. Null if no row has the grade; LeagueUse is not looked at, so the caller has to check
    // it.
    const LeagueBaseTableData* GetData(eLeagueGradeType type) const
    {
        return First(&LeagueBaseTableData::LeagueGradeType, type);
    }
};

}
