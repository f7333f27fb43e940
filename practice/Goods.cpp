/*
 * Decides whether goods may be bought, counts purchases against their limits and hands the goods
 * over. A purchase goes through MayBuy first and Deliver after payment; the two share the
 * account's purchase records, which hold a count, the last date and the end of an offer. Depending
 * on the row and the friend given, goods land in a post box or directly in the belongings.
 * Purchases from the web take a way of their own and touch no count.
 */
#include "practice/Goods.h"
#include "data/tables/ItemBaseTable.h"
#include "practice/Boosts.h"
#include "practice/League.h"
#include "practice/PostBox.h"
#include "practice/PracticeServer.h"
#include "protocol/lobby/Payment.h"
#include "protocol/lobby/Shop.h"

using namespace Brenvik::Dalmora::Table;
using enum eGameResult;

namespace practice {

static bool IsSamePeriod(eLimitProductType period, DateTime one, DateTime other)
{
    // Weeks run from Monday, so a Sunday and the day after it fall into different ones. For other
    // types all dates are one period, and the count never starts over.
    auto const a = one.Split(), b = other.Split();
    switch (period) {
    case eLimitProductType::TYPE_DAY:
        return one.Date() == other.Date();
    case eLimitProductType::TYPE_WEEK:
        return Monday(one) == Monday(other);
    case eLimitProductType::TYPE_MONTH:
        return a.year == b.year && a.month == b.month;
    default:
        return true;
    }
}

// Makes an empty record at the first question. The reference points into the account's list, so do
// not hold on to it while another record may be added.
static AcNetData_UserLimitProductInfo& PurchasesOf(Account& account, int shopDataId)
{
    auto& purchases = account.progress.purchases;
    auto const held = std::ranges::find(purchases, shopDataId, &AcNetData_UserLimitProductInfo::_shopDataId);
    if (held != purchases.end())
        return *held;
    auto& added = purchases.emplace_back();
    added._shopDataId = shopDataId;
    return added;
}

void OfferForAWhile(PracticeServer& server, Account& account, int shopDataId)
{
    if (auto const goods = ShopBaseTable::Instance().GetData(shopDataId))
        PurchasesOf(account, shopDataId)._enableBuyEndDateTime = server.Date().AddSeconds(goods->BuyLimitTime);
}

static bool IsFriend(const Account& account, std::int64_t userUid)
{
    return std::ranges::any_of(
        account.friends.friends, [&](auto& friend_) { return friend_->_friendUserUId == userUid; });
}

eGameResult MayBuy(Client& client, const ShopBaseTableData& goods, std::int64_t friendUid)
{
    // A friendUid of zero means the player buys for himself.
    if (friendUid && (!goods.FriendGiftOnOff || !IsFriend(*client.account, friendUid)))
        return RESULT_FAIL;
    if (goods.LimitProductType == eLimitProductType::TYPE_NONE)
        return RESULT_OK;
    auto& bought = PurchasesOf(*client.account, goods.Id);
    // The end date counts only for goods with a BuyLimitTime; OfferForAWhile sets it.
    if (goods.BuyLimitTime && bought._enableBuyEndDateTime < client.server.Date())
        return RESULT_SHOP_BUYLIMITTIMEEND;
    // The count is reset here, when somebody asks, not when the period ends. With a limit of 1 a
    // day and one bought yesterday, it drops to 0 and the purchase is allowed.
    if (!IsSamePeriod(goods.LimitProductType, bought._lastBuyDateTime, client.server.Date()))
        bought._count = 0;
    return bought._count < goods.LimitProductValue ? RESULT_OK : RESULT_SHOP_BUYCOUNTLIMIT;
}

static void CountPurchase(Client& client, const ShopBaseTableData& goods)
{
    if (goods.LimitProductType == eLimitProductType::TYPE_NONE)
        return;
    auto& bought = PurchasesOf(*client.account, goods.Id);
    // Adds to what is there without looking at the period, so MayBuy must have run before to clear
    // an old count.
    ++bought._count;
    bought._lastBuyDateTime = client.server.Date();
    protocol::frontend::lobby::AcNetData_SCNotify_UserLimitProductInfo notice;
    notice._userLimitProductInfo = bought;
    client.Notify(notice);
}

static std::int64_t CountOf(const ShopBaseTableData& goods)
{
    // The fraction of the bonus is dropped: 10 items at a rate of 0.25 give 2.5, so 12 in all.
    auto const bonus = static_cast<float>(goods.RewardItemValue) * goods.BonusRate;
    return goods.RewardItemValue + static_cast<std::int64_t>(bonus);
}

void DeliverFromWeb(PracticeServer& server, int shopDataId, std::int64_t userUId)
{
    auto const goods = ShopBaseTable::Instance().GetData(shopDataId);
    auto const account = server.accounts.Find(userUId);
    // Unknown goods, goods not meant for the web and unknown users are passed over without a word
    // to the caller.
    if (!goods || !goods->UseCodaShop || !account)
        return;
    SendPost(server, *account, ePostSendType::TYPE_STORE, goods->RewardItemId, CountOf(*goods));
    protocol::frontend::lobby::AcNetData_SCNotify_PaymentCodaGiveGoods notice;
    notice._shopBaseId = shopDataId;
    server.Notify(*account, notice);
}

void Deliver(Client& client, Belongings& belongings, const ShopBaseTableData& goods, std::int64_t friendUid)
{
    // Nothing is checked again here; the purchase counts for the buyer, even when the goods go to
    // a friend.
    CountPurchase(client, goods);
    auto& server = client.server;
    auto const sender = client.account->user._nickName;
    if (friendUid) {
        if (auto const account = server.accounts.Find(friendUid))
            SendPost(
                server, *account, ePostSendType::TYPE_FRIENDSHOPBUYGIFT, goods.RewardItemId, CountOf(goods), sender);
    } else if (goods.ProvideType == eProvideType::TYPE_POST)
        SendPost(server, *client.account, ePostSendType::TYPE_STORE, goods.RewardItemId, CountOf(goods));
    else if (goods.ProvideType == eProvideType::TYPE_USE)
        belongings.Give(goods.RewardItemId, StartBoosts(client, goods.RewardItemId, CountOf(goods)));
    else
        belongings.Give(goods.RewardItemId, CountOf(goods));
    server.accounts.Save();
}

}
