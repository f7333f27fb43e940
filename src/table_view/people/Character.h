#pragma once
#include "engine/Routine.h"
#include "protocol/game/Betting.h"
#include "table/Player.h"
#include "table_view/chips/BetChips.h"
#include "table_view/chips/PrivateChips.h"
#include "table_view/ObjectTransform.h"
#include "table_view/people/CharacterSetting.h"

namespace Brenvik::Dalmora {

namespace game = protocol::frontend::game;

class RoomInfo;

// Somebody who sits at a table in 3D. It is added to a body from the pools as long as the seat is taken, and goes when
// it is reset; the body waits for the next player. What it bets leaves its hand with the state of that motion.
class Character : public PlayerEvent, public IPlayer {
public:
    virtual void Init(Player& player, RoomInfo& view, ObjectTransform& places);

    void CardSee() override { }
    void DealerTip(std::int64_t balance) override; // throws the dealer a chip
    void SetChip(std::int64_t) override { }
    void StartBet(const game::AcNetData_SCNotify_Betting& notice) { StartRoutine(IBet(notice)); }
    void StartBet(const AcNetData_base* notice); // if it is about one

    CharacterSetting& Rig() const { return *_characterSetting; }

    void Awake() override;
    void Reset() override;
    void RemoveEvent() override;

protected:
    virtual float LongestAnteDelay() const { return 1.5f; } // so that not all throw at once
    virtual eVoiceCharacterType RaiseVoice() const;
    virtual int PlaceNumber() const { return Seat()._number; } // which places of the table are this seat's
    const AcNetData_RoomSlotInfo& Seat() const { return *player->slotInfo; }
    bool IsOwn() const;
    bool IsInHand() const { return IsPlaying(Seat()); }
    void HearOwnTurn() const;
    void TakeResult(); // gladly or not, if it has played to the end
    void RefreshPrivateChips();

    Ref<Player> player;
    Ref<RoomInfo> roomInfo;

private:
    void Win();
    Routine IBet(game::AcNetData_SCNotify_Betting notice);
    void BetChip(std::int64_t value, eBettingType type);
    Ref<BetChips> TakeChips(
        const SceneObject& from, std::int64_t value, eBettingType type, Ref<SceneObject> hand) const;
    void OnChip(); // they come into sight
    void LetGoChips();
    void IdleState(); // seldom something else than sitting
    Routine SetEmoticon(); // what the seat has been hit with before
    PlayerTransform* Places() const { return _places ? _places->Seat(PlaceNumber()) : nullptr; }

    Ref<CharacterSetting> _characterSetting;
    Ref<ObjectTransform> _places;
    Ref<PrivateChips> privateChips;
    std::vector<Ref<BetChips>> _held;
};

}
