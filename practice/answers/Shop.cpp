/*
 * Sells goods and boxes for items the player owns, and handles cash purchases in two steps. Buy
 * and BuyBox check the request, take the price and hand over the goods at once. For cash,
 * OpenPayment only records a payment under a new id; TakeReceipt later finds that id in the
 * receipt and delivers, while CancelPayment drops a payment that was not delivered yet.
 */
#include "protocol/lobby/Shop.h"
#include "data/tables/ShopGachaTable.h"
#include "practice/Answers.h"
#include "practice/Belongings.h"
#include "practice/Goods.h"
#include "practice/PracticeServer.h"
#include "protocol/lobby/Buff.h"
#include "protocol/lobby/Payment.h"

using namespace protocol::frontend::lobby;
using namespace Brenvik::Dalmora::Table;
using enum eGameResult;

namespace practice {

static eGameResult Buffs(Client& client, AcNetData_CSReq_BuffInfoList&, AcNetData_SCRes_BuffInfoList& answer)
{
    answer._buffInfoList = client.account->progress.buffs;
    return RESULT_OK;
}

static eGameResult Purchases(
    Client& client, AcNetData_CSReq_UserLimitProductInfoList&, AcNetData_SCRes_UserLimitProductInfoList& answer)
{
    answer._userLimitProductInfoList = client.account->progress.purchases;
    return RESULT_OK;
}

static eGameResult Buy(Client& client, AcNetData_CSReq_ShopItemBuy& request, AcNetData_SCRes_ShopItemBuy& answer)
{
    auto const goods = ShopBaseTable::Instance().GetData(request._shopDataId);
    if (client.server.locked.contains(eContentMainLockType::TYPE_SHOP))
        return RESULT_CONTENTLOCK;
    // Goods for cash are turned away here, as they have to go through OpenPayment.
    if (!goods || goods->NeedGoodsType != eNeedGoodsType::TYPE_ITEMTYPE)
        return RESULT_NOTEXIST;
    // MayBuy stands before Pay, so that a purchase it refuses costs nothing.
    if (auto const result = MayBuy(client, *goods, request._targetUserUId); result != RESULT_OK)
        return result;
    Belongings belongings{client};
    auto const price = static_cast<eItemType>(goods->NeedGoodsItemValue);
    // This is the last step that can refuse; whatever reaches Deliver has been paid for.
    if (auto const result = belongings.Pay(price, goods->NeedGoodsValue); result != RESULT_OK)
        return result;
    Deliver(client, belongings, *goods, request._targetUserUId);
    belongings.Fill(answer);
    return RESULT_OK;
}

static eGameResult BuyBox(Client& client, AcNetData_CSReq_ShopGachaBuy& request, AcNetData_SCRes_ShopGachaBuy& answer)
{
    auto const box = ShopGachaTable::Instance().GetData(request._shopGachaDataId);
    if (client.server.locked.contains(eContentMainLockType::TYPE_GACHA))
        return RESULT_CONTENTLOCK;
    // A box whose display is switched off cannot be bought by its id either.
    if (!box || !box->DisplayOnOff)
        return RESULT_NOTEXIST;
    Belongings belongings{client};
    auto const result = belongings.Pay(static_cast<eItemType>(box->NeedGoodsItemValue), box->NeedGoodsValue);
    if (result != RESULT_OK)
        return result;
    belongings.Give(box->RewardItemId, 1);
    belongings.Fill(answer);
    return RESULT_OK;
}

// A payment is open until its receipt has come, which names it.
static eGameResult OpenPayment(Client& client, AcNetData_CSReq_PaymentId& request, AcNetData_SCRes_PaymentId& answer)
{
    auto const goods = ShopBaseTable::Instance().GetData(request._shopDataId);
    if (!goods || goods->NeedGoodsType != eNeedGoodsType::TYPE_CASH)
        return RESULT_NOTEXIST;
    if (auto const result = MayBuy(client, *goods, request._targetUserUId); result != RESULT_OK)
        return result;
    answer._paymentId = "payment-" + std::to_string(MakeSessionKey());
    // The goods and the receiver are kept with the id, because TakeReceipt gets them from this
    // record and not from the receipt.
    client.account->payments.all.push_back({{}, answer._paymentId, goods->Id, request._targetUserUId});
    client.server.accounts.Save();
    return RESULT_OK;
}

static eGameResult TakeReceipt(
    Client& client, AcNetData_CSReq_PaymentVerify& request, AcNetData_SCRes_PaymentVerify& answer)
{
    auto& payments = client.account->payments.all;
    // The receipt is searched as plain text, and the first payment whose id occurs in it is taken.
    auto const paid = std::ranges::find_if(
        payments, [&](auto& payment) { return request._receipt.find(payment.id) != request._receipt.npos; });
    if (paid == payments.end())
        return RESULT_NOTEXIST;
    // The exchange sets the mark and returns the old one in a single step. A receipt that comes
    // twice therefore delivers once, and the second answer is OK without any goods filled in.
    if (std::exchange(paid->isGiven, true))
        return RESULT_OK; // the answer before was lost
    Belongings belongings{client};
    if (auto const goods = ShopBaseTable::Instance().GetData(paid->shopDataId))
        Deliver(client, belongings, *goods, paid->targetUserUId);
    belongings.Fill(answer);
    return RESULT_OK;
}

static void CancelPayment(Client& client, AcNetData_CSReq_PaymentCancel& request)
{
    // Payments already given stay in the list, so that a repeated receipt still finds its payment
    // and gets OK instead of RESULT_NOTEXIST.
    std::erase_if(client.account->payments.all,
        [&](auto& payment) { return payment.id == request._paymentId && !payment.isGiven; });
}

static Answers const shopAnswers{Buy, BuyBox, OpenPayment, TakeReceipt, CancelPayment};
static Answers const shopTells{Answers::Tells, Buffs, Purchases};

}
