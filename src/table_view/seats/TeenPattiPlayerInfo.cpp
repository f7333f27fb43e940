/*
 * Keeps a seat's panel in step with the hand: balances, bet, last action, countdowns and the
 * opening of cards. Round events and table notices arrive as overridden handlers, which read the
 * seat's current data through the player and seldom the notice itself. Handlers with a skip flag
 * also serve a panel that catches up with a hand in progress. JoinSeat attaches to the player's
 * own events and Reset detaches from them, so the player has to be set before the first and is
 * cleared by the second.
 */
#include "table_view/seats/TeenPattiPlayerInfo.h"
#include "data/tables/GameConfigTable.h"
#include "table/RoomInfo.h"
#include "table_view/TableRules.h"
#include "ui/open/OpenEmoticon.h"
#include "ui/open/OpenProfile.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

TeenPattiPlayerInfo::TeenPattiPlayerInfo()
{
    FollowAllRounds(*this);
    FollowWholePlayer(*this);
    roomSlotStateHandler[eRoomSlotState::STATE_WAIT] = {this, [this] { RoomSlotWait(); }};
    roomSlotStateHandler[eRoomSlotState::STATE_ATTEND] = {this, [this] { RoomSlotAttend(); }};
}

void TeenPattiPlayerInfo::Start()
{
    if (_giftButton)
        _giftButton->OnClick(this, [this] {
            UIManager::Instance().OpenUI(OpenEmoticon{Seat()._number, room->roomInfo->_netData_room->_roomIndex});
        });
    // A panel may lack either button, so each is wired on its own.
    if (!_pictureButton)
        return;
    // Without a profile window in this build of the UI the picture stays visible but can't be
    // pressed.
    _pictureButton->SetInteractable(UIManager::HasWindow<OpenProfile>());
    _pictureButton->OnClick(this, [this] {
        UIManager::Instance().OpenUI(OpenProfile{Seat()._userInfo._uId, true, room->roomInfo->_gameServerSessionKey});
    });
}

bool TeenPattiPlayerInfo::IsInHand() const { return player && IsPlaying(Seat()); }

bool TeenPattiPlayerInfo::MayThrowEmoticons() const
{
    // The panel's own setting is tested first, so a panel in a view of several tables answers
    // without touching the room.
    return !_multiPlayerInfo && ModeOf(*room).EmoticonUseOnOff && UIManager::HasWindow<OpenEmoticon>();
}

// Needs a player. Each handler added here is removed again in Reset; a further call without a
// Reset between would add them again.
void TeenPattiPlayerInfo::JoinSeat()
{
    player->doDealerTip += _onTip;
    player->doCardOpen += _onCards;
    player->doChipChange += _onChip;
    // The bet is faded by its alpha and its object stays active. The condition tests player and
    // room first because the watch can still be evaluated when the panel has no player.
    if (_multiPlayerInfo && _betChip)
        disposalbles.Watch([this] { return player && room && HasChipsOnTable(); },
            [this](bool has) { _betChip->Object().alpha = has ? 1.f : 0.f; });
}

// Until the winner has been paid.
bool TeenPattiPlayerInfo::HasChipsOnTable() const
{
    using enum eRoundState;
    auto const round = room->roomInfo->_currentRoundState;
    return Seat()._totalBettingBalance > 0 && round != STATE_NONE && round != STATE_READY && round != STATE_GAMEEND;
}

void TeenPattiPlayerInfo::ShowBalances()
{
    auto const goods = room->gamePlayGoodsType;
    if (_chip)
        _chip->FixBalanceValue(goods, Seat()._userInfo._balance);
    if (_betChip)
        _betChip->FixBalanceValue(goods, Seat()._totalBettingBalance);
}

// What somebody sees who was there all the time.
void TeenPattiPlayerInfo::ShowLastAction()
{
    using enum LastAction::TYPE;
    if (!_stateEffect)
        return;
    // The order of these tests decides what is shown: a seat that isn't playing shows nothing, a
    // pack outranks an accepted all-in, and both outrank the last bet.
    if (Seat()._state != eRoomSlotState::STATE_GAMEPLAY)
        return _stateEffect->OffEffect();
    if (Seat()._fold)
        return _stateEffect->OnEffect(PACK, false, true);
    if (Seat()._allInAccept)
        return _stateEffect->OnEffect(ALLIN, false, true);
    auto const last = Seat()._prevBettingType;
    // A raise is the same label with the double mark. TYPE_SEERAISE gives CHHAL with the mark,
    // TYPE_SEECALL gives CHHAL without it, and TYPE_BLINDRAISE falls to the default, BLIND, with
    // the mark.
    bool const isDouble = last == ePrevBettingType::TYPE_BLINDRAISE || last == ePrevBettingType::TYPE_SEERAISE;
    auto const shown = [last] {
        switch (last) {
        case ePrevBettingType::TYPE_SEECALL:
        case ePrevBettingType::TYPE_SEERAISE:
            return CHHAL;
        case ePrevBettingType::TYPE_SHOW:
            return SHOW;
        case ePrevBettingType::TYPE_SIDESHOW:
            return SIDESHOW;
        case ePrevBettingType::TYPE_ALLIN:
            return ALLIN;
        case ePrevBettingType::TYPE_SEEN:
            return SEEN;
        // Also covers a seat that has not bet yet, which matches the BLIND label that GameStart
        // gives.
        default:
            return BLIND;
        }
    };
    _stateEffect->OnEffect(shown(), isDouble, true);
}

void TeenPattiPlayerInfo::Reveal(bool skip)
{
    // Cards that are already open aren't opened again. If an opening is still under way and the
    // flag isn't set, that routine is stopped and a new one takes its place, so two never run
    // together.
    if (cardOpen)
        return;
    _reveal.Stop();
    _reveal = StartRoutine(CardOpen(skip));
}

void TeenPattiPlayerInfo::Reset()
{
    StopReveal();
    // The player may be gone before its panel is reset; then there are no events left to detach
    // from. This has to happen while the reference is still held, so before it is set to null
    // below.
    if (player.InMemory()) {
        player->doDealerTip -= _onTip;
        player->doCardOpen -= _onCards;
        player->doChipChange -= _onChip;
    }
    PlayerInfo::Reset();
    player = nullptr;
    HideGauges();
    if (_stateEffect)
        _stateEffect->OffEffect();
    cardOpen = false;
    HideMarks();
}

void TeenPattiPlayerInfo::HideGauges()
{
    for (auto const* gauge : {&_bettingTimeGage, &_sideShowTimeGage, &_allInTimeGage})
        (*gauge)->Object().SetActive(false);
}

void TeenPattiPlayerInfo::HideMarks()
{
    for (auto const* mark : {&_win, &_lose})
        if (*mark)
            (*mark)->SetActive(false);
}

void TeenPattiPlayerInfo::GameStart(bool skip)
{
    // Catching up takes the bet and label from the seat's data. A hand that starts live sets the
    // bet to 0 and the label to BLIND.
    if (skip) {
        ShowBalances(); // the seat may have bet already
        return ShowLastAction();
    }
    if (_betChip)
        _betChip->FixBalanceValue(room->gamePlayGoodsType, 0);
    if (_stateEffect)
        _stateEffect->OnEffect(LastAction::TYPE::BLIND, false, false);
}

void TeenPattiPlayerInfo::UserTurn(bool skip)
{
    // When catching up, a countdown that has been started already is left running.
    if (!skip)
        HideGauges();
}

// The gauge runs to the table's deadline, not for a full turn from now, so a late notice shows
// less time. A packed seat gets no gauge.
void TeenPattiPlayerInfo::Turn(const AcNetData_base*)
{
    auto const& table = *room->roomInfo->_netData_room;
    if (!Seat()._fold)
        _bettingTimeGage->RunTo(table._turnEndDateTime, static_cast<float>(table._turnLimitSecond));
}

static float Configured(eConfigType type) { return Table::GameConfigTable::Instance().GetConfigValue(type); }

void TeenPattiPlayerInfo::SideShow(bool)
{
    HideGauges();
    auto const& table = *room->roomInfo->_netData_room;
    // Only the seat that was asked for the side show has to answer, so only its panel counts down.
    // The limit comes from the configuration, while the deadline is the table's.
    if (Seat()._number == table._sideShowDstSlotNumber)
        _sideShowTimeGage->RunTo(table._turnEndDateTime, Configured(eConfigType::TYPE_SIDESHOWLIMITTIME));
}

// All others have to answer; some may have done so.
void TeenPattiPlayerInfo::PotLimitAllIn(bool)
{
    HideGauges();
    auto const& table = *room->roomInfo->_netData_room;
    // The seat that went all-in waits for the others. With seat 2 active and seat 4 having
    // accepted, seats 1 and 3 count down if they are still in the hand.
    if (IsInHand() && Seat()._number != table._allInActiveSlotNumber && !Seat()._allInAccept)
        _allInTimeGage->RunTo(table._turnEndDateTime, Configured(eConfigType::TYPE_ALLINLIMITTIME));
}

void TeenPattiPlayerInfo::ShowDown(bool skip)
{
    if (IsInHand())
        Reveal(skip);
}

void TeenPattiPlayerInfo::GameResult(bool)
{
    HideGauges();
    RefreshChipValue(0);
}

void TeenPattiPlayerInfo::GameEnd(bool)
{
    // The opening is stopped before the flag is cleared, so a routine from this hand can't carry
    // on into the next one.
    StopReveal();
    HideMarks();
    cardOpen = false;
    if (_stateEffect)
        _stateEffect->OffEffect();
    HideGauges();
}

void TeenPattiPlayerInfo::SideShowOn(const AcNetData_base* notice)
{
    // A notice of another type, or none, gives null here and nothing is opened. Otherwise both
    // seats of the side show open their cards and the others stay as they are.
    auto const answer = dynamic_cast<const game::AcNetData_SCNotify_SideShowAccept*>(notice);
    int const seat = Seat()._number;
    if (answer && Seat()._state == eRoomSlotState::STATE_GAMEPLAY
        && (seat == answer->_sideShowSrcSlotNumber || seat == answer->_sideShowDstSlotNumber))
        Reveal(false);
}

void TeenPattiPlayerInfo::Bet(const AcNetData_base* notice)
{
    using enum eBettingType;
    using enum LastAction::TYPE;
    // Gauges and amounts are brought up to date whatever the notice is; only the label below needs
    // the details of the bet.
    HideGauges();
    RefreshChipValue(0);
    if (_betChip)
        _betChip->SetBalanceValue(room->gamePlayGoodsType, Seat()._totalBettingBalance);
    auto const bet = dynamic_cast<const game::AcNetData_SCNotify_Betting*>(notice);
    if (!bet || !_stateEffect)
        return;
    // Calls and raises are named by whether the seat has seen its cards: a raise after seeing is
    // CHHAL with the double mark, a call without seeing is BLIND. A betting type that isn't in the
    // map leaves the former label in place.
    auto const stake = Seat()._cardSee ? CHHAL : BLIND;
    std::map<eBettingType, LastAction::TYPE> const shown{{TYPE_CALL, stake}, {TYPE_RAISE, stake},
        {TYPE_SIDESHOW, SIDESHOW}, {TYPE_SHOW, SHOW}, {TYPE_ALLINPOTLIMIT, POTBET}, {TYPE_ALLIN, ALLIN}};
    if (auto const found = shown.find(bet->_bettingType); found != shown.end())
        _stateEffect->OnEffect(found->second, bet->_bettingType == TYPE_RAISE, false);
}

void TeenPattiPlayerInfo::AllIn(const AcNetData_base*)
{
    RefreshChipValue(0);
    HideGauges();
    if (_betChip)
        _betChip->SetBalanceValue(room->gamePlayGoodsType, Seat()._totalBettingBalance);
    if (_stateEffect)
        _stateEffect->OnEffect(LastAction::TYPE::ALLIN, false, false);
}

void TeenPattiPlayerInfo::Pack(const AcNetData_base*)
{
    HideGauges();
    if (_stateEffect)
        _stateEffect->OnEffect(LastAction::TYPE::PACK, false, false);
}

}
