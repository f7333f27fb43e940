#pragma once
#include "data/Table.h"

namespace Brenvik::Dalmora::Table {

struct ShopPayTMRewardTableData {
    int Id = 0;
    std::string Name;
    std::int64_t NeedQP = 0;
    std::int64_t ExchangePayTM = 0; // rupees
    int EffectLevel = 0;
    int PayTMExchangeShareRewardId = 0;
    int OrderNumber = 0;
    bool UseOnOffType = false;

    void Columns(auto& column)
    {
        column("id", Id);
        column("name", Name);
        column("needQP", NeedQP);
        column("exchangePayTM", ExchangePayTM);
        column("effectLevel", ZeroBased{EffectLevel});
        column("payTMExchangeShareRewardId", PayTMExchangeShareRewardId);
        column("orderNumber", OrderNumber);
        column("useOnOffType", UseOnOffType);
    }
};

// The ladder of exchanges of QP for rupees. Steps that are switched off stay in the table, since players have used
// them.
class ShopPayTMRewardTable final : public Table<ShopPayTMRewardTable, ShopPayTMRewardTableData> {
public:
    Rows GetDataOnList() const;
    Rows GetDataList() const { return Ordered(All(), &ShopPayTMRewardTableData::OrderNumber); }
    int LastIndex() const { return _lastIndex; } // the final step
    int GetNextValidIndex(int id) const; // the step after this one; the final step follows itself
    int GetValidIndex(int id) const; // this step or the nearest one below it, 0 for none

private:
    void Derive() override;
    int OrderOf(int id) const;

    int _lastIndex = 0;
};

}
