/*
 * Shows the player's own cards at a small table and opens them when the player looks at them or
 * the result comes. The constructor subscribes to the round and player events, and Init ties the
 * view to one seat. Dealing and revealing are routines with a handle each, so that packing, the
 * end of the round or a Reset can stop them. The flag cardOpen lets the cards be opened just once
 * per round.
 */
#include "engine/Layout.h"
#include "multi_table/OwnCards.h"
#include "table/RoomInfo.h"
#include "table/TeenPattiPlayer.h"
#include "table_view/seats/GameInput.h"
#include "table_view/TableRules.h"

namespace Brenvik::Dalmora {

namespace {
// The own cards at a table that is shown small, and the button to see them.
class GameMultiPlayerInfo final : public PlayerInfo, public ITeenPattiPlayerEvent, public ITeenPattiRoomEvent {
public:
    GameMultiPlayerInfo()
    {
        FollowAllRounds(*this);
        FollowWholePlayer(*this);
        roomSlotStateHandler[eRoomSlotState::STATE_WAIT] = {this, [this] { RoomSlotWait(); }};
    }

    void Init(Player& seat, RoomInfo& view) override
    {
        // A view that still has a player is reset first; this takes the handler off the old seat
        // before it is added to the new one.
        if (player.InMemory())
            Reset();
        PlayerInfo::Init(seat, view);
        player->doCardOpen += _onCards;
        // The cast is to a reference, so a seat that is not a TeenPattiPlayer throws
        // std::bad_cast.
        _gameInput->Init(dynamic_cast<TeenPattiPlayer&>(seat));
        // Cards seen before this view was tied to the seat are opened at once, as no event will
        // come for them.
        if (IsPlaying(*seat.slotInfo) && seat.slotInfo->_cardSee)
            Open(true);
    }

    // Waits frame by frame until the hand is there or the player is gone, so the player is tested
    // again after the loop. The exchange sets the flag and reads its old value in one step: the
    // first call finds false and opens the cards, a second finds true and does nothing.
    Routine CardOpen(bool skip) override
    {
        while (player && !OwnHandOf(*room)) // the cards come a moment later
            co_await NextFrame{};
        if (player && !std::exchange(cardOpen, true))
            _mainPlayerCardSet->CardOpen(skip, *OwnHandOf(*room));
    }

    void Reset() override
    {
        // Routines stop first, as they work with the player and the cards that are cleared below.
        StopAll();
        if (player.InMemory())
            player->doCardOpen -= _onCards;
        PlayerInfo::Reset();
        player = nullptr;
        cardOpen = false;
        _mainPlayerCardSet->Reset();
        _gameInput->Reset();
    }

private:
    void Open(bool skip)
    {
        // Only one reveal may wait for the hand at a time.
        _reveal.Stop();
        _reveal = StartRoutine(CardOpen(skip));
    }
    void StopAll()
    {
        _reveal.Stop();
        _deal.Stop();
    }

    void Pack(const AcNetData_base*) override
    {
        // A reveal still waiting for the hand would otherwise open the cards after they have been
        // packed.
        StopAll();
        _mainPlayerCardSet->PackCards();
    }
    void DefaultCardReceive(bool skip) override
    {
        _deal.Stop();
        _deal = StartRoutine(DealOwnCards(room, _mainPlayerCardSet, 2, skip));
    }
    void GameResult(bool) override
    {
        if (!player || !IsPlaying(*player->slotInfo))
            return;
        // The result opens the hand even if the player has not looked at it; if it is open
        // already, cardOpen makes this a no-op.
        Open(true);
        if (!HasWon(*room, player->slotInfo->_number))
            _mainPlayerCardSet->SetLose();
    }
    void GameEnd(bool skip) override
    {
        StopAll();
        // Cleared so that the next round can open its cards.
        cardOpen = false;
        _mainPlayerCardSet->GameEnd(skip);
    }
    void RoomEnd(bool) override { Reset(); }

    Field<PlayerCardSet> _mainPlayerCardSet{this, "_mainPlayerCardSet"};
    Field<GameInput> _gameInput{this, "_gameInput"}; // with nothing but its button to see the cards
    // Kept as a member because Init adds and Reset removes this same handler.
    Handlers<> _onCards{this, [this] { Open(false); }};
    RoutineHandle _reveal, _deal;
};
}
static Registered<GameMultiPlayerInfo> const registerGameMultiPlayerInfo{"GameMultiPlayerInfo"};

}
