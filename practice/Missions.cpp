/*
 * Keeps an account's missions and tutorial steps, and tells its client what has changed. A played
 * hand enters through CountHand, which raises the totals, then counts the missions, then holds the
 * tutorial steps against the new totals, and saves at the end. Missions are renewed at most once
 * per calendar day, and a hand sees to that before it counts. Lists of missions share their
 * records with the account, so a change through one shows in the other.
 */
#include "practice/Missions.h"
#include "data/tables/MissionBaseTable.h"
#include "data/tables/TutorialBaseTable.h"
#include "data/tables/TutorialDururarTable.h"
#include "practice/League.h"
#include "practice/PostBox.h"
#include "practice/PracticeServer.h"
#include "protocol/lobby/Mission.h"
#include "protocol/lobby/Tutorial.h"

using namespace protocol::frontend::lobby;
using namespace Brenvik::Dalmora::Table;

namespace practice {

static std::shared_ptr<AcNetData_MissionInfo> FindMission(const Account& account, int missionDataId)
{
    auto const& missions = account.progress.missions;
    auto const found =
        std::ranges::find_if(missions, [&](auto& mission) { return mission->_missionDataId == missionDataId; });
    return found == missions.end() ? nullptr : *found;
}

std::shared_ptr<AcNetData_MissionInfo> AddMission(Account& account, int missionDataId)
{
    // Adding a mission twice gives the one already held, with its count untouched. RenewMissions
    // needs this, as it adds the first of each row again every day.
    if (auto const held = FindMission(account, missionDataId))
        return held;
    auto const mission = account.progress.missions.emplace_back(std::make_shared<AcNetData_MissionInfo>());
    // The running number is shared with the posts, so a mission and a post of one account do not
    // get the same id. Account 7 with lastNumber 12 gives "7-13".
    mission->_uId = std::to_string(account.user._uId) + "-" + std::to_string(++account.progress.lastNumber);
    mission->_missionDataId = missionDataId;
    auto const row = MissionBaseTable::Instance().GetData(missionDataId);
    // The last of its row is one without a follow-up. An id that the table does not know gives
    // false.
    mission->_endMission = row && !row->FollowUpMissionId;
    return mission;
}

// A row of missions begins with its first again. What was earned and not taken comes by post.
static void StartAnew(PracticeServer& server, Account& account, eMissionType type)
{
    for (auto& row : MissionBaseTable::Instance().GetDataList(type)) {
        auto const mission = FindMission(account, row->Id);
        if (!mission)
            continue;
        // A full count without _missionComplete is a reward earned but not taken. If the row asks
        // for 5, a count of 5 is posted and a count of 4 is simply dropped. This has to happen
        // before the count is reset below.
        if (!mission->_missionComplete && mission->_missionCount >= row->MissionCompleteValue)
            SendPost(
                server, account, ePostSendType::TYPE_TUTORIAL, row->MissionRewardItemId, row->MissionRewardItemValue);
        mission->_missionCount = 0;
        mission->_missionComplete = false;
        // Later missions of a row go away, and its first stays with a count of zero. The local
        // pointer keeps the record alive through the erasing, and the loop runs over the table,
        // not over the list that shrinks.
        if (row->PrecedeMissionId)
            std::erase(account.progress.missions, mission);
    }
}

static void TellMissions(PracticeServer& server, const Account& account)
{
    AcNetData_SCNotify_MissionInfoUpdate notice;
    notice._missionUpdateList = OpenMissions(account);
    server.Notify(account, notice);
}

void RenewMissions(PracticeServer& server, Account& account)
{
    auto const now = server.Date();
    auto& user = account.user;
    // Compares the day alone, without the time, so calling this for every hand costs little.
    if (user._missionDailyUpdateDate.Date() == now.Date())
        return;
    StartAnew(server, account, eMissionType::TYPE_DAILY);
    // Two dates are in one week if they have the same Monday: from Tuesday to Thursday nothing
    // happens, from Sunday to the next day the weekly ones restart. It needs the old date, which
    // is overwritten just below.
    if (Monday(user._missionWeeklyUpdateDate) != Monday(now))
        StartAnew(server, account, eMissionType::TYPE_WEEKLY);
    user._missionDailyUpdateDate = user._missionWeeklyUpdateDate = now;
    // Runs over the missions of all types, so a new account gets its first ones here, too. For
    // those already held it changes nothing.
    for (auto& row : MissionBaseTable::Instance().GetDataList())
        if (!row->PrecedeMissionId)
            AddMission(account, row->Id);
    TellMissions(server, account);
    server.accounts.Save();
}

// One that has made way for another is complete, but not the last of its row.
std::vector<std::shared_ptr<AcNetData_MissionInfo>> OpenMissions(const Account& account)
{
    // A copy of the list, so that the erasing does not take missions from the account.
    auto missions = account.progress.missions;
    std::erase_if(missions, [](auto& mission) { return mission->_missionComplete && !mission->_endMission; });
    return missions;
}

static bool Counts(const MissionBaseTableData& row, const PlayedHand& hand)
{
    auto const type = row.GameType;
    // Compares the numbers of two different enums, so eMissionGameType and eGameType must keep the
    // same values for the same game.
    if (type != eMissionGameType::TYPE_ALL && static_cast<int>(type) != static_cast<int>(hand.gameType))
        return false;
    switch (row.MissionMainCompleteType) {
    case eMissionMainCompleteType::TYPE_GAMEPLAY:
        return true;
    case eMissionMainCompleteType::TYPE_GAMEWIN:
        return hand.isWon;
    case eMissionMainCompleteType::TYPE_GAMELOSE:
        return !hand.isWon;
    case eMissionMainCompleteType::TYPE_MADE:
        // A combination counts if the hand was won with it; the same one in a lost hand does not.
        return hand.isWon && row.MissionSubCompleteType1 == static_cast<int>(hand.made);
    default:
        return false;
    }
}

static void CountMissions(PracticeServer& server, Account& account, const PlayedHand& hand)
{
    RenewMissions(server, account); // a hand can end right after midnight
    AcNetData_SCNotify_MissionInfoUpdate notice;
    for (auto& mission : OpenMissions(account)) {
        auto const row = MissionBaseTable::Instance().GetData(mission->_missionDataId);
        // The last mission of a row stays in the open list when it is complete, so it has to be
        // passed over here.
        if (!row || mission->_missionComplete || !Counts(*row, hand))
            continue;
        ++mission->_missionCount;
        notice._missionUpdateList.push_back(mission);
    }
    if (!notice._missionUpdateList.empty())
        server.Notify(account, notice);
}

// Does nothing, not even save, if the mission is not open. AddMission keeps ids unique within an
// account, so the first match is the one.
void CountMission(PracticeServer& server, Account& account, int missionDataId, std::int64_t count)
{
    AcNetData_SCNotify_MissionInfoUpdate notice;
    notice._missionUpdateList = OpenMissions(account);
    std::erase_if(notice._missionUpdateList, [&](auto& mission) { return mission->_missionDataId != missionDataId; });
    if (notice._missionUpdateList.empty())
        return;
    notice._missionUpdateList.front()->_missionCount += count;
    server.Notify(account, notice);
    server.accounts.Save();
}

// Serves both kinds of steps: their notices differ in type and in the name of the field, which the
// member pointer passes in.
template <class Notice>
static void ReachStep(PracticeServer& server, Account& account, int step, std::vector<int>& reached,
    const std::vector<int>& claimed, std::int32_t Notice::*field)
{
    // A step is told once, although its condition holds for every later hand as well.
    if (std::ranges::count(reached, step) || std::ranges::count(claimed, step))
        return;
    reached.push_back(step);
    Notice notice;
    notice.*field = step;
    server.Notify(account, notice);
}

static void CountTutorial(PracticeServer& server, Account& account)
{
    auto& progress = account.progress;
    for (auto& row : TutorialBaseTable::Instance().GetDataList()) {
        auto const type = row->TutorialBaseClearType;
        // Any type besides wins and losses is held against the number of hands.
        int const count = type == eTutorialBaseClearType::TYPE_WIN ? progress.wins
            : type == eTutorialBaseClearType::TYPE_LOSE            ? progress.losses
                                                                   : progress.hands;
        // A step of day 3 waits for day 3 even if its wins came earlier; the first hand on that
        // day then reaches it.
        if (row->DayNumber <= account.user._tutorialDayCount && count >= row->ClearCount)
            ReachStep(server, account, row->Id, progress.tutorialReached, progress.tutorialClaimed,
                &AcNetData_SCNotify_TutorialBaseEnableComplete::_tutorialBaseDataId);
    }
    for (auto& row : TutorialDururarTable::Instance().GetDataList()) {
        auto const type = row->TutorialDururarClearType;
        // Unlike above, a type that has nothing to do with playing gives 0, and the test for a
        // count other than zero below keeps a hand from reaching it, even if its ClearCount is 0.
        int const count = type == eTutorialDururarClearType::TYPE_WIN ? progress.wins
            : type == eTutorialDururarClearType::TYPE_LOSE            ? progress.losses
            : type == eTutorialDururarClearType::TYPE_GAMEPLAY        ? progress.hands
                                                                      : 0;
        if (row->DayNumber <= account.user._tutorialDayCount && count && count >= row->ClearCount)
            ReachStep(server, account, row->Id, progress.visitsReached, progress.visitsClaimed,
                &AcNetData_SCNotify_TutorialDururarEnableComplete::_tutorialDururarDataId);
    }
}

void ReachTutorialStep(PracticeServer& server, Account& account, int step)
{
    auto& progress = account.progress;
    // The empty list in place of the claimed steps is what lets a claimed one be reached again.
    // One that is reached and still waiting is not told twice. A number in both tables means the
    // first.
    if (TutorialBaseTable::Instance().GetData(step))
        ReachStep(server, account, step, progress.tutorialReached, {},
            &AcNetData_SCNotify_TutorialBaseEnableComplete::_tutorialBaseDataId);
    else if (TutorialDururarTable::Instance().GetData(step))
        ReachStep(server, account, step, progress.visitsReached, {},
            &AcNetData_SCNotify_TutorialDururarEnableComplete::_tutorialDururarDataId);
    else
        throw std::invalid_argument("there is no such step");
}

void CountHand(PracticeServer& server, Account& account, const PlayedHand& hand)
{
    auto& progress = account.progress;
    ++progress.hands;
    // The conditional gives the counter itself, so a hand raises either the wins or the losses. A
    // hand that is not won counts as lost.
    ++(hand.isWon ? progress.wins : progress.losses);
    ++(hand.isWon ? account.user._winCount : account.user._loseCount);
    progress.leaguePoints += hand.leaguePoints;
    CountMissions(server, account, hand);
    CountTutorial(server, account);
    server.accounts.Save();
}

}
