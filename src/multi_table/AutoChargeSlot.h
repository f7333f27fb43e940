#pragma once
#include "data/tables/ShopBaseTable.h"
#include "engine/controls/Button.h"
#include "engine/controls/Text.h"

namespace Brenvik::Dalmora {

class MultiLobby;

// A card of time for a table: a ticket that the player owns is put to use here.
class AutoChargeSlot final : public Component {
public:
    void SetSlot(MultiLobby& lobby, int order, const Table::ShopBaseTableData& goods);

private:
    void Use(int itemDataId, int order);

    Field<Button> _freeButton{this, "_freeButton"};
    Field<Text> _freeTime{this, "_freeTime"}, _countText{this, "_countText"};
    Ref<MultiLobby> _lobby;
};

}
