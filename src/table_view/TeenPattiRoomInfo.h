#pragma once
#include "engine/controls/Button.h"
#include "engine/Tween.h"
#include "table/RoomInfo.h"
#include "table/TeenPattiEvents.h"
#include "table_view/ObjectTransform.h"
#include "table_view/StartGameInfo.h"
#include "ui/effects/DirectSkeleton.h"

namespace Brenvik::Dalmora {

// The flat part of a table's view: the seats' panels, the pot, the stakes, banners, and where a player can sit down.
class TeenPattiRoomInfo : public RoomInfo, public ITeenPattiRoomEvent {
public:
    TeenPattiRoomInfo();
    void Start() override;
    Routine SettingRoomInfo() override;
    void SetPlayerChipAlret(bool flag) override;
    void SetPotChip(std::int64_t value) override;
    void SetAttendPlayerCount() override;
    void SetGameDataId() override;
    void ShowDownType(eShowDownType type) override;
    void JoinPlayer(const std::shared_ptr<AcNetData_RoomSlotInfo>& seat) override;
    void OnStandUpMessage(int reason) override; // once the player has closed all windows but those of the tables
    void CloseStandUpMessage() override;
    void Reset() override;

    // Where a display slot has its panel, its open cards and its bets; none if the view has no such place.
    const SceneObject* SeatPlace(int slot) const { return At(_playerStateTransform, slot); }
    const SceneObject* HandPlace(int slot) const { return At(_handTransform, slot); }
    const SceneObject* BetPlace(int slot) const { return At(_betTransform, slot); }

protected:
    void RoomNone(bool skip) override;
    void Ready(bool skip) override;
    void GameStart(bool skip) override { GiveDealerMark(skip); }
    void GameResult(bool skip) override;
    void GameEnd(bool skip) override;
    void RoomEnd(bool skip) override;

    const AcNetData_RoomInfo& Record() const { return *room->roomInfo->_netData_room; }
    void ShowPot(); // at once, as the record has it
    void HideSeatButtons();
    void CloseBanner();

    Field<Numbering> _potChip{this, "_potChip"};
    Field<ObjectTransform> _objectTransform{this, "_objectTransform"};
    OptionalField<StartGameInfo> _startGameInfo{this, "_startGameInfo"}; // counts down to the next hand

private:
    static const SceneObject* At(const FieldList<SceneObject>& places, int slot);
    void InviteFriends();
    void SitDown(int slot);
    void ShowFreeSeats(const FieldList<Button>& buttons) const;
    bool MayInvite() const;
    void PlayBanner(const std::string& motion, float delay);
    void GiveDealerMark(bool skip); // to the seat that deals
    void MoveDealerMark(SceneObject& parent, const SceneObject& to, bool skip);

    FieldList<SceneObject> _playerStateTransform{this, "_playerStateTransform"}, _handTransform{this, "_handTransform"},
        _betTransform{this, "_betTransform"};
    FieldList<PlayerInfo> _playerStatePool{this, "_playerStatePool"};
    FieldList<Button> _seatButton{this, "_seatButton"}, _inviteButton{this, "_inviteButton"}; // by display slot
    OptionalField<Button> _gameInfoButton{this, "_gameInfoButton"}, _historyButton{this, "_historyButton"};
    FieldList<Button> _standUpMessageBoxCloseButton{this, "_standUpMessageBoxCloseButton"};
    OptionalField<DirectSkeleton> _directSkeleton{this, "_directSkeleton"};
    OptionalField<Text> _bootAmountValue{this, "_bootAmountValue"}, _potLimitValue{this, "_potLimitValue"};
    Field<SceneObject> _dealerMark{this, "_dealerMark"};
    OptionalField<SceneObject> _chipAlret{this, "_chipAlret"};
    OptionalField<SceneObject> _playEmptyGoods{this, "_playEmptyGoods"}; // the way to the shop
    Setting<float> _potChipDelayTime{this, "potChipDelayTime", 1.97f}; // until the chips have come to the pot
    Tween sequence;
    RoutineHandle _banner;
    int _standUpReason = 0; // a sentence that is still to be told
    WatchGroup _standUpWait;
};

}
