/*
 * Answers requests to shift chips between the main safe, which is the first entry of the account's
 * safe list, and the safes after it. Deposit, withdrawal, repeated deposit and the use of a safe
 * item all end in Move, which changes both balances, saves the accounts and copies both safes into
 * the answer. A successful Deposit also stores its amount by safe number, which DepositAgain reads
 * later.
 */
#include "data/tables/ItemBaseTable.h"
#include "data/tables/ItemSafeVolumeTable.h"
#include "practice/Answers.h"
#include "practice/Belongings.h"
#include "practice/PracticeServer.h"
#include "protocol/lobby/Inventory.h"
#include "protocol/lobby/Safe.h"

using namespace protocol::frontend::lobby;
using enum eGameResult;

namespace practice {

// Moves chips from the main safe to another; a negative amount comes back. What lies on a table stays there.
static eGameResult Move(Client& client, int safeNumber, std::int64_t chips, auto& answer)
{
    auto& safes = client.account->user._safeInfoList;
    auto const safe = std::ranges::find(safes, safeNumber, &AcNetData_SafeInfo::_number);
    // The main safe is refused as a target, since both ends of the move would then be the same
    // safe.
    if (safe == safes.begin() || safe == safes.end() || chips == 0)
        return RESULT_FAIL;
    // A safe in use on a visit can still be filled but not drawn from.
    for (auto& place : client.server.tables.PlacesOf(*client.account))
        if (place.visit->order == safeNumber && chips < 0)
            return RESULT_FAIL;
    // The sign picks the side that pays. With chips at -300, the second test asks whether the
    // other safe holds less than 300.
    if (safes.front().Chip() < chips || safe->Chip() < -chips)
        return RESULT_LACKCHIP;
    safes.front().SetChip(safes.front().Chip() - chips);
    safe->SetChip(safe->Chip() + chips);
    answer._mainSafeInfo = safes.front();
    answer._changeSafeInfo = *safe;
    client.server.accounts.Save();
    return RESULT_OK;
}

static eGameResult Deposit(Client& client, AcNetData_CSReq_SafeDeposit& request, AcNetData_SCRes_SafeDeposit& answer)
{
    if (request._depositChip <= 0)
        return RESULT_FAIL;
    auto const result = Move(client, request._safeSlotNumber, request._depositChip, answer);
    // A refused deposit leaves the earlier amount in place for DepositAgain.
    if (result == RESULT_OK)
        client.account->progress.lastDeposits[request._safeSlotNumber] = request._depositChip;
    return result;
}

static eGameResult Withdraw(Client& client, AcNetData_CSReq_SafeWithdraw& request, AcNetData_SCRes_SafeWithdraw& answer)
{
    // Without the test for a positive amount, a request of -300 would become a deposit of 300.
    return request._withdrawChip > 0 ? Move(client, request._safeSlotNumber, -request._withdrawChip, answer)
                                     : RESULT_FAIL;
}

static eGameResult DepositAgain(
    Client& client, AcNetData_CSReq_SafeBuyInSameChipBefore& request, AcNetData_SCRes_SafeBuyInSameChipBefore& answer)
{
    auto const& last = client.account->progress.lastDeposits;
    auto const chips = last.find(request._safeSlotNumber);
    return chips == last.end() ? RESULT_NOTEXIST : Move(client, request._safeSlotNumber, chips->second, answer);
}

// A safe to carry: it takes along so many chips at most.
static eGameResult UseSafe(Client& client, AcNetData_CSReq_ItemSafeUse& request, AcNetData_SCRes_ItemSafeUse& answer)
{
    using namespace Brenvik::Dalmora::Table;
    Belongings belongings{client};
    auto const item = belongings.FindKind(request._itemDataId);
    auto const row = ItemBaseTable::Instance().GetData(request._itemDataId);
    // A missing item row and a missing volume row both end as null here, so one test covers them.
    auto const volume = row ? ItemSafeVolumeTable::Instance().GetData(row->SafeVolumeId) : nullptr;
    if (!item || !volume || request._count <= 0 || item->_count < request._count || request._safeChip <= 0)
        return RESULT_NOTEXIST;
    if (request._safeChip > volume->MaxChargeChip)
        return RESULT_SAFE_MAXCHARGECHIP;
    // The item is taken only once the chips have moved, so a refused move costs none.
    auto const result = Move(client, request._safeSlotNumber, request._safeChip, answer);
    if (result == RESULT_OK)
        belongings.Take(*item, request._count);
    belongings.Fill(answer);
    return result;
}

static Answers const safeAnswers{Deposit, Withdraw, DepositAgain, UseSafe};

}
