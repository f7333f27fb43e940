/*
 * Starts boosts from rows of the buff table and works out what they bring. StartBoosts turns items
 * into repeated calls of StartBoost, which uses RunningLike to choose between refusing, extending,
 * restarting and adding a boost. The boosts lie in the account's progress, where BoostOf reads
 * them.
 */
#include "practice/Boosts.h"
#include "data/tables/BuffBaseTable.h"
#include "data/tables/ItemBaseTable.h"
#include "practice/PracticeServer.h"
#include "protocol/lobby/Buff.h"

using namespace Brenvik::Dalmora::Table;
using enum eGameResult;

namespace practice {

// Alike means the same type and the same list of groups, even under another id. Boosts that have
// ended are passed over.
static std::shared_ptr<AcNetData_BuffInfo> RunningLike(Client& client, const BuffBaseTableData& kind)
{
    for (auto& buff : client.account->progress.buffs) {
        auto const row = BuffBaseTable::Instance().GetData(buff->_buffDataId);
        if (row && row->BuffType == kind.BuffType && row->GroupNumberList == kind.GroupNumberList
            && buff->_endDateTime > client.server.Date())
            return buff;
    }
    return nullptr;
}

eGameResult StartBoost(Client& client, int buffDataId)
{
    auto const row = BuffBaseTable::Instance().GetData(buffDataId);
    if (!row)
        return RESULT_NOTEXIST;
    auto buff = RunningLike(client, *row);
    if (buff && row->DataDuplicateType == eBuffDataDuplicateType::TYPE_NONE)
        return RESULT_BUFF_DUPLICATEGROUPNUMBER;

    auto const now = client.server.Date();
    bool const goesOn = buff && row->DataDuplicateType == eBuffDataDuplicateType::TYPE_EXTENDTIME;
    if (!buff) {
        buff = client.account->progress.buffs.emplace_back(std::make_shared<AcNetData_BuffInfo>());
        // User 1001 with a last number of 4 gets 1001005.
        buff->_uId = client.account->user._uId * 1000 + ++client.account->progress.lastNumber;
        buff->_buffDataId = buffDataId;
    }
    // A boost that is extended keeps its start; one that is new or begins again starts now.
    if (!goesOn)
        buff->_registerDateTime = buff->_startDateTime = now;
    // With 20 minutes left and a duration of 30, extending gives 50 minutes and starting again
    // gives 30.
    buff->_endDateTime = (goesOn ? buff->_endDateTime : now).AddSeconds(60.0 * row->DurationMinute);

    protocol::frontend::lobby::AcNetData_SCNotify_BuffUpdate notice;
    notice._updateBuffInfoList = {buff};
    client.Notify(notice);
    client.server.accounts.Save();
    return RESULT_OK;
}

float BoostOf(const Account& account, DateTime now, int gameModeId, eRoomOpenType openType)
{
    float rate = 0;
    // Starting from now leaves out ended boosts. Each match then raises the bar, so the rate is
    // that of the last to end, not the highest or a sum.
    auto latest = now;
    for (auto& buff : account.progress.buffs) {
        auto const row = BuffBaseTable::Instance().GetData(buff->_buffDataId);
        if (row && row->BuffType == eBuffType::TYPE_BETTINGREWARDQUOVAPOINTBOOST && buff->_endDateTime > latest
            && std::ranges::count(row->ApplyGameModeDataIdList, gameModeId)
            && (openType != eRoomOpenType::TYPE_PRIVATE || row->ApplyPrivateMode)) {
            rate = row->BuffValue;
            latest = buff->_endDateTime;
        }
    }
    return rate;
}

std::int64_t StartBoosts(Client& client, int itemDataId, std::int64_t count)
{
    auto const item = ItemBaseTable::Instance().GetData(itemDataId);
    auto const row = item ? BuffBaseTable::Instance().GetData(item->BuffBaseId) : nullptr;
    if (!row)
        return count;
    bool const addsUp = row->DataDuplicateType == eBuffDataDuplicateType::TYPE_EXTENDTIME;
    // Where time does not add up, one item is enough: of 3, one is used and 2 are returned.
    auto const most = addsUp ? count : std::min<std::int64_t>(count, 1);
    std::int64_t begun = 0;
    while (begun < most && StartBoost(client, row->Id) == RESULT_OK)
        ++begun;
    return count - begun;
}

}
