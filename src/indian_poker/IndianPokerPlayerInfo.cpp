/*
 * Keeps one seat's panel in step with its player. Init ties the player's tip, card and chip events
 * to this panel, the round and player callbacks start or hide the time gauge, and Reset lets the
 * events go and switches the panel off. The table view takes an inactive panel as free, so Reset
 * must have run before a panel can serve another opponent.
 */
#include "indian_poker/IndianPokerPlayerInfo.h"
#include "table/RoomInfo.h"
#include "ui/open/OpenProfile.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

IndianPokerPlayerInfo::IndianPokerPlayerInfo()
{
    FollowAllRounds(*this);
    FollowPlayer(*this);
    roomSlotStateHandler[eRoomSlotState::STATE_WAIT] = {this, [this] { RoomSlotWait(); }};
    roomSlotStateHandler[eRoomSlotState::STATE_ATTEND] = {this, [this] { RoomSlotAttend(); }};
}

void IndianPokerPlayerInfo::Start()
{
    // Without an OpenProfile window in the UI the picture can't be pressed. The player may have
    // gone by the time of a click, so the handler tests for one.
    _pictureButton->SetInteractable(UIManager::HasWindow<OpenProfile>());
    _pictureButton->OnClick(this, [this] {
        if (player)
            UIManager::Instance().OpenUI(
                OpenProfile{Seat()._userInfo._uId, true, room->roomInfo->_gameServerSessionKey});
    });
}

void IndianPokerPlayerInfo::Init(Player& itsPlayer, RoomInfo& view)
{
    // Otherwise the former player's events would go on changing this panel.
    if (player.InMemory())
        Reset(); // it showed somebody else
    PlayerInfo::Init(itsPlayer, view);
    Object().SetActive(true);
    _balanceImage->SetImage(room->gamePlayGoodsType);
    _chip->FixBalanceValue(room->gamePlayGoodsType, Seat()._userInfo._balance);
    itsPlayer.doDealerTip += _onTip;
    itsPlayer.doCardOpen += _onCard;
    itsPlayer.doChipChange += _onChip;
}

void IndianPokerPlayerInfo::JoinTurn()
{
    // With the turn at slot 0, the panel of slot 1 stays without a gauge.
    auto const& record = *room->roomInfo;
    if (record._currentRoundState == eRoundState::STATE_USERTURN
        && record._netData_room->_currentTurnSlotNumber == Seat()._number)
        Turn(nullptr);
}

void IndianPokerPlayerInfo::Turn(const AcNetData_base*)
{
    // The end time comes from the room record, not from the moment of this call, so a gauge
    // started late still ends with the turn.
    auto const& table = *room->roomInfo->_netData_room;
    if (!Seat()._fold)
        _bettingTimeGage->RunTo(table._turnEndDateTime, static_cast<float>(table._turnLimitSecond));
}

void IndianPokerPlayerInfo::Bet(const AcNetData_base*)
{
    RefreshChipValue(0);
    HideGauge();
}

void IndianPokerPlayerInfo::GameStart(bool skip)
{
    if (!skip)
        HideGauge();
}

void IndianPokerPlayerInfo::UserTurn(bool skip)
{
    if (!skip)
        HideGauge();
}

void IndianPokerPlayerInfo::GameResult(bool)
{
    HideGauge();
    RefreshChipValue(0);
}

void IndianPokerPlayerInfo::Reset()
{
    // The events have to be let go while player still points at somebody. It is null afterwards,
    // so a second Reset skips this.
    if (player.InMemory()) {
        player->doDealerTip -= _onTip;
        player->doCardOpen -= _onCard;
        player->doChipChange -= _onChip;
    }
    PlayerInfo::Reset();
    player = nullptr;
    HideGauge();
    Object().SetActive(false);
}

}
