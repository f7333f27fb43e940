/*
 * Handles the chips, points and items that come from outside play: the mascot's pocket, adverts,
 * help for players who run out of chips, league prizes and invitations. Amounts and limits come
 * mostly from the game's tables, while the account remembers what has been claimed. Handlers that
 * pay out first check the limit, then note the claim, and only then give through Belongings, so a
 * repeated request meets the changed state.
 */
#include "data/tables/GameAdRewardTable.h"
#include "data/tables/GameConfigTable.h"
#include "data/tables/GameFriendInviteRewardTable.h"
#include "practice/Answers.h"
#include "practice/Belongings.h"
#include "practice/PracticeServer.h"
#include "protocol/lobby/Reward.h"

using namespace protocol::frontend::lobby;
using namespace Brenvik::Dalmora::Table;
using enum eGameResult;

namespace practice {

// Cuts the table's value to a whole number, so a fraction would be lost.
static std::int64_t Config(eConfigType type)
{
    return static_cast<std::int64_t>(GameConfigTable::Instance().GetConfigValue(type));
}

static eGameResult TipMascot(Client& client, AcNetData_CSReq_DururarTip&, AcNetData_SCRes_DururarTip& answer)
{
    auto& pocket = client.account->user._dururarPocketChip;
    auto const tip = Config(eConfigType::TYPE_DURURARGIVECHIP);
    // Pay decides whether the player can afford the tip. The pocket grows only after the chips are
    // taken, and the answer shows it either way.
    auto const result = Belongings{client}.Pay(eItemType::TYPE_CHIP, tip);
    if (result == RESULT_OK)
        pocket += tip;
    answer._dururarPocketChip = pocket;
    return result;
}

// A full pocket gives one point; what is more than full stays in it.
static eGameResult EmptyPocket(
    Client& client, AcNetData_CSReq_DururarPocketConvertQP&, AcNetData_SCRes_DururarPocketConvertQP& answer)
{
    auto& pocket = client.account->user._dururarPocketChip;
    auto const full = Config(eConfigType::TYPE_DURURARCONVERTCHIP);
    // A size of 0 or less is refused first, because it is the divisor below.
    if (full <= 0 || pocket < full)
        return RESULT_LACKCHIP;
    constexpr std::int64_t onePoint = 100'000;
    // Points are counted in units of 100'000. If 500 chips fill the pocket and it holds 1'200, two
    // points come to 200'000, and the next line leaves 200 chips in it. The division has to run
    // before that line cuts the pocket down.
    answer._convertQP = pocket / full * onePoint;
    answer._dururarPocketChip = pocket %= full;
    Belongings{client}.Give(PointItem, answer._convertQP);
    return RESULT_OK;
}

static eGameResult RewardAdvert(
    Client& client, AcNetData_CSReq_ADRewardAcquire&, AcNetData_SCRes_ADRewardAcquire& answer)
{
    auto& user = client.account->user;
    auto const now = client.server.Date();
    // The level counts for one day only: after level 3 yesterday, today starts from 0 and the next
    // reward is level 1.
    int const reached = user._aDRewardLastUpdateDateTime.Date() == now.Date() ? user._aDRewardLastRewardLevel : 0;
    auto const levels = GameAdRewardTable::Instance().GetDataList();
    auto const next = std::ranges::find_if(levels, [&](auto& level) { return level->AdLevel == reached + 1; });
    // No row for the next level means that the rewards of the day are used up.
    if (next == levels.end())
        return RESULT_ADREWARD_LACKENABLECOUNT;
    user._aDRewardLastRewardLevel = answer._aDRewardLastRewardLevel = reached + 1;
    user._aDRewardLastUpdateDateTime = answer._aDRewardLastUpdateDateTime = now;
    answer._updateDateTime = true;
    answer._aDRewardValue = (*next)->RewardValue;
    Belongings{client}.Give((*next)->RewardItemId, (*next)->RewardValue);
    return RESULT_OK;
}

// Does the work for both kinds of help; the factor scales the chips from the table.
static eGameResult HelpOut(Client& client, double factor, AcNetData_SCRes_EmptyChipRewardAcquire& answer)
{
    auto& user = client.account->user;
    auto const now = client.server.Date();
    bool const isOfToday = user._emptyChipRewardLastUpdateDateTime.Date() == now.Date();
    // The stored count is good only for the day of the last help. On another day the table's limit
    // takes its place, so nothing has to be reset at midnight.
    auto const left = isOfToday ? user._emptyChipRewardRemainCount
                                : static_cast<int>(Config(eConfigType::TYPE_EMPTYCHIPREWARDGETLIMITCOUNT));
    // Tested before the count, so a player with enough chips hears of the cut line even when no
    // help is left. Having exactly the cut line is already enough to be refused.
    if (user.Chip() >= Config(eConfigType::TYPE_EMPTYCUTLINECHIP))
        return RESULT_EMPTYCHIPREWARD_EMPTYCHIPCUTLINE;
    if (left <= 0)
        return RESULT_EMPTYCHIPREWARD_LACKENABLECOUNT;
    // With a limit of 3, the helps of a day leave 2, 1 and 0, and the fourth is refused.
    answer._emptyChipRewardRemainCount = user._emptyChipRewardRemainCount = left - 1;
    answer._emptyChipRewardLastUpdateDateTime = user._emptyChipRewardLastUpdateDateTime = now;
    answer._updateDateTime = true;
    // Multiplied as a double and then cut to whole chips: 1'000 at a factor of 1.5 gives 1'500.
    answer._emptyChipRewardChip =
        static_cast<std::int64_t>(static_cast<double>(Config(eConfigType::TYPE_EMPTYREWARDCHIP)) * factor);
    Belongings{client}.Give(ChipItem, answer._emptyChipRewardChip);
    return RESULT_OK;
}

static eGameResult RewardEmpty(
    Client& client, AcNetData_CSReq_EmptyChipRewardAcquire&, AcNetData_SCRes_EmptyChipRewardAcquire& answer)
{
    return HelpOut(client, 1, answer);
}

static eGameResult RewardEmptyDouble(
    Client& client, AcNetData_CSReq_EmptyChipDoubleRewardAcquire&, AcNetData_SCRes_EmptyChipRewardAcquire& answer)
{
    // The table's value is a percentage of the whole amount and not an extra on top: 200 gives a
    // factor of 2, while 50 would give half.
    return HelpOut(client, 0.01 * static_cast<double>(Config(eConfigType::TYPE_EMPTYREWARDCHIPADBONUS)), answer);
}

static eGameResult RewardLeague(
    Client& client, AcNetData_CSReq_UserLeagueRewardAcquire&, AcNetData_SCRes_UserLeagueRewardAcquire& answer)
{
    auto& prize = client.account->user._leagueRewardInfo;
    // Refuses both when there is no prize and when it has been received already.
    if (!prize._isleagueReward || prize._receive)
        return RESULT_NOTEXIST;
    prize._receive = true;
    answer._prizeChip = prize._prizeChip;
    answer._quovaPoint = prize._quovaPoint;
    // Two objects keep the parts of the prize apart. Only things fills the answer, since chips and
    // points are reported in fields of their own.
    Belongings money{client}, things{client};
    money.Give(ChipItem, prize._prizeChip);
    money.Give(PointItem, prize._quovaPoint);
    things.Give(prize._rewardItemDataId, prize._rewardItemCount);
    things.Fill(answer);
    client.server.accounts.Save();
    return RESULT_OK;
}

static eGameResult RewardInvitations(Client& client, AcNetData_CSReq_FriendInviteRewardAcquire& request,
    AcNetData_SCRes_FriendInviteRewardAcquire& answer)
{
    auto& invitation = client.account->friends.invitation;
    auto& claimed = invitation._inviteRewardAcquireDataIdList;
    auto const row = GameFriendInviteRewardTable::Instance().GetData(request._friendRewardDataId);
    // Each row pays once, as soon as the total of invitations reaches its count. A total of 10
    // opens the rows for 5 and for 10, but not one for 20.
    if (!row || std::ranges::count(claimed, row->Id) || invitation._inviteTotalCount < row->InviteCount)
        return RESULT_FAIL;
    // Added before the list is copied into the answer, so the answer includes the new claim.
    claimed.push_back(row->Id);
    answer._friendRewardDataId = row->Id;
    answer._inviteRewardAcquireDataIdList = claimed;
    Belongings belongings{client};
    belongings.Give(row->RewardItemId, row->RewardItemValue);
    belongings.Fill(answer);
    return RESULT_OK;
}

static Answers const rewardAnswers{
    TipMascot, EmptyPocket, RewardAdvert, RewardEmpty, RewardEmptyDouble, RewardLeague, RewardInvitations};

}
