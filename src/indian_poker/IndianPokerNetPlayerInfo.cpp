/*
 * Shows the opponent's name, bet, last action and card. Init draws the whole panel from the slot's
 * data, so it is also right when a hand is already under way; after that each event changes only
 * its own part. The action label thus has two sources: ShowLastAction reads the bet type stored in
 * the slot, and Bet reads the one in the notice.
 */
#include "indian_poker/IndianPokerNetPlayerInfo.h"
#include "data/ResourcesManager.h"
#include "engine/Layout.h"
#include "indian_poker/PointText.h"
#include "net/AcUserInfo.h"
#include "protocol/game/Betting.h"
#include "table/RoomInfo.h"
#include "ui/text/FontManager.h"

namespace Brenvik::Dalmora {

static Registered<IndianPokerNetPlayerInfo> const registerIndianPokerNetPlayerInfo{"IndianPokerNetPlayerInfo"};

using enum LastAction::TYPE;

void IndianPokerNetPlayerInfo::Init(Player& itsPlayer, RoomInfo& view)
{
    IndianPokerPlayerInfo::Init(itsPlayer, view);
    ShowBet();
    ShowWho();
    ShowLastAction();
    JoinTurn();
}

// The last one. Who is all in, or asks for the cards, bets no more: then it is all that was paid.
void IndianPokerNetPlayerInfo::ShowBet()
{
    auto const last = Seat()._prevBettingType;
    bool const isOver = last == ePrevBettingType::TYPE_ALLIN || last == ePrevBettingType::TYPE_SHOW;
    // After bets of 100 and 200, a raise of 300 shows 300, but going all in with 300 shows 600. A
    // seat that is not playing shows 0.
    auto const bet = isOver ? Seat()._totalBettingBalance : Seat()._prevBettingBalance;
    WritePoints(*_bet, room->gamePlayGoodsType, IsPlaying(Seat()) ? bet : 0);
}

void IndianPokerNetPlayerInfo::ShowWho()
{
    auto const& user = Seat()._userInfo;
    // Friends are matched by `_uId`, while the picture below is loaded with `_userId`; the two are
    // separate fields.
    _friend->SetActive(std::ranges::any_of(
        AcUserInfo::Instance()._friendList, [&user](auto& one) { return one->_friendUserUId == user._uId; }));
    FontManager::Instance().ForceConvert(*_name, user._nickName);
    _pictureLoader->SetPicture(user._pictureDataId, user._userId);
}

// What somebody sees who was there all the time.
void IndianPokerNetPlayerInfo::ShowLastAction()
{
    using enum ePrevBettingType;
    if (Seat()._state != eRoomSlotState::STATE_GAMEPLAY)
        return _stateEffect->OffEffect();
    // Asked before the bet type, because the slot can still hold the type of a bet made before
    // packing.
    if (Seat()._fold)
        return _stateEffect->OnEffect(PACK, false, true);
    // Types that are not listed, such as a blind call or none at all, are shown as BLIND further
    // down.
    static std::map<ePrevBettingType, LastAction::TYPE> const shown{{TYPE_SEECALL, CHHAL}, {TYPE_SEERAISE, CHHAL},
        {TYPE_SHOW, SHOW}, {TYPE_SIDESHOW, SIDESHOW}, {TYPE_SEEN, SEEN}, {TYPE_ALLIN, ALLIN}};
    auto const last = Seat()._prevBettingType;
    auto const found = shown.find(last);
    // A blind raise is not in the map, so it becomes BLIND with the double mark; a seen raise
    // becomes CHHAL with it.
    bool const isDouble = last == TYPE_BLINDRAISE || last == TYPE_SEERAISE;
    _stateEffect->OnEffect(found == shown.end() ? BLIND : found->second, isDouble, true);
}

void IndianPokerNetPlayerInfo::CardSee()
{
    // A negative face leaves the picture untouched and hidden, if it was hidden before.
    int const face = Table().CardAt(Seat());
    if (face < 0)
        return;
    _myCard->sprite = ResourcesManager::Instance().GetCardImage(face);
    _myCard->Object().SetActive(true);
}

void IndianPokerNetPlayerInfo::Bet(const AcNetData_base* notice)
{
    using enum eBettingType;
    IndianPokerPlayerInfo::Bet(notice);
    auto const* const bet = dynamic_cast<const game::AcNetData_SCNotify_Betting*>(notice);
    // The cast gives null for a missing notice as well as for one of another kind. Bet text and
    // label then stay as they are.
    if (!bet)
        return;
    // Reads the slot and not the notice, so the slot has to hold the new amounts by now.
    ShowBet();
    // Built anew for each bet, since the label of a call depends on `_cardSee` at that moment; a
    // static map would keep the first answer. A pot limit bet is POTBET here, but ShowLastAction
    // shows ALLIN for it, as IndianPokerPlayer stores both kinds under one mark.
    std::map<eBettingType, LastAction::TYPE> const shown{{TYPE_CALL, Seat()._cardSee ? CHHAL : BLIND},
        {TYPE_RAISE, CHHAL}, {TYPE_SIDESHOW, SIDESHOW}, {TYPE_SHOW, SHOW}, {TYPE_ALLINPOTLIMIT, POTBET},
        {eBettingType::TYPE_ALLIN, ALLIN}};
    // A type without an entry, such as the ante, leaves the label that is there.
    if (auto const found = shown.find(bet->_bettingType); found != shown.end())
        _stateEffect->OnEffect(found->second, false, false);
}

void IndianPokerNetPlayerInfo::Pack(const AcNetData_base* notice)
{
    IndianPokerPlayerInfo::Pack(notice);
    _stateEffect->OnEffect(PACK, false, false);
}

void IndianPokerNetPlayerInfo::GameStart(bool skip)
{
    IndianPokerPlayerInfo::GameStart(skip);
    // With `skip` the bet and label that Init has drawn are kept.
    if (skip)
        return;
    WritePoints(*_bet, room->gamePlayGoodsType, 0);
    _myCard->Object().SetActive(false);
    _stateEffect->OffEffect();
    _stateEffect->OnEffect(BLIND, false, false);
}

void IndianPokerNetPlayerInfo::GameEnd(bool skip)
{
    IndianPokerPlayerInfo::GameEnd(skip);
    // Done with `skip` too, so neither label nor card stays on into the next hand.
    _stateEffect->OffEffect();
    _myCard->Object().SetActive(false);
}

void IndianPokerNetPlayerInfo::Reset()
{
    _myCard->Object().SetActive(false);
    _stateEffect->OffEffect();
    IndianPokerPlayerInfo::Reset();
}

}
