#pragma once
#include "data/tables/ePlayQPType.h"
#include <cstdint>
#include <optional>
#include <vector>

namespace Brenvik::Dalmora {

// A stake level of a mode for points, whichever game it is of.
struct Channel {
    int id = 0, gameModeId = 0;
    std::int64_t minimum = 0, maximum = 0; // points to enter with; no limit above if the maximum is not over 0
    std::int64_t boot = 0;
    ePlayQPType points{};
    std::vector<int> tickets; // items that open it
    std::optional<std::int64_t> penaltyDeposit; // of a game that knows penalties; 0 where this level has none

    static std::optional<Channel> Find(int gameModeId, int gameDataId);
};

}
