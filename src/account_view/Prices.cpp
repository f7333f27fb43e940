/*
 * Works out what a price in the player's own currencies means: how much the player has, how an
 * amount reads and whether it is enough. Tables give a currency as a plain number, which is cast
 * to eItemType here. BalanceOf reads the user's balances, and CanPay and IsTooLow both build on
 * it; a number that is no currency has no balance, and both checks let it pass.
 */
#include "account_view/Prices.h"
#include "data/tables/ItemBaseTable.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "foundation/Format.h"
#include "net/AcUserInfo.h"
#include "ui/TellPlayer.h"
#include "ui/text/ConvertNumber.h"

namespace Brenvik::Dalmora {

using enum eItemType;

std::optional<std::int64_t> BalanceOf(int currency)
{
    switch (static_cast<eItemType>(currency)) {
    case TYPE_CHIP:
        return AcUserInfo::User().Chip();
    case TYPE_DIAMOND:
        return AcUserInfo::User().Diamond();
    case TYPE_QUOVAPOINT:
        return AcUserInfo::User().QuovaPoint();
    default:
        return std::nullopt;
    }
}

void ShowAmount(Text& text, int currency, std::int64_t amount, PointDecimals decimals)
{
    text.SetText(ConvertNumber::GetItemNumber(
        static_cast<eItemType>(currency), amount, static_cast<int>(text.fontSize), decimals == PointDecimals::Shown));
}

std::string NameWithAmount(const Table::ShopBaseTableData& goods)
{
    auto const item = Table::ItemBaseTable::Instance().GetData(goods.RewardItemId);
    auto const amount = goods.RewardItemValue;
    // Without a row for the reward's item, the type is the enum's zero value instead of a read
    // through null.
    switch (item ? item->ItemType : eItemType{}) {
    case TYPE_CHIP:
        return Orvo::Format(Table::Sentence(22820), ConvertNumber::GetChipNumber(amount));
    case TYPE_DIAMOND:
        return Orvo::Format(Table::Sentence(22821), ConvertNumber::GetChipNumber(amount));
    case TYPE_QUOVAPOINT:
        return Orvo::Format(Table::Sentence(22822), ConvertNumber::GetQPNumber(amount, 0, false));
    default:
        // An amount of 1 leaves the bare name, 3 adds " × 3".
        return Table::Sentence(goods.ShopGoodsNameId) + (amount > 1 ? " × " + std::to_string(amount) : "");
    }
}

static int TooFew(int currency)
{
    return currency == static_cast<int>(TYPE_DIAMOND) ? 110113
        : currency == static_cast<int>(TYPE_CHIP)     ? 110010
                                                      : 110067;
}

bool CanPay(const Table::ShopBaseTableData& goods)
{
    // NeedGoodsItemValue holds the currency and NeedGoodsValue the price: a balance of 500 pays
    // for 500.
    auto const balance = BalanceOf(goods.NeedGoodsItemValue);
    if (!balance || *balance >= goods.NeedGoodsValue)
        return true;
    TellPlayer(TooFew(goods.NeedGoodsItemValue));
    return false;
}

bool IsTooLow(int currency, std::int64_t price)
{
    // Without a balance, value_or turns this into price < price, which is false.
    return currency != static_cast<int>(TYPE_CHIP) && BalanceOf(currency).value_or(price) < price;
}

std::string BalanceTooLow(int currency)
{
    return Orvo::Format(
        Table::Sentence(110025), Table::Sentence(currency == static_cast<int>(TYPE_DIAMOND) ? 22823 : 700003));
}

}
