#pragma once
#include "social/friends/FriendLooks.h"

namespace Brenvik::Dalmora {

// The player and all friends, whoever has most chips first.
std::vector<FriendInfo> FriendRanking();

}
