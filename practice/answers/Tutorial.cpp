/*
 * Reports how far a player has come on two tutorial tracks and hands out the rewards. Each track
 * has a list of reached steps and a list of claimed ones in the account's progress; a claim moves
 * a step from the first to the second and only then gives the reward. Asking for the lists also
 * counts the day.
 */
#include "protocol/lobby/Tutorial.h"
#include "data/tables/TutorialBaseTable.h"
#include "data/tables/TutorialDururarTable.h"
#include "practice/Answers.h"
#include "practice/Belongings.h"
#include "practice/PostBox.h"
#include "practice/PracticeServer.h"

using namespace protocol::frontend::lobby;
using namespace Brenvik::Dalmora::Table;
using enum eGameResult;

namespace practice {

// Each day on which the player comes opens more of the tutorial.
static void CountDay(Client& client)
{
    auto& user = client.account->user;
    // Only the first request of a date counts. The counter then rises by one, however many days
    // have passed since the last visit.
    if (user._tutorialUpdateDate.Date() == client.server.Date().Date())
        return;
    ++user._tutorialDayCount;
    user._tutorialUpdateDate = client.server.Date();
    client.server.accounts.Save();
}

static eGameResult Tutorials(
    Client& client, AcNetData_CSReq_TutorialCompleteInfo&, AcNetData_SCRes_TutorialCompleteInfo& answer)
{
    CountDay(client);
    auto const& progress = client.account->progress;
    answer._tutorialCompleteBaseIdList = progress.tutorialClaimed;
    answer._tutorialCompleteDururarIdList = progress.visitsClaimed;
    answer._tutorialEnableCompleteBaseIdList = progress.tutorialReached;
    answer._tutorialEnableCompleteDururarIdList = progress.visitsReached;
    return RESULT_OK;
}

static bool ClaimStep(int step, std::vector<int>& reached, std::vector<int>& claimed)
{
    // The erase returns how many entries it removed. Zero means that the step was not reached or
    // is already claimed, and both lists stay as they are.
    if (!std::erase(reached, step))
        return false;
    claimed.push_back(step);
    return true;
}

static eGameResult ClaimTutorial(Client& client, AcNetData_CSReq_TutorialBaseRewardAcquire& request,
    AcNetData_SCRes_TutorialBaseRewardAcquire& answer)
{
    auto& progress = client.account->progress;
    auto const row = TutorialBaseTable::Instance().GetData(request._tutorialBaseDataId);
    // The id is set before the checks, so that a refusal names its step too.
    answer._tutorialBaseDataId = request._tutorialBaseDataId;
    // The row is tested first because ClaimStep needs its id, and a step without a row stays in
    // the reached list.
    if (!row || !ClaimStep(row->Id, progress.tutorialReached, progress.tutorialClaimed))
        return RESULT_NOTEXIST;
    Belongings belongings{client};
    belongings.Give(row->RewardItemId, row->RewardItemValue);
    belongings.Fill(answer);
    client.server.accounts.Save();
    return RESULT_OK;
}

static eGameResult ClaimVisit(Client& client, AcNetData_CSReq_TutorialDururarRewardAcquire& request,
    AcNetData_SCRes_TutorialDururarRewardAcquire& answer)
{
    auto& progress = client.account->progress;
    auto const row = TutorialDururarTable::Instance().GetData(request._tutorialDururarDataId);
    answer._tutorialDururarDataId = request._tutorialDururarDataId;
    if (!row || !ClaimStep(row->Id, progress.visitsReached, progress.visitsClaimed))
        return RESULT_NOTEXIST;
    Belongings belongings{client};
    // A reward sent by post must not be given here as well, or the player would have it twice.
    if (row->RewardGiveType == eTutorialRewardGiveType::TYPE_POST)
        SendPost(client.server, *client.account, ePostSendType::TYPE_TUTORIAL, row->RewardItemId, row->RewardItemValue);
    else
        belongings.Give(row->RewardItemId, row->RewardItemValue);
    belongings.Fill(answer);
    client.server.accounts.Save();
    return RESULT_OK;
}

static Answers const tutorialAnswers{Tutorials, ClaimTutorial, ClaimVisit};

}
