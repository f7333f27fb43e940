#include "multi_table/AutoChargeSlot.h"
#include "data/tables/ItemBaseTable.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "engine/Layout.h"
#include "foundation/Format.h"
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
    for (auto time : {&*_freeTime, &*_buyTime})
        time->SetText(ConvertTime::GetTime(item ? item->TimeLimitMinute * 60 : 0));
    _buyButton->SetButton(goods, {this, [this] {
                                      if (_lobby)
                                          _lobby->RefreshSlot();
                                      TellPlayer(110027);
                                  }});
    _countText->SetText(std::to_string(std::min<std::int64_t>(count, 99)));
    _freeButton->RemoveAll();
    _freeButton->OnClick(this, [this, id = goods.RewardItemId, order] { Use(id, order); });
}

static std::string NameOf(int itemDataId)
{
    auto const item = Table::ItemBaseTable::Instance().GetData(itemDataId);
    return Table::Sentence(item ? item->ItemNameId : 0);
}

void AutoChargeSlot::Use(int itemDataId, int order)
{
    auto const answer = [this, itemDataId](eGameResult result) {
        if (result != eGameResult::RESULT_OK)
            return TellRefusal(result, Wish::Use);
        if (_lobby)
            _lobby->RefreshSlot();
        auto const isActive = Table::Sentence(110084);
        TellPlayer(Orvo::Format(isActive, NameOf(itemDataId)));
    };
    SendPacket_req_itemMultiAutoUseTicketUse(itemDataId, order, UnderOverlay{this, answer});
}

}
