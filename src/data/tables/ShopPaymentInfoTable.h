#pragma once
#include "data/Table.h"
#include "protocol/records/Enumerations.h"

namespace Brenvik::Dalmora::Table {

struct ShopPaymentInfoTableData {
    int Id = 0;
    std::string Name;
    ePaymentType PaymentType{};
    std::string GoodsCode;
    int ShopBaseId = 0;

    void Columns(auto& column)
    {
        column("id", Id);
        column("name", Name);
        column("paymentType", PaymentType);
        column("goodsCode", GoodsCode);
        column("shopBaseId", ShopBaseId);
    }
};

// The stores' product codes of goods sold for money.
class ShopPaymentInfoTable final : public Table<ShopPaymentInfoTable, ShopPaymentInfoTableData> {
public:
    std::string GetGoodsCode(int id, ePaymentType type) const; // empty for goods that the store does not sell
    Rows GetGoodsCodeList(ePaymentType type) const { return Where(&ShopPaymentInfoTableData::PaymentType, type); }
};

}
