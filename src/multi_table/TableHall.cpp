#include "data/tables/GameRoomTable.h"
#include "engine/Layout.h"
#include "engine/Watch.h"
#include "multi_table/MultiTables.h"

namespace Brenvik::Dalmora {

namespace {
// Looks of a hall, named after the rooms of GameRoom.csv, of which one shows: that of the table held for an order, so
// that it keeps its colours when it is enlarged, or the usual one.
class TableHall final : public Component {
    Setting<int> _order{this, "order"};
    Setting<std::string> _usual{this, "usual"};
    WatchGroup _table;

    void OnEnable() override
    {
        _table.Watch(
            [this] {
                auto const table = HeldChipTable(_order);
                return table ? table->_netData_room->_roomDataId : 0;
            },
            [this](int stakes) { ShowHallOf(stakes); });
    }
    void OnDisable() override { _table.Clear(); }

    void ShowHallOf(int stakes)
    {
        auto const row = Table::GameRoomTable::Instance().GetData(stakes);
        auto const& name = row && Object().Find(row->RoomPrefab) ? row->RoomPrefab : *_usual;
        for (auto& look : Object().ChildList())
            look->SetActive(look->name == name);
    }
};
Registered<TableHall> const registerTableHall{"TableHall"};
}

}
