/*
 * Checks the arithmetic behind the choice of a raise, with no game running. The tables are in
 * whole points and are multiplied by `one` at the call, so the expected figures stay readable.
 * RaiseRange is walked from its least amount up to the balance, DialRange is asked how far it
 * turns from the current amount.
 */
#include "indian_poker/DialRange.h"
#include "indian_poker/RaiseRange.h"
#include <gtest/gtest.h>

using namespace Brenvik::Dalmora;

// In points, each stored as a hundred.
static constexpr std::int64_t one = 100;

TEST(RaiseRange, GoesInStepsFromTheSmallestRaiseToTheBalance)
{
    // The way from call plus boot to the balance is cut into boots, rounded up: (71 - 11) / 7
    // gives 9 steps. Past a hundred steps the unit grows instead: (256 - 6) / 100 is 2.5 and
    // becomes 3.
    struct {
        std::int64_t balance, call, boot;
        int steps;
        std::int64_t unit, least;
    } const cases[] = {
        {1, 0, 2, 0, 2, 1}, // less than a boot
        {2, 0, 2, 0, 2, 2}, {3, 5, 2, 0, 2, 3}, // less than the call
        {5, 5, 2, 0, 2, 5}, {6, 5, 2, 0, 2, 6}, // the call, but no raise
        {7, 5, 2, 0, 2, 7}, {71, 4, 7, 9, 7, 11}, // 8 boots and 4 points more
        {206, 4, 2, 100, 2, 6}, // a hundred boots
        {256, 4, 2, 100, 3, 6}, // and more
        {3'000'000'000'017, 4, 7, 100, 30'000'000'001, 11}, // more digits than a float has
    };
    for (auto const& [balance, call, boot, steps, unit, least] : cases) {
        RaiseRange const range{balance * one, call * one, boot * one, one};
        EXPECT_EQ(range.steps, steps) << balance;
        EXPECT_EQ(range.unit, unit * one) << balance;
        EXPECT_EQ(range.At(0), least * one) << balance;
        EXPECT_EQ(range.At(range.steps), balance * one) << balance;
        for (int step = 0; step <= range.steps; ++step) {
            auto const amount = range.At(step);
            EXPECT_EQ(amount % one, 0) << balance;
            // Amounts are compared, not step numbers, so two steps of the same amount would pass.
            EXPECT_EQ(range.At(range.StepOf(amount)), amount) << balance;
        }
    }
}

TEST(DialRange, TurnsAtMostTenStepsEachWayAndNeverTooFar)
{
    // A boot of 50 gives steps of 5, but a boot of 5 gives whole points, not halves. With 35
    // chosen out of 38, three steps up are left.
    struct {
        std::int64_t balance, current, least, boot;
        int down, up;
        double step;
    } const cases[] = {
        {1000, 500, 20, 10, 10, 10, 1},
        {38, 35, 20, 10, 10, 3, 1},
        {1000, 24, 20, 10, 4, 10, 1},
        {27, 24, 20, 10, 4, 3, 1},
        {20, 20, 20, 10, 0, 0, 1},
        {1000, 500, 100, 50, 10, 10, 5},
        {100, 50, 10, 5, 4, 4, 1}, // a small boot goes by points
        {100, 10, 10, 5, 0, 7, 1},
        {100, 100, 10, 5, 7, 0, 1},
        {100, 50, 10, 1, 0, 0, 0},
    };
    for (auto const& [balance, current, least, boot, down, up, step] : cases) {
        auto const dial = DialRange::For({balance * one, current * one, least * one, boot * one}, one);
        EXPECT_EQ(dial.down, down) << current << " of " << balance;
        EXPECT_EQ(dial.up, up) << current << " of " << balance;
        EXPECT_EQ(dial.step, step * one) << current << " of " << balance;
    }
}
