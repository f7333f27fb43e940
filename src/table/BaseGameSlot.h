#pragma once
#include "engine/Field.h"
#include "net/TableRequests.h"
#include "protocol/records/UserRecords.h"
#include "table/RoomInfo.h"

namespace Brenvik::Dalmora {

// The hinge between the lobby and a table: it sits in a table window, has the view that this window shows, and enters
// tables for it. Each kind of window has its own kind of slot.
class BaseGameSlot : public Component {
public:
    using Action = std::function<void()>;

    virtual void LeaveWindow(bool) { } // the table has ended; with skip, something else than the lobby comes next
    virtual void Refresh() { }
    virtual void GameRefrsh() { }
    // Enters a table of `gameModeId`, or goes back to one that the player still holds. 0 lets the server choose the
    // stakes. The callers' actions run when the table stands, or when a ticket has expired.
    virtual void RoomQuickEnter(int, std::int64_t, const std::string&, Action, Action) { }
    void RoomQuickEnter(int roomDataId = 0) { RoomQuickEnter(roomDataId, 0, {}, {}, {}); }
    virtual void SwitchingRoomEnter(int, bool) { } // takes up the table that has come in the place of another
    virtual void SetOder(int order);

    void LeaveGame(bool skip); // ends the view, not the table
    void ChangeRoom(int order);
    void ShowWithTable(SceneObject& part) { _game.Bind(part); } // something that stands elsewhere

    int gameModeId = 0;
    int oder = 0; // which of the tables that are played at once: 0 is the main one
    Ref<Room> room;
    std::shared_ptr<AcNetData_MultiSlotInfo> multiSlotInfo; // the user record's entry for this order

protected:
    // Finds out where the player is, if the server wants to know, and asks for a seat. Whatever comes of it, the
    // overlay goes, and a refusal is told. `failure` follows when a ticket has expired, once the player has read so.
    struct NewTable {
        std::int64_t roomIndex;
        int recommendedRoomDataId;
    };
    void AskForTable(QuickEntry entry, std::function<void(NewTable)> entered, Action failure);

    void SetAuto(bool on); // auto-play at this order

    OptionalField<SceneObject> _lobby{this, "_lobby"}; // the small lobby of its own window
    FieldList<SceneObject> _game{this, "_game"}; // what is shown while there is a table
    OptionalField<RoomInfo> _roomInfo{this, "_roomInfo"};
};

}
