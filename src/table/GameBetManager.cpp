/*
 * Turns the user's choices, reservations and auto-play's decisions into betting requests for one
 * seat. Turn only counts and flags a new turn; Update then sends the reserved action or wakes
 * auto-play, which can answer through BetInTurn. Each bet goes through Send, which ties it to the
 * current turn number, and Answered opens that turn again if the server refuses. Init needs a
 * player whose room is set.
 */
#include "table/GameBetManager.h"
#include "data/PlayerPrefsManager.h"
#include "engine/SceneObject.h"
#include "net/TableRequests.h"
#include "table/BetRules.h"
#include "table/TeenPattiPlayer.h"
#include "table/TeenPattiRoom.h"
#include <tuple>

namespace Brenvik::Dalmora {

GameBetManager::GameBetManager() : _cardSee(this, [this] { CardSee(); })
{
    using enum eRoundState;
    FollowRounds(*this, {STATE_GAMESTART, STATE_SIDESHOW, STATE_GAMEEND, STATE_END});
    FollowPlayer(*this, {ePlayerState::STATE_TURN, ePlayerState::STATE_SIDESHOWREFUSE});
    roomSlotStateHandler[eRoomSlotState::STATE_WAIT] = {this, [this] { RoomSlotWait(); }};
}

void GameBetManager::Init(TeenPattiPlayer& itsPlayer)
{
    moreBet = 0;
    player = &itsPlayer;
    room = itsPlayer.room;
    // The price depends on these values, so a change in one of them has to renew betChip.
    disposalbles.Watch(
        [this] {
            auto const& table = *room->roomInfo->_netData_room;
            return std::tuple{table._stakeChip, table._roomDataId, player->slotInfo->_cardSee, isRaise};
        },
        [this](auto&) { RefreshBetChip(); });
    AddEvent();
    _autoPlay = AddAutoPlay(Object());
    if (_autoPlay)
        _autoPlay->Init(*this);
}

void GameBetManager::AddEvent()
{
    // What goes into the player's lists here, RemoveEvent has to take out again.
    MergeHandlers(player->playerStateHandlers, playerStateHandlers);
    MergeHandlers(player->roomSlotStateHandler, roomSlotStateHandler);
    MergeHandlers(room->roomStateHandlers, roomStateHandlers);
    player->doCardOpen += _cardSee;
}

void GameBetManager::RemoveEvent()
{
    PlayerEvent::RemoveEvent();
    if (!player.InMemory())
        return;
    TakeOutHandlers(player->playerStateHandlers, playerStateHandlers);
    TakeOutHandlers(player->roomSlotStateHandler, roomSlotStateHandler);
    player->doCardOpen -= _cardSee;
}

void GameBetManager::RefreshBetChip()
{
    betChip = PriceOfBet(*room->roomInfo->_netData_room, player->GetRoom().Stakes(), *player->slotInfo, isRaise);
}

// The hand can be over while the seat's own turn was the last one.
bool GameBetManager::IsOwnTurn() const
{
    return player->currentPlayerState == ePlayerState::STATE_TURN && IsPlaying(*player->slotInfo)
        && IsUnderWay(room->roomInfo->_currentRoundState);
}

bool GameBetManager::SetReservationBetType(eBettingType type)
{
    if (IsOwnTurn() && IsBetUnderWay())
        return false; // a second tap must not become the next turn's bet
    reservationBetType = type;
    // Outside the own turn the choice stays stored until Update sends it; Send clears it.
    if (type == eBettingType::TYPE_NONE || !IsOwnTurn())
        return false;
    RefreshBetChip(); // the watch looks once a frame only
    Send(type, betChip);
    return true;
}

bool GameBetManager::BetInTurn(int turn, eBettingType type)
{
    // The number shows up a late decision: one made for turn 5 is dropped once _turn is 6.
    if (turn != _turn || !IsOwnTurn() || IsBetUnderWay())
        return false;
    isRaise = type == eBettingType::TYPE_RAISE;
    RefreshBetChip();
    // With a stake of 100, a seat that has seen its cards and holds 150 cannot pay 200, so it
    // calls for 100.
    if (isRaise && !CanPay(*player->slotInfo, betChip)) { // then the single stake must do
        isRaise = false;
        type = eBettingType::TYPE_CALL;
        RefreshBetChip();
    }
    Send(type, type == eBettingType::TYPE_FOLD ? 0 : betChip);
    return true;
}

void GameBetManager::Send(eBettingType type, std::int64_t amount)
{
    reservationBetType = eBettingType::TYPE_NONE;
    _sentFor = _turn;
    auto const& table = *room->roomInfo;
    SendPacket_req_betting(table._gameServerSessionKey, table._netData_room->_roomIndex, type, amount,
        {this, [this, turn = _turn](eGameResult result, std::int64_t) { Answered(turn, result); }});
}

void GameBetManager::Answered(int turn, eGameResult result)
{
    // A refusal frees only its own turn: one for turn 5 that arrives after the bet of turn 6
    // leaves that bet alone. The -1 matches no turn, for they count up from 0.
    if (result == eGameResult::RESULT_OK)
        isRaise = false;
    else if (turn == _sentFor)
        _sentFor = -1;
}

void GameBetManager::Turn(const AcNetData_base*)
{
    // The new number alone opens betting again, since _sentFor still names an earlier turn.
    ++_turn;
    _hasTurnBegun = true;
}

// Once all notices of the frame are heard: a turn can be over by then.
void GameBetManager::Update()
{
    // The flag is taken down even if nothing is sent, so a turn is handled here once.
    if (!std::exchange(_hasTurnBegun, false) || !IsOwnTurn() || IsBetUnderWay())
        return;
    // A reserved action goes before auto-play, which gets its turn only at chip tables with
    // isPlayMulti set.
    if (reservationBetType != eBettingType::TYPE_NONE)
        SetReservationBetType(reservationBetType);
    else if (_autoPlay && PlayerPrefsManager::Instance().isPlayMulti
        && room->gamePlayGoodsType == eGamePlayGoodsType::TYPE_CHIP)
        _autoPlay->Turn();
}

void GameBetManager::SetAuto(bool on)
{
    if (_autoPlay)
        _autoPlay->SetAuto(on);
}

void GameBetManager::AddAutoHistory(int preset, int gameModeId, bool isWon)
{
    if (_autoPlay)
        _autoPlay->AddHistory(preset, gameModeId, isWon);
}

void GameBetManager::ClearBet()
{
    isRaise = false;
    reservationBetType = eBettingType::TYPE_NONE;
}

void GameBetManager::GameStart(bool)
{
    // A reservation left over from the last hand would otherwise be sent in this one.
    ClearBet();
    refuseSideShow = cardOpen = false;
    moreBet = 0;
    sideShowSeatNumber = -1;
}

void GameBetManager::SideShow(bool skip)
{
    if (_autoPlay)
        _autoPlay->SideShow(skip);
}

void GameBetManager::GameEnd(bool skip)
{
    ClearBet();
    if (_autoPlay)
        _autoPlay->GameEnd(skip);
}

void GameBetManager::Reset()
{
    PlayerEvent::Reset();
    ClearBet();
    betChip = 0;
    sideShowSeatNumber = -1;
    refuseSideShow = false;
    // Auto-play was given this component in Init, so it is stopped while the component still
    // exists.
    if (_autoPlay)
        _autoPlay->Stop();
    Object().Destroy(*this);
}

}
