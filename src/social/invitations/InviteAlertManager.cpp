/*
 * Carries an invitation from its arrival to a seat at the friend's table. OnAlert puts it into the
 * message box, Accept waits for the player's location, LeaveTables gives up the tables the player
 * is at, and Enter asks for the new one. The steps are chained through answers, so a refusal at
 * the main table ends the chain and the player stays there.
 */
#include "social/invitations/InviteAlertManager.h"
#include "data/PlayerPrefsManager.h"
#include "engine/After.h"
#include "engine/Layout.h"
#include "lobby/OutGameManager.h"
#include "net/AcNetResultExecute.h"
#include "net/AcUserInfo.h"
#include "net/IfLocated.h"
#include "table/BaseGameSlot.h"
#include "table/InGameManager.h"
#include "ui/TellPlayer.h"
#include "ui/UIManager.h"
#include "ui/UnderOverlay.h"

namespace Brenvik::Dalmora {

using enum eGameResult;

static Registered<InviteAlertManager> const registerInviteAlertManager{"InviteAlertManager"};

void InviteAlertManager::Awake()
{
    SceneSingleton::Awake();
    After<InviteMessageBox::Invitation>().Add(this, [this](auto& invitation) { OnAlert(invitation); });
}

void InviteAlertManager::OnAlert(const InviteMessageBox::Invitation& invitation)
{
    // An invitation that comes during a duel or while another is on show is dropped, not queued,
    // so the one on show keeps its time and its accept handler.
    if (UIManager::Instance().IsActiveSelf(eGameUI::IndianPoker_UI) || _slot->Object().SelfActive())
        return;
    // The room index is copied, since the invitation is only a reference and the press comes
    // later.
    _slot->SetSlot(invitation, [this, roomIndex = invitation._roomIndex] { Accept(roomIndex); });
}

void InviteAlertManager::Accept(std::int64_t roomIndex)
{
    // The player has already entered this room, so there is nothing to leave or enter and the box
    // just closes.
    if (AcUserInfo::Instance().GetEnterRoom(roomIndex))
        return _slot->Object().SetActive(false);
    IfLocated(this, [this, roomIndex](double latitude, double longitude) {
        _slot->Object().SetActive(false);
        // Order 0 is the place of the main table, which LeaveTables clears before the new one is
        // entered.
        LeaveTables({.roomIndex = roomIndex, .multiGameOrder = 0, .latitude = latitude, .longitude = longitude});
    });
}

static void EndOnDevice(std::int64_t roomIndex)
{
    auto const room = InGameManager::Instance().GetRoom(roomIndex);
    if (!room)
        return;
    // Lives until the function returns, so it has to be declared before the round state changes
    // for that change to happen under it.
    OutGameManager::PassingThrough const toAnotherTable;
    room->SetRoundState(eRoundState::STATE_END, false);
}

// A table ends here only once the servers have let the player go, so nobody pays at a table that is not seen.
static void Leave(const AcEnterRoomInfo& table, auto answer)
{
    // Copied out because the answer arrives later, when the table's record may be gone.
    auto const roomIndex = table._netData_room->_roomIndex;
    SendPacket_req_leaveRoom(table._gameServerSessionKey, roomIndex,
        UnderOverlay{&InviteAlertManager::Instance(), [roomIndex, answer](auto& left) {
                         // The room is ended on the device before the answer is passed on, so
                         // Enter never runs ahead of that.
                         if (left._result == RESULT_OK)
                             EndOnDevice(roomIndex);
                         answer(left._result);
                     }});
}

// Asks to leave the side tables without waiting, and lets only the main table decide about
// entering. With orders 0, 1 and 2, the requests for 1 and 2 go out first, then the one for 0, and
// its RESULT_OK leads to Enter.
void InviteAlertManager::LeaveTables(const KnownRoom& next)
{
    PlayerPrefsManager::Instance().SetPlayMulti(false);
    // A copy, so the loop and the iterator to the main table stay valid when rooms drop out of the
    // client state.
    auto tables = AcUserInfo::Instance()._enterRoomDic;
    auto const main = std::ranges::find_if(tables, [](auto& table) { return table->_multiGameOrder == 0; });
    for (auto table = tables.begin(); table != tables.end(); ++table)
        if (table != main)
            Leave(**table, [](eGameResult result) {
                if (result != RESULT_OK)
                    PlayerPrefsManager::Instance().SetPlayMulti(true); // it is shown beside the new one
            });
    if (main == tables.end())
        return Enter(next);
    Leave(**main, [this, next](eGameResult result) {
        if (result == RESULT_OK)
            Enter(next);
        else
            TellRefusal(result, Wish::Enter);
    });
}

void InviteAlertManager::Enter(const KnownRoom& room)
{
    // A table that has gone meanwhile gets its own message. The windows are closed only on
    // success, so a refusal leaves the player where they were.
    auto const entered = [](eGameResult result, std::int64_t) {
        if (result == RESULT_NOTEXIST)
            return TellPlayer(21050);
        if (result != RESULT_OK)
            return TellRefusal(result, Wish::Enter);
        UIManager::Instance().AllCloseUI();
        if (auto const slot = UIManager::Instance().GetGameSlot(eGameCategory::CATEGORY_TEENPATTI))
            slot->ChangeRoom(0);
    };
    SendPacket_req_roomEnter(room, UnderOverlay{this, entered});
}

}
