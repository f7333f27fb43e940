#pragma once
#include <cstdint>

// What a table plays for.
enum class eGamePlayGoodsType : std::int32_t { TYPE_CHIP = 0, TYPE_QP = 1, TYPE_SQP = 2 };
