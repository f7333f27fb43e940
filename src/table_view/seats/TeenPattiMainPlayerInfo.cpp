/*
 * Runs the own seat's panel, adding the hand, the action bar and the boost offer to what
 * OwnSeatInfo does. Init brings the panel up to date with a round that may already be running.
 * After that the game events mostly go to the base class first and then set the own marks and
 * texts. The cards open through the CardOpen routine, which waits for them and uses `cardOpen` to
 * open them once.
 */
#include "table_view/seats/TeenPattiMainPlayerInfo.h"
#include "engine/Layout.h"
#include "net/TableRequests.h"
#include "table/RoomInfo.h"
#include "table_view/TableRules.h"

namespace Brenvik::Dalmora {

static Registered<TeenPattiMainPlayerInfo> const registerTeenPattiMainPlayerInfo{"TeenPattiMainPlayerInfo"};

void TeenPattiMainPlayerInfo::Init(Player& player, RoomInfo& view)
{
    if (this->player.InMemory())
        Reset(); // the player has taken another seat
    OwnSeatInfo::Init(player, view);
    _state->SetActive(true);
    auto const& mode = ModeOf(*room);
    auto const& record = *room->roomInfo;
    _balanceImage->SetImage(mode.GameCategory, record._netData_room->_roomDataId);
    if (_giftButton)
        _giftButton->Object().SetActive(MayThrowEmoticons());
    ShowBoost();
    _bettingTimeGage->SetAlram(mode.TimeUpAlram, mode.TimeUpAlramSound);
    ShowBalances();
    ShowLastAction();
    JoinSeat();
    // The own turn may already be running when the panel is set up; it is started here by hand,
    // with no notice to pass.
    if (record._currentRoundState == eRoundState::STATE_USERTURN
        && record._netData_room->_currentTurnSlotNumber == Seat()._number)
        Turn(nullptr);
    _hand->Init(player, view);
    // The cast to a reference throws std::bad_cast if the player is of another kind.
    _gameInput->Init(dynamic_cast<TeenPattiPlayer&>(player));
    // Comes after _hand->Init, as the hand must be set up before its cards are opened.
    if (IsInHand() && Seat()._cardSee)
        Reveal(true);
}

void TeenPattiMainPlayerInfo::ShowBoost()
{
    int const booster = StakesOf(*room).QpBoostBuffShopDataId;
    // A later game of a multi-game table, with an order above 0, offers no booster even if its
    // stakes name one.
    bool const hasBooster = booster != 0 && room->roomInfo->_multiGameOrder == 0;
    if (hasBooster)
        _buffPanel->SetBuffPanel(ModeOf(*room).Id, booster, IsPrivate(*room));
    _buffPanel->Object().SetActive(hasBooster);
    _boostPurchaseButton->SetButton(hasBooster ? booster : 0, IsPrivate(*room));
    if (Seat()._state == eRoomSlotState::STATE_ATTEND)
        _boostPurchaseButton->OnConversation();
}

Routine TeenPattiMainPlayerInfo::CardOpen(bool skip)
{
    // Checks once a frame. The player may leave during the wait, so `player` is tested on each
    // round and again after the loop.
    while (player && !HandOf(*room, Seat()._number)) // the cards come a moment later
        co_await NextFrame{};
    // The exchange sets the flag and returns its old value, so a second routine that waited for
    // the same cards does nothing.
    if (player && !std::exchange(cardOpen, true)) {
        int const seat = Seat()._number;
        ShownHand const hand{*HandOf(*room, seat), JokersOf(*room, seat), ModeOf(*room).GameType};
        _hand->Open(hand, skip, [this] { return IsInHand(); });
    }
}

void TeenPattiMainPlayerInfo::Pack(const AcNetData_base* notice)
{
    // A reveal may still be waiting for its cards and would open the hand after it is closed
    // below.
    StopReveal();
    OwnSeatInfo::Pack(notice);
    _myCard->SetActive(true);
    _prompts->Close();
    _hand->Close();
}

void TeenPattiMainPlayerInfo::GameStart(bool skip)
{
    OwnSeatInfo::GameStart(skip);
    if (!skip)
        _myCard->SetActive(true);
}

// The text stays until UserTurn, ShowDown, GameResult, GameEnd or Reset takes it away.
void TeenPattiMainPlayerInfo::AutoBetting(bool) { _autoBettingText->SetActive(true); }

void TeenPattiMainPlayerInfo::UserTurn(bool skip)
{
    OwnSeatInfo::UserTurn(skip);
    _autoBettingText->SetActive(false);
    // Somebody who has packed keeps the mark that Pack switched on.
    if (IsInHand())
        _myCard->SetActive(false);
}

void TeenPattiMainPlayerInfo::ShowDown(bool skip)
{
    OwnSeatInfo::ShowDown(skip);
    _myCard->SetActive(false);
    _autoBettingText->SetActive(false);
}

void TeenPattiMainPlayerInfo::GameResult(bool skip)
{
    OwnSeatInfo::GameResult(skip);
    _autoBettingText->SetActive(false);
    _prompts->Close();
    _hand->HideGauge();
    // A player who is out of the hand sees neither win nor lose, but the offer of higher stakes
    // below is still considered.
    if (IsInHand()) {
        Reveal(true);
        bool const hasWon = HasWon(*room, Seat()._number);
        if (_win)
            _win->SetActive(hasWon);
        if (_lose)
            _lose->SetActive(!hasWon);
        _myCard->SetActive(false);
    }
    OfferHigherStakes();
}

void TeenPattiMainPlayerInfo::OfferHigherStakes()
{
    auto const& now = StakesOf(*room);
    // Looks up the room that suits the balance in the same game mode. At a boot of 100, a fit of
    // 500 asks the server; a fit of 100 or less, or none, ends here.
    auto const fit = Table::GameRoomTable::Instance().GetIndex(now.GameModeId, Seat()._userInfo._balance);
    if (IsPrivate(*room) || !fit || fit->BootChip <= now.BootChip)
        return;
    SendPacket_req_enableEnterHighGradeChannel(room->roomInfo->_gameServerSessionKey,
        room->roomInfo->_netData_room->_roomIndex,
        {this, [this](eGameResult result, int, int) {
             constexpr int readyForMore = 10052;
             // Only the server's consent brings up the bubble, and Stay lets a sentence already
             // showing finish.
             if (result == eGameResult::RESULT_OK)
                 _conversationEffect->OnConversation(readyForMore, 2, ConversationEffect::IfTalking::Stay);
         }});
}

void TeenPattiMainPlayerInfo::GameEnd(bool skip)
{
    OwnSeatInfo::GameEnd(skip);
    _hand->Close();
    _myCard->SetActive(true);
    _autoBettingText->SetActive(false);
    // With `skip` the offer is not repeated.
    if (!skip)
        _boostPurchaseButton->OnConversation();
}

void TeenPattiMainPlayerInfo::Reset()
{
    _hand->Close();
    _prompts->Close();
    if (_alretEffect)
        _alretEffect->OffSequence();
    if (_chipAlret)
        _chipAlret->SetActive(false);
    _autoBettingText->SetActive(false);
    _gameInput->Reset();
    _buffPanel->Object().SetActive(false);
    _boostPurchaseButton->Object().SetActive(false);
    OwnSeatInfo::Reset();
    // Goes last, since it holds the whole panel.
    _state->SetActive(false);
}

}
