/*
 * Answers questions about goods from the shop's table, the player's purchase counts and the
 * country data. Nothing is kept between calls, so each one sees the present state.
 */
#include "shop/Goods.h"
#include "account_view/InAppPurchaserManager.h"
#include "net/AcUserInfo.h"
#include "ui/TellPlayer.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

using Table::ShopBaseTableData;

const ShopBaseTableData* FindGoods(int goodsId) { return Table::ShopBaseTable::Instance().GetData(goodsId); }

std::optional<AcNetData_UserLimitProductInfo> PurchasesOf(const ShopBaseTableData& goods)
{
    auto const purchases = AcUserInfo::Instance().UserLimitProduckInfoList();
    auto const found = std::ranges::find(purchases, goods.Id, &AcNetData_UserLimitProductInfo::_shopDataId);
    // The record is copied out, because the list it was found in is local.
    return found == purchases.end() ? std::nullopt : std::optional{*found};
}

bool IsSoldOut(const ShopBaseTableData& goods)
{
    auto const purchases = PurchasesOf(goods);
    // Goods without a limit or without a purchase record never count as sold out. With a limit of
    // 3, a count of 2 leaves them on sale and 3 ends it.
    return goods.LimitProductType != eLimitProductType::TYPE_NONE && purchases
        && purchases->_count >= goods.LimitProductValue;
}

bool IsOffered(const ShopBaseTableData& goods, bool withWebStore)
{
    auto const& country = InAppPurchaserManager::shopCountryData();
    // Group 0 fits every country. Goods for which no group fits are not offered.
    auto const isFor = [&](int group) { return group == 0 || group == country.CountryGroupNumber; };
    if (!goods.DisplayOnOff || std::ranges::none_of(goods.ShopCountryGroupNumber, isFor))
        return false;
    if (goods.NeedGoodsType == eNeedGoodsType::TYPE_CASH)
        return InAppPurchaserManager::GetProduct(goods);
    // Web store goods need both the caller's consent and a country that uses that store; other
    // prices pass.
    return goods.NeedGoodsType != eNeedGoodsType::TYPE_CODASHOP || (withWebStore && country.UseCodaShop);
}

void TellBought(const ShopBaseTableData& goods, Callback<> closed)
{
    int const sentence = goods.ProvideType == eProvideType::TYPE_POST ? 110114 : 110027;
    if (!closed)
        return TellPlayer(sentence);
    TellPlayer(sentence, &UIManager::Instance(), closed);
}

}
