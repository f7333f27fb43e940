/*
 * Answers the lobby's requests about owned items: listing, wearing, selling, using, crafting and
 * spending time cards. Handlers that change the belongings look the item up through a Belongings
 * object, settle every refusal before the first change, then take and give, and let the same
 * object fill the answer. Wearing goes another way: Equip and UnEquip edit the equipment
 * dictionary in the account's inventory directly and save the accounts themselves. No handler
 * sends its answer; it fills it and returns a result.
 */
#include "protocol/lobby/Inventory.h"
#include "data/tables/ItemBaseTable.h"
#include "data/tables/ItemPieceCraftTable.h"
#include "practice/Answers.h"
#include "practice/Belongings.h"
#include "practice/Boosts.h"
#include "practice/PracticeServer.h"
#include "protocol/lobby/MultiTable.h"

using namespace protocol::frontend::lobby;
using namespace Brenvik::Dalmora::Table;
using enum eGameResult;

namespace practice {

static eGameResult Inventory(Client& client, AcNetData_CSReq_InventoryInfo&, AcNetData_SCRes_InventoryInfo& answer)
{
    answer._inventoryInfo = client.account->inventory;
    return RESULT_OK;
}

// Only own costumes can be worn, each on its own place.
static bool MayWear(Client& client, eItemEquipType place, const std::string& itemUId)
{
    auto const item = Belongings{client}.Find(itemUId);
    // An item past its end is refused even if its row would fit the place. The test for null comes
    // first, as Find may yield nothing.
    if (item && HasEnded(*item, client.server.Date()))
        return false;
    // Without an owned item there is no id to look up, so row stays null and only an empty uid can
    // pass below.
    auto const row = item ? ItemBaseTable::Instance().GetData(item->_itemDataId) : nullptr;
    // An empty uid stands for a bare slot and passes, so that a request can leave a slot free. It
    // is the same empty text that UnEquip leaves behind.
    return itemUId.empty()
        || (row && row->ItemType == eItemType::TYPE_COSTUME && row->ItemSubType == static_cast<int>(place));
}

// Takes over the whole dictionary of the request or nothing of it. Every entry is checked before
// the first write, so one bad item leaves the old outfit as it was.
static eGameResult Equip(Client& client, AcNetData_CSReq_ItemEquip& request, AcNetData_SCRes_ItemEquip& answer)
{
    // A place holds at most two entries; with three, the first of them already fails. A place with
    // an empty list passes, because the inner loop never runs for it.
    for (auto& [place, items] : request._itemEquipDic)
        for (auto& item : items)
            if (items.size() > 2 || !MayWear(client, place, item))
                return RESULT_FAIL;
    auto& equipment = client.account->inventory._itemEquipInfo;
    equipment._uId = equipment._userUId = client.account->user._uId;
    equipment._itemEquipDic = request._itemEquipDic;
    answer._itemEquipInfo = equipment;
    client.server.accounts.Save();
    return RESULT_OK;
}

static eGameResult UnEquip(Client& client, AcNetData_CSReq_ItemUnEquip& request, AcNetData_SCRes_ItemUnEquip& answer)
{
    auto& equipment = client.account->inventory._itemEquipInfo._itemEquipDic;
    auto const worn = equipment.find(request._itemEquipType);
    // The slot must lie inside the list: with two entries, slots 0 and 1 are accepted and 2 is
    // refused. The test for end comes first because worn is dereferenced after it.
    if (worn == equipment.end() || request._slotNumber >= worn->second.size())
        return RESULT_NOTEXIST;
    // The entry is blanked and not erased, so the other slot of the place keeps its number.
    worn->second[request._slotNumber].clear();
    answer._itemEquipType = request._itemEquipType;
    answer._slotNumber = request._slotNumber;
    client.server.accounts.Save();
    return RESULT_OK;
}

// Common gate for Sell and Use. It takes the pointer from Find as it comes, null included, and
// looks at the end date only when enough pieces are there, so a lack is reported before an expiry.
static eGameResult Check(Client& client, const AcNetData_ItemInfo* item, std::int64_t count)
{
    if (!item || count <= 0 || item->_count < count)
        return RESULT_NOTEXIST;
    return HasEnded(*item, client.server.Date()) ? RESULT_ITEM_DATEEXPIRE : RESULT_OK;
}

static eGameResult Sell(Client& client, AcNetData_CSReq_ItemSell& request, AcNetData_SCRes_ItemSell& answer)
{
    Belongings belongings{client};
    auto const item = belongings.Find(request._itemUId);
    // Only one piece is asked of the named item, because a sale may reach beyond it. The full
    // count is checked against the whole kind further down.
    if (auto const result = Check(client, item, 1); result != RESULT_OK)
        return result;
    int const kind = item->_itemDataId;
    auto const row = ItemBaseTable::Instance().GetData(kind);
    // A count below 1 has to stop here: it would pass the comparison with CountOf and make the
    // payment zero or negative.
    if (!row || !row->SellType || request._count < 1)
        return RESULT_FAIL;
    if (belongings.CountOf(kind) < request._count)
        return RESULT_NOTEXIST;
    // For a sale of 5 with 3 in the named item, 3 come from it and TakeKind is asked for the other
    // 2. For a sale of 2, TakeKind is asked for 0.
    auto const ofThis = std::min(request._count, item->_count); // the others of its kind follow
    belongings.Take(*item, ofThis);
    belongings.TakeKind(kind, request._count - ofThis);
    belongings.Give(ChipItem, row->SellChip * request._count);
    belongings.Fill(answer);
    return RESULT_OK;
}

static eGameResult Use(Client& client, AcNetData_CSReq_ItemUse& request, AcNetData_SCRes_ItemUse& answer)
{
    Belongings belongings{client};
    auto const item = belongings.Find(request._itemUId);
    if (auto const result = Check(client, item, 1); result != RESULT_OK)
        return result;
    auto const row = ItemBaseTable::Instance().GetData(item->_itemDataId);
    if (!row || row->ItemType != eItemType::TYPE_BUFF)
        return RESULT_FAIL;
    // The boost starts before the item is taken, so a refusal by StartBoost costs the player
    // nothing.
    if (auto const result = StartBoost(client, row->BuffBaseId); result != RESULT_OK)
        return result;
    belongings.Take(*item, 1);
    belongings.Fill(answer);
    return RESULT_OK;
}

static eGameResult Craft(
    Client& client, AcNetData_CSReq_ItemPieceCraft& request, AcNetData_SCRes_ItemPieceCraft& answer)
{
    // The request names the kind of the pieces. What comes out of them is known only from the
    // recipe.
    auto const recipe = ItemPieceCraftTable::Instance().GetDatainItemId(request._itemDataId);
    // Holding the count to 1 through 1000 also limits the two products below.
    if (!recipe || request._craftCount <= 0 || request._craftCount > 1000)
        return RESULT_NOTEXIST;
    Belongings belongings{client};
    auto const pieces = belongings.FindKind(request._itemDataId);
    auto const needed = recipe->NeedMaterialItemCount * request._craftCount;
    // FindKind yields a single item, so the pieces must lie together in it. At 10 pieces a craft
    // and 3 crafts, an item holding 30 is enough and one holding 29 is refused.
    if (!pieces || pieces->_count < needed)
        return RESULT_CRAFT_LACKPIECE;
    belongings.Take(*pieces, needed);
    belongings.Give(recipe->CarftResultItemBaseId, recipe->CraftResultItemCount * request._craftCount);
    belongings.Fill(answer);
    return RESULT_OK;
}

// A card adds its time to a table, or to the table's auto-play.
static eGameResult UseTimeCard(Client& client, AcNetData_CSReq_ItemMultiAutoUseTicketUse& request,
    AcNetData_SCRes_ItemMultiAutoUseTicketUse& answer)
{
    Belongings belongings{client};
    auto const item = belongings.FindKind(request._itemDataId);
    auto const row = ItemBaseTable::Instance().GetData(request._itemDataId);
    auto const& slots = client.account->user._multiSlotInfoList;
    auto const slot =
        std::ranges::find_if(slots, [&](auto& slot) { return slot->_number == request._multiSlotNumber; });
    // Card, row and slot are all needed further down, so a lack of one of them ends the request
    // before anything is prolonged.
    if (!item || !row || slot == slots.end())
        return RESULT_NOTEXIST;
    if (row->ItemType != eItemType::TYPE_AUTOUSETICKET && row->ItemType != eItemType::TYPE_MULTIUSETICKET)
        return RESULT_FAIL;
    // Time that is still running is kept. An end 20 minutes ahead and a card of 60 minutes give 80
    // minutes from now, while an end in the past counts from now and gives 60.
    auto const prolong = [&](DateTime& end) {
        end = std::max(end, client.server.Date()).AddSeconds(60.0 * row->TimeLimitMinute);
    };
    prolong((*slot)->_autoEndDateTime);
    if (row->ItemType == eItemType::TYPE_MULTIUSETICKET) // a further table may play by itself as long as it is open
        prolong((*slot)->_multiEndDateTime);
    // The changed slot travels in a notice of its own, since the answer is filled by Belongings.
    // It has to be built after both ends are prolonged to show the new times.
    AcNetData_SCNotify_MultiSlotInfo notice;
    notice._multiSlotInfo = *slot;
    client.Notify(notice);
    belongings.Take(*item, 1);
    belongings.Fill(answer);
    return RESULT_OK;
}

static Answers const inventoryAnswers{Inventory, Equip, UnEquip, Sell, Use, Craft, UseTimeCard};

}
