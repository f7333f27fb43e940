#pragma once
#include "engine/Field.h"
#include "engine/Routine.h"
#include "protocol/game/Talk.h"
#include "table/PlayerInfo.h"
#include "ui/sound/SoundPlayer.h"
#include "ui/text/LocalizationText.h"

namespace Brenvik::Dalmora {

namespace game = protocol::frontend::game;

class BaseGameSlot;

// A view of a table: it draws one room in one table slot of a window. Up to three can stand on a room at once. The
// operations that do nothing here are told by the room; a view shows of them what it has a place for.
class RoomInfo : public RoomEvent {
public:
    virtual Routine SettingRoomInfo() = 0; // shows at once what has happened before the view came
    virtual void Init(Room& room);
    virtual void DealerTip() { }
    virtual void SetPlayerChipAlret(bool) { } // the own balance is getting low
    virtual void SetPotChip(std::int64_t) { }
    virtual void SetAttendPlayerCount() { }
    virtual void CalculateBalace() { }
    virtual void SetGameDataId() { }
    virtual void ShowDownType(eShowDownType) { }
    virtual void Emoticon(const game::AcNetData_SCNotify_Animation&) { }
    virtual void JoinPlayer(const std::shared_ptr<AcNetData_RoomSlotInfo>& seat); // binds the own seat's panel
    virtual void OnStandUpMessage(int reason); // a sentence
    virtual void CloseStandUpMessage();
    virtual void ThankForTip() { } // the view's dealer does, if there is one
    void SwitchingRoom(bool isSwitching = true); // covers the view meanwhile

    void Reset() override; // also leaves its room

    Ref<BaseGameSlot> _gameSlot; // whose view it is; the slot says so
    Ref<Room> room;
    int recommandRoomDataId = 0; // a stake level that the server recommended on entry

protected:
    OptionalField<SoundPlayer> _soundPlayer{this, "_soundPlayer"};
    OptionalField<PlayerInfo> _mainPlayerInfo{this, "_mainPlayerInfo"}; // the own seat
    OptionalField<SceneObject> _standUpMessageBox{this, "_standUpMessageBox"},
        _switchRoomPanel{this, "_switchRoomPanel"};
    OptionalField<LocalizationText> _standUpMessage{this, "_standUpMessage"};
};

}
