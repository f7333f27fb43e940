/*
 * Handles what comes before the lobby: the server's check text and time, new accounts, locked
 * contents, and the login that hands out a token. Login stores a new token in the account and
 * returns it with the places the player still holds; the lobby's own login later compares that
 * token. An account that is open on another client is refused here, and RefuseSecondLogin decides
 * whether the open one is ended.
 */
#include "engine/link/LinkKey.h"
#include "practice/Answers.h"
#include "practice/Belongings.h"
#include "practice/PracticeServer.h"
#include "protocol/relay/Login.h"
#include "protocol/relay/Server.h"

using namespace protocol::frontend::relay;
using enum eGameResult;

namespace practice {

static void ServerCheck(Client& client, AcNetData_CSReq_ServerConnectionInfoCheck&)
{
    AcNetData_SCRes_ServerConnectionInfoCheck answer;
    answer._serverCheckString = client.server.serverCheckText;
    client.Send(answer);
}

static void ServerDateTime(Client& client, AcNetData_CSReq_ServerDateTime&)
{
    AcNetData_SCRes_ServerDateTime answer;
    answer._serverDate = client.server.Date();
    client.Send(answer);
}

// Something to wear for each place, boosts, a coupon, and glasses that are lent for a few minutes.
static void Welcome(PracticeServer& server, Account& account)
{
    // Made from server and account and not from a client, since a new account has not been logged
    // in to yet.
    Belongings belongings{server, account};
    for (int const item :
        {1001, 1002, 1011, 1021, 1032, 1033, 1041, 1051, 1061, 1071, 1081, 1091, 1202, 31, 34, 35, 41})
        belongings.Give(item, 1);
    belongings.Give(33, 2);
}

static void CreateAccount(Client& client, AcNetData_CSReq_Account& request)
{
    auto& accounts = client.server.accounts;
    AcNetData_SCRes_Account answer;
    answer._userId = request._userId;
    // A taken id is refused first, then one longer than longestName. Only the last branch creates
    // the account and passes it straight to Welcome, so the gifts come once, at creation.
    if (accounts.Find(request._userId))
        answer._result = RESULT_ACCOUNT_IDEXIST;
    else if (request._userId.size() > longestName)
        answer._result = RESULT_FAIL;
    else
        Welcome(client.server, accounts.Create(request._userId, request._accountLinkType, request._nickName));
    client.Send(answer);
}

static void ListSeats(Tables& tables, const Account& account, AcNetData_SCRes_Login& answer)
{
    // Each place goes out with its visit's key, which the client has to send back to be
    // reconnected.
    for (auto& [room, visit] : tables.PlacesOf(account))
        answer._room_indexs.push_back({{}, room->table->RoomIndex(), visit->sessionKey});
    answer._is_reconnect = !answer._room_indexs.empty();
}

// An open login of the same device gives way, and its token proves to the device that it was its own.
static void RefuseSecondLogin(Client& open, const std::string& device, AcNetData_SCRes_Login& answer)
{
    // The login is refused in either case. From another device nothing more happens, and the open
    // client stays.
    answer._result = RESULT_LOGIN_ALREADYLOGIN;
    if (open.account->device != device)
        return;
    // Read before End, which may part the open client from its account. The stored token is not
    // renewed here, so the one handed out is still valid.
    answer._loginToken = open.account->loginToken;
    open.server.End(open, "ForceLogout");
}

static void Login(Client& client, AcNetData_CSReq_Login& request)
{
    AcNetData_SCRes_Login answer;
    auto const account = client.server.accounts.Find(request._userId);
    // Searched only for a known account. A client that logs in again over its own connection finds
    // itself here, which the test against &client below lets through.
    auto const open = account ? client.server.FindByAccount(*account) : nullptr;
    // The order matters: an unknown or banned account is turned away before an open client could
    // be ended, and the stored token is replaced only when nothing stands against the login.
    if (!account)
        answer._result = request._accoundLinkType == eAccountLinkType::TYPE_FACEBOOK
            ? RESULT_LOGIN_NOTEXISTENABLEACCOUNTLINK
            : RESULT_NOTEXIST;
    else if (account->user._ban)
        answer._result = RESULT_LOGIN_BANID;
    else if (open && open != &client)
        RefuseSecondLogin(*open, request._mACAddress, answer);
    else {
        // Account and answer get the same text. An earlier token is overwritten and no longer
        // passes the lobby's login.
        account->loginToken = answer._loginToken = LinkKeyText(MakeSecretLinkKey());
        // Remembered for RefuseSecondLogin, which compares it with the device of a later login.
        account->device = request._mACAddress;
        ListSeats(client.server.tables, *account, answer);
    }
    client.Send(answer);
}

// Needs no account, so it can be asked before the login.
static void LockCheck(Client& client, AcNetData_CSReq_ContentsLockCheck& request)
{
    AcNetData_SCRes_ContentsLockCheck answer;
    if (client.server.locked.contains(request._mainLockType))
        answer._result = RESULT_CONTENTLOCK;
    client.Send(answer);
}

// Says only the two types, such as "log 2/5" for 2 and 5, and sends no answer.
static void SaveLog(Client& client, AcNetData_CSReq_LogSave& request)
{
    // Not its text, for that can name the device, by which a guest logs in.
    client.server.Say("log " + std::to_string(request._mainLogType) + "/" + std::to_string(request._subLogType));
}

static Answers const relayAnswers{ServerDateTime, CreateAccount, LockCheck, SaveLog};
static Answers const relayTells{Answers::Tells, ServerCheck, Login}; // whose refusals say more

}
