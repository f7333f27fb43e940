/*
 * Divides the way from the smallest raise to the whole balance into slider steps, and converts
 * between a step and its amount.
 */
#include "indian_poker/RaiseRange.h"
#include <algorithm>

namespace Brenvik::Dalmora {

static std::int64_t DividedUp(std::int64_t value, std::int64_t by) { return value / by + (value % by > 0 ? 1 : 0); }

// A step is a boot, or a hundredth of the way where there are more boots than that.
RaiseRange::RaiseRange(std::int64_t itsBalance, std::int64_t itsCall, std::int64_t itsBoot, std::int64_t whole)
    : balance(itsBalance)
    , call(itsCall)
    , boot(std::max<std::int64_t>(1, itsBoot))
    , unit(boot)
{
    constexpr int most = 100;
    auto const way = balance - Least();
    if (way / boot > most) {
        // Rounded up twice: a way of 25050 with whole points of 10 gives 251, then 260. Steps 97
        // to 100 would pass the balance, so At cuts them to it.
        unit = DividedUp(DividedUp(way, most), whole) * whole;
        steps = most;
    } else
        steps = static_cast<int>(DividedUp(way, boot));
}

std::int64_t RaiseRange::Least() const { return std::min(balance, call + boot); }

std::int64_t RaiseRange::At(int step) const
{
    return step >= steps ? balance : std::min(balance, Least() + step * unit);
}

int RaiseRange::StepOf(std::int64_t amount) const
{
    return amount >= balance ? steps : static_cast<int>(std::clamp<std::int64_t>((amount - Least()) / unit, 0, steps));
}

}
