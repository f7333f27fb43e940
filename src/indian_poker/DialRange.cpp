#include "indian_poker/DialRange.h"
#include <algorithm>

namespace Brenvik::Dalmora {

// Where a tenth of the boot is less than a point, the dial turns by points, for less than a boot.
static DialRange ByPoints(const DialRange::Amounts& amounts, std::int64_t whole)
{
    int const boot = static_cast<int>(amounts.boot / whole);
    if (boot < 2)
        return {};
    if (amounts.current >= amounts.balance)
        return {2 * boot - 3, 0, whole};
    if (amounts.current <= amounts.least)
        return {0, 2 * boot - 3, whole};
    return {boot - 1, boot - 1, whole};
}

DialRange DialRange::For(const Amounts& amounts, std::int64_t whole)
{
    if (amounts.boot < 10 * whole)
        return ByPoints(amounts, whole);
    auto const step = amounts.boot / 10 / whole * whole;
    auto const steps = [step](
                           std::int64_t way) { return static_cast<int>(std::clamp<std::int64_t>(way / step, 0, 10)); };
    return {steps(amounts.current - amounts.least), steps(amounts.balance - amounts.current), step};
}

}
