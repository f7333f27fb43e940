/*
 * Finds an easing function by its enum value in a table built at compile time, one instance of
 * Eased for each number.
 */
#include "foundation_ext/easing/EasingFunctions.h"
#include "foundation/Errors.h"
#include <array>
#include <utility>

namespace Orvo {

template <int... Curve>
static constexpr std::array<EasingFunctionDelegate, sizeof...(Curve)> AllOf(std::integer_sequence<int, Curve...>)
{
    return {EasingFunctions::Eased<static_cast<Easing>(Curve)>...};
}

EasingFunctionDelegate EasingFunctionsExtentions::GetFunction(EasingFunctionType type)
{
    // The size hangs on BounceInOut being last: its number is 30, so the table has 31 entries, 0
    // to 30.
    static constexpr auto all =
        AllOf(std::make_integer_sequence<int, static_cast<int>(EasingFunctionType::BounceInOut) + 1>{});
    auto const index = static_cast<std::size_t>(type); // a negative one becomes too large
    if (index >= all.size())
        throw ArgumentError("잘못된 EasingFunctionType값입니다.", "type");
    return all[index];
}

}
