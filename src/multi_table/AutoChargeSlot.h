#pragma once
#include "account_view/BuyButton.h"
#include "engine/controls/Button.h"
#include "engine/controls/Text.h"

namespace Brenvik::Dalmora {

class MultiLobby;

// A card of time for a table: a ticket that the player owns is put to use here, or else the time is bought.
class AutoChargeSlot final : public Component {
public:
    void SetSlot(MultiLobby& lobby, int order, const Table::ShopBaseTableData& goods);

private:
    void Use(int itemDataId, int order);

    Field<Button> _freeButton{this, "_freeButton"};
    Field<BuyButton> _buyButton{this, "_buyButton"}; // where there is no ticket
    Field<Text> _buyTime{this, "_buyTime"};
    Field<Text> _freeTime{this, "_freeTime"}, _countText{this, "_countText"};
    Ref<MultiLobby> _lobby;
};

}
