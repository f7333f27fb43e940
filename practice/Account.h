#pragma once
#include "practice/Progress.h"
#include "protocol/records/RoomRecords.h"
#include "protocol/records/UserRecords.h"

namespace practice {

// A player as the servers know them.
struct Account {
    std::string loginToken; // of the last login
    std::string device; // from where it came
    AcNetData_UserInfo user;
    AcNetData_InventoryInfo inventory{};
    Progress progress{};
    Friends friends{};
    Ranks ranks{};
    Payments payments{};

    // What the file keeps, by name. A feature adds its record here; accounts that lack it get a new one. A new field of
    // a record goes to the end of its Fields, since stored records are read in that order.
    void Records(auto& record)
    {
        record("user", user);
        record("inventory", inventory);
        record("progress", progress);
        record("friends", friends);
        record("ranks", ranks);
        record("payments", payments);
        record("points at tables", user._quovaPointInfo_BuyIn);
    }
};

}
