/*
 * Keeps the open rooms by room index, makes them, and leads the server's notices to them. Awake
 * sets up the listeners, and Start decides whether the scene begins with the lobby or with the
 * tables the player still sits at. Those come from the user record: EnterAgain brings one to the
 * front and makes others behind it through MakeRoom. Room classes are not named here; they are
 * looked up by category in a registry that must be filled before the first room is made.
 */
#include "table/InGameManager.h"
#include "account_view/BoostedPoints.h"
#include "data/PlayerPrefsManager.h"
#include "data/tables/GameModeTable.h"
#include "data/tables/GameRoomTable.h"
#include "engine/After.h"
#include "engine/Layout.h"
#include "net/AcUserInfo.h"
#include "net/ReconnectManager.h"
#include "net/SessionEvents.h"
#include "table/BaseGameSlot.h"
#include "table/FreedSeats.h"
#include "ui/TellPlayer.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

using enum eGameCategory;
using Tables = std::vector<std::shared_ptr<AcEnterRoomInfo>>;

static Registered<InGameManager> const registerInGameManager{"InGameManager"};

// RoomOf objects register from static constructors, whose order across source files is not fixed.
// A static inside the function is built at its first use, so it exists whichever comes first.
static auto& RoomKinds()
{
    static std::map<eGameCategory, RoomKind> kinds;
    return kinds;
}

// A second registration for the same category replaces the first.
void RegisterRoomKind(eGameCategory category, RoomKind kind) { RoomKinds()[category] = kind; }

void InGameManager::Awake()
{
    SceneSingleton::Awake();
    // The listeners are added before Start runs, so they are in place when rooms are made there.
    HearTables();
    After<LinkLost>().Add(this, [](auto&) { FreedSeats::Instance().LoseLink(); });
}

void InGameManager::OnDestroy()
{
    SceneSingleton::OnDestroy();
    roomsDic.clear();
}

// Passes each notice of one kind to its room, if that is open.
template <class Notice, class Pass>
static void ForRoom(InGameManager& manager, Pass pass)
{
    // The room is looked up at each notice rather than captured, so the listener needs no change
    // when rooms come and go.
    After<Notice>().Add(&manager, [&manager, pass](const Notice& notice) {
        if (auto const room = manager.GetRoom(notice._roomIndex))
            pass(*room, notice);
    });
}

void InGameManager::HearTables()
{
    using namespace protocol::frontend::game;
    // The false marks a change during play; MakeRoom passes true when it hands a new room the
    // state it starts in.
    ForRoom<AcNetData_SCNotify_RoundState>(
        *this, [](Room& room, auto& notice) { room.SetRoundState(notice._roundState, false); });
    ForRoom<AcNetData_SCNotify_RoomSlotUserBalanceMaxLimitFix>(
        *this, [](Room& room, auto&) { room.BalanceMaxLimitFix(); });
    ForRoom<AcNetData_SCNotify_RoomMasterChange>(*this, [](Room& room, auto&) { room.ChangeMaster(); });
    ForRoom<AcNetData_SCNotify_Animation>(*this, [](Room& room, auto& notice) { room.Emoticon(notice); });
    ForRoom<AcNetData_SCNotify_DealerTip>(*this, [](Room& room, auto& notice) { room.DealerTip(notice); });
    ForRoom<AcNetData_SCNotify_CurrentTurn>(*this, [](Room& room, auto& notice) { room.PlayerTurn(notice); });
    ForRoom<AcNetData_SCNotify_CardSee>(*this, [](Room& room, auto& notice) { room.CardSee(notice); });
    ForRoom<AcNetData_SCNotify_ForceCardSee>(*this, [](Room& room, auto& notice) { room.CardSee(notice); });
    ForRoom<AcNetData_SCNotify_RoomSlotInfo>(*this, [](Room& room, auto& notice) { room.SetPlayerSlot(notice); });
    ForRoom<AcNetData_SCNotify_SideShowAccept>(*this, [](Room& room, auto& notice) { room.SideShowResult(notice); });
    ForRoom<AcNetData_SCNotify_ShowDownType>(*this, [](Room& room, auto& notice) { room.ShowDownType(notice); });
    ForRoom<AcNetData_SCNotify_RoomGameRoomDataChange>(*this, [](Room& room, auto&) { room.SetGameDataId(); });
    ForRoom<AcNetData_SCNotify_RoomForceLeave>(*this, [](Room& room, auto& notice) {
        if (notice._userRoomLeaveType == eUserRoomLeaveType::TYPE_FORCE
            || notice._userRoomLeaveType == eUserRoomLeaveType::TYPE_TURNLIMITTIMEFORCE)
            room.ForceExitRoom(notice); // otherwise the player's own request brings it about
        // This runs for each type of leaving, but only if the room was still open when the notice
        // came.
        if (AcUserInfo::Instance()._enterRoomDic.empty()
            && !UIManager::Instance().IsActiveSelf(eGameUI::MultiBigRoom_UI))
            PlayerPrefsManager::Instance().SetPlayMulti(false); // one of several was enlarged, and was the last
    });
    ForRoom<AcNetData_SCNotify_RoomSlotUserBalanceInfo>(
        *this, [](Room& room, auto& notice) { room.SetPlayerChip(notice); });
    // Builds a handler for each reason. The inner lambda is generic because the three notices are
    // of different types but are treated alike.
    auto const standUp = [](int reason) {
        return [reason](Room& room, auto& notice) {
            // The freed seat is noted before the room acts on it, with the same reason.
            FreedSeats::Instance().StoodUp(notice._roomIndex, reason);
            room.ForceStandUpPlayer(reason);
        };
    };
    ForRoom<AcNetData_SCNotify_RoomSlotAutoStandUp>(*this, standUp(110043)); // has not played, or lost the link
    ForRoom<AcNetData_SCNotify_RoomSlotLackBalanceStandUp>(*this, standUp(110045));
    ForRoom<AcNetData_SCNotify_RoomSlotLackMultiTimeStandUp>(*this, standUp(110046));
    ForRoom<AcNetData_SCNotify_Betting>(*this, [](Room& room, auto& notice) {
        // BettingPlayer comes first so that it runs for each bet; its result then decides,
        // together with the points, whether they are announced.
        if (room.BettingPlayer(notice) && notice._changeBuffQP > 0)
            Announce(BoostedPoints{notice._changeBuffQP});
    });
}

void InGameManager::Start()
{
    if (!AcUserInfo::Instance()._isLogin)
        return; // the link was lost again: the silent login brings a new scene
    // The answer is kept until the end of Start, so the message comes after the lobby or the
    // tables have been set up.
    bool const hasLostTable = FreedSeats::Instance().ComeBack();
    if (AcUserInfo::Instance()._enterRoomDic.empty()) {
        PlayerPrefsManager::Instance().SetPlayMulti(false);
        Announce(LobbyIdle{});
    } else
        EnterAgain();
    if (hasLostTable)
        TellPlayer(22051);
    // The action runs while reconnect still has its old value; the flag is cleared only
    // afterwards.
    ReconnectManager::Instance().ReconnectAction();
    ReconnectManager::Instance().reconnect = false;
}

static bool IsTeenPatti(const std::shared_ptr<AcEnterRoomInfo>& table)
{
    return table->_netData_room->_gameCategory == CATEGORY_TEENPATTI;
}

static bool PlaysForPoints(const std::shared_ptr<AcEnterRoomInfo>& table)
{
    auto const stakes = Table::GameRoomTable::Instance().GetData(table->_netData_room->_roomDataId);
    // Stakes or a mode missing from the tables lead to false, so such a table is not treated as
    // one for points.
    auto const mode = stakes ? Table::GameModeTable::Instance().GetData(stakes->GameModeId) : nullptr;
    return mode && mode->GamePlayGoodsType == eItemType::TYPE_QUOVAPOINT;
}

// With 0 the slot looks for the held table by its order; another number makes it look by stakes.
static void ShowMainTable(eGameCategory category, int roomDataId = 0)
{
    if (auto const slot = UIManager::Instance().GetGameSlot(category))
        slot->RoomQuickEnter(roomDataId);
}

// The player still sits at tables: one comes to the front, the others are made without a view. A table for points is
// always in front.
void InGameManager::EnterAgain()
{
    // A copy, so the loops below do not depend on the user record's list staying unchanged while
    // rooms and windows are made.
    auto const tables = AcUserInfo::Instance()._enterRoomDic;
    // Makes the Teen Patti tables that pass the test and skips other games, which are left to
    // their own slot.
    auto const make = [this, &tables](auto which) {
        for (auto& table : tables)
            if (IsTeenPatti(table) && which(table))
                MakeRoom(table->_multiGameOrder, table->_netData_room->_roomIndex, CATEGORY_TEENPATTI);
    };
    // One table of another game is enough to take the front; all Teen Patti tables are then made
    // behind it.
    if (!std::ranges::all_of(tables, IsTeenPatti)) {
        ShowMainTable(CATEGORY_INDIANPOKER);
        return make([](auto&) { return true; });
    }
    if (auto const points = std::ranges::find_if(tables, PlaysForPoints); points != tables.end()) {
        // The table for points is left out here because its slot makes the room itself. Its stakes
        // are passed on so that the slot finds this table and not another of the same order.
        make([](auto& table) { return !PlaysForPoints(table); });
        return ShowMainTable(CATEGORY_TEENPATTI, (*points)->_netData_room->_roomDataId);
    }
    // From here on all tables are Teen Patti and none is for points. Without the multi-table
    // window, the slot shows the table of its own order.
    if (PlayerPrefsManager::Instance().isPlayMulti && UIManager::HasWindow(eGameUI::MultiBigRoom_UI))
        UIManager::Instance().OpenUI(eGameUI::MultiBigRoom_UI);
    else
        ShowMainTable(CATEGORY_TEENPATTI);
}

Ref<Room> InGameManager::MakeRoom(int multiGameOrder, std::int64_t roomIndex, eGameCategory category)
{
    auto const record = AcUserInfo::Instance().GetEnterRoom(roomIndex);
    auto const kind = RoomKinds().find(category);
    // Both a room record and a registered class are needed. Nothing has been created yet, so there
    // is nothing to undo.
    if (!record || kind == RoomKinds().end()) {
        _outGame->SetActive(true);
        return nullptr;
    }
    Ref<Room> const room = &kind->second.make(Object().AddChild(kind->second.name));
    // Entered before Init and SetRoundState, so that GetRoom already finds the room during those
    // calls.
    roomsDic[roomIndex] = room;
    room->Init(record, multiGameOrder);
    // The round may be under way, so the room takes its state from the record instead of waiting
    // for the next notice.
    room->SetRoundState(record->_currentRoundState, true);
    return room;
}

Ref<Room> InGameManager::GetRoom(std::int64_t roomIndex) const
{
    // find is used because [] would add an empty entry for each unknown index.
    auto const found = roomsDic.find(roomIndex);
    return found == roomsDic.end() ? nullptr : found->second;
}

Ref<Room> InGameManager::GetRoomByOder(int order) const
{
    for (auto& [index, room] : roomsDic)
        if (room && room->roomInfo->_multiGameOrder == order)
            return room;
    return nullptr;
}

// This only takes the room out of the map; the scene object is not destroyed here. An unknown
// index changes nothing.
void InGameManager::RemoveRoom(std::int64_t roomIndex) { roomsDic.erase(roomIndex); }

void InGameManager::ExitAllRoom()
{
    // Each order is looked up afresh instead of walking through roomsDic, so a room may leave the
    // map while it ends.
    for (int const order : {0, 1})
        if (auto const room = GetRoomByOder(order))
            room->SetRoundState(eRoundState::STATE_END, false);
}

}
