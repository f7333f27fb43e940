#pragma once
#include "practice/tables/Tables.h"

namespace practice {

// Counts a hand for the accounts that have played it, once the table tells its result.
void CountPlayedHand(PracticeServer& server, const Tables::Room& room, const Notice& notice);

}
