/*
 * Plays one hand at a table and pictures its rounds. Hand first gets out of the hand under way,
 * then polls the round state frame by frame, taking a picture of each named state once and calling
 * PlayOwnTurn when the turn is ours. The others play on in real time, so buttons go through
 * TryPress, and state is read anew rather than kept.
 */
#include "app/tour/TourSteps.h"
#include "table/BaseGameSlot.h"
#include "table/Room.h"
#include "ui/open/OpenEmoticon.h"
#include "ui/UIManager.h"
#include <set>

using namespace Brenvik::Dalmora;

static bool IsOwnTurn(Tour& tour, const Room& room)
{
    // The room data says whose turn it is, and the toggle says that the screen has caught up. Both
    // are needed before anything is pressed.
    return room.roomInfo->_currentRoundState == eRoundState::STATE_USERTURN
        && room.roomInfo->_netData_room->_currentTurnSlotNumber == room.selfSeatNumber && tour.Sees("_packToggle");
}

static void ThrowTomatoes(Tour& tour, const AcNetData_RoomInfo& table, int ownSeat)
{
    // The first seat that is not our own and still plays in this hand. With none there is nobody
    // to throw at, and the pictures are left out.
    auto const target = std::ranges::find_if(table._slotList,
        [&](auto& seat) { return seat->_number != ownSeat && seat->_state == eRoomSlotState::STATE_GAMEPLAY; });
    if (target == table._slotList.end())
        return;
    UIManager::Instance().OpenUI(OpenEmoticon{(*target)->_number, table._roomIndex});
    tour.Wait(0.5);
    tour.Station("emoticons");
    tour.TryPress("emoticon_tomato");
    tour.Wait(3.2);
    tour.Station("table-tomatoes");
    tour.Wait(1);
    tour.Station("table-hit");
}

static void CelebrateOneself(Tour& tour)
{
    if (!tour.TryPress("_mainPlayerInfo/_giftButton"))
        return;
    tour.Wait(0.5);
    tour.TryPress("emoticon_confetti");
    tour.Wait(3.4);
    tour.Station("table-confetti");
}

static void PlayOwnTurn(Tour& tour, const Room& room)
{
    tour.Wait(0.5);
    if (tour.Sees("_seeButton")) {
        tour.Station("table-own-turn");
        tour.TryPress("_seeButton");
        tour.Wait(1.5);
        tour.Station("table-own-cards");
        ThrowTomatoes(tour, *room.roomInfo->_netData_room, room.selfSeatNumber);
    }
    // Show is tried first; if it isn't there or can't be pressed, the turn goes on with the blind
    // toggle.
    if (!tour.TryPress("_showToggle"))
        tour.TryPress("_blindToggle");
    tour.Wait(0.5);
}

// Plays a whole hand, with a picture of each of its rounds.
static void Hand(Tour& tour)
{
    using enum eRoundState;
    static std::map<eRoundState, std::string> const names{{STATE_READY, "ready"}, {STATE_GAMESTART, "start"},
        {STATE_DEFAULTCARDRECEIVE, "deal"}, {STATE_USERTURN, "bets"}, {STATE_SIDESHOW, "side-show"},
        {STATE_SHOWDOWN, "show"}, {STATE_GAMERESULT, "result"}};
    auto const& slot = *UIManager::Instance().GetGameSlot(eGameCategory::CATEGORY_TEENPATTI);
    auto const round = [&slot] { return slot.room->roomInfo->_currentRoundState; };
    // The tour may arrive in mid-hand. Packing at each own turn until STATE_READY lets the
    // pictures begin with a fresh hand.
    tour.WaitFor("the next hand", [&] {
        if (IsOwnTurn(tour, *slot.room))
            tour.TryPress("_packToggle"); // out of the one that is under way
        return round() == STATE_READY;
    });
    auto const end = Application::Current().RealNow() + 120; // some hands are long
    // The set lets a state through once: STATE_USERTURN may come back many times, but "table-bets"
    // is pictured the first time only. States without a name get no picture. After 120 seconds the
    // loop ends even if the hand hasn't.
    for (std::set<eRoundState> shown; round() != STATE_GAMEEND && Application::Current().RealNow() < end; tour.Step()) {
        if (auto const now = names.find(round()); now != names.end() && shown.insert(now->first).second) {
            tour.Wait(0.7);
            tour.Station("table-" + now->second);
        }
        if (IsOwnTurn(tour, *slot.room))
            PlayOwnTurn(tour, *slot.room);
    }
    CelebrateOneself(tour);
}

static TourSteps const tourTable{TourStage::Table, "table", Hand};
