/*
 * Each case begins at fold 10, show 11 and most 40, calls one setter and compares all three limits
 * afterwards. The expected rows keep fold <= show <= most within 1 to 70: the limit just set
 * holds, and neighbours that are in its way move.
 */
#include "multi_table/HandLimits.h"
#include "support/Content.h"
#include "support/EngineTest.h"

using namespace Brenvik::Dalmora;

using HandLimitsTest = EngineTest;

// There are 70 hands, from 1 to 70.
TEST_F(HandLimitsTest, GiveWayToTheOneThatIsMoved)
{
    LoadContent({});
    constexpr HandLimits start{10, 11, 40};
    struct {
        const char* what;
        void (HandLimits::*set)(int);
        int hand;
        // Setting fold to 50 pushes show to 51 and most to 52; at 69 both stop at 70.
        HandLimits after;
    } const cases[] = {
        {"packs with more", &HandLimits::SetFold, 20, {20, 21, 40}},
        {"packs with more than the last limit", &HandLimits::SetFold, 50, {50, 51, 52}},
        {"packs with everything", &HandLimits::SetFold, 70, {70, 70, 70}},
        {"packs with all but the best", &HandLimits::SetFold, 69, {69, 70, 70}},
        {"shows with more", &HandLimits::SetShow, 30, {29, 30, 40}},
        {"shows up to the last limit", &HandLimits::SetShow, 40, {39, 40, 41}},
        {"shows with everything", &HandLimits::SetShow, 70, {69, 70, 70}},
        {"shows with the weakest only", &HandLimits::SetShow, 1, {1, 1, 40}},
        {"a higher last limit", &HandLimits::SetMost, 60, {10, 11, 60}},
        {"a last limit below the show", &HandLimits::SetMost, 5, {3, 4, 5}},
        {"the lowest last limit", &HandLimits::SetMost, 1, {1, 1, 1}},
        {"one above it", &HandLimits::SetMost, 2, {1, 1, 2}},
    };
    for (auto& [what, set, hand, after] : cases) {
        // Each case gets a fresh copy, so no row depends on the one before it.
        auto limits = start;
        (limits.*set)(hand);
        EXPECT_EQ(limits, after) << what << ": " << limits.fold << ' ' << limits.show << ' ' << limits.most;
    }
}
