/*
 * Finds a product code by goods and payment type together, since either alone may match several
 * rows.
 */
#include "data/tables/ShopPaymentInfoTable.h"

namespace Brenvik::Dalmora::Table {

std::string ShopPaymentInfoTable::GetGoodsCode(int id, ePaymentType type) const
{
    auto const found = First([=](auto& row) { return row.ShopBaseId == id && row.PaymentType == type; });
    return found ? found->GoodsCode : "";
}

}
