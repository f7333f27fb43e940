#include "data/tables/GameModeTable.h"
#include "data/tables/GameRoomTable.h"
#include "data/tables/ShopBaseTable.h"
#include "net/AcNetPacket_dispatcher_lobby.h"
#include "net/AcUserInfo.h"
#include "net/InventoryRequests.h"
#include "protocol/lobby/Payment.h"
#include "protocol/lobby/Shop.h"
#include "ui/ToastManager.h"

using namespace protocol::frontend::lobby;
using namespace Brenvik::Dalmora;
using namespace Brenvik::Dalmora::Table;

// Goods that were paid for, and goods that can be had for a while.

static bool NotifyPaymentVerifyNonGiveGoods(AcNetData_SCNotify_PaymentVerifyNonGiveGoods& notice)
{
    if (notice._result != eGameResult::RESULT_OK)
        return false;
    RefreshInventory(notice._itemChangeInfoList, TimeLimits::OfNone);
    return true;
}

static void NotifyPaymentCodaGiveGoods(AcNetData_SCNotify_PaymentCodaGiveGoods&)
{
    if (ToastManager::HasInstance())
        ToastManager::Instance().ShowToast("Item from codashop has been arrived!! Please check your mail box!!", 3);
}

static AcNetData_UserLimitProductInfo& PurchasesOf(int shopDataId)
{
    auto& purchases = AcUserInfo::Instance()._userLimitProductInfoList;
    auto const held = std::ranges::find(purchases, shopDataId, &AcNetData_UserLimitProductInfo::_shopDataId);
    if (held != purchases.end())
        return *held;
    auto& added = purchases.emplace_back();
    added._shopDataId = shopDataId;
    return added;
}

static void NotifyUserLimitProductInfo(AcNetData_SCNotify_UserLimitProductInfo& notice)
{
    PurchasesOf(notice._userLimitProductInfo._shopDataId) = notice._userLimitProductInfo;
}

static void OfferForAWhile(int shopDataId)
{
    if (auto const goods = ShopBaseTable::Instance().GetData(shopDataId))
        PurchasesOf(shopDataId)._enableBuyEndDateTime = AcUserInfo::ServerDateTime().AddSeconds(goods->BuyLimitTime);
}

static bool NotifyShopBootUpPackageRecommand(AcNetData_SCNotify_ShopBootUpPackageRecommend& notice)
{
    auto const mode = GameModeTable::Instance().GetData(notice._gameModeDataId);
    auto const room = GameRoomTable::Instance().GetData(notice._gameDataId);
    if (!mode || mode->GameCategory != eGameCategory::CATEGORY_TEENPATTI || !room)
        return false;
    OfferForAWhile(room->BootUpPushShopGoods1);
    OfferForAWhile(room->BootUpPushShopGoods2);
    return true;
}

void AcNetPacket_dispatcher_lobby::RegisterShopNotices()
{
    Register(NotifyPaymentVerifyNonGiveGoods, NotifyPaymentCodaGiveGoods, NotifyUserLimitProductInfo,
        NotifyShopBootUpPackageRecommand);
}
