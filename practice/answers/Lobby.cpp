/*
 * Answers the requests of a client that comes into the lobby: login, own user data, logout, locked
 * contents and options. Login compares the token with the one stored in the account, brings the
 * account up to date and passes both client and account to the server's Enter. UserInfo and
 * SaveOptions then use client.account without a test for null, so they need a login before them.
 */
#include "practice/Answers.h"
#include "practice/Friendship.h"
#include "practice/League.h"
#include "practice/Missions.h"
#include "practice/PracticeServer.h"
#include "practice/Presets.h"
#include "practice/SlotMachines.h"
#include "protocol/lobby/Account.h"
#include "protocol/lobby/User.h"

using namespace protocol::frontend::lobby;
using enum eGameResult;

namespace practice {

static void Login(Client& client, AcNetData_CSReq_Login& request)
{
    auto const account = client.server.accounts.Find(request._userId);
    AcNetData_SCRes_Login answer;
    // The notices are set before the token is checked, so a refused login carries them too.
    answer._bBSBannerInfoList = client.server.banners;
    answer._bBSNoticeInfoList = client.server.notices;
    answer._bBSEnterShopInfoList = client.server.shopNotices;
    // An empty token in the request is refused before the comparison, so it cannot match an
    // account that has no token yet.
    if (account && !request._loginToken.empty() && account->loginToken == request._loginToken) {
        // Prizes, league and missions are dealt with before Enter, so the client enters with an
        // account that is already up to date.
        PayPrizes(client.server, *account);
        SettleLeague(client.server, *account);
        RenewMissions(client.server, *account);
        client.server.Enter(client, *account);
    } else
        answer._result = RESULT_LOGIN_TOKENERROR;
    client.Send(answer);
}

static void UserInfo(Client& client, AcNetData_CSReq_UserInfo&)
{
    AddPresets(client.account->user); // as far as an older account lacks something
    MeetPeople(client.server, *client.account);
    AcNetData_SCRes_UserInfo answer;
    answer._uId = client.account->user._uId;
    answer._userInfo = client.account->user;
    client.Send(answer);
}

static void Logout(Client& client, AcNetData_CSReq_Logout&)
{
    client.server.Leave(client);
    // Sent after Leave, and therefore without anything from the account.
    client.Send(AcNetData_SCRes_Logout{});
}

static void LockCheck(Client& client, AcNetData_CSReq_ContentsLockCheck& request)
{
    AcNetData_SCRes_ContentsLockCheck answer;
    if (client.server.locked.contains(request._mainLockType))
        answer._result = RESULT_CONTENTLOCK;
    client.Send(answer);
}

// Replaces the options as a whole and sends no answer.
static void SaveOptions(Client& client, AcNetData_CSReq_UserOptionInfoSave& request)
{
    client.account->user._userOptionInfo = request._optionInfo;
    client.server.accounts.Save();
}

static Answers const lobbyAnswers{Login, UserInfo, Logout, LockCheck, SaveOptions, Ignore<AcNetData_CSReq_LatancyLogin>,
    Ignore<AcNetData_CSNotify_UserInLobby>};

}
