#pragma once
#include "protocol/records/Enumerations.h"
#include "ui/text/eGamePlayGoodsType.h"
#include <cstdint>
#include <string>

// How amounts are written: Indian digit groups, and lakh (L), crore (Cr) and lakh crore (LCr) for large ones. Chips are
// whole numbers. Points, QP and SQP, are stored as whole numbers too, whose last digits are decimals.
namespace ConvertNumber {

// With `dot`, points below ten lakh show their decimals in a smaller type than `fontSize`, the size of their text; with
// 0 in the same type, for texts that read no sizes.
std::string GetChipNumber(std::int64_t value);
std::string GetQPNumber(std::int64_t value, int fontSize, bool dot);
std::string GetSQPNumber(std::int64_t value, int fontSize, bool dot);
std::string GetBalanceNumber(eGamePlayGoodsType type, std::int64_t value, int fontSize, bool dot);
std::string GetItemNumber(eItemType type, std::int64_t value, int fontSize, bool dot); // all but QP are whole numbers
// A QP amount with only those decimals that QP have and SQP have not.
std::string GetQPNumberSQP(std::int64_t value, int fontSize);

// From stored to whole points and back.
std::int64_t GetQPViewIntiger(std::int64_t value);
std::int64_t GetSQPViewIntiger(std::int64_t value);
std::int64_t GetRevertQP(std::int64_t points);
std::int64_t GetRevertSQP(std::int64_t points);

// A stored amount without its decimals; chips have none.
std::int64_t GetQPIntiger(std::int64_t value);
std::int64_t GetSQPIntiger(std::int64_t value);
std::int64_t GetBalaceIntiger(eGamePlayGoodsType type, std::int64_t value);

}
