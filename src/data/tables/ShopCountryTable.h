#pragma once
#include "data/Table.h"

namespace Brenvik::Dalmora::Table {

struct ShopCountryTableData {
    int Id = 0;
    std::string Name;
    std::string CountryCode;
    int CountryGroupNumber = 0;
    float ExchangeRate = 0;
    std::string CountryISOCode; // of the currency
    bool UseCodaShop = false;
    std::string UseBgImage;
    std::string UseCodaQPShopUrl;

    void Columns(auto& column)
    {
        column("id", Id);
        column("name", Name);
        column("countryCode", CountryCode);
        column("countryGroupNumber", CountryGroupNumber);
        column("exchangeRate", ExchangeRate);
        column("countryISOCode", CountryISOCode);
        column("useCodaShop", UseCodaShop);
        column("useBgImage", UseBgImage);
        column("useCodaQPShopUrl", UseCodaQPShopUrl);
    }
};

// What differs between countries, found by the currency that the store charges.
class ShopCountryTable final : public Table<ShopCountryTable, ShopCountryTableData> {
public:
    using Table::GetData;
    const ShopCountryTableData* GetData(const std::string& ISOCode) const; // row 1 for a currency without a row
    int GetGroupNumber(const std::string& ISOCode) const;
};

}
