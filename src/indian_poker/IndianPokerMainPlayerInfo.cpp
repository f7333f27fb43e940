/*
 * Keeps the bet controls in step with the own seat. Each handler lets the common panel act first
 * and then switches the input: Turn switches it on, while bets, packs and the changes of round
 * switch it off. Init has to come before them, since it gives the input its player.
 */
#include "indian_poker/IndianPokerMainPlayerInfo.h"
#include "engine/Layout.h"
#include "table/RoomInfo.h"

namespace Brenvik::Dalmora {

static Registered<IndianPokerMainPlayerInfo> const registerIndianPokerMainPlayerInfo{"IndianPokerMainPlayerInfo"};

void IndianPokerMainPlayerInfo::Init(Player& itsPlayer, RoomInfo& view)
{
    IndianPokerPlayerInfo::Init(itsPlayer, view);
    _gameInput->Init(itsPlayer);
    auto const& mode = Table().Mode();
    bool const isPrivate = room->roomInfo->_netData_room->_roomOpenType == eRoomOpenType::TYPE_PRIVATE;
    _buffPanel->SetBuffPanel(mode.Id, isPrivate);
    _bettingTimeGage->SetAlram(mode.TimeUpAlram, mode.TimeUpAlramSound);
    // Starts from what the seat has already paid, which need not be 0 when the panel is set up
    // during a hand.
    _betChip->FixBalanceValue(room->gamePlayGoodsType, Seat()._totalBettingBalance);
    if (auto const deposit = Seat()._userInfo._balanceReservation; deposit > 0)
        penaltyDepositEffect->OnEffect(deposit, room->gamePlayGoodsType);
    // Stays last: the input's Init ends by disabling its buttons, and would undo a turn taken up
    // before it.
    JoinTurn();
}

void IndianPokerMainPlayerInfo::Turn(const AcNetData_base* notice)
{
    IndianPokerPlayerInfo::Turn(notice);
    // A seat that has folded gets no buttons, even if a turn is told for it.
    if (!Seat()._fold)
        _gameInput->Refresh();
}

void IndianPokerMainPlayerInfo::Bet(const AcNetData_base* notice)
{
    IndianPokerPlayerInfo::Bet(notice);
    // The chips show all that the seat has paid in this hand, not the single bet of the notice.
    _betChip->SetBalanceValue(room->gamePlayGoodsType, Seat()._totalBettingBalance);
    _gameInput->SetDisable();
}

void IndianPokerMainPlayerInfo::Pack(const AcNetData_base* notice)
{
    IndianPokerPlayerInfo::Pack(notice);
    _gameInput->SetDisable();
}

void IndianPokerMainPlayerInfo::GameStart(bool skip)
{
    IndianPokerPlayerInfo::GameStart(skip);
    // With `skip` the total that Init has set is kept instead of being wiped to 0.
    if (skip)
        return;
    _betChip->FixBalanceValue(room->gamePlayGoodsType, 0);
    _gameInput->SetDisable();
}

// The turn itself is told afterwards.
void IndianPokerMainPlayerInfo::UserTurn(bool skip)
{
    IndianPokerPlayerInfo::UserTurn(skip);
    // With `skip` the buttons are left alone, so this cannot undo a Refresh that came before it.
    if (!skip)
        _gameInput->SetDisable();
}

void IndianPokerMainPlayerInfo::GameResult(bool skip)
{
    IndianPokerPlayerInfo::GameResult(skip);
    _gameInput->SetDisable();
}

void IndianPokerMainPlayerInfo::GameEnd(bool skip)
{
    IndianPokerPlayerInfo::GameEnd(skip);
    _gameInput->SetDisable();
}

}
