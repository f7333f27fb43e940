#pragma once
#include <cstdint>

namespace Brenvik::Dalmora {

// The chips that are not at a further table.
std::int64_t ChipsInMainSafe();
std::int64_t MinimumBuyIn();
inline bool HoldsMinimumBuyIn() { return ChipsInMainSafe() >= MinimumBuyIn(); }

}
