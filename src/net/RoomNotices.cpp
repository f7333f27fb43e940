#include "net/AcNetPacket_dispatcher_game.h"
#include "net/AcUserInfo.h"
#include "net/PlayerDataManager.h"
#include "protocol/game/RoomEntry.h"
#include "protocol/game/RoomState.h"
#include "protocol/game/Seat.h"
#include "protocol/game/Talk.h"

using namespace protocol::frontend::game;

// What happens to a table and its seats, apart from the hand.

// For notices that change nothing here, but are heard by others.
template <class Notice>
static bool OfRoom(AcEnterRoomInfo&, Notice&)
{
    return true;
}
template <class Notice>
static bool OfSeat(AcEnterRoomInfo& entered, Notice& notice)
{
    return entered.Seat(notice._slotNumber) != nullptr;
}

static bool NotifyRoomStateChange(AcEnterRoomInfo& entered, AcNetData_SCNotify_RoomStateChange& notice)
{
    entered._netData_room->_state = notice._roomState;
    if (notice._roomState == eRoomState::STATE_COUNTDOWN)
        entered._netData_room->_turnEndDateTime = notice._gameStartDateTime;
    return true;
}

static bool NotifyRoomSlotInfo(AcEnterRoomInfo& entered, AcNetData_SCNotify_RoomSlotInfo& notice)
{
    auto const& news = *notice._roomSlotInfo;
    auto const seat = entered.Seat(news._number);
    if (!seat)
        return false;
    seat->_state = news._state;
    seat->_userInfo = news._userInfo;
    seat->_fold = news._fold;
    seat->_cardSee = news._cardSee;
    if (seat->_state == eRoomSlotState::STATE_WAIT)
        seat->_emoticonList.clear();
    if (AcEnterRoomInfo::IsOwn(*seat))
        entered._mySlotNumber = seat->_number;
    return true;
}

static bool NotifyRoomSlotStateChange(AcEnterRoomInfo& entered, AcNetData_SCNotify_RoomSlotStateChange& notice)
{
    for (auto const& news : notice._roomSlotStateInfo)
        if (auto const seat = entered.Seat(news._number))
            seat->_state = news._state;
    return true;
}

static bool NotifyRoomSlotUserBalanceInfo(AcEnterRoomInfo& entered, AcNetData_SCNotify_RoomSlotUserBalanceInfo& notice)
{
    std::erase_if(notice._roomSlotUserBalanceInfoList, [&](auto& news) { return !entered.Seat(news._number); });
    for (auto const& news : notice._roomSlotUserBalanceInfoList)
        if (auto& user = entered.Seat(news._number)->_userInfo; user._uId == news._userUId)
            user._balance = news._balance;
    return true;
}

static bool NotifyRoomSlotTicketBalanceInfo(
    AcEnterRoomInfo& entered, AcNetData_SCNotify_RoomSlotTicketBalanceInfo& notice)
{
    auto const seat = entered.Seat(notice._slotNumber);
    if (!seat || seat->_userInfo._uId != notice._userUId)
        return false;
    seat->_userInfo._ticketBalance = notice._ticketBalance;
    return true;
}

static bool NotifyRoomPrivatePlayStateChange(
    AcEnterRoomInfo& entered, AcNetData_SCNotify_RoomPrivatePlayStateChange& notice)
{
    entered._netData_room->_privateRoomPlayState = notice._privateRoomPlayState;
    return true;
}

static bool NotifyRoomMasterChange(AcEnterRoomInfo& entered, AcNetData_SCNotify_RoomMasterChange& notice)
{
    entered._netData_room->_masterUserUId = notice._masterUserUId;
    return true;
}

static bool NotifyRoomForceLeaveInfo(AcEnterRoomInfo&, AcNetData_SCNotify_RoomForceLeave& notice)
{
    AcUserInfo::Instance().RemoveEnterRoom(notice._roomIndex);
    return true;
}

static bool NotifyRoomGameRoomDataChange(AcEnterRoomInfo& entered, AcNetData_SCNotify_RoomGameRoomDataChange& notice)
{
    entered._netData_room->_roomDataId = notice._gameRoomDataId;
    return true;
}

// Only who sits at the table is heard, and nobody whom the player has blocked. What the player says stands in the chat
// from the moment of sending.
static bool NotifyRoomTalk(AcEnterRoomInfo& entered, AcNetData_SCNotify_RoomTalk& notice)
{
    auto const& talk = notice._talkInfo;
    auto& chats = PlayerDataManager::Instance();
    auto const speaker = entered.SeatOf(talk._userUId);
    if (!speaker || chats.IsBlockChatList(talk._userUId))
        return false;
    if (AcEnterRoomInfo::IsOwn(*speaker))
        return true;
    auto const& user = speaker->_userInfo;
    ChatInfo line{talk._userUId, user._userId, user._pictureDataId, user._nickName, talk._talkStr};
    chats.AddChatInfo(entered._multiGameOrder, std::move(line), true);
    return true;
}

void AcNetPacket_dispatcher_game::RegisterRoomNotices()
{
    RegisterOfTable(NotifyRoomStateChange, NotifyRoomSlotInfo, NotifyRoomSlotStateChange, NotifyRoomSlotUserBalanceInfo,
        OfSeat<AcNetData_SCNotify_RoomSlotLackBalanceStandUp>, OfSeat<AcNetData_SCNotify_RoomSlotLackMultiTimeStandUp>,
        OfSeat<AcNetData_SCNotify_RoomSlotAutoStandUp>, NotifyRoomPrivatePlayStateChange, NotifyRoomMasterChange,
        NotifyRoomForceLeaveInfo, NotifyRoomSlotTicketBalanceInfo,
        OfRoom<AcNetData_SCNotify_RoomSlotUserBalanceMaxLimitFix>, NotifyRoomGameRoomDataChange, NotifyRoomTalk);
}
