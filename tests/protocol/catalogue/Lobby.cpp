#include "protocol/lobby/Account.h"
#include "protocol/lobby/Buff.h"
#include "protocol/lobby/DebugCommand.h"
#include "protocol/lobby/Inventory.h"
#include "protocol/lobby/Mission.h"
#include "protocol/lobby/MultiTable.h"
#include "protocol/lobby/Payment.h"
#include "protocol/lobby/Post.h"
#include "protocol/lobby/Reward.h"
#include "protocol/lobby/RoomEntry.h"
#include "protocol/lobby/Safe.h"
#include "protocol/lobby/Shop.h"
#include "protocol/lobby/SlotMachine.h"
#include "protocol/lobby/Tutorial.h"
#include "protocol/lobby/User.h"
#include "protocol/lobby/Wallet.h"
#include "tests/protocol/Catalogue.h"

using namespace protocol::frontend::lobby;

std::vector<MessageKind> LobbyMessages()
{
    return Kinds<AcNetData_CSReq_Login, AcNetData_SCRes_Login, AcNetData_CSReq_Logout, AcNetData_SCRes_Logout,
        AcNetData_CSReq_LatancyLogin, AcNetData_CSNotify_UserInLobby, AcNetData_SCNotify_UserKick,
        AcNetData_CSReq_AccountLink, AcNetData_SCRes_AccountLink, AcNetData_CSReq_UserPolicyAccept,
        AcNetData_SCRes_UserPolicyAccept, AcNetData_CSReq_ContentsLockCheck, AcNetData_SCRes_ContentsLockCheck,
        AcNetData_SCNotify_ContentLockInfo, AcNetData_SCNotify_BBSNoticeInfo, AcNetData_CSReq_BuffInfoList,
        AcNetData_SCRes_BuffInfoList, AcNetData_SCNotify_BuffUpdate, AcNetData_CSReq_DebugCommand,
        AcNetData_SCRes_DebugCommand, AcNetData_CSReq_InventoryInfo, AcNetData_SCRes_InventoryInfo,
        AcNetData_SCNotify_UserInventoryChange, AcNetData_CSReq_ItemEquip, AcNetData_SCRes_ItemEquip,
        AcNetData_CSReq_ItemUnEquip, AcNetData_SCRes_ItemUnEquip, AcNetData_CSReq_ItemSell, AcNetData_SCRes_ItemSell,
        AcNetData_CSReq_ItemSafeUse, AcNetData_SCRes_ItemSafeUse, AcNetData_CSReq_ItemUse, AcNetData_SCRes_ItemUse,
        AcNetData_CSReq_ItemPieceCraft, AcNetData_SCRes_ItemPieceCraft, AcNetData_CSReq_MissionList,
        AcNetData_SCRes_MissionList, AcNetData_CSReq_MissionRewardAcquire, AcNetData_SCRes_MissionRewardAcquire,
        AcNetData_SCNotify_MissionInfoUpdate, AcNetData_CSReq_MissionRefresh, AcNetData_SCNotify_MultiSlotInfo,
        AcNetData_CSReq_AutoInfoSave, AcNetData_CSReq_SetAutoSettingSelect, AcNetData_CSReq_SetAutoInfoSave,
        AcNetData_SCRes_SetAutoInfoSave, AcNetData_CSReq_SetAutoSettingReset, AcNetData_SCRes_SetAutoSettingReset,
        AcNetData_CSReq_ItemMultiAutoUseTicketUse, AcNetData_SCRes_ItemMultiAutoUseTicketUse, AcNetData_CSReq_PaymentId,
        AcNetData_SCRes_PaymentId, AcNetData_CSReq_PaymentVerify, AcNetData_SCRes_PaymentVerify,
        AcNetData_SCNotify_PaymentVerifyNonGiveGoods, AcNetData_CSReq_PaymentCancel,
        AcNetData_SCNotify_PaymentCodaGiveGoods, AcNetData_CSReq_PostBoxInfo, AcNetData_SCRes_PostBoxInfo,
        AcNetData_SCNotify_PostNewAdd, AcNetData_CSReq_PostItemAcquire, AcNetData_SCRes_PostItemAcquire,
        AcNetData_CSReq_PostRemove, AcNetData_SCRes_PostRemove, AcNetData_CSReq_PostRead, AcNetData_SCRes_PostRead,
        AcNetData_CSReq_DururarTip, AcNetData_SCRes_DururarTip, AcNetData_CSReq_DururarPocketConvertQP,
        AcNetData_SCRes_DururarPocketConvertQP, AcNetData_CSReq_EmptyChipRewardAcquire,
        AcNetData_CSReq_EmptyChipDoubleRewardAcquire, AcNetData_SCRes_EmptyChipRewardAcquire,
        AcNetData_CSReq_ADRewardAcquire, AcNetData_SCRes_ADRewardAcquire, AcNetData_CSReq_UserLeagueRewardAcquire,
        AcNetData_SCRes_UserLeagueRewardAcquire, AcNetData_CSReq_UserCupRankRewardAcquire,
        AcNetData_SCRes_UserCupRankRewardAcquire, AcNetData_CSReq_FriendInviteRewardAcquire,
        AcNetData_SCRes_FriendInviteRewardAcquire, AcNetData_CSReq_ShareRewardInfo, AcNetData_SCRes_ShareRewardInfo,
        AcNetData_CSReq_ShareRewardAcquire, AcNetData_SCRes_ShareRewardAcquire, AcNetData_CSReq_RoomPrivateCreate,
        AcNetData_SCRes_RoomPrivateCreate, AcNetData_CSReq_RoomEnter, AcNetData_SCRes_RoomEnter,
        AcNetData_CSReq_RoomQuickEnter, AcNetData_SCRes_RoomQuickEnter, AcNetData_SCNotify_ChannelGameRoomOpen,
        AcNetData_CSReq_SafeDeposit, AcNetData_SCRes_SafeDeposit, AcNetData_CSReq_SafeWithdraw,
        AcNetData_SCRes_SafeWithdraw, AcNetData_CSReq_SafeBuyInSameChipBefore, AcNetData_SCRes_SafeBuyInSameChipBefore,
        AcNetData_SCNotify_SafeBuyInOutInfo, AcNetData_SCNotify_QuovaPointBuyInOutInfo,
        AcNetData_SCNotify_UserAllInEventClear, AcNetData_CSReq_ShopItemBuy, AcNetData_SCRes_ShopItemBuy,
        AcNetData_CSReq_ShopGachaBuy, AcNetData_SCRes_ShopGachaBuy, AcNetData_CSReq_UserLimitProductInfoList,
        AcNetData_SCRes_UserLimitProductInfoList, AcNetData_SCNotify_UserLimitProductInfo,
        AcNetData_SCNotify_ShopBootUpPackageRecommend, AcNetData_CSReq_SlotMachineJackPotPoint,
        AcNetData_SCRes_SlotMachineJackPotPoint, AcNetData_CSReq_SlotMachinePlay, AcNetData_SCRes_SlotMachinePlay,
        AcNetData_SCRes_SlotMachineAttendancePlay, AcNetData_SCRes_SlotMachineRoulettePlay,
        AcNetData_CSReq_SlotMachinePlayReward, AcNetData_SCRes_SlotMachinePlayReward,
        AcNetData_CSReq_SlotMachineRoulettePlayReward, AcNetData_SCRes_SlotMachineRoulettePlayReward,
        AcNetData_CSReq_TutorialCompleteInfo, AcNetData_SCRes_TutorialCompleteInfo,
        AcNetData_SCNotify_TutorialBaseEnableComplete, AcNetData_SCNotify_TutorialDururarEnableComplete,
        AcNetData_CSReq_TutorialBaseRewardAcquire, AcNetData_SCRes_TutorialBaseRewardAcquire,
        AcNetData_CSReq_TutorialDururarRewardAcquire, AcNetData_SCRes_TutorialDururarRewardAcquire,
        AcNetData_CSReq_UserInfo, AcNetData_SCRes_UserInfo, AcNetData_CSReq_UserProfileRegister,
        AcNetData_SCRes_UserProfileRegister, AcNetData_CSReq_UserPictureChange, AcNetData_SCRes_UserPictureChange,
        AcNetData_CSReq_UserOptionInfoSave, AcNetData_CSReq_UserProfileInfo, AcNetData_SCRes_UserProfileInfo,
        AcNetData_SCNotify_UserStatChange, AcNetData_CSReq_PayTMUseAgreement, AcNetData_SCRes_PayTMUseAgreement,
        AcNetData_CSReq_PayTMOTPMessageSend, AcNetData_SCRes_PayTMOTPMessageSend, AcNetData_CSReq_PayTMOTPMessageResend,
        AcNetData_SCRes_PayTMOTPMessageResend, AcNetData_CSReq_PayTMInfoRegister, AcNetData_SCRes_PayTMInfoRegister,
        AcNetData_CSReq_PayTMPhoneNumberChange, AcNetData_SCRes_PayTMPhoneNumberChange,
        AcNetData_CSReq_PayTMPasswordChange, AcNetData_SCRes_PayTMPasswordChange, AcNetData_CSReq_PayTMExchange,
        AcNetData_SCRes_PayTMExchange, AcNetData_CSReq_PayTMShareRewardAcquire,
        AcNetData_SCRes_PayTMShareRewardAcquire>();
}
