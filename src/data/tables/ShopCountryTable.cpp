/*
 * Finds a country's settings by currency code, with row 1 as the fallback.
 */
#include "data/tables/ShopCountryTable.h"

namespace Brenvik::Dalmora::Table {

const ShopCountryTableData* ShopCountryTable::GetData(const std::string& ISOCode) const
{
    auto const country = First(&ShopCountryTableData::CountryISOCode, ISOCode);
    return country ? country : GetData(1);
}

int ShopCountryTable::GetGroupNumber(const std::string& ISOCode) const
{
    auto const country = GetData(ISOCode);
    // Zero only if row 1 is missing as well, since an unknown currency already gets that row's
    // group.
    return country ? country->CountryGroupNumber : 0;
}

}
