/*
 * Chooses which offer to open when a window opens or closes, and keeps two small records in
 * Preferences: the offer groups put away and the last notice put away, each with its time. Awake
 * subscribes to the login, the boot-up recommendation and the window changes; the login runs Init,
 * which loads the records. OnPopUpCondition tries the recommended pack after a game and otherwise
 * takes the first fitting offer of the table. Times are kept in ticks of server time and compared
 * with the server's present day.
 */
#include "shop/ShopManager.h"
#include "account_view/InAppPurchaserManager.h"
#include "data/tables/GameRoomTable.h"
#include "engine/After.h"
#include "engine/Json.h"
#include "engine/Layout.h"
#include "engine/Storage.h"
#include "net/AcUserInfo.h"
#include "net/SessionEvents.h"
#include "shop/Goods.h"
#include "shop/OpenOffer.h"
#include "ui/open/OpenGoods.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

using Table::ShopPopUpConditionTable, Table::ShopPopUpConditionTableData;
using BootUpNotice = protocol::frontend::lobby::AcNetData_SCNotify_ShopBootUpPackageRecommend;

static Registered<ShopManager> const registerShopManager{"ShopManager"};

static constexpr auto offersKey = "ShopInfoList", noticeKey = "ShopNoticeInfo";
static constexpr std::int64_t ticksOfAMillisecond = 10'000;

// Uses the server's clock, the same one that IsToday compares with. 5 milliseconds become 50,000
// ticks.
static std::int64_t TicksNow() { return AcUserInfo::ServerDateTime().Milliseconds() * ticksOfAMillisecond; }

static bool IsToday(std::int64_t ticks)
{
    // The whole-number division drops what is below a millisecond: 50,009 ticks give 5
    // milliseconds.
    auto const date = DateTime::FromMilliseconds(ticks / ticksOfAMillisecond);
    return AcUserInfo::CompareDateDay(date, AcUserInfo::ServerDateTime());
}

static void StoreMemory(const char* key, auto& record)
{
    Preferences::Instance().SetString(key, ToJson(record));
    // Saves at once, so that the player's choice does not wait for some later write.
    Preferences::Instance().Save();
}

void ShopManager::Awake()
{
    SceneSingleton::Awake();
    After<LoginAnswered>().Add(this, [this](auto&) { Init(); });
    // Kept until OfferBootUp takes it; a newer notice replaces one that is still waiting.
    After<BootUpNotice>().Add(this, [this](auto& notice) { bootUpRecommend = notice; });
    After<WindowChanged>().Add(this, [this](auto& changed) { OnPopUpCondition(changed.window, changed.when); });
}

void ShopManager::OnDestroy()
{
    SceneSingleton::OnDestroy();
    _shopImages.clear();
}

// A memory that cannot be read is an empty one; groups that the table has no more are forgotten.
void ShopManager::Init()
{
    // Both records are reset first, since Init runs on each login answer and must not build on
    // what an earlier one loaded.
    infoList = {};
    shopNoticeInfo = {};
    FromJson(Preferences::Instance().GetString(offersKey), infoList);
    FromJson(Preferences::Instance().GetString(noticeKey), shopNoticeInfo);
    auto const offers = ShopPopUpConditionTable::Instance().GetData();
    auto const isGone = [&](const ShopInfo& info) {
        return std::ranges::none_of(offers, [&](auto offer) { return offer->PopUpGroupNum == info._groupNumber; });
    };
    // Writes back only when a group was really dropped, which spares a save on an ordinary login.
    if (std::erase_if(infoList._list, isGone) > 0)
        StoreMemory(offersKey, infoList);
}

bool ShopManager::EnableShopInfo(int groupNumber) const
{
    // True for a group that was never put away, or was on another day. AddShopInfo keeps one entry
    // per group, so the first match is the latest.
    auto const found = std::ranges::find(infoList._list, groupNumber, &ShopInfo::_groupNumber);
    return found == infoList._list.end() || !IsToday(found->_ticks);
}

void ShopManager::AddShopInfo(int groupNumber)
{
    // The old entry goes first; otherwise the search in EnableShopInfo would stop at its outdated
    // time.
    std::erase_if(infoList._list, [=](auto& info) { return info._groupNumber == groupNumber; });
    infoList._list.push_back({groupNumber, TicksNow()});
    StoreMemory(offersKey, infoList);
}

bool ShopManager::EnableShopNoticeInfo(std::int64_t uId) const
{
    // Only the last notice is remembered, so one with another id may show even if it was put away
    // earlier today.
    return shopNoticeInfo._uid != uId || !IsToday(shopNoticeInfo._ticks);
}

void ShopManager::AddShopNoticeInfo(std::int64_t uId)
{
    shopNoticeInfo._uid = uId;
    shopNoticeInfo._ticks = TicksNow();
    StoreMemory(noticeKey, shopNoticeInfo);
}

Sprite ShopManager::GetShopImage(const std::string& address) const
{
    auto const found = _shopImages.find(address);
    return found == _shopImages.end() ? Sprite{} : found->second;
}

void ShopManager::OfferWebStore()
{
    // The list is tested for being empty before front() is read, so the order of the conditions
    // matters.
    auto const& notices = AcUserInfo::Instance()._noticeEnterShopList;
    if (InAppPurchaserManager::shopCountryData().UseCodaShop && !notices.empty()
        && EnableShopNoticeInfo(notices.front()._uId))
        UIManager::Instance().OpenUI(eGameUI::PopUpCodaShop_UI);
}

// The reward box leaves no room for an offer, and neither does another one.
void ShopManager::OnPopUpCondition(eGameUI location, eShopPopUpLocationConditionType type)
{
    auto& windows = UIManager::Instance();
    if (!InAppPurchaserManager::IsInitialized() || windows.IsActiveSelf(eGameUI::PopUpShop_UI)
        || windows.IsActiveSelf(eGameUI::GachaResult_UI))
        return;
    bool const isAfterGame = location == eGameUI::GameResult_UI && type == eShopPopUpLocationConditionType::TYPE_AFTERCLOSE;
    // The recommended pack goes before the table's offers. If it cannot be shown, the search below
    // still runs.
    if (isAfterGame && OfferBootUp())
        return;
    auto offers = ShopPopUpConditionTable::Instance().GetData();
    std::erase_if(offers, [&](auto offer) {
        auto const goods = FindGoods(offer->PopUpShopItemId);
        return !offer->PopUpOnOff || offer->PopUplocation != static_cast<int>(location)
            || offer->PopUpLocationConditionType != type || !EnableShopInfo(offer->PopUpGroupNum)
            || (goods && IsSoldOut(*goods));
    });
    // The lowest PopUpOrderNum wins, and among equals the one that comes first in the list: of 3,
    // 1, 1 it is the second.
    auto const first = std::ranges::min_element(offers, {}, &ShopPopUpConditionTableData::PopUpOrderNum);
    if (first != offers.end() && FindGoods((*first)->PopUpShopItemId))
        windows.OpenUI(OpenOffer{*first});
}

// Once, after the game for which the servers have recommended it.
bool ShopManager::OfferBootUp()
{
    // Takes the recommendation out before any check, so it is used up even when the room or its
    // goods are not found.
    auto const recommended = std::exchange(bootUpRecommend, {});
    auto const room = recommended ? Table::GameRoomTable::Instance().GetData(recommended->_gameDataId) : nullptr;
    if (!room || !FindGoods(room->BootUpPushShopGoods1) || !FindGoods(room->BootUpPushShopGoods2))
        return false;
    UIManager::Instance().OpenUI(
        OpenBootUpOffer{room->BootUpPushShopGoods1, room->BootUpPushShopGoods2, room->BootUpPushShopGoodsUrl});
    return true;
}

}
