#pragma once
#include "practice/Client.h"
#include "protocol/records/SocialRecords.h"

namespace practice {

// Puts something into an account's post box. Its kind says from whom it is and how long it stays; for an event or the
// system, the sender stands as its title, and the text below.
void SendPost(PracticeServer& server, Account& account, ePostSendType type, int itemDataId, std::int64_t count,
    const std::string& sender = {}, const std::string& text = {});

}
