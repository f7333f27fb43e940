#include "table/BetRules.h"
#include <algorithm>

namespace Brenvik::Dalmora {

bool IsUnderWay(eRoundState round)
{
    using enum eRoundState;
    constexpr eRoundState pauses[] = {
        STATE_NONE, STATE_READY, STATE_SHOWDOWN, STATE_GAMERESULT, STATE_GAMEEND, STATE_END};
    return !std::ranges::count(pauses, round);
}

// Before the first bet, the boot says what is at stake.
static std::int64_t StakeOf(const AcNetData_RoomInfo& room, const Table::GameRoomTableData& stakes)
{
    return room._stakeChip ? room._stakeChip : 2 * stakes.BootChip;
}

bool CanRaise(const AcNetData_RoomInfo& room, const Table::GameRoomTableData& stakes)
{
    return StakeOf(room, stakes) < stakes.ChaalChipLimit;
}

// A blind player pays half of the stake.
std::int64_t PriceOfBet(const AcNetData_RoomInfo& room, const Table::GameRoomTableData& stakes,
    const AcNetData_RoomSlotInfo& seat, bool isRaise)
{
    auto const stake = StakeOf(room, stakes);
    auto const price = seat._cardSee ? stake : stake / 2;
    return isRaise && CanRaise(room, stakes) ? 2 * price : price;
}

}
