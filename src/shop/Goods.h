#pragma once
#include "data/tables/ShopBaseTable.h"
#include "protocol/records/ItemRecords.h"

// What the windows of the shop ask about goods.
namespace Brenvik::Dalmora {

const Table::ShopBaseTableData* FindGoods(int goodsId); // none without a row

// How often the player has bought them, and until when they are on sale; none if the servers count nothing.
std::optional<AcNetData_UserLimitProductInfo> PurchasesOf(const Table::ShopBaseTableData& goods);
bool IsSoldOut(const Table::ShopBaseTableData& goods); // for this player

// Whether this country's shop has them now. The web store's are there only while that is open.
bool IsOffered(const Table::ShopBaseTableData& goods, bool withWebStore);

// After a purchase: whether the player has the goods or finds them in the post box.
void TellBought(const Table::ShopBaseTableData& goods, Callback<> closed = {});

}
