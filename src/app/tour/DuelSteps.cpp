#include "app/tour/TourSteps.h"
#include "table/BaseGameSlot.h"
#include "table/InGameManager.h"
#include "ui/UIManager.h"

using namespace Brenvik::Dalmora;

// A hand of Indian Poker, raised once and shown at the next turn.
static void Duel(Tour& tour)
{
    using enum eRoundState;
    auto& slot = *UIManager::Instance().GetGameSlot(eGameCategory::CATEGORY_INDIANPOKER);
    slot.gameModeId = 10502;
    slot.RoomQuickEnter(401);
    tour.WaitFor("the duel", [&] { return slot.room && slot.room->AttendMe; });
    tour.Wait(1);
    tour.Station("duel-rules");
    tour.CloseTop();
    auto const round = [&slot] { return slot.room->roomInfo->_currentRoundState; };
    while (round() != STATE_SHOWDOWN) { // whoever packs too early plays again
        tour.WaitFor("the own turn", [&] { return tour.Sees("_chaalButton") || round() == STATE_SHOWDOWN; });
        if (round() == STATE_SHOWDOWN)
            break;
        tour.Wait(1);
        tour.Station("duel-own-turn");
        auto const isFirst = tour.Sees("boot2");
        tour.TryPress(isFirst ? "_chaalButton" : "_showButton");
        tour.Wait(1);
    }
    tour.Wait(4.5);
    tour.Station("duel-show");
    tour.WaitFor("the result", [&] { return round() == STATE_GAMERESULT || round() == STATE_DRAWGAMERESULT; });
    tour.Wait(1);
    tour.Station("duel-result");
    tour.Press("_menuButton");
    tour.Wait(0.5);
    tour.Press("_exitRoomButton");
    tour.WaitFor("the lobby", [] { return InGameManager::Instance().IsLobbyShown(); });
    tour.Wait(0.5);
    UIManager::Instance().AllCloseUI();
    tour.Wait(0.5);
}

static TourSteps const tourDuel{TourStage::OtherTables, "duel", Duel};
