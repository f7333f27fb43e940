/*
 * Runs a table view that adds buttons, a dealer and a side-show effect to what TeenPattiRoomInfo
 * does. Init ties the view to a room: it sets watches that keep the buttons in step with that
 * room, places the dealer, joins the players already seated and starts SettingRoomInfo. The round
 * handlers call the base class first and then start or stop the side-show effect. Leaving goes
 * through a server request, and the room is put into its end state only after a successful answer.
 */
#include "multi_table/BigMultiRoomInfo.h"
#include "engine/Layout.h"
#include "net/FriendRequests.h"
#include "net/TableRequests.h"
#include "table_view/ObjectPoolManager.h"
#include "table_view/TableRules.h"
#include "ui/open/OpenGameResult.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

static Registered<BigMultiRoomInfo> const registerBigMultiRoomInfo{"BigMultiRoomInfo"};

void BigMultiRoomInfo::Start()
{
    TeenPattiRoomInfo::Start();
    _exitRoomButton->OnClick(this, [this] { Leave(); });
    _switchRoomButton->OnClick(this, [this] {
        if (room)
            room->SwitchingRoom(false);
    });
    _standButton->OnClick(this, [this] {
        if (room)
            room->StandUp();
    });
}

void BigMultiRoomInfo::OnEnable() { SendPacket_req_userStateInfo(eUserState::STATE_MULTIGAME); }

void BigMultiRoomInfo::Init(Room& room)
{
    this->room = &room;
    // Leave keeps this button disabled after a success, so each new room has to enable it again.
    _exitRoomButton->SetInteractable(true);
    SetGameDataId();
    SetAttendPlayerCount();
    ShowPot();
    SwitchingRoom(false);
    // Hands over the slot numbers again whenever the own seat number changes, so that the layout
    // follows the player to another seat.
    disposalbles.Watch([this] { return this->room ? this->room->selfSeatNumber : -1; },
        [this](int) { _objectTransform->SetPlayerTransform(this->room->GetSlotNumbers()); });
    // Switching needs a seat at a table that is not private; with no room the condition is simply
    // false.
    disposalbles.Watch([this] { return this->room && !IsPrivate(*this->room) && this->room->AttendMe; },
        [this](bool may) { _switchRoomButton->SetInteractable(may); });
    // Standing up asks only for the seat, so it is possible at private tables too.
    disposalbles.Watch([this] { return this->room && this->room->AttendMe; },
        [this](bool isSeated) { _standButton->SetInteractable(isSeated); });
    PlaceDealer();
    // A copy of the list, so that a change to the record's own list while players join cannot
    // upset the loop.
    auto const seats = Record()._slotList;
    for (auto& seat : seats)
        if (seat->_state != eRoomSlotState::STATE_WAIT)
            JoinPlayer(seat);
    CloseStandUpMessage();
    StartRoutine(SettingRoomInfo());
}

void BigMultiRoomInfo::PlaceDealer()
{
    auto const body = ObjectPoolManager::Instance().GetObject("DealerDummy", *_dealerPos);
    if (!body)
        return;
    dealer = &body->Add<DealerDummy>();
    dealer->SetCardShootPos(*_cardShootPos);
    dealer->Init(*this, *_objectTransform);
}

// Pressable again whenever the player still sits here.
void BigMultiRoomInfo::Leave()
{
    if (!room)
        return;
    // Disabled before the request goes out, so that a second press cannot send another one while
    // the answer is pending.
    _exitRoomButton->SetInteractable(false);
    SendPacket_req_leaveRoom(
        room->roomInfo->_gameServerSessionKey, Record()._roomIndex, {this, [this](const Left& left) {
                                                                         if (left._result == eGameResult::RESULT_OK)
                                                                             AfterLeaving(left);
                                                                         else
                                                                             _exitRoomButton->SetInteractable(true);
                                                                     }});
}

void BigMultiRoomInfo::AfterLeaving(const Left& left)
{
    // Only a change in chips opens the result: -500 does, 0 does not, even if the other amounts
    // differ from zero.
    if (left._totalChangeBalance != 0)
        UIManager::Instance().OpenUI(OpenGameResult{eGameCategory::CATEGORY_TEENPATTI, eUserUpdateType::TYPE_CHIP,
            left._totalChangeBalance, left._totalChangeQP, left._totalChangeBuffQP, left._totalDealerCostQP});
    // The room may have gone while the answer was under way, so it is tested again here.
    if (room)
        room->SetRoundState(eRoundState::STATE_END, false);
}

void BigMultiRoomInfo::UserTurn(bool skip)
{
    TeenPattiRoomInfo::UserTurn(skip);
    // A side-show effect still running must not reach into the next turn.
    _sideShowDirect->OffSideShowDirect();
}

void BigMultiRoomInfo::SideShow(bool skip)
{
    TeenPattiRoomInfo::SideShow(skip);
    // The record holds slot numbers of the table; the room translates them before the seat's place
    // is looked up. The effect runs only if both places are found.
    auto const from = SeatPlace(room->GetSlotNumber(Record()._sideShowSrcSlotNumber));
    auto const to = SeatPlace(room->GetSlotNumber(Record()._sideShowDstSlotNumber));
    if (from && to)
        _sideShowDirect->StartRoutine(_sideShowDirect->OnSideShowDirect(from->WorldPosition(), to->WorldPosition()));
}

void BigMultiRoomInfo::GameEnd(bool skip)
{
    TeenPattiRoomInfo::GameEnd(skip);
    _sideShowDirect->OffSideShowDirect();
    CloseBanner();
}

void BigMultiRoomInfo::Reset()
{
    TeenPattiRoomInfo::Reset();
    _sideShowDirect->OffSideShowDirect();
    _potChip->Object().SetActive(false);
    CloseStandUpMessage();
    HideSeatButtons();
}

}
