#pragma once
#include "practice/Account.h"
#include "practice/tables/Table.h"
#include "protocol/records/AccountRecords.h"

namespace practice {

// What others see of an account: at a table and in its profile.
AcNetData_UserSimpleInfo Shown(const Account& account);
AcNetData_UserProfileInfo ProfileOf(const Account& account);
AcNetData_UserProfileInfo ProfileOf(const Player& opponent);

}
