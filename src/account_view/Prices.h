#pragma once
#include "data/tables/ShopBaseTable.h"
#include "engine/controls/Text.h"

// Prices in the game's own currencies, which tables name by the number of an eItemType.
namespace Brenvik::Dalmora {

// What the player has of it; none for anything that is no currency.
std::optional<std::int64_t> BalanceOf(int currency);
enum class PointDecimals { Hidden, Shown };
void ShowAmount(Text& text, int currency, std::int64_t amount, PointDecimals decimals = PointDecimals::Hidden);

// What is sold, for a sentence: "2,50,000 chips", or the name of a package.
std::string NameWithAmount(const Table::ShopBaseTableData& goods);

// Whether the player's balance is enough; tells the player if not.
bool CanPay(const Table::ShopBaseTableData& goods);

// For machines and boxes, which are paid in diamonds or QP; if it is chips, the servers see to it.
bool IsTooLow(int currency, std::int64_t price);
std::string BalanceTooLow(int currency); // tells it

}
