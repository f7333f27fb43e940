#pragma once
#include "protocol/records/RoomRecords.h"
#include <optional>

namespace practice {

// How a table plays, as the data tables and the maker of a private room say. Times are in seconds.
struct Rules {
    int roomDataId = 0;
    int gameModeId = 0;
    eGameCategory category = eGameCategory::CATEGORY_TEENPATTI;
    eGameType game = eGameType::TYPE_CLASSIC;
    bool isForPoints = false;
    std::int64_t minBalance = 0; // who has less does not get in
    std::int64_t maxBalance = 0; // nobody brings more; 0: no limit
    std::int64_t boot = 50;
    std::int64_t maxPot = 12'800;
    std::int64_t chaalLimit = 1'600; // from this stake on nobody raises
    std::int64_t dealerTip = 50;
    double emoticonPriceMultiple = 0;
    bool hasPotLimit = true;
    bool hasAllIn = true;
    int blindRounds = 4; // -1: no limit
    int turnSeconds = 15;
    int sideShowSeconds = 10;
    int allInSeconds = 10;
    int countdownSeconds = 3;
    int resultSeconds = 5;
    int missedTurns = 2; // so many in a row, and the player stands up

    // Indian Poker
    int handsADeck = 10;
    std::int64_t penalty = 0; // for packing
    std::int64_t penaltyDeposit = 0;

    int Seats() const { return category == eGameCategory::CATEGORY_INDIANPOKER ? 2 : 5; }
};

// The rules of a stake level; none if there is no such level.
std::optional<Rules> FindRules(int gameModeId, int roomDataId);

// All stake levels of a game mode, the lowest first.
std::vector<int> LevelsOf(int gameModeId);

// The same table at the highest stake level that a balance allows; as it is if it allows none.
Rules Raised(const Rules& rules, std::int64_t balance);

// The highest stake level of a game mode that a balance allows; 0 if it allows none.
int BestLevel(int gameModeId, std::int64_t balance);

// The highest that leaves a player something to play with tomorrow, or the lowest that can be paid; 0 if there is none.
int FittingLevel(int gameModeId, std::int64_t balance);

}
