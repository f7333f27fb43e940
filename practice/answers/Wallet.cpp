/*
 * Runs a wallet tied to a phone number, from registration to the exchange of points or items.
 * SendCode issues a code, which RegisterWallet, ChangePhone and ChangePassword each demand and use
 * up. Exchange checks registration, password and agreement before it passes on to ExchangePoints
 * or ExchangeItems. An exchange of points also leaves a token that RewardSharing turns into a
 * reward. Codes and tokens are held by the server object, the number and the password hash by the
 * account.
 */
#include "protocol/lobby/Wallet.h"
#include "data/tables/ItemBaseTable.h"
#include "data/tables/ShopPayTMExchangeShareRewardTable.h"
#include "data/tables/ShopPayTMRewardTable.h"
#include "practice/Answers.h"
#include "practice/Belongings.h"
#include "practice/PracticeServer.h"
#include <sodium.h>

using namespace protocol::frontend::lobby;
using namespace Brenvik::Dalmora::Table;
using enum eGameResult;

namespace practice {

// No money moves here: the exchange is only counted.

static eGameResult Agree(Client& client, AcNetData_CSReq_PayTMUseAgreement&, AcNetData_SCRes_PayTMUseAgreement&)
{
    client.account->user._payTMUseAgreement = true;
    client.server.accounts.Save();
    return RESULT_OK;
}

// Stands in for the text message to the player's phone.
static eGameResult SendCode(Client& client, const std::string& phoneNumber)
{
    if (phoneNumber.size() < 6)
        return RESULT_FAIL;
    auto& server = client.server;
    // A code set beforehand is used for one message only. Otherwise the sum lies between 100,000
    // and 999,999, so it has six digits and no leading zero.
    auto code = std::exchange(server.nextWalletCode, {});
    if (code.empty())
        code = std::to_string(100'000 + randombytes_uniform(900'000));
    // There is one entry for each user, so a new code replaces the one before, even if that went
    // to another number.
    server.walletCodes[client.account->user._uId] = {phoneNumber, code, server.Now() + 150};
    server.Say("text message to " + phoneNumber + ": your code is " + code);
    return RESULT_OK;
}

static eGameResult SendFirst(
    Client& client, AcNetData_CSReq_PayTMOTPMessageSend& request, AcNetData_SCRes_PayTMOTPMessageSend&)
{
    return SendCode(client, request._phoneNumber);
}

static eGameResult SendAgain(
    Client& client, AcNetData_CSReq_PayTMOTPMessageResend& request, AcNetData_SCRes_PayTMOTPMessageResend&)
{
    return SendCode(client, request._phoneNumber);
}

// Each code serves once, and only the number that it was sent to.
static bool IsCode(Client& client, const std::string& phoneNumber, const std::string& code)
{
    auto& codes = client.server.walletCodes;
    auto const sent = codes.find(client.account->user._uId);
    // A failed test leaves the entry alone, so a mistyped code can be entered again until it runs
    // out.
    if (sent == codes.end() || sent->second.code != code || sent->second.phoneNumber != phoneNumber
        || sent->second.end < client.server.Now())
        return false;
    codes.erase(sent);
    return true;
}

static void SetPassword(Account& account, const std::string& password)
{
    char secret[crypto_pwhash_STRBYTES];
    // The string that libsodium writes holds the salt and the cost settings along with the hash,
    // so IsPassword needs nothing else to check it. The call fails mainly when it cannot get its
    // memory, hence the exception.
    if (crypto_pwhash_str(
            secret, password.c_str(), password.size(), crypto_pwhash_OPSLIMIT_MIN, crypto_pwhash_MEMLIMIT_MIN)
        != 0)
        throw std::bad_alloc{};
    account.progress.walletSecret = secret;
}

static bool IsPassword(const Account& account, const std::string& password)
{
    auto const& secret = account.progress.walletSecret;
    // An account that has set no password has an empty secret, and no input matches it.
    return !secret.empty() && crypto_pwhash_str_verify(secret.c_str(), password.c_str(), password.size()) == 0;
}

static bool IsTaken(Client& client, const std::string& phoneNumber)
{
    // The player's own account is left out by comparing addresses, so their present number does
    // not count as taken.
    return std::ranges::any_of(client.server.accounts.All(),
        [&](auto& account) { return &account != client.account && account.user._payTMPhoneNumber == phoneNumber; });
}

static constexpr auto wrongCode = "This is not the code that was sent, or it is too old.";

static eGameResult RegisterWallet(
    Client& client, AcNetData_CSReq_PayTMInfoRegister& request, AcNetData_SCRes_PayTMInfoRegister& answer)
{
    auto& user = client.account->user;
    if (!user._payTMPhoneNumber.empty())
        return RESULT_PAYTM_ALREADYREGISTER;
    if (IsTaken(client, request._phoneNumber))
        return RESULT_PAYTM_ALREADYUSEPHONENUMBER;
    if (request._password.empty() || request._phoneNumber.empty())
        return RESULT_FAIL;
    // This comes after the other checks because success uses up the code; a refusal further up
    // leaves it valid.
    if (!IsCode(client, request._phoneNumber, request._otpStr)) {
        answer._errorMessage = wrongCode;
        return RESULT_PAYTM_OTPVERIFYFAIL;
    }
    SetPassword(*client.account, request._password);
    user._payTMPhoneNumber = answer._phoneNumber = request._phoneNumber;
    client.server.accounts.Save();
    return RESULT_OK;
}

static eGameResult ChangePhone(
    Client& client, AcNetData_CSReq_PayTMPhoneNumberChange& request, AcNetData_SCRes_PayTMPhoneNumberChange& answer)
{
    if (!IsPassword(*client.account, request._password))
        return RESULT_PAYTM_WRONGPASSWORD;
    // An empty number is caught before the search, since it would match other accounts that have
    // no wallet.
    if (request._phoneNumber.empty() || IsTaken(client, request._phoneNumber))
        return RESULT_PAYTM_ALREADYUSEPHONENUMBER;
    if (!IsCode(client, request._phoneNumber, request._otpStr)) {
        answer._errorMessage = wrongCode;
        return RESULT_PAYTM_OTPVERIFYFAIL;
    }
    client.account->user._payTMPhoneNumber = answer._phoneNumber = request._phoneNumber;
    client.server.accounts.Save();
    return RESULT_OK;
}

static eGameResult ChangePassword(
    Client& client, AcNetData_CSReq_PayTMPasswordChange& request, AcNetData_SCRes_PayTMPasswordChange& answer)
{
    // The code must have gone to the registered number, not to one named in the request. It stands
    // in for the old password, which is not asked for.
    auto const& phoneNumber = client.account->user._payTMPhoneNumber;
    if (phoneNumber.empty())
        return RESULT_PAYTM_NOTREGISTER;
    if (request._password.empty())
        return RESULT_FAIL;
    if (!IsCode(client, phoneNumber, request._otpStr)) {
        answer._errorMessage = wrongCode;
        return RESULT_PAYTM_OTPVERIFYFAIL;
    }
    SetPassword(*client.account, request._password);
    client.server.accounts.Save();
    return RESULT_OK;
}

// The steps are taken one after the other; the last one can be taken again and again.
static eGameResult ExchangePoints(Client& client, int step, AcNetData_SCRes_PayTMExchange& answer)
{
    auto const& steps = ShopPayTMRewardTable::Instance();
    auto& last = client.account->user._payTMLastUseRewardDataId;
    // The table derives the step that is due from the last one taken, and any other is refused
    // before points are spent.
    if (step != steps.GetNextValidIndex(last)) {
        answer._errorCode = "It is not this exchange's turn.";
        return RESULT_FAIL;
    }
    auto const row = steps.GetData(step);
    if (!row)
        return RESULT_NOTEXIST;
    if (auto const result = Belongings{client}.Pay(eItemType::TYPE_QUOVAPOINT, row->NeedQP); result != RESULT_OK)
        return result;
    // As last refers to the account's own field, this is what moves the player on, and it happens
    // only after payment.
    answer._lastUseRewardDataId = last = step;
    answer._shareRewardToken = "share-" + std::to_string(MakeSessionKey());
    // The token keeps its owner's id, by which RewardSharing turns away other users.
    client.server.shareTokens[answer._shareRewardToken] = {client.account->user._uId, row->PayTMExchangeShareRewardId};
    return RESULT_OK;
}

// Tickets cost points besides; coupons are worth money as they are.
static eGameResult ExchangeItems(
    Client& client, int itemDataId, std::int64_t count, AcNetData_SCRes_PayTMExchange& answer)
{
    auto const row = ItemBaseTable::Instance().GetData(itemDataId);
    Belongings belongings{client};
    // The test for a positive worth also keeps the division below from dividing by zero.
    if (!row || row->ExchangePayTM <= 0 || count <= 0 || belongings.CountOf(itemDataId) < count)
        return RESULT_LACKITEMCOUNT;
    // Dividing the limit avoids a product that a huge count could overflow. At a worth of 50,
    // 9,999 / 50 is 199: 199 pieces pass, 200 are refused. The product in the payment is bounded
    // by this as well.
    if (count > 9'999 / row->ExchangePayTM) {
        answer._errorCode = "At most 9,999 rupees can be exchanged at once.";
        return RESULT_FAIL;
    }
    // Points are paid before the items are taken, so a lack of points costs no items.
    if (auto const result = belongings.Pay(eItemType::TYPE_QUOVAPOINT, row->NeedQP * count); result != RESULT_OK)
        return result;
    belongings.TakeKind(itemDataId, count);
    belongings.TellChanges();
    answer._lastUseRewardDataId = client.account->user._payTMLastUseRewardDataId;
    return RESULT_OK;
}

static eGameResult Exchange(
    Client& client, AcNetData_CSReq_PayTMExchange& request, AcNetData_SCRes_PayTMExchange& answer)
{
    auto const& user = client.account->user;
    if (user._payTMPhoneNumber.empty())
        return RESULT_PAYTM_NOTREGISTER;
    if (!IsPassword(*client.account, request._password))
        return RESULT_PAYTM_WRONGPASSWORD;
    if (!user._payTMUseAgreement) {
        answer._errorCode = "Please accept the wallet's terms first.";
        return RESULT_FAIL;
    }
    // A count of 0 makes _dataId a step of the points exchange; otherwise it is an item id.
    // Negative counts are refused by ExchangeItems.
    auto const result = request._itemCount == 0
        ? ExchangePoints(client, request._dataId, answer)
        : ExchangeItems(client, request._dataId, request._itemCount, answer);
    if (result != RESULT_OK || client.server.slowExchanges == 0)
        return result;
    // The exchange has already been carried out here; only the answer calls it pending, once for
    // each count of slowExchanges.
    --client.server.slowExchanges;
    return RESULT_PAYTM_EXCHANGEPENDING;
}

static eGameResult RewardSharing(
    Client& client, AcNetData_CSReq_PayTMShareRewardAcquire& request, AcNetData_SCRes_PayTMShareRewardAcquire&)
{
    auto& tokens = client.server.shareTokens;
    auto const token = tokens.find(request._shareRewardToken);
    // Another user's token is refused but stays in place for its owner.
    if (token == tokens.end() || token->second.userUId != client.account->user._uId)
        return RESULT_NOTEXIST;
    // The reward id is read before the erase, which makes the iterator invalid. Once erased, the
    // token cannot bring a second reward.
    auto const row = ShopPayTMExchangeShareRewardTable::Instance().GetData(token->second.rewardDataId);
    tokens.erase(token);
    if (!row)
        return RESULT_NOTEXIST;
    Belongings belongings{client};
    belongings.Give(row->RewardItemId, row->RewardItemValue);
    belongings.TellChanges();
    return RESULT_OK;
}

static Answers const walletAnswers{
    Agree, SendFirst, SendAgain, RegisterWallet, ChangePhone, ChangePassword, Exchange, RewardSharing};

}
