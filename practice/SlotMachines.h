#pragma once
#include "practice/tables/Cards.h"

namespace practice {

// Nine symbols, row by row, and what each of the five pay lines has won: 0 for nothing.
struct Spin {
    std::vector<int> symbols, rewards;
};
Spin SpinReels(Random& random);
int TimesBet(int rewardDataId); // for one line, whose stake is a fifth of the bet
bool IsJackPot(int rewardDataId);

struct Win {
    std::vector<int> symbols;
    int itemDataId = 0;
    std::int64_t count = 0;
};
Win DrawAttendance(Random& random, int daysInARow);
Win TurnWheel(Random& random, int group, bool isFever);

}
