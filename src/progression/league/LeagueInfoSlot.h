#pragma once
#include "progression/league/RankingRow.h"
#include "protocol/records/LeagueRecords.h"

namespace Brenvik::Dalmora {

// A member of the player's league group, with the prize that the present rank would bring.
class LeagueInfoSlot final : public RankingRow {
public:
    void SetSlot(const AcNetData_LeagueUserInfo& info, std::int64_t prize);

private:
    FieldList<Text> _prizePool{this, "_prizePool"};
};

}
