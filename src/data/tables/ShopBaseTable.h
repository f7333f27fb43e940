#pragma once
#include "data/Table.h"
#include "data/tables/eShopType.h"

// When the goods arrive: at once, through the post box, or put to use at once.
enum class eProvideType { TYPE_PROMPT = 0, TYPE_POST = 1, TYPE_USE = 2 };
enum class eLimitProductType { TYPE_NONE = 0, TYPE_ONE = 1, TYPE_DAY = 2, TYPE_WEEK = 3, TYPE_MONTH = 4 };
// What becomes of goods that were bought as often as allowed.
enum class eLimitProductSortOutDisplayType { TYPE_SOLDOUT = 0, TYPE_EXCEPTLIST = 1 };

namespace Brenvik::Dalmora::Table {

struct ShopBaseTableData {
    int Id = 0;
    std::string Name; // for designers
    eShopType ShopType{};
    bool DisplayOnOff = false;
    int ShopSortOrder = 0;
    eNeedGoodsType NeedGoodsType{};
    float SaleRate = 0;
    int UsDollerSent = 0;
    int IndiaRupee = 0;
    int NeedGoodsItemValue = 0; // the eItemType of the paying currency
    std::int64_t NeedGoodsValue = 0;
    int NeedGoodsItemStringId = 0;
    int RewardItemId = 0;
    std::int64_t RewardItemValue = 0;
    float BonusRate = 0;
    std::string NeedGoodsIcon;
    std::string ProductIcon;
    eProvideType ProvideType{};
    eLimitProductType LimitProductType{};
    int LimitProductValue = 0; // purchases allowed in the period
    eLimitProductSortOutDisplayType LimitProductSortOutDisplayType{};
    std::vector<int> ShopCountryGroupNumber; // 0 for every country
    int BuyLimitTime = 0; // seconds, 0 if not timed
    bool ShopGoodsType = false; // a package, with a window of its own
    bool FriendGiftOnOff = false;
    int ShopCategoryId = 0;
    int ShopGoodsNameId = 0;
    bool UseCodaShop = false;
    std::string UseCodaShopUrl; // {0} is the country's code, {1} the player's id

    void Columns(auto& column)
    {
        column("id", Id);
        column("name", Name);
        column("shopType", ShopType);
        column("displayOnOff", DisplayOnOff);
        column("shopSortOrder", ShopSortOrder);
        column("needGoodsType", NeedGoodsType);
        column("saleRate", SaleRate);
        column("usDollerSent", UsDollerSent);
        column("indiaRupee", IndiaRupee);
        column("needGoodsItemValue", NeedGoodsItemValue);
        column("needGoodsValue", NeedGoodsValue);
        column("needGoodsItemStringId", NeedGoodsItemStringId);
        column("rewardItemId", RewardItemId);
        column("rewardItemValue", RewardItemValue);
        column("bonusRate", BonusRate);
        column("needGoodsIcon", NeedGoodsIcon);
        column("productIcon", ProductIcon);
        column("provideType", ProvideType);
        column("limitProductType", LimitProductType);
        column("limitProductValue", LimitProductValue);
        column("limitProductSortOutDisplayType", LimitProductSortOutDisplayType);
        column("shopCountryGroupNumber", ShopCountryGroupNumber);
        column("buyLimitTime", BuyLimitTime);
        column("shopGoodsType", ShopGoodsType);
        column("friendGiftOnOff", FriendGiftOnOff);
        column("shopCategoryId", ShopCategoryId);
        column("shopGoodsNameId", ShopGoodsNameId);
        column("useCodaShop", UseCodaShop);
        column("useCodaShopUrl", UseCodaShopUrl);
    }
};

// Everything the shop sells.
class ShopBaseTable final : public Table<ShopBaseTable, ShopBaseTableData> {
public:
    using Table::GetData;
    Rows GetData(eShopType type) const { return Where(&ShopBaseTableData::ShopType, type); }
    Rows GetDataList() const { return All(); }
    int MaxCount() const; // of the goods of one type, up to TYPE_MULTI2
};

}
