#pragma once
#include "data/tables/GameModeTable.h"
#include <string>

// What is counted of how the game is used: see engine/After.h.
namespace Brenvik::Dalmora {

struct AppEvent {
    std::string name;
};

// A hand begins in which the player takes part.
struct GamePlayed {
    eGameType game;
};

// The player's league is over.
struct LeagueRanked {
    eLeagueGradeType grade;
    int rank;
};

// The servers have confirmed a purchase, in a currency of three letters.
struct PaidInStore {
    std::string currency;
    double amount;
};

}
