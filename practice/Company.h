#pragma once
#include "practice/Client.h"

namespace practice {

// What friends do together: they call one another to private tables and send gifts. People of the server's own come
// when they are called, and now and then it is they who begin.

void CallToTable(PracticeServer& server, const Account& from, std::int64_t userUid, std::int64_t roomIndex);
int CallFriends(PracticeServer& server, std::int64_t person); // all who play to one table, and says how many
void ReceiveGift(PracticeServer& server, Account& account, std::int64_t person);
void CountInvited(PracticeServer& server, Account& inviter); // somebody has come through this account
void KeepCompany(PracticeServer& server); // from now on, for all who are logged in

}
