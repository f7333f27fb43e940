#pragma once
#include "engine/Field.h"
#include "foundation/SceneSingleton.h"
#include "table/Room.h"

namespace Brenvik::Dalmora {

// The scene begins without a table: the lobby may open its pop-ups.
struct LobbyIdle { };

// Owns the tables of the game scene, which also holds the lobby. It alone hears the tables' notices and passes each on
// to its room; one about a table that is not open is nobody's.
class InGameManager final : public Orvo::SceneSingleton<InGameManager> {
public:
    bool IsGlobal() const override { return false; }
    void Awake() override;
    void Start() override;
    void OnDestroy() override;

    SceneObject& OutGame() const { return *_outGame; } // the lobby; hidden while a table is in front
    bool IsLobbyShown() const { return _outGame->SelfActive(); }

    // None if the table is gone meanwhile: then the lobby is shown.
    Ref<Room> MakeRoom(int multiGameOrder, std::int64_t roomIndex, eGameCategory category);
    Ref<Room> GetRoom(std::int64_t roomIndex) const;
    Ref<Room> GetRoomByOder(int order) const;
    void RemoveRoom(std::int64_t roomIndex);
    void ExitAllRoom();

    bool isSwitching = false; // from table to table: the bar with the balances stays hidden meanwhile

private:
    void HearTables();
    void EnterAgain();

    Field<SceneObject> _outGame{this, "_outGame"};
    std::map<std::int64_t, Ref<Room>> roomsDic;
};

// Which room class plays a kind of game:
//     static RoomOf<TeenPattiRoom> const teenPattiRoom{eGameCategory::CATEGORY_TEENPATTI, "TeenPattiRoom"};
struct RoomKind {
    const char* name;
    Room& (*make)(SceneObject&);
};
void RegisterRoomKind(eGameCategory category, RoomKind kind);

template <class T>
struct RoomOf {
    RoomOf(eGameCategory category, const char* name)
    {
        RegisterRoomKind(category, {name, [](SceneObject& object) -> Room& { return object.Add<T>(); }});
    }
};

}
