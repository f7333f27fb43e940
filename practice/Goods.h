#pragma once
#include "data/tables/ShopBaseTable.h"
#include "practice/Belongings.h"

namespace practice {

// Whether the goods can be had now, as often and as long as their row allows; a gift is for a friend only.
eGameResult MayBuy(Client& client, const Brenvik::Dalmora::Table::ShopBaseTableData& goods, std::int64_t friendUid);

void OfferForAWhile(PracticeServer& server, Account& account, int shopDataId);

// What a player has paid for on the web comes to the post box.
void DeliverFromWeb(PracticeServer& server, int shopDataId, std::int64_t userUId);

// Once they are paid for.
void Deliver(Client& client, Belongings& belongings, const Brenvik::Dalmora::Table::ShopBaseTableData& goods,
    std::int64_t friendUid);

}
