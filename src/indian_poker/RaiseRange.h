#pragma once
#include <cstdint>

namespace Brenvik::Dalmora {

// What the own seat can put in at one turn, in stored points. A slider goes through it in steps; its last one is always
// the whole balance.
struct RaiseRange {
    RaiseRange() = default;
    // `whole`: one point. Only whole ones can be bet.
    RaiseRange(std::int64_t balance, std::int64_t call, std::int64_t boot, std::int64_t whole);

    std::int64_t Least() const; // the smallest raise, or all there is
    std::int64_t At(int step) const;
    int StepOf(std::int64_t amount) const; // the last one that is not above it

    bool CanRaise() const { return balance >= call; }
    bool HasChoice() const { return steps > 0; } // otherwise only the balance is left

    std::int64_t balance = 0, call = 0, boot = 1, unit = 1;
    int steps = 0;
};

}
