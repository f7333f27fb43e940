#pragma once
#include "protocol/records/ItemRecords.h"
#include "protocol/records/SocialRecords.h"

namespace practice {

// A prize of a machine of chance that waits for its claim.
struct Prize : Record<Prize> {
    std::int64_t uId = 0;
    std::int32_t itemDataId = 0;
    std::int64_t count = 0;

    void Fields(auto& wire) { wire(uId, itemDataId, count); }
};

// What an account has reached, received and still has to come.
struct Progress : Record<Progress> {
    std::int64_t lastNumber = 0; // of what the account has been given a number for
    std::vector<std::shared_ptr<AcNetData_PostInfo>> posts;
    std::vector<std::shared_ptr<AcNetData_MissionInfo>> missions; // also those that have made way for another
    std::vector<std::int32_t> sharedMissions;
    std::vector<std::int32_t> tutorialReached, tutorialClaimed, visitsReached, visitsClaimed;
    std::int32_t hands = 0, wins = 0, losses = 0; // since the account began
    std::vector<std::shared_ptr<AcNetData_BuffInfo>> buffs;
    std::vector<AcNetData_UserLimitProductInfo> purchases;
    std::map<std::uint8_t, std::int64_t> lastDeposits; // by safe
    std::vector<Prize> prizes;
    std::int64_t leaguePoints = 0; // of the week that began on this Monday
    std::int64_t leagueWeek = 0;
    std::string walletSecret; // what the wallet's password is checked against

    void Fields(auto& wire)
    {
        wire(lastNumber, posts, missions, sharedMissions, tutorialReached, tutorialClaimed, visitsReached,
            visitsClaimed, hands, wins, losses, buffs, purchases, lastDeposits, prizes, leaguePoints, leagueWeek,
            walletSecret);
    }
};

// Where the account stood when it last looked.
struct Ranks : Record<Ranks> {
    std::int32_t byPoints = 0, byChips = 0;

    void Fields(auto& wire) { wire(byPoints, byChips); }
};

// What an account has opened at a store. It stays once its goods are given, for a receipt can come again.
struct Payment : Record<Payment> {
    std::string id;
    std::int32_t shopDataId = 0;
    std::int64_t targetUserUId = 0; // a friend, or 0
    bool isGiven = false;

    void Fields(auto& wire) { wire(id, shopDataId, targetUserUId, isGiven); }
};

struct Payments : Record<Payments> {
    std::vector<Payment> all;

    void Fields(auto& wire) { wire(all); }
};

struct Friends : Record<Friends> {
    std::vector<std::shared_ptr<AcNetData_FriendInfo>> friends;
    std::vector<std::shared_ptr<AcNetData_FriendRequestInfo>> requests; // that the account has received
    AcNetData_UserFriendInviteInfo invitation;

    void Fields(auto& wire) { wire(friends, requests, invitation); }
};

}
