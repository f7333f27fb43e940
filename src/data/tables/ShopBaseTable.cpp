/*
 * Finds the size of the largest group of goods.
 */
#include "data/tables/ShopBaseTable.h"

namespace Brenvik::Dalmora::Table {

int ShopBaseTable::MaxCount() const
{
    std::size_t most = 0;
    // Steps through the enum by number, so types placed after TYPE_MULTI2 are not counted. Rows
    // with DisplayOnOff false are.
    for (int type = static_cast<int>(eShopType::TYPE_CHIP); type <= static_cast<int>(eShopType::TYPE_MULTI2); ++type)
        most = std::max(most, GetData(static_cast<eShopType>(type)).size());
    return static_cast<int>(most);
}

}
