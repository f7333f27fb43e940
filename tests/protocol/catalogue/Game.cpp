/*
 * Names the message types of the game area and lets Kinds turn them into entries of the catalogue.
 * AllMessages calls this function between the lobby and the rank messages and copies the entries
 * in the order given here. Only this area's namespace is opened, because areas may use the same
 * type name for different messages, as relay and lobby do with AcNetData_SCRes_Login.
 */
#include "protocol/game/Account.h"
#include "protocol/game/Betting.h"
#include "protocol/game/Hand.h"
#include "protocol/game/RoomEntry.h"
#include "protocol/game/RoomState.h"
#include "protocol/game/Seat.h"
#include "protocol/game/Talk.h"
#include "tests/protocol/Catalogue.h"

using namespace protocol::frontend::game;

std::vector<MessageKind> GameMessages()
{
    // The list is kept by hand, and a new message joins the catalogue by being named here.
    // Requests, answers and notices of one subject stand together, but not always as a set of
    // three: AcNetData_CSReq_AutoInfoSave has no answer in the list,
    // AcNetData_CSReq_RoomSwitchingEnter is followed by two, and many notices have no request. A
    // request and its notice are separate entries even where their names match, since their fields
    // may differ: the animation id takes 16 bits in AcNetData_CSReq_Animation and 32 in
    // AcNetData_SCNotify_Animation.
    return Kinds<AcNetData_SCNotify_UserStatChange, AcNetData_SCNotify_QuovaPointBuyInOutInfo,
        AcNetData_SCNotify_UserAllInEventClear, AcNetData_CSReq_BuffInfoList, AcNetData_SCRes_BuffInfoList,
        AcNetData_SCNotify_BuffUpdate, AcNetData_CSReq_AutoInfoSave, AcNetData_CSReq_SafeDeposit,
        AcNetData_CSReq_SafeWithdraw, AcNetData_CSReq_SafeBuyInSameChipBefore, AcNetData_SCRes_SafeDeposit,
        AcNetData_SCRes_SafeWithdraw, AcNetData_SCRes_SafeBuyInSameChipBefore, AcNetData_SCNotify_SafeBuyInOutInfo,
        AcNetData_CSReq_Betting, AcNetData_SCRes_Betting, AcNetData_SCNotify_Betting, AcNetData_SCNotify_BettingEnable,
        AcNetData_CSReq_SideShowAccept, AcNetData_SCRes_SideShowAccept, AcNetData_SCNotify_SideShowAccept,
        AcNetData_CSReq_AllInAccept, AcNetData_SCRes_AllInAccept, AcNetData_SCNotify_AllInAccept,
        AcNetData_SCNotify_RoomGameStart, AcNetData_SCNotify_RoomGameEnd, AcNetData_SCNotify_RoundState,
        AcNetData_SCNotify_CurrentTurn, AcNetData_SCNotify_CardReceive, AcNetData_CSReq_CardSee,
        AcNetData_SCRes_CardSee, AcNetData_SCNotify_CardSee, AcNetData_SCNotify_ForceCardSee,
        AcNetData_SCNotify_ShowDownType, AcNetData_SCNotify_GameResult, AcNetData_CSReq_RoomSwitchingEnter,
        AcNetData_SCRes_RoomSwitchingEnterEnable, AcNetData_SCRes_RoomSwitchingEnter,
        AcNetData_CSReq_RoomRecommendEnter, AcNetData_SCRes_RoomRecommendEnter,
        AcNetData_CSReq_EnableEnterHighGradeChannel, AcNetData_SCRes_EnableEnterHighGradeChannel,
        AcNetData_CSReq_ReconnectionInfo, AcNetData_SCRes_ReconnectionInfo, AcNetData_CSReq_RoomLeave,
        AcNetData_SCRes_RoomLeave, AcNetData_SCNotify_RoomForceLeave, AcNetData_SCNotify_RoomStateChange,
        AcNetData_SCNotify_RoomGameRoomDataChange, AcNetData_SCNotify_RoomMasterChange,
        AcNetData_CSReq_RoomPrivatePlayStateChange, AcNetData_SCRes_RoomPrivatePlayStateChange,
        AcNetData_SCNotify_RoomPrivatePlayStateChange, AcNetData_CSReq_RoomSlotAttend, AcNetData_SCRes_RoomSlotAttend,
        AcNetData_CSReq_RoomSlotStandUp, AcNetData_SCRes_RoomSlotStandUp, AcNetData_SCNotify_RoomSlotInfo,
        AcNetData_SCNotify_RoomSlotStateChange, AcNetData_SCNotify_RoomSlotLackBalanceStandUp,
        AcNetData_SCNotify_RoomSlotLackMultiTimeStandUp, AcNetData_SCNotify_RoomSlotAutoStandUp,
        AcNetData_SCNotify_RoomSlotUserBalanceInfo, AcNetData_SCNotify_RoomSlotTicketBalanceInfo,
        AcNetData_SCNotify_RoomSlotUserBalanceMaxLimitFix, AcNetData_CSReq_RoomTalk, AcNetData_SCRes_RoomTalk,
        AcNetData_SCNotify_RoomTalk, AcNetData_CSReq_UserProfileInfo, AcNetData_SCRes_UserProfileInfo,
        AcNetData_CSReq_Animation, AcNetData_SCRes_Animation, AcNetData_SCNotify_Animation, AcNetData_CSReq_DealerTip,
        AcNetData_SCRes_DealerTip, AcNetData_SCNotify_DealerTip, AcNetData_CSReq_DebugCommand,
        AcNetData_SCRes_DebugCommand>();
}
