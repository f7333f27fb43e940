#pragma once
#include "practice/tables/Move.h"

namespace practice {

// How somebody plays, each from 0 to 1.
struct Manner {
    double courage = 0.5; // goes on with weaker hands
    double bluff = 0.1; // bets as if the hand were strong
    double curiosity = 0.4; // looks at the cards early
};
Manner PickManner(Random& random);

// The next move of a seat whose turn it is, or that is asked for an answer. It rests on nothing but what the seat sees.
Move Decide(const AcNetData_RoomInfo& room, int seat, const Rules& rules, const Manner& manner, Random& random);

}
