#include "protocol/records/AccountRecords.h"
#include "protocol/records/SocialRecords.h"
#include "protocol/records/UserRecords.h"
#include "tests/protocol/Catalogue.h"

namespace {
template <class T>
struct Carrier : Record<Carrier<T>, Header::With> {
    T _record;

    void Fields(auto& wire) { wire(_record); }
};

template <class... T>
std::vector<MessageKind> Carried()
{
    return {KindOf<Carrier<T>>(0)...};
}
}

std::vector<MessageKind> AllRecords()
{
    return Carried<AcNetData_UserOptionInfo, AcNetData_ResearchInfo, AcNetData_MultiSlotInfo,
        AcNetData_SetAutoValueInfo, AcNetData_SetAutoInfo, AcNetData_UserInfo, AcNetData_UserProfileInfo,
        AcNetData_UserLoginInfo, AcNetData_UserConnectInfo, AcNetData_Certification, AcNetData_Debug,
        AcNetDataSC_response, AcNetData_ServerInfo, AcNetData_ChannelGameRoomInfo, AcNetData_ChannelGameModeInfo,
        AcNetData_ServerChannelInfo, AcNetData_ServerContentLockInfo, AcNetData_EnableEnterChannelInfo,
        AcNetData_EnableEnterHighGradeChannelInfo, AcNetData_ContentSubLockInfo, AcNetData_ContentMainLockInfo,
        AcNetData_ReconnectionInfo, AcNetData_ChipInfo, AcNetData_SafeInfo, AcNetData_DiamondInfo,
        AcNetData_QuovaPointInfo, AcNetData_BuffInfo, AcNetData_ItemInfo, AcNetData_ItemEquipInfo,
        AcNetData_ItemEquipSimpleInfo, AcNetData_InventoryInfo, AcNetData_ItemEquipRequestInfo,
        AcNetData_ItemEquipResponseInfo, AcNetData_ItemChangeInfo, AcNetData_ItemAcquireInfo,
        AcNetData_UserLimitProductInfo, AcNetData_ShareRewardInfo, AcNetData_PaymentInfo, AcNetData_CodaShopPaymentInfo,
        AcNetData_PayTMInfo, AcNetData_PayTMExchangeInfo, AcNetData_CardInfo, AcNetData_DeckInfo,
        AcNetData_UserSimpleInfo, AcNetData_RoomSlotInfo, AcNetData_CardHistoryInfo, AcNetData_RoomCardHistoryInfo,
        AcNetData_RoomInfo, AcNetData_RoomSlotStateInfo, AcNetData_RoomSlotUserBalanceInfo,
        AcNetData_GameResultPenaltyInfo, AcNetData_UserGameResultInfo, AcNetData_RoomSimpleInfo,
        AcNetData_LeagueUserInfo, AcNetData_LeagueGroupInfo, AcNetData_SimpleUserLeagueInfo,
        AcNetData_SimpleLeagueGroupInfo, AcNetData_UserLeagueInfo, AcNetData_LeagueRewardInfo,
        AcNetData_LeaguePointInfo, AcNetData_LeagueProgressInfo, AcNetData_RankUserInfo, AcNetData_SimpleRankUserInfo,
        AcNetData_ChipRankUserInfo, AcNetData_SimpleChipRankUserInfo, AcNetDataServer_ChipRankUserInfo,
        AcNetData_CupChampionShipUserInfo, AcNetData_SimpleCupChampionShipUserInfo, AcNetData_CupChampionShipRewardInfo,
        AcNetData_CupRankRewardInfo, AcNetData_CupChampionShipPointInfo, AcNetData_CupChampionShipProgressInfo,
        AcNetData_CupChampionShipSchedulerInfo, AcNetData_FriendInfo, AcNetData_FriendRequestInfo,
        AcNetData_FriendUserStateInfo, AcNetData_UserFriendInviteInfo, AcNetData_FriendInviteInfo,
        AcNetData_FriendSendGiftResultInfo, AcNetData_TalkInfo, AcNetData_PostInfo, AcNetData_PostBoxInfo,
        AcNetData_PostManagementInfo, AcNetData_BBSNoticeSimpleInfo, AcNetData_BBSBannerSimpleInfo,
        AcNetData_BBSNoticeInfo, AcNetData_BBSBannerInfo, AcNetData_MissionInfo, AcNetData_EventInfo,
        AcNetData_UserEventInfo, AcNetData_TutorialBaseInfo, AcNetData_TutorialDururarInfo>();
}
