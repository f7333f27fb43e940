#include "account_view/Prices.h"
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

void ShowAmount(Text& text, int currency, std::int64_t amount)
{
    text.SetText(currency == static_cast<int>(TYPE_QUOVAPOINT)
            ? ConvertNumber::GetQPNumber(amount, static_cast<int>(text.fontSize), false)
            : ConvertNumber::GetChipNumber(amount));
}

static int TooFew(int currency)
{
    return currency == static_cast<int>(TYPE_DIAMOND) ? 110113 : currency == static_cast<int>(TYPE_CHIP) ? 110010 : 110067;
}

bool CanPay(const Table::ShopBaseTableData& goods)
{
    auto const balance = BalanceOf(goods.NeedGoodsItemValue);
    if (!balance || *balance >= goods.NeedGoodsValue)
        return true;
    TellPlayer(TooFew(goods.NeedGoodsItemValue));
    return false;
}

}
