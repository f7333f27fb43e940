/*
 * Declares a table view whose overrides extend the round handling of TeenPattiRoomInfo, while its
 * private methods place the dealer and carry the player out of the room.
 */
#pragma once
#include "multi_table/DealerDummy.h"
#include "multi_table/MultiSideShowDirect.h"
#include "protocol/game/RoomEntry.h"
#include "table_view/TeenPattiRoomInfo.h"

namespace Brenvik::Dalmora {

// The whole table in half of the screen, flat.
class BigMultiRoomInfo final : public TeenPattiRoomInfo {
public:
    void Start() override;
    void OnEnable() override;
    void Init(Room& room) override;
    void Reset() override;

private:
    using Left = game::AcNetData_SCRes_RoomLeave;
    void GameEnd(bool skip) override;
    void UserTurn(bool skip) override;
    void SideShow(bool skip) override;
    void PlaceDealer();
    void Leave();
    void AfterLeaving(const Left& left);

    Field<Button> _exitRoomButton{this, "_exitRoomButton"}, _switchRoomButton{this, "_switchRoomButton"},
        _standButton{this, "_standButton"};
    Field<SceneObject> _cardShootPos{this, "_cardShootPos"}, _dealerPos{this, "_dealerPos"};
    Field<MultiSideShowDirect> _sideShowDirect{this, "_sideShowDirect"};
    // Set by PlaceDealer during Init if the pool has an object to give; otherwise it keeps its
    // former value.
    Ref<DealerDummy> dealer;
};

}
