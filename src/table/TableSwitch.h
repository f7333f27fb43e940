#pragma once
#include "net/TableRequests.h"
#include "table/HistoryManager.h"
#include "table/Room.h"

namespace Brenvik::Dalmora {

// Takes the player from a table to another one, and the table's views with them. It sits on the old room's object,
// which outlives that room until the new one stands.
class TableSwitch final : public Component {
public:
    // Nothing if the room is being switched already.
    static void ToAnother(Room& room, bool isGradeUp); // the server chooses it
    static void To(Room& room, int gameModeId, int roomDataId);

    void OnDestroy() override { End(); }

private:
    static TableSwitch* Begin(Room& room);
    void MayGo(eGameResult result);
    void LeaveOldTable();
    void Entered(eGameResult result, std::int64_t roomIndex, int recommended);
    Routine ShowTable(std::int64_t roomIndex, int recommended);
    void End();

    Ref<Room> _room;
    std::shared_ptr<AcEnterRoomInfo> _old;
    std::vector<Ref<RoomInfo>> _views;
    HistoryManager::History _history;
    bool _isUnderWay = false;
};

}
