/*
 * Plays the own seat at one table by the preset chosen for that table's order. A turn starts a
 * routine that may ask to see the cards, pauses, and then gives ChooseBet a snapshot of the table;
 * the choice goes out through GameBetManager. Questions of a side show and the end of a hand read
 * the same preset, but act at once and without the routine. Init has to come first, since the
 * table, the seat and the counters of the hand are all reached through _bets.
 */
#include "multi_table/AutoBet.h"
#include "data/PlayerPrefsManager.h"
#include "data/tables/GameRoomTable.h"
#include "data/tables/GameStrengthTable.h"
#include "engine/After.h"
#include "multi_table/AutoHistoryManager.h"
#include "multi_table/MultiTables.h"
#include "net/PlayerDataManager.h"
#include "net/SessionEvents.h"
#include "net/TableRequests.h"
#include "table/GameBetManager.h"
#include "table/TeenPattiPlayer.h"
#include "table/TeenPattiRoom.h"

namespace Brenvik::Dalmora {

static AutoPlayBy<AutoBet> const autoBet;

void AutoBet::Init(GameBetManager& bets)
{
    _bets = &bets;
    // A turn that is still in its pauses when the link is lost ends there, so no bet follows from
    // it later.
    After<LinkLost>().Add(this, [this](auto&) { Stop(); });
}

int AutoBet::Order() const { return _bets->room->roomInfo->_multiGameOrder; }

bool AutoBet::IsOn() const
{
    // A table without a slot record counts as off. The checks are made afresh on each call, since
    // the player can change them while a routine waits.
    auto const slot = SlotRecord(Order());
    return slot && slot->_autoUse && PlayerPrefsManager::Instance().isPlayMulti
        && _bets->room->gamePlayGoodsType == eGamePlayGoodsType::TYPE_CHIP;
}

std::shared_ptr<AcNetData_SetAutoInfo> AutoBet::Preset() const
{
    auto const& chosen = PlayerDataManager::Instance().autoInfoList;
    auto const found = chosen.find(Order());
    return found == chosen.end() ? nullptr : found->second;
}

void AutoBet::Turn()
{
    // A routine left from an earlier call ends first, so two never bet side by side. The turn's
    // number is taken now and travels with the routine, for BetInTurn to compare after the pauses.
    Stop();
    _play = StartRoutine(PlayTurn(_bets->CurrentTurn()));
}

void AutoBet::SetAuto(bool on)
{
    SendPacket_req_autoSave(Order(), on);
    // Either way a waiting routine ends. Switching on during the own turn starts a new one, with
    // its pauses from the beginning.
    Stop();
    if (on && _bets->player->currentPlayerState == ePlayerState::STATE_TURN)
        Turn();
}

bool AutoBet::WantsToSee() const
{
    auto const& room = static_cast<TeenPattiRoom&>(*_bets->room);
    auto const& table = *room.roomInfo->_netData_room;
    auto const preset = Preset();
    // Both thresholds must be reached, so the larger one decides: with a BlindNoSeenValue of 2 and
    // a blind count of 4, the cards are asked for once _circleCount is 4. A preset without the
    // setting gives 0, which leaves the room's value to decide. A _blindRoundMaxCount of -1 rules
    // the request out.
    return preset && room.Mode() && !_bets->player->slotInfo->_cardSee && table._blindRoundMaxCount != -1
        && table._circleCount >= room.Mode()->BlindNoSeenValue
        && table._circleCount >= SettingOf(*preset, eSetAutoType::TYPE_BLINDCOUNT)._autoValue;
}

bool AutoBet::HasJokers() const
{
    auto const& jokers = _bets->room->roomInfo->_userJokerDeckList;
    // A negative seat number becomes a huge one here, so the one comparison with the size turns it
    // away too.
    auto const seat = static_cast<std::size_t>(_bets->player->slotInfo->_number);
    return seat < jokers.size() && !jokers[seat]._cardList.empty();
}

// The pauses are those of the cards being turned over.
Routine AutoBet::PlayTurn(int turn)
{
    if (!IsOn())
        co_return;
    // Asked once and kept: when the request has been answered, _cardSee may be set and a second
    // call would say no, while the steps after the pause still need the first answer.
    bool const sees = WantsToSee();
    if (sees) {
        auto const& table = *_bets->room->roomInfo;
        SendPacket_req_cardSee(table._gameServerSessionKey, table._netData_room->_roomIndex);
    }
    if (sees || _bets->cardOpen) {
        // With cards to turn over the bet comes after 2.5 + 0.5 = 3 seconds, with jokers after
        // 3.3, and otherwise after 0.5 alone.
        co_await Seconds(2.5f);
        if (HasJokers())
            co_await Seconds(0.3f);
    }
    if (sees)
        _bets->cardOpen = false;
    co_await Seconds(0.5f);
    // Auto-play may have been switched off during the pauses. Bet reads the preset and the table
    // only now, so it decides on what holds after them.
    if (IsOn())
        Bet(turn);
}

int AutoBet::OwnHand() const
{
    auto const& decks = _bets->room->roomInfo->_userDeckList;
    auto const seat = static_cast<std::size_t>(_bets->player->slotInfo->_number);
    // The 0 stops ChooseBet before its rules on the strength of a hand, and AnswerSideShow gives
    // no answer on it unless the preset rejects every side show.
    if (seat >= decks.size() || decks[seat].empty())
        return 0;
    auto const& hand = decks[seat].front();
    return Table::GameStrengthTable::Instance().GetIndex(hand._genealogyType, hand._genealogyCardNumber);
}

OwnTurn AutoBet::Look() const
{
    auto const& seat = *_bets->player->slotInfo;
    // The seat that Bet last asked is kept in sideShowSeatNumber; while the same seat is next in
    // line, it is not asked again.
    auto const sideShow = _bets->player->CanSideShow();
    return {
        .hand = OwnHand(),
        .hasSeen = seat._cardSee,
        .players = _bets->room->GamePlayerCount,
        .balance = seat._userInfo._balance,
        .stake = _bets->room->roomInfo->_netData_room->_stakeChip,
        .canAskSideShow = sideShow.isPossible && sideShow.seat != _bets->sideShowSeatNumber,
        .wasRefused = _bets->refuseSideShow,
        .playedOn = _bets->moreBet,
    };
}

void AutoBet::Bet(int turn)
{
    auto const preset = Preset();
    if (!preset)
        return;
    auto const choice = ChooseBet(*preset, Look());
    // Read before the bet goes out, as the bet may change whom CanSideShow names.
    auto const asked = _bets->player->CanSideShow().seat;
    // The counters below move only for a bet that BetInTurn took. One that it turns down leaves
    // moreBet and the asked seat as they were.
    if (choice.type == eBettingType::TYPE_NONE || !_bets->BetInTurn(turn, choice.type))
        return;
    _bets->moreBet += choice.playsOn;
    if (choice.type == eBettingType::TYPE_SIDESHOW)
        _bets->sideShowSeatNumber = asked;
}

void AutoBet::SideShow(bool)
{
    auto const& table = *_bets->room->roomInfo;
    auto const& record = *table._netData_room;
    auto const preset = Preset();
    if (!preset || !IsOn() || record._sideShowDstSlotNumber != _bets->player->slotInfo->_number
        || table._sideShowResult) // answered before the link was cut
        return;
    // None sends nothing, which leaves the question to the player.
    auto const answer = AnswerSideShow(*preset, OwnHand());
    if (answer != SideShowAnswer::None)
        SendPacket_req_sideShowAccept(table._gameServerSessionKey, record._roomIndex, answer == SideShowAnswer::Accept);
}

// Follows the own chips to other stakes.
void AutoBet::GameEnd(bool skip)
{
    auto& room = static_cast<TeenPattiRoom&>(*_bets->room);
    auto const preset = Preset();
    if (skip || !preset || !IsOn() || room.roomInfo->_netData_room->_roomOpenType == eRoomOpenType::TYPE_PRIVATE
        || SettingOf(*preset, eSetAutoType::TYPE_AUTOSWITCHINGTABLE)._autoValue != 1)
        return;
    auto const& now = room.Stakes();
    auto const fit =
        Table::GameRoomTable::Instance().GetIndex(now.GameModeId, _bets->player->slotInfo->_userInfo._balance);
    // Without a fitting row, or with one of the same BootChip, the player stays at this table.
    if (fit && fit->BootChip != now.BootChip)
        room.SwitchingRoom(true);
}

void AutoBet::AddHistory(int preset, int gameModeId, bool isWon)
{
    // Without a history manager the result is dropped; none is created for it.
    if (AutoHistoryManager::HasInstance())
        AutoHistoryManager::Instance().AddAutoHistory(preset, gameModeId, isWon);
}

}
