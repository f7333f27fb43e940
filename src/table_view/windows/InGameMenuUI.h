#pragma once
#include "data/tables/GameModeTable.h"
#include "engine/Watch.h"
#include "protocol/game/RoomEntry.h"
#include "table/Room.h"
#include "ui/UIWindow.h"

namespace Brenvik::Dalmora {

class BaseGameSlot;

// What a player can do with a table as a whole. The back key opens it when no window is open.
class InGameMenuUI final : public UIWindow {
public:
    struct Binding {
        eUserUpdateType changed{}; // the balance that is played for
        Ref<Room> room;
        Ref<BaseGameSlot> gameSlot;
        std::int64_t minValue = 0; // what the seat needs to change tables
        int gameModeId = 0;
    };
    void Init(const Binding& table);

    void Start() override;
    void Show() override;
    void HideWindow() override;

private:
    using Left = protocol::frontend::game::AcNetData_SCRes_RoomLeave;
    void Hide() override;
    void On(Button& button, std::function<void()> now, std::function<void()> afterwards = {});
    void ShowButtons();
    void AllowSwitch();
    const AcNetData_RoomSlotInfo* OwnSeat() const;

    void Exit();
    void Leave();
    void AfterLeaving(const Left& left);
    void ShowPointsResult(const Left& left) const;
    void ShowResult(const Left& left) const;
    void EndTable();
    void LeaveView();
    void OpenTableShop();

    Field<Button> _standButton{this, "_standButton"}, _exitRoomButton{this, "_exitRoomButton"},
        _leaveRoomButton{this, "_leaveRoomButton"}, _switchRoomButton{this, "_switchRoomButton"},
        _shopButton{this, "_shopButton"}, _settingButton{this, "_settingButton"}, _shareButton{this, "_shareButton"};
    Binding _table;
    Table::GameModeTableData _mode;
    std::function<void()> hideAction; // once the panel has slid out
    WatchGroup disposalbles;
};

}
