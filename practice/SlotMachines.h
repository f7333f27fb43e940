#pragma once
#include "practice/tables/Cards.h"

namespace practice {

void CheckMachines(); // at the server's start: throws if there is nothing to draw from

// Nine symbols, row by row, and what each of the five pay lines has won: 0 for nothing.
struct Spin {
    std::vector<int> symbols, rewards;
};
using Symbols = std::vector<int>; // the symbols that come, where they do not come by chance
Spin SpinReels(Random& random, Symbols draw = {});
int TimesBet(int rewardDataId); // for one line, whose stake is a fifth of the bet
bool IsJackPot(int rewardDataId);

struct Win {
    std::vector<int> symbols;
    int itemDataId = 0;
    std::int64_t count = 0;
};
Win DrawAttendance(Random& random, int daysInARow, const Symbols& draw = {});
Win TurnWheel(Random& random, int group, bool isFever, const Symbols& draw = {});

class PracticeServer;
struct Account;
void PayPrizes(PracticeServer& server, Account& account); // that nobody has claimed

}
