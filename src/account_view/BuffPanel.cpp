/*
 * Shows the player's boosts in a single slot, one kind after the other. A routine runs while the
 * panel is in use: each pass picks the best buff of the current kind from the user's list, hands
 * it to the slot and turns to the other kind. Notices about buffs and the end of a slot's timer
 * start the routine anew through RefreshSlot.
 */
#include "account_view/BuffPanel.h"
#include "data/tables/ItemBaseTable.h"
#include "data/tables/ShopBaseTable.h"
#include "engine/After.h"
#include "engine/Layout.h"
#include "net/AcUserInfo.h"
#include "protocol/game/Account.h"
#include "protocol/lobby/Buff.h"

namespace Brenvik::Dalmora {

using namespace Table;
using enum eBuffType;

static Registered<BuffPanel> const registerBuffPanel{"BuffPanel"};

static constexpr float secondsShown = 5;

static const BuffBaseTableData* RowOf(const AcNetData_BuffInfo& buff)
{
    return BuffBaseTable::Instance().GetData(buff._buffDataId);
}

void BuffPanel::Awake()
{
    auto const refresh = [this](auto& notice) {
        // Each refresh replaces the one before, so of several updated buffs the kind of the last
        // known one is shown first.
        for (auto& buff : notice._updateBuffInfoList)
            if (auto const row = RowOf(*buff); row && Active())
                RefreshSlot(row->BuffType);
    };
    After<protocol::frontend::lobby::AcNetData_SCNotify_BuffUpdate>().Add(this, refresh);
    After<protocol::frontend::game::AcNetData_SCNotify_BuffUpdate>().Add(this, refresh);
}

void BuffPanel::SetBuffPanel(std::vector<int> modeList, bool isPrivate)
{
    gameModeIndexList = std::move(modeList);
    this->isPrivate = isPrivate;
}

void BuffPanel::SetBuffPanel(int modeId, int boosterShopDataId, bool isPrivate)
{
    SetBuffPanel(modeId, isPrivate);
    auto const goods = ShopBaseTable::Instance().GetData(boosterShopDataId);
    auto const item = goods ? ItemBaseTable::Instance().GetData(goods->RewardItemId) : nullptr;
    // If the goods, the item or the buff is not in its table, the earlier booster stays.
    if (item && BuffBaseTable::Instance().GetData(item->BuffBaseId))
        buffId = item->BuffBaseId;
}

void BuffPanel::RefreshSlot(eBuffType buffType)
{
    // The old routine has to stop first, or two would take turns at the same slot and kind.
    _cycle.Stop();
    currentBuffType = buffType;
    _cycle = StartRoutine(Cycle());
}

Routine BuffPanel::Cycle()
{
    for (;;) {
        // Waits a frame before each look; without it the loop would never yield while there is no
        // buff.
        co_await NextFrame{};
        auto const buff = CurrentBuff();
        // Switched only after CurrentBuff has read it. A kind without a buff is passed over after
        // one frame, so a single boost stays on show.
        currentBuffType = currentBuffType == TYPE_NONE ? TYPE_BETTINGREWARDQUOVAPOINTBOOST : TYPE_NONE;
        if (!buff)
            continue;
        _slot->SetSlot(buff, {this, [this] { RefreshSlot(TYPE_NONE); }});
        co_await Seconds{secondsShown};
    }
}

bool BuffPanel::IsOurs(const AcNetData_BuffInfo& buff, const BuffBaseTableData& row) const
{
    // In this setting the game modes do not matter, only the booster's own buff.
    if (_isInGame)
        return buff._buffDataId == buffId;
    return std::ranges::any_of(
        gameModeIndexList, [&row](int mode) { return std::ranges::count(row.ApplyGameModeDataIdList, mode) > 0; });
}

// The one that ends last. Where all of ours are of another kind, the slot goes on showing what it shows.
BuffPanel::Buff BuffPanel::CurrentBuff()
{
    bool isAnyOurs = false;
    Buff best;
    for (auto& buff : AcUserInfo::Instance().BuffInfoList()) {
        auto const row = RowOf(*buff);
        if (!row || !IsOurs(*buff, *row))
            continue;
        // Set before the kind is checked, so that a buff of the other kind keeps the slot from
        // being hidden below.
        isAnyOurs = true;
        bool const counts = row->BuffType == currentBuffType && (!isPrivate || row->ApplyPrivateMode);
        // Of two that end together, the earlier in the list is kept.
        if (counts && (!best || buff->_endDateTime > best->_endDateTime))
            best = buff;
    }
    if (!isAnyOurs)
        _slot->Object().SetActive(false);
    return best;
}

}
