/*
 * Turns taps on the betting bar into reservations in the player's GameBetManager and shows that
 * manager's state back on the bar. Start wires the controls; Init then points them at a player and
 * sets two watches, one for what may be used and what it costs, one for the reserved bet. Reset
 * drops the watches and the player, so the handlers here check `player` before they use it.
 */
#include "table_view/seats/GameInput.h"
#include "engine/Application.h"
#include "engine/Layout.h"
#include "net/TableRequests.h"
#include "table/GameBetManager.h"
#include "table/Room.h"

namespace Brenvik::Dalmora {

static Registered<GameInput> const registerGameInput{"GameInput"};

using enum eBettingType;

// The blind toggle serves two bets: it is listed as TYPE_CALL, and Choose and ShowReservation
// treat TYPE_RAISE as the same toggle.
std::vector<GameInput::Bet> GameInput::Bets()
{
    return {{&_packToggle, TYPE_FOLD}, {&_blindToggle, TYPE_CALL}, {&_sideShowToggle, TYPE_SIDESHOW},
        {&_showToggle, TYPE_SHOW}, {&_noLimitAllinToggle, TYPE_ALLIN}, {&_potLimitAllinToggle, TYPE_ALLINPOTLIMIT}};
}

void GameInput::Start()
{
    // The list is a temporary, but the handlers copy the pointer to the member field, which
    // outlives it.
    for (auto const [toggle, type] : Bets())
        if (*toggle)
            (*toggle)->OnChange(this, [this, toggle = toggle, type = type](bool on) {
                if (on)
                    Choose(**toggle, type);
                else if (player)
                    player->gameBetManager->SetReservationBetType(TYPE_NONE);
            });
    if (_plusButton)
        _plusButton->OnClick(this, [this] { Double(true); });
    if (_minusButton)
        _minusButton->OnClick(this, [this] { Double(false); });
    if (_autoToggle)
        _autoToggle->OnChange(this, [this](bool on) {
            if (player)
                player->gameBetManager->SetAuto(on);
        });
    _seeButton->OnClick(this, [this] { See(); });
}

// A second tap right after a bet would be kept for the next turn, which nobody means.
void GameInput::Choose(Toggle& toggle, eBettingType type)
{
    constexpr double pause = 0.5;
    double const now = Application::Current().RealNow();
    bool const isOwnTurn = player && player->currentPlayerState == ePlayerState::STATE_TURN;
    // Outside the own turn, after a bet at 10.0 a tap at 10.3 is taken back and one at 10.5
    // counts. In the own turn the pause does not apply. The start value of -1 lets the first tap
    // through.
    if (!player || (!isOwnTurn && now < _sentAt + pause))
        return toggle.SetSilently(false);
    auto& bets = *player->gameBetManager;
    // With the stake doubled, a tap on the blind toggle is a raise. The pause starts only if the
    // manager returns true.
    if (bets.SetReservationBetType(type == TYPE_CALL && bets.isRaise ? TYPE_RAISE : type))
        _sentAt = now;
    ShowReservation(bets.reservationBetType); // while a bet is on its way, nothing is kept and nothing lights up
}

void GameInput::Double(bool isRaise)
{
    if (!player)
        return;
    auto& bets = *player->gameBetManager;
    bets.isRaise = isRaise;
    bets.RefreshBetChip();
    // A call or raise already reserved follows the new stake: plus turns TYPE_CALL into
    // TYPE_RAISE, minus turns it back. Another reservation, such as a fold, stays as it is.
    if (bets.reservationBetType == (isRaise ? TYPE_CALL : TYPE_RAISE))
        bets.SetReservationBetType(isRaise ? TYPE_RAISE : TYPE_CALL);
}

// The next bet costs more at once. If the server refuses, the cards are as unseen as before, unless it has shown them
// itself meanwhile.
void GameInput::See()
{
    if (!player)
        return;
    auto const seat = player->slotInfo;
    auto const& table = *player->room->roomInfo;
    seat->_cardSee = true;
    // The seat is captured now, so a late refusal corrects the seat that asked even if the player
    // has moved since.
    auto const answered = [this, seat](eGameResult result, std::int64_t) {
        if (result != eGameResult::RESULT_OK && player && !player->gameBetManager->cardOpen)
            seat->_cardSee = false;
    };
    SendPacket_req_cardSee(table._gameServerSessionKey, table._netData_room->_roomIndex, {this, answered});
}

void GameInput::Init(TeenPattiPlayer& player)
{
    // Without this a second Init would leave the former player's watches running beside the new
    // ones.
    disposalbles.Clear();
    this->player = &player;
    // The watches read the member and not the parameter, because the member may become null later;
    // they then yield defaults.
    disposalbles.Watch([this] { return this->player ? ControlsOf(*this->player) : BetControls{}; },
        [this](const BetControls& can) { Refresh(can); });
    disposalbles.Watch([this] { return this->player ? this->player->gameBetManager->reservationBetType : TYPE_NONE; },
        [this](eBettingType type) { ShowReservation(type); });
}

void GameInput::Refresh(const BetControls& can)
{
    // Pack and blind keep their place and are only disabled; the other four bets disappear when
    // they do not apply.
    Allow(_packToggle, true, can.canPack);
    Allow(_blindToggle, true, can.canBet);
    Allow(_sideShowToggle, can.showsSideShow, can.canSideShow);
    Allow(_showToggle, can.showsShow, can.canShow);
    Allow(_noLimitAllinToggle, can.showsAllIn, can.canAllIn);
    Allow(_potLimitAllinToggle, can.showsPotLimit, can.canPotLimit);
    if (_plusButton)
        _plusButton->SetInteractable(can.canRaise);
    if (_minusButton)
        _minusButton->SetInteractable(can.canLower);
    _seeButton->Object().SetActive(can.canSee);
    ShowPrice(can);
}

void GameInput::ShowPrice(const BetControls& can)
{
    for (auto& label : _blindText)
        label->SetIndex(can.hasSeen ? 70004 : 70003);
    for (auto& label : _blindValue)
        label->SetText(can.isRaise ? "X2" : "X1");
    if (player)
        for (auto& price : _betChip)
            price->FixBalanceValue(player->room->gamePlayGoodsType, can.betChip);
}

// What cannot be used any more is not kept for the own turn either.
void GameInput::Allow(OptionalField<Toggle>& toggle, bool isShown, bool can)
{
    if (!toggle)
        return;
    toggle->Object().SetActive(isShown);
    toggle->SetInteractable(can);
    // This is not the silent setter: going off has to reach the handler from Start, which clears
    // the reservation.
    if (!can)
        toggle->SetIsOn(false);
}

void GameInput::ShowReservation(eBettingType type)
{
    // TYPE_NONE matches no row, so it puts out the whole bar. The silent setter keeps this display
    // from being taken for a tap.
    for (auto const [toggle, ofToggle] : Bets())
        if (*toggle)
            (*toggle)->SetSilently(type == ofToggle || (type == TYPE_RAISE && ofToggle == TYPE_CALL));
}

void GameInput::Reset()
{
    disposalbles.Clear();
    player = nullptr;
    _seeButton->Object().SetActive(false);
}

}
