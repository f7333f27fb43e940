/*
 * Decides what happens when an item's boost meets one that already runs. UseBoost finds the item's
 * buff row and has RunningLike look for a running buff of the same type and groups. Depending on
 * that and on DataDuplicateType, it runs the action at once, asks the player first or says that
 * the item can't be used now.
 */
#include "account_view/UseBoost.h"
#include "data/tables/BuffBaseTable.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "foundation/Format.h"
#include "net/AcUserInfo.h"
#include "ui/TellPlayer.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

using Table::BuffBaseTable, Table::BuffBaseTableData, Table::ItemBaseTableData, Table::Sentence;

static const BuffBaseTableData* RunningLike(const BuffBaseTableData& boost)
{
    // An entry can still be in the list after its end, so each end is compared with the server's
    // time.
    auto const now = AcUserInfo::ServerDateTime();
    for (auto& running : AcUserInfo::Instance().BuffInfoList())
        if (auto const row = BuffBaseTable::Instance().GetData(running->_buffDataId); row
            && row->BuffType == boost.BuffType && row->GroupNumberList == boost.GroupNumberList
            && running->_endDateTime > now)
            return row;
    return nullptr;
}

// By the item that brings it, or by what it does if no item does.
static std::string NameOfBoost(const BuffBaseTableData& boost)
{
    auto const item = Table::ItemBaseTable::Instance().GetDatabyBuffIndex(boost.Id);
    return Sentence(item ? item->ItemNameId : boost.BuffDescId);
}

static void AskToUse(const std::string& question, Ref<const Living> owner, std::function<void()> use)
{
    // The window is closed before the action runs, so that CloseUI can't hit one that the action
    // opens.
    auto const yes = [use = std::move(use)] {
        UIManager::Instance().CloseUI(true);
        use();
    };
    AskPlayer(question, owner, yes);
}

void UseBoost(const ItemBaseTableData& item, Ref<const Living> owner, std::function<void()> use, int sentenceOtherwise)
{
    auto const boost = BuffBaseTable::Instance().GetData(item.BuffBaseId);
    // Stays null for an item without a buff row too, so the branches below that read boost are
    // reached only when it exists.
    auto const running = boost ? RunningLike(*boost) : nullptr;
    auto const name = Sentence(item.ItemNameId);
    if (!running && sentenceOtherwise)
        AskToUse(Orvo::Format(Sentence(sentenceOtherwise), name), owner, std::move(use));
    else if (!running)
        use();
    else if (boost->DataDuplicateType == eBuffDataDuplicateType::TYPE_NONE)
        TellPlayer(110103);
    else if (boost->DataDuplicateType == eBuffDataDuplicateType::TYPE_EXTENDTIME)
        AskToUse(Orvo::Format(Sentence(110104), name), owner, std::move(use));
    else if (boost->DataDuplicateType == eBuffDataDuplicateType::TYPE_OVERWRITETIME)
        AskToUse(Orvo::Format(Sentence(110105), NameOfBoost(*running), name), owner, std::move(use));
}

void TellInUse(int itemDataId)
{
    auto const item = Table::ItemBaseTable::Instance().GetData(itemDataId);
    TellPlayer(Orvo::Format(Sentence(110084), Sentence(item ? item->ItemNameId : 0)));
}

}
