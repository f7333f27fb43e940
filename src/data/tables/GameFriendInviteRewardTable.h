/*
 * Describes the friend invite rewards, each an item and its amount tied to an InviteCount, and
 * gives them all out without sorting by that count.
 */
#pragma once
#include "data/Table.h"

namespace Brenvik::Dalmora::Table {

struct GameFriendInviteRewardTableData {
    int Id = 0;
    std::string Name;
    int InviteCount = 0;
    int RewardItemId = 0;
    // Has 64 bits, unlike the other numbers of the row, so an amount can go beyond 2147483647.
    std::int64_t RewardItemValue = 0;

    void Columns(auto& column)
    {
        column("id", Id);
        column("name", Name);
        column("inviteCount", InviteCount);
        column("rewardItemId", RewardItemId);
        column("rewardItemValue", RewardItemValue);
    }
};

// The rewards for friends who joined.
class GameFriendInviteRewardTable final : public Table<GameFriendInviteRewardTable, GameFriendInviteRewardTableData> {
public:
    Rows dictList() const { return All(); }
};

}
