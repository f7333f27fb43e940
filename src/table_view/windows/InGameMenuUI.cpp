/*
 * Runs the menu of a table: standing up, switching, leaving, the shop and the settings. Init binds
 * the table and its mode, and Show sets the buttons from both. Each button closes the menu first
 * and then acts either at once or after the panel has slid out, through hideAction and Hide.
 * Leaving goes from Exit to Leave to the server's answer, and AfterLeaving then opens the windows
 * that follow before it ends the table.
 */
#include "table_view/windows/InGameMenuUI.h"
#include "data/PlayerPrefsManager.h"
#include "engine/Layout.h"
#include "net/AcNetFacade.h"
#include "net/AcUserInfo.h"
#include "net/IfOpen.h"
#include "net/TableRequests.h"
#include "table/BaseGameSlot.h"
#include "ui/open/OpenChipAllIn.h"
#include "ui/open/OpenGameResult.h"
#include "ui/open/OpenGameRoomChannel.h"
#include "ui/open/OpenShop.h"
#include "ui/TellPlayer.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

static Registered<InGameMenuUI> const registerInGameMenuUI{"InGameMenuUI"};

static constexpr float menuWidth = 600, slideSeconds = 0.2f;

void InGameMenuUI::Init(const Binding& table)
{
    _table = table;
    // An id without data gives an empty mode, so that ShowButtons and AfterLeaving need no check
    // of their own.
    auto const mode = Table::GameModeTable::Instance().GetData(table.gameModeId);
    _mode = mode ? *mode : Table::GameModeTableData{};
}

void InGameMenuUI::On(Button& button, std::function<void()> now, std::function<void()> afterwards)
{
    button.OnClick(this, [this, now, afterwards] {
        // Set before closing, because Hide picks it up when the menu has gone. The other action
        // runs right after CloseUI, and only with a room, so the handlers given as "now" may use
        // _table.room unchecked.
        hideAction = afterwards;
        UIManager::Instance().CloseUI(true);
        if (now && _table.room)
            now();
    });
}

void InGameMenuUI::Start()
{
    UIWindow::Start();
    On(*_standButton, [this] { _table.room->StandUp(); });
    On(*_exitRoomButton, [this] { Exit(); });
    On(*_leaveRoomButton, {}, [this] { LeaveView(); });
    On(*_switchRoomButton, [this] { _table.room->SwitchingRoom(false); });
    On(*_shopButton, [this] { OpenTableShop(); });
    On(*_settingButton, {}, [] { UIManager::Instance().OpenUI(eGameUI::Option_UI); });
    On(*_shareButton, {}, [] { UIManager::Instance().OpenUI(eGameUI::Share_UI); });
}

// Finds the player by user id among the slots of the room. A slot in STATE_WAIT does not count as
// a seat, and without a room or a seat the result is null, which callers must check. The pointer
// leads into the room's own slot list, so it is fetched anew for each use.
const AcNetData_RoomSlotInfo* InGameMenuUI::OwnSeat() const
{
    if (_table.room)
        for (auto& seat : _table.room->roomInfo->_netData_room->_slotList)
            if (seat->_state != eRoomSlotState::STATE_WAIT && seat->_userInfo._uId == AcUserInfo::User()._uId)
                return seat.get();
    return nullptr;
}

void InGameMenuUI::ShowButtons()
{
    // Decides between two buttons that are never shown together: leaving only the view, while the
    // table goes on, or leaving the room. The view can be left only if several tables may be
    // played, the big room window exists and the table is played for chips.
    bool const mayLeaveView = _mode.TopMenuExit && PlayerPrefsManager::Instance().isPlayMulti
        && UIManager::Instance().IsActiveSelf(eGameUI::InGame_UI) && UIManager::HasWindow(eGameUI::MultiBigRoom_UI)
        && _table.room && _table.room->gamePlayGoodsType == eGamePlayGoodsType::TYPE_CHIP;
    _standButton->SetInteractable(_table.room && _table.room->AttendMe);
    _standButton->Object().SetActive(_mode.TopMenuStandUp);
    _settingButton->Object().SetActive(_mode.TopMenuSetting && UIManager::HasWindow(eGameUI::Option_UI));
    _shareButton->Object().SetActive(UIManager::HasWindow(eGameUI::Share_UI));
    _switchRoomButton->Object().SetActive(_mode.TopMenuSwitch);
    _shopButton->Object().SetActive(_mode.TopMenuShop && UIManager::HasWindow<OpenShop>());
    _leaveRoomButton->Object().SetActive(mayLeaveView);
    _exitRoomButton->Object().SetActive(!mayLeaveView);
}

// Only who has a seat, and enough to take another one.
void InGameMenuUI::AllowSwitch()
{
    // With a minValue of 5000, a balance of 5000 allows the switch and 4999 does not. A private
    // room never allows it. OwnSeat has already made sure of the room when the second condition is
    // read.
    auto const maySwitch = [this] {
        auto const seat = OwnSeat();
        return seat && _table.room->roomInfo->_netData_room->_roomOpenType != eRoomOpenType::TYPE_PRIVATE
            && seat->_userInfo._balance >= _table.minValue;
    };
    disposalbles.Watch(maySwitch, [this](bool may) { _switchRoomButton->SetInteractable(may); });
}

void InGameMenuUI::Show()
{
    // Ends a slide out that may still be running, before buttons and watches are set up for the
    // new showing.
    FinishHiding();
    ShowButtons();
    disposalbles.Clear();
    AllowSwitch();
    if (_back)
        _back->colour = {0, 0, 0, 0};
    Object().SetActive(true);
    Move(Way::In, Tween::PositionX(_panel, menuWidth, slideSeconds).Ease(Easing::InExpo));
}

void InGameMenuUI::HideWindow()
{
    // The seat and balance are no longer followed while the panel slides out.
    disposalbles.Clear();
    if (_backButton)
        _backButton->SetInteractable(false);
    Move(Way::Out, Tween::PositionX(_panel, 0, slideSeconds).Ease(Easing::InExpo));
}

void InGameMenuUI::Hide()
{
    // The member is emptied before the action runs, so the action runs once and may itself set up
    // the next one.
    if (auto const action = std::exchange(hideAction, nullptr))
        action();
}

void InGameMenuUI::Exit()
{
    auto const seat = OwnSeat();
    // Without a seat, or with a ticket balance of zero, there is nothing to warn about and the
    // player leaves at once.
    if (!seat || !seat->_userInfo._ticketBalance)
        return Leave();
    AskPlayer(110109, this, [this] { // the ticket is spent
        // A box whose answer has an action does not close by itself, so it is closed here before
        // the request goes out.
        UIManager::Instance().CloseUI(true);
        Leave();
    });
}

void InGameMenuUI::Leave()
{
    if (!_table.room)
        return;
    auto const& table = *_table.room->roomInfo;
    SendPacket_req_leaveRoom(
        table._gameServerSessionKey, table._netData_room->_roomIndex, {this, [this](const Left& left) {
                                                                           // Any other result leaves the table and the menu's
                                                                           // state as they are.
                                                                           if (left._result == eGameResult::RESULT_OK)
                                                                               AfterLeaving(left);
                                                                       }});
}

// The windows open before the table ends, or the lobby would open something of its own in between.
void InGameMenuUI::AfterLeaving(const Left& left)
{
    // Outside points modes the result opens directly. In points modes the channel list comes
    // first, and the result and the end of the table wait for its callback, which holds its own
    // copy of the answer.
    if (_mode.GamePlayGoodsType != eItemType::TYPE_QUOVAPOINT) {
        ShowResult(left);
        return EndTable();
    }
    UIManager::Instance().OpenUI(OpenGameRoomChannel{_mode.Id, {this, [this, left] {
                                                                    ShowPointsResult(left);
                                                                    EndTable();
                                                                }}});
}

void InGameMenuUI::ShowPointsResult(const Left& left) const
{
    // While an all-in event is pending it is shown before the result, which then follows from its
    // closeAction. With no change of balance nothing follows.
    if (AcUserInfo::Instance()._eventAllInClearCount <= 0)
        return ShowResult(left);
    OpenChipAllIn event;
    if (left._totalChangeBalance != 0)
        event.closeAction = [this, left] { ShowResult(left); };
    UIManager::Instance().OpenUI(event);
}

void InGameMenuUI::ShowResult(const Left& left) const
{
    if (left._totalChangeBalance != 0)
        UIManager::Instance().OpenUI(OpenGameResult{_mode.GameCategory, _table.changed, left._totalChangeBalance,
            left._totalChangeQP, left._totalChangeBuffQP, left._totalDealerCostQP});
}

void InGameMenuUI::EndTable()
{
    if (_table.room)
        _table.room->SetRoundState(eRoundState::STATE_END, false);
}

// The table goes on in the window of all tables.
void InGameMenuUI::LeaveView()
{
    if (_table.gameSlot)
        _table.gameSlot->LeaveGame(true);
    UIManager::Instance().OpenUI(eGameUI::MultiBigRoom_UI);
}

void InGameMenuUI::OpenTableShop()
{
    constexpr int tableTab = 4;
    IfOpen(eContentMainLockType::TYPE_SHOP, this, [] { UIManager::Instance().OpenUI(OpenShop{tableTab}); });
}

}
