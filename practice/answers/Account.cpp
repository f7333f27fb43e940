#include "protocol/lobby/Account.h"
#include "data/tables/GameConfigTable.h"
#include "practice/Answers.h"
#include "practice/PracticeServer.h"
#include "practice/tables/AccountPurse.h"
#include "protocol/buddy/Friend.h"

using namespace protocol::frontend::lobby;

namespace practice {

static void RewardFirstLink(Client& client)
{
    using Brenvik::Dalmora::Table::GameConfigTable;
    auto const chips = GameConfigTable::Instance().GetConfigValue(eConfigType::TYPE_FACEBOOKLOGINREWARD);
    AccountPurse{client.server, *client.account, Rules{}, 0}.Add(static_cast<std::int64_t>(chips));
}

// From now on the account goes by the id of the social network.
static void AccountLink(Client& client, AcNetData_CSReq_AccountLink& request)
{
    auto& accounts = client.server.accounts;
    AcNetData_SCRes_AccountLink answer;
    answer._linkUserId = request._linkUserId;
    answer._nickName = request._nickName;
    answer._accountLinkType = request._accountLinkType;
    if (accounts.Find(request._linkUserId))
        answer._result = eGameResult::RESULT_ACCOUNTLINK_IDEXIST;
    else {
        auto& user = client.account->user;
        if (user._accountLinkType == eAccountLinkType::TYPE_GUEST)
            RewardFirstLink(client);
        user._userId = request._linkUserId;
        user._nickName = request._nickName;
        user._accountLinkType = request._accountLinkType;
        accounts.Save();
    }
    client.Send(answer);
}

static Answers const accountAnswers{AccountLink, Ignore<protocol::frontend::buddy::AcNetData_CSNotify_UserStateInfo>};

}
