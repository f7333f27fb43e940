/*
 * Ties a table window to one of the player's tables and asks the server for seats. SetOder picks
 * the order and its record, ChangeRoom ends the present view before it enters anew, and
 * AskForTable waits for the location before it sends the request. The caller hears of success, or
 * of an expired ticket through its failure action; other refusals are only told to the player.
 */
#include "table/BaseGameSlot.h"
#include "engine/controls/Sprites.h"
#include "net/AcNetResultExecute.h"
#include "net/AcUserInfo.h"
#include "net/IfLocated.h"
#include "table/GameBetManager.h"
#include "table/Room.h"
#include "table/TeenPattiPlayer.h"
#include "ui/TellPlayer.h"
#include "ui/UnderOverlay.h"

namespace Brenvik::Dalmora {

void BaseGameSlot::SetOder(int order)
{
    oder = order;
    auto const& slots = AcUserInfo::User()._multiSlotInfoList;
    auto const found = std::ranges::find_if(slots, [order](auto& slot) { return slot->_number == order; });
    multiSlotInfo = found == slots.end() ? nullptr : *found;
}

void BaseGameSlot::LeaveGame(bool skip)
{
    if (room && _roomInfo)
        _roomInfo->SetRoundState(eRoundState::STATE_END, skip);
    room = nullptr;
}

void BaseGameSlot::ChangeRoom(int order)
{
    // A table already in view is not entered again, but an order without a room is.
    if (room && oder == order)
        return;
    LeaveGame(false);
    SetOder(order);
    RoomQuickEnter();
}

// The own seat hears of it, for its turn may be running.
void BaseGameSlot::SetAuto(bool on)
{
    // The cast gives null for another kind of player, and then the choice goes straight to the
    // server.
    auto const own = room && room->mainPlayer ? dynamic_cast<TeenPattiPlayer*>(&*room->mainPlayer) : nullptr;
    if (own)
        own->gameBetManager->SetAuto(on);
    else
        SendPacket_req_autoSave(oder, on);
}

void BaseGameSlot::AskForTable(QuickEntry entry, std::function<void(NewTable)> entered, Action failure)
{
    FindSprite("card_53"); // the cards are decoded while the servers look for a seat
    auto const answer = [=, this](eGameResult result, std::int64_t roomIndex, int recommended) {
        if (result == eGameResult::RESULT_OK)
            entered({roomIndex, recommended});
        else if (result == eGameResult::RESULT_ITEM_DATEEXPIRE)
            TellPlayer(110107, this, failure);
        else if (result == eGameResult::RESULT_NOTEXIST)
            TellPlayer(21050);
        else
            TellRefusal(result, Wish::Enter);
    };
    // The captures are copies, for this can run after AskForTable has returned.
    IfLocated(this, [=, this](double latitude, double longitude) mutable {
        entry.latitude = latitude;
        entry.longitude = longitude;
        SendPacket_req_roomQuickEnter(entry, UnderOverlay{this, answer});
    });
}

}
