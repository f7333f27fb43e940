/*
 * Answers what a client asks about its belongings and progress. The inventory comes from the
 * account and the finished tutorials from the server, while the other handlers send an empty
 * answer. Nothing is changed here.
 */
#include "practice/Answers.h"
#include "practice/PracticeServer.h"
#include "protocol/lobby/Buff.h"
#include "protocol/lobby/Inventory.h"
#include "protocol/lobby/Mission.h"
#include "protocol/lobby/Post.h"
#include "protocol/lobby/Reward.h"
#include "protocol/lobby/Shop.h"
#include "protocol/lobby/Tutorial.h"

using namespace protocol::frontend::lobby;

namespace practice {

// What a player of these servers owns and has reached, asked for after each login. New accounts have nothing of it yet.
static void PostBox(Client& client, AcNetData_CSReq_PostBoxInfo&) { client.Send(AcNetData_SCRes_PostBoxInfo{}); }
// The answer is sent as it is built, without a look at the account, so each client gets the same
// empty list.
static void Missions(Client& client, AcNetData_CSReq_MissionList&) { client.Send(AcNetData_SCRes_MissionList{}); }
static void Buffs(Client& client, AcNetData_CSReq_BuffInfoList&) { client.Send(AcNetData_SCRes_BuffInfoList{}); }

static void Inventory(Client& client, AcNetData_CSReq_InventoryInfo&)
{
    AcNetData_SCRes_InventoryInfo answer;
    answer._inventoryInfo = client.account->inventory;
    client.Send(answer);
}

static void ShareRewards(Client& client, AcNetData_CSReq_ShareRewardInfo&)
{
    client.Send(AcNetData_SCRes_ShareRewardInfo{});
}

static void Tutorials(Client& client, AcNetData_CSReq_TutorialCompleteInfo&)
{
    AcNetData_SCRes_TutorialCompleteInfo answer;
    // The list belongs to the server and not to the account, so all players have finished the same
    // tutorials.
    answer._tutorialCompleteBaseIdList = client.server.finishedTutorials;
    client.Send(answer);
}

static void LimitedGoods(Client& client, AcNetData_CSReq_UserLimitProductInfoList&)
{
    client.Send(AcNetData_SCRes_UserLimitProductInfoList{});
}

static Answers const belongingsAnswers{Inventory, PostBox, Missions, Buffs, ShareRewards, Tutorials, LimitedGoods};

}
