#include "net/AcNetPacket_dispatcher_lobby.h"
#include "net/AccountNotices.h"
#include "net/InventoryRequests.h"
#include "net/ReconnectManager.h"
#include "net/SafeRequests.h"
#include "protocol/lobby/Account.h"
#include "protocol/lobby/Buff.h"
#include "protocol/lobby/Inventory.h"
#include "protocol/lobby/MultiTable.h"
#include "protocol/lobby/Post.h"
#include "protocol/lobby/RoomEntry.h"
#include "protocol/lobby/Safe.h"
#include "protocol/lobby/User.h"

using namespace protocol::frontend::lobby;

// Changes nothing here; others hear it.
template <class Notice>
static void ForHearers(Notice&)
{
}

static void NotifyBBSNoticeInfo(AcNetData_SCNotify_BBSNoticeInfo& notice)
{
    AcUserInfo::Instance()._noticeList.push_back(notice._noticeStr);
}

static void NotifyUserInventoryChange(AcNetData_SCNotify_UserInventoryChange& notice)
{
    RefreshInventory(notice._itemChangeInfoList, TimeLimits::OfAllItems);
}

static void NotifyMultiSlotInfo(AcNetData_SCNotify_MultiSlotInfo& notice)
{
    auto const& news = *notice._multiSlotInfo;
    auto& slots = AcUserInfo::User()._multiSlotInfoList;
    auto const slot = std::ranges::find_if(slots, [&](auto& slot) { return slot->_uId == news._uId; });
    if (slot == slots.end())
        return;
    (*slot)->_autoEndDateTime = news._autoEndDateTime;
    (*slot)->_multiEndDateTime = news._multiEndDateTime;
}

static void NotifyPostNewAdd(AcNetData_SCNotify_PostNewAdd& notice)
{
    if (auto& postBox = AcUserInfo::Instance()._netData_postbox)
        postBox->_postList.push_back(notice._postInfo);
}

static void NotifySafeBuyInOutInfo(AcNetData_SCNotify_SafeBuyInOutInfo& notice)
{
    ReplaceSafes(notice._mainSafeInfo, notice._changeSafeInfo);
}

static void NotifyUserAllInEventClear(AcNetData_SCNotify_UserAllInEventClear& notice)
{
    auto& count = AcUserInfo::Instance()._eventAllInClearCount;
    count = std::max(count, notice._allInCount);
}

static void NotifyUserForceOut(AcNetData_SCNotify_UserKick&) { ReconnectManager::Instance().ForceOut(); }

void AcNetPacket_dispatcher_lobby::RegisterMessageHandlers()
{
    Register(NotifyBBSNoticeInfo, ForHearers<AcNetData_SCNotify_ContentLockInfo>,
        ForHearers<AcNetData_SCNotify_ChannelGameRoomOpen>, NotifyBuffUpdateInfo<AcNetData_SCNotify_BuffUpdate>,
        NotifyUserAllInEventClear, NotifyUserStatChange<AcNetData_SCNotify_UserStatChange>, NotifyUserInventoryChange,
        NotifyMultiSlotInfo, NotifyPostNewAdd, NotifySafeBuyInOutInfo,
        NotifyQuovaPointBuyInOutInfo<AcNetData_SCNotify_QuovaPointBuyInOutInfo>, NotifyUserForceOut);
    RegisterProgressNotices();
    RegisterShopNotices();
}
