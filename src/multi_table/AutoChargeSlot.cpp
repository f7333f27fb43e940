/*
 * Fills a card that offers time for one table, either as a ticket to use or as goods to buy,
 * depending on how many tickets the player owns. Both ways end alike: the lobby redraws its slots,
 * which brings the new count here, and the player is told.
 */
#include "multi_table/AutoChargeSlot.h"
#include "account_view/UseBoost.h"
#include "data/tables/ItemBaseTable.h"
#include "engine/Layout.h"
#include "multi_table/MultiLobby.h"
#include "net/AcNetResultExecute.h"
#include "net/AcUserInfo.h"
#include "net/InventoryRequests.h"
#include "ui/TellPlayer.h"
#include "ui/text/ConvertTime.h"
#include "ui/UnderOverlay.h"

namespace Brenvik::Dalmora {

static Registered<AutoChargeSlot> const registerAutoChargeSlot{"AutoChargeSlot"};

void AutoChargeSlot::SetSlot(MultiLobby& lobby, int order, const Table::ShopBaseTableData& goods)
{
    _lobby = &lobby;
    auto const count = AcUserInfo::CountOfItem(goods.RewardItemId);
    _freeButton->Object().SetActive(count > 0);
    _buyButton->Object().SetActive(count <= 0);
    auto const item = Table::ItemBaseTable::Instance().GetData(goods.RewardItemId);
    // The table holds minutes and the text wants seconds: 30 minutes become 1800. An unknown item
    // shows 0.
    for (auto time : {&*_freeTime, &*_buyTime})
        time->SetText(ConvertTime::GetTime(item ? item->TimeLimitMinute * 60 : 0));
    _buyButton->SetButton(goods, {this, [this] {
                                      // The lobby may be gone by the time the purchase is through,
                                      // so it is checked then and not when the card is filled.
                                      if (_lobby)
                                          _lobby->RefreshSlot();
                                      TellPlayer(110027);
                                  }});
    // Only the text stops at 99; 120 tickets show as 99.
    _countText->SetText(std::to_string(std::min<std::int64_t>(count, 99)));
    // SetSlot runs again at each redraw. Without this the old handlers would pile up, and one tap
    // would use several tickets.
    _freeButton->RemoveAll();
    _freeButton->OnClick(this, [this, id = goods.RewardItemId, order] { Use(id, order); });
}

void AutoChargeSlot::Use(int itemDataId, int order)
{
    auto const answer = [this, itemDataId](eGameResult result) {
        if (result != eGameResult::RESULT_OK)
            return TellRefusal(result, Wish::Use);
        if (_lobby)
            _lobby->RefreshSlot();
        TellInUse(itemDataId);
    };
    SendPacket_req_itemMultiAutoUseTicketUse(itemDataId, order, UnderOverlay{this, answer});
}

}
