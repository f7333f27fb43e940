/*
 * Turns presses into betting requests and lets one through per turn. Refresh counts up `_turn`,
 * works out the price of a call and switches the controls on. Send marks the turn in `_sentFor`
 * and ignores further presses until a refusal or the next Refresh clears the mark.
 */
#include "indian_poker/IndianPokerInput.h"
#include "engine/Layout.h"
#include "indian_poker/IndianPokerRoom.h"
#include "indian_poker/PointText.h"
#include "net/TableRequests.h"

namespace Brenvik::Dalmora {

static Registered<IndianPokerInput> const registerIndianPokerInput{"IndianPokerInput"};

using enum eBettingType;

void IndianPokerInput::Awake()
{
    _packButton->OnClick(this, [this] { Send(TYPE_FOLD, 0); });
    // The button for a show becomes the one for all in when Refresh finds that the call takes the
    // whole balance. Its amount is 0 either way; only the raise input sends a figure.
    _showButton->OnClick(this, [this] { Send(isAllin ? TYPE_ALLIN : TYPE_SHOW, 0); });
    _raiseInput->confirmed.Add(
        this, [this] { Send(_raiseInput->IsAllIn() ? TYPE_ALLIN : TYPE_RAISE, _raiseInput->Amount()); });
}

void IndianPokerInput::Init(Player& itsPlayer)
{
    player = &itsPlayer;
    auto const& room = *player->room;
    WritePoints(*_currentValue, room.gamePlayGoodsType, 0);
    isAllin = false;
    _raiseInput->Init(IndianPokerRoom::Of(room).Stakes().BootQP, room.gamePlayGoodsType);
    SetDisable();
}

void IndianPokerInput::Refresh()
{
    ++_turn;
    // No turn has the number -1, so this means that nothing has been sent.
    _sentFor = -1;
    auto const& room = *player->room;
    auto const& table = *room.roomInfo->_netData_room;
    auto const& seat = *player->slotInfo;
    auto const balance = ConvertNumber::GetBalaceIntiger(room.gamePlayGoodsType, seat._userInfo._balance);
    // With a stake of 500 and 300 already paid, the call is 200. A balance of 150 does not exceed
    // that, so it is all in and the text shows 150; with 400 it shows 200.
    auto const call = table._stakeChip - seat._totalBettingBalance;
    isAllin = call >= balance;
    WritePoints(*_currentValue, room.gamePlayGoodsType, std::min(call, balance));
    _allIn->SetActive(isAllin);
    _packButton->SetInteractable(true);
    _showButton->SetInteractable(call != 0);
    _raiseInput->SetBetSlider({balance, call, table._totalPot, table._prevBettingBalance});
}

void IndianPokerInput::SetDisable()
{
    _packButton->SetInteractable(false);
    _showButton->SetInteractable(false);
    _allIn->SetActive(false);
    _raiseInput->SetButtons(false);
}

// A second press must not become the next turn's bet.
void IndianPokerInput::Send(eBettingType type, std::int64_t amount)
{
    if (!player || _sentFor == _turn)
        return;
    _sentFor = _turn;
    auto const& table = *player->room->roomInfo;
    // The answer carries the number of the turn it was sent in, as `_turn` may have moved on by
    // then.
    SendPacket_req_betting(table._gameServerSessionKey, table._netData_room->_roomIndex, type, amount,
        {this, [this, turn = _turn](eGameResult result, std::int64_t) { Answered(turn, result); }});
}

void IndianPokerInput::Answered(int turn, eGameResult result)
{
    // A late refusal of turn 3 must not clear the mark of a bet sent in turn 4, or that turn could
    // bet twice.
    if (result != eGameResult::RESULT_OK && turn == _sentFor)
        _sentFor = -1;
}

}
