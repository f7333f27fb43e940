/*
 * Shows a table's seats, pot, stakes, banners and dealer mark, and sends the player's wish to sit
 * down or to invite friends. Start binds the buttons; the round handlers then follow the room, and
 * SettingRoomInfo replays earlier rounds for somebody who enters in the middle of a hand. Two
 * numberings meet here: buttons and places go by display slot, records by the server's number, and
 * the room converts between them. The dealer mark's tween, the banner and the wait for the
 * stand-up message outlive the call that starts them, so each is stopped before its successor
 * starts.
 */
#include "table_view/TeenPattiRoomInfo.h"
#include "data/PlayerPrefsManager.h"
#include "data/tables/ShopBaseTable.h"
#include "engine/Layout.h"
#include "net/AcUserInfo.h"
#include "net/FriendRequests.h"
#include "net/TableRequests.h"
#include "table/BaseGameSlot.h"
#include "table_view/TableRules.h"
#include "ui/open/OpenFriendInvite.h"
#include "ui/open/OpenGameInfo.h"
#include "ui/open/OpenHistory.h"
#include "ui/open/OpenShop.h"
#include "ui/text/ConvertNumber.h"
#include "ui/UIManager.h"
#include "ui/UnderOverlay.h"

namespace Brenvik::Dalmora {

static Registered<TeenPattiRoomInfo> const registerTeenPattiRoomInfo{"TeenPattiRoomInfo"};
static Registered<UIWindow> const registerStandUpMessage{"StandUpMessage"};

using enum eRoundState;

TeenPattiRoomInfo::TeenPattiRoomInfo() { FollowAllRounds(*this); }

void TeenPattiRoomInfo::Start()
{
    for (auto& button : _inviteButton)
        button->OnClick(this, [this] { InviteFriends(); });
    // Each handler keeps its own copy of the slot; a reference would point to the loop's counter,
    // which is gone when a button is pressed.
    for (int slot = 0; slot < std::ssize(_seatButton); ++slot)
        _seatButton[slot].OnClick(this, [this, slot] { SitDown(slot); });
    for (auto& button : _standUpMessageBoxCloseButton)
        button->OnClick(this, [this] { CloseStandUpMessage(); });
    if (_historyButton)
        _historyButton->OnClick(
            this, [this] { UIManager::Instance().OpenUI(OpenHistory{room->roomInfo->_multiGameOrder}); });
    if (_gameInfoButton)
        _gameInfoButton->OnClick(this, [this] { UIManager::Instance().OpenUI(OpenGameInfo{Record()._roomIndex}); });
}

const SceneObject* TeenPattiRoomInfo::At(const FieldList<SceneObject>& places, int slot)
{
    // A slot of -1, or one beyond the places laid out in this view, yields null.
    return slot >= 0 && slot < std::ssize(places) ? &places[slot] : nullptr;
}

void TeenPattiRoomInfo::InviteFriends()
{
    auto const open = [this](eGameResult result) {
        // The view may have lost its room by the time the answer comes, so the room is tested here
        // and not when the button is pressed.
        if (result == eGameResult::RESULT_OK && room)
            UIManager::Instance().OpenUI(OpenFriendInvite{Record()._roomIndex, room->roomInfo->_gameServerSessionKey,
                Record()._roomDataId, Record()._autoBootChip});
    };
    SendPacket_req_friendList(UnderOverlay{this, open});
}

void TeenPattiRoomInfo::SitDown(int slot)
{
    // The button counts display slots while the server wants its own seat number, hence the
    // conversion.
    if (room)
        SendPacket_req_RoomSlotAttend(
            room->roomInfo->_gameServerSessionKey, Record()._roomIndex, room->GetSeatSlotNumber(slot), {});
}

void TeenPattiRoomInfo::SetPlayerChipAlret(bool flag)
{
    if (_chipAlret)
        _chipAlret->SetActive(flag);
    // The goods are looked up only if the flag is set and the shop window exists, so a call with
    // false needs no room.
    if (_playEmptyGoods)
        _playEmptyGoods->SetActive(flag && UIManager::HasWindow<OpenShop>()
            && Table::ShopBaseTable::Instance().GetData(StakesOf(*room).PlayChipEmptyGoods));
}

void TeenPattiRoomInfo::SetPotChip(std::int64_t value)
{
    // The pot is switched on before its number starts to run. An empty pot is hidden and set to 0
    // without the delay.
    _potChip->Object().SetActive(value > 0);
    if (value > 0)
        _potChip->SetBalanceValue(room->gamePlayGoodsType, value, _potChipDelayTime);
    else
        _potChip->FixBalanceValue(room->gamePlayGoodsType, 0);
}

void TeenPattiRoomInfo::ShowPot()
{
    auto const pot = std::max<std::int64_t>(0, Record()._totalPot);
    _potChip->FixBalanceValue(room->gamePlayGoodsType, pot);
    _potChip->Object().SetActive(pot > 0);
}

void TeenPattiRoomInfo::SetGameDataId()
{
    if (_historyButton) // hands are kept only while several tables are played
        _historyButton->Object().SetActive(UIManager::HasWindow<OpenHistory>()
            && PlayerPrefsManager::Instance().isPlayMulti && room->gamePlayGoodsType == eGamePlayGoodsType::TYPE_CHIP);
    auto const& stakes = StakesOf(*room);
    auto const write = [this](const OptionalField<Text>& text, std::int64_t amount) {
        text->SetText(
            ConvertNumber::GetBalanceNumber(room->gamePlayGoodsType, amount, static_cast<int>(text->fontSize), false));
    };
    if (_bootAmountValue)
        write(_bootAmountValue, stakes.BootChip);
    if (!_potLimitValue)
        return;
    if (Record()._potLimitOnOffType == ePotLimitOnOffType::TYPE_USE)
        write(_potLimitValue, stakes.MaxPotLimit);
    else
        _potLimitValue->SetText("-");
}

void TeenPattiRoomInfo::ShowFreeSeats(const FieldList<Button>& buttons) const
{
    // All buttons are shown first and those of taken seats hidden after, so a button whose slot
    // has no record in the list stays visible.
    for (auto& button : buttons)
        button->Object().SetActive(true);
    for (auto& seat : Record()._slotList)
        if (int const slot = room->GetSlotNumber(seat->_number);
            seat->_state != eRoomSlotState::STATE_WAIT && slot < std::ssize(buttons))
            buttons[slot].Object().SetActive(false);
}

static void HideAll(const FieldList<Button>& buttons)
{
    for (auto& button : buttons)
        button->Object().SetActive(false);
}

void TeenPattiRoomInfo::HideSeatButtons()
{
    HideAll(_seatButton);
    HideAll(_inviteButton);
}

// The master of a private table, as long as nobody plays at it.
bool TeenPattiRoomInfo::MayInvite() const
{
    return room->AttendMe && IsPrivate(*room) && Record()._masterUserUId == AcUserInfo::User()._uId
        && Record()._state == eRoomState::STATE_WAIT
        && Record()._privateRoomPlayState == ePrivateRoomPlayState::STATE_STOP
        && UIManager::HasWindow<OpenFriendInvite>();
}

void TeenPattiRoomInfo::SetAttendPlayerCount()
{
    // At most one kind of button comes back: a master who may invite gets the invitations, a
    // watcher the free seats, and any other seated player neither.
    HideSeatButtons();
    if (MayInvite())
        ShowFreeSeats(_inviteButton);
    else if (!room->AttendMe)
        ShowFreeSeats(_seatButton);
}

void TeenPattiRoomInfo::JoinPlayer(const std::shared_ptr<AcNetData_RoomSlotInfo>& seat)
{
    // The own player is left to the base class; the panels of the pool are for the others.
    if (seat->_userInfo._uId == AcUserInfo::User()._uId)
        return RoomInfo::JoinPlayer(seat);
    auto const player = room->GetPlayer(seat->_number);
    // A hidden panel counts as free. It is switched on below before it is filled, so the next one
    // to join finds another; with none left, the player gets no panel.
    auto const free = std::ranges::find_if(_playerStatePool, [](auto& panel) { return !panel->Object().SelfActive(); });
    if (!player || free == _playerStatePool.end())
        return;
    (*free)->Object().scale = {0.9f, 0.9f, 0.9f};
    (*free)->Object().SetActive(true);
    (*free)->Init(*player, *this);
}

static bool HasOtherWindows()
{
    auto const& windows = UIManager::Instance();
    // The chat and the window of several tables do not count: with just these two open, 2 > 2 is
    // false, and a third window makes it true.
    return windows.UICount() > windows.IsActiveSelf(eGameUI::Chat_UI) + windows.IsActiveSelf(eGameUI::MultiBigRoom_UI);
}

void TeenPattiRoomInfo::OnStandUpMessage(int reason)
{
    _standUpReason = reason;
    _standUpWait.Clear();
    _standUpWait.Watch(HasOtherWindows, [this](bool mustWait) {
        if (mustWait || !_standUpReason)
            return;
        // The reason is the index of the sentence and becomes 0 as it is used. The message is a
        // window too, so opening and closing it can change the watched value again; the 0 keeps it
        // from being told twice.
        _standUpMessage->SetIndex(std::exchange(_standUpReason, 0));
        UIManager::Instance().OpenUI(*_standUpMessageBox->Get<UIWindow>());
    });
}

void TeenPattiRoomInfo::CloseStandUpMessage()
{
    // Ends the wait as well, so a message still held back by other windows does not turn up later.
    _standUpWait.Clear();
    UIManager::Instance().CloseUI(*_standUpMessageBox->Get<UIWindow>());
}

// One step a frame, so that everything is where the next step expects it.
Routine TeenPattiRoomInfo::SettingRoomInfo()
{
    if (Record()._state != eRoomState::STATE_GAMEPLAY) {
        SetRoundState(RoundOutsideHands(*room), true);
        co_return;
    }
    constexpr eRoundState withCards[] = {STATE_DEFAULTCARDRECEIVE, STATE_AUTOBETTING, STATE_USERTURN, STATE_SIDESHOW,
        STATE_ALLIN, STATE_ALLINPOTLIMIT, STATE_SHOWDOWN};
    // In any other round of a running game only the dealer mark has to be placed.
    if (!std::ranges::count(withCards, room->roomInfo->_currentRoundState)) {
        GiveDealerMark(true);
        co_return;
    }
    // Somebody who enters during STATE_USERTURN gets STATE_GAMESTART, a frame later
    // STATE_DEFAULTCARDRECEIVE, and another frame later STATE_USERTURN, so the dealer mark and the
    // deal come before the turn.
    SetRoundState(STATE_GAMESTART, true);
    co_await NextFrame{};
    if (room) { // the deal may be over by now
        SetRoundState(STATE_DEFAULTCARDRECEIVE, true);
        co_await NextFrame{};
    }
    // The round is read only now, after the waits, so if it has changed meanwhile the newer one is
    // set.
    if (room)
        SetRoundState(room->roomInfo->_currentRoundState, true);
}

void TeenPattiRoomInfo::RoomNone(bool)
{
    if (_startGameInfo)
        _startGameInfo->Object().SetActive(false);
}

void TeenPattiRoomInfo::Ready(bool)
{
    HideAll(_inviteButton);
    if (_startGameInfo)
        _startGameInfo->OnPanel(*room);
}

void TeenPattiRoomInfo::MoveDealerMark(SceneObject& parent, const SceneObject& to, bool skip)
{
    // A move that is still running would go on pulling the mark to the old seat.
    sequence.Kill();
    // The mark keeps its place in the world while it changes parents, so it glides from where it
    // lies instead of jumping.
    _dealerMark->SetParent(parent, Pose::KeepWorld);
    // The target's rotation as seen from the new parent: with the parent turned by 90 degrees and
    // the target by 120 about the same axis, 30 remain.
    auto const turn = (parent.World().Inverse() * to.World()).Rotation();
    sequence = Tween::Sequence()
                   .Append(Tween::WorldPosition(_dealerMark, to.WorldPosition(), 1))
                   .Join(Tween::RotationShortest(_dealerMark, turn, 1));
    if (skip)
        sequence.Complete();
}

void TeenPattiRoomInfo::GiveDealerMark(bool skip)
{
    // Seat gives null for a dealer number outside the seats, and the mark then stays where it is.
    if (auto const seat = _objectTransform->Seat(Record()._dealerSlotNumber))
        MoveDealerMark(seat->Object(), *seat->_dealerMarkPos, skip);
}

void TeenPattiRoomInfo::GameResult(bool)
{
    ShowPot();
    if (room->selfSeatNumber != -1 && HasWon(*room, room->selfSeatNumber))
        PlayBanner("d_you win", 0);
}

void TeenPattiRoomInfo::GameEnd(bool skip)
{
    SetPotChip(0);
    // With one player or none left, the mark goes back to the table's own place, which is parent
    // and target at once, so its turn within the parent is zero.
    if (room->AttendPlayerCount <= 1)
        MoveDealerMark(*_objectTransform->_dealerMarkPos, *_objectTransform->_dealerMarkPos, skip);
}

void TeenPattiRoomInfo::RoomEnd(bool skip)
{
    // Virtual, so a derived view clears its own parts too before the window is left.
    Reset();
    if (_gameSlot)
        _gameSlot->LeaveWindow(skip);
}

void TeenPattiRoomInfo::ShowDownType(eShowDownType type)
{
    using enum eShowDownType;
    // Apart from TYPE_NONE, which shows nothing, whatever is neither TYPE_SHOW nor TYPE_POTLIMIT
    // gets the all-in banner.
    if (type != TYPE_NONE)
        PlayBanner(type == TYPE_SHOW ? "e_show_down" : type == TYPE_POTLIMIT ? "g_pot_limit" : "f_all_in", 1.5f);
}

void TeenPattiRoomInfo::PlayBanner(const std::string& motion, float delay)
{
    if (!_directSkeleton)
        return;
    // An older banner may still be waiting out its delay and would otherwise come up over the new
    // one.
    _banner.Stop();
    _banner = StartRoutine(_directSkeleton->OnSkeleton(motion, false, delay));
}

void TeenPattiRoomInfo::CloseBanner()
{
    _banner.Stop();
    if (_directSkeleton)
        _directSkeleton->CloseSkeleton();
}

void TeenPattiRoomInfo::Reset()
{
    // Killed first, or the tween would carry the mark off again after it has been put back.
    sequence.Kill();
    _dealerMark->SetParent(*_objectTransform->_dealerMarkPos);
    _dealerMark->position = _dealerMark->rotation = {};
    CloseBanner();
    RoomInfo::Reset();
}

}
