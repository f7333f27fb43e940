#pragma once
#include "practice/Client.h"

namespace practice {

// Starts a boost, or has one of its kind go on for longer, as its row says.
eGameResult StartBoost(Client& client, int buffDataId);

// The rate by which bets of a game mode bring more points: of several boosts the one that ends last, as tables show it.
float BoostOf(const Account& account, DateTime now, int gameModeId, eRoomOpenType openType);

// As many of an item's as can begin at once, or go on one after the other. Says how many items are left: all, if they
// bring no boost.
std::int64_t StartBoosts(Client& client, int itemDataId, std::int64_t count);

}
