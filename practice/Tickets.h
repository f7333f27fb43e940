#pragma once
#include "practice/Client.h"

namespace practice {

// Tickets open a points table and bring the points to play with.
struct Ticket {
    eGameResult result{};
    std::int64_t points = 0;
};
Ticket FindTicket(const Account& account, const std::string& itemUId, int roomDataId, DateTime now);
void UseTicket(Client& client, const std::string& itemUId);

}
