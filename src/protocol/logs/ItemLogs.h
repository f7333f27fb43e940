/*
 * Describes, under subject 3, how items and goods change hands: gained, sold, crafted, drawn from
 * a box or bought in a shop. Amounts before and after the event are read and set by the caller;
 * nothing here adds them up. The small structs that are not LogRecords describe single items: they
 * have no time, no log numbers and no request packet of their own.
 */
#pragma once
#include "protocol/logs/AsLog_Base.h"

// Where an item came from.
enum class eLogItemEventType : std::int32_t {
    TYPE_BUY = 0,
    TYPE_GACHA = 1,
    TYPE_POST = 2,
    TYPE_LEAGUE = 3,
    TYPE_RESEARCH = 4,
    TYPE_CUPRANK = 5,
    TYPE_CUPCHAMPIONSHIP = 6,
    TYPE_MISSION = 7,
    TYPE_FRIENDINVITE = 8,
    TYPE_TUTORIAL = 9,
    TYPE_FRIENDGIFT = 10,
    TYPE_EVENT = 11,
    TYPE_ROULETTE = 12,
    TYPE_FRIENDGIFTBUY = 13,
    // 254 and 255 are the top of a byte, well clear of the running numbers, so the list above can
    // grow up to 253 without meeting them.
    TYPE_ADMINTOOL = 254,
    TYPE_ADMINCHEAT = 255,
};
enum class eStoreType : std::int32_t {
    TYPE_NONE = 0,
    TYPE_GOOGLE = 1,
    TYPE_FACEBOOK = 2,
    TYPE_IOS = 3,
    TYPE_CODASHOP = 4,
};

// The data tables say what these are; a log only passes their numbers on.
enum class eShopType;
enum class eNeedGoodsType;

// AsLog_Research uses this for its list; AsLog_ItemAcquire below holds the same three fields
// directly, as it tells of one item.
struct AsLog_ItemAcquireItemInfo {
    std::string ItemUId;
    std::int64_t BeforeItemValue{};
    std::int64_t AfterItemValue{};

    LOG_MEMBERS(ItemUId, BeforeItemValue, AfterItemValue)
};

struct AsLog_ItemAcquire : LogRecord<AsLog_ItemAcquire, 3, 1> {
    std::int64_t UserUId{};
    // RootEventType and ParentEventType draw on the same numbers, and left unset both read as
    // TYPE_BUY.
    eLogItemEventType RootEventType{};
    eLogItemEventType ParentEventType{};
    eItemType ItemType{};
    std::int32_t ItemSubType{};
    std::int32_t ItemIndex{};
    std::int64_t AcquireValue{};
    std::string ParentUId;
    std::int32_t ParentDataId{};
    std::string ItemUId;
    std::int64_t BeforeItemValue{};
    std::int64_t AfterItemValue{};

    // Breaking the list over lines does no harm, since the macro's text form turns the break into
    // one space. ParentUId has 9 letters, so 11 characters are cut, the comma and that space
    // included, and ParentDataId comes next. A comma with no space after it would cost the next
    // name its first letter.
    LOG_MEMBERS(UserUId, RootEventType, ParentEventType, ItemType, ItemSubType, ItemIndex, AcquireValue, ParentUId,
        ParentDataId, ItemUId, BeforeItemValue, AfterItemValue)
};

struct AsLog_ItemSellItemInfo {
    std::string ItemUId;
    std::int64_t BeforeItemValue{};
    std::int64_t AfterItemValue{};

    LOG_MEMBERS(ItemUId, BeforeItemValue, AfterItemValue)
};

struct AsLog_ItemSell : LogRecord<AsLog_ItemSell, 3, 2> {
    std::int64_t UserUId{};
    eItemType ItemType{};
    std::int32_t ItemSubType{};
    std::int32_t ItemIndex{};
    // Here the key is ItemUID, while the rows of ItemSellInfo say ItemUId; JSON keys tell capitals
    // apart.
    std::string ItemUID;
    std::int64_t ItemSellChip{};
    std::int64_t ItemSellValue{};
    std::int64_t BeforeItemValue{};
    std::int64_t AfterItemValue{};
    std::int64_t AllSellPrice{};
    std::int64_t BeforeChipValue{};
    std::int64_t AfterChipValue{};
    // Stands beside the single-item fields above; neither is filled from the other here.
    std::vector<AsLog_ItemSellItemInfo> ItemSellInfo;

    LOG_MEMBERS(UserUId, ItemType, ItemSubType, ItemIndex, ItemUID, ItemSellChip, ItemSellValue, BeforeItemValue,
        AfterItemValue, AllSellPrice, BeforeChipValue, AfterChipValue, ItemSellInfo)
};

struct AsLog_ItemCraftMatarialInfo {
    std::string MaterialItemUID;
    // The small v in Itemvalue is part of the key; the result rows below have a capital one.
    std::int64_t BeforeMaterialItemvalue{};
    std::int64_t AfterMaterialItemvalue{};

    LOG_MEMBERS(MaterialItemUID, BeforeMaterialItemvalue, AfterMaterialItemvalue)
};

struct AsLog_ItemCraftResultInfo {
    std::string ResultCraftItemUID;
    std::int64_t BeforeResultCraftItemValue{};
    std::int64_t AfterResultCraftItemValue{};

    LOG_MEMBERS(ResultCraftItemUID, BeforeResultCraftItemValue, AfterResultCraftItemValue)
};

struct AsLog_ItemCraft : LogRecord<AsLog_ItemCraft, 3, 3> {
    std::int64_t UserUId{};
    std::int32_t MaterialItemIndex{};
    std::int32_t CraftIndex{};
    std::int64_t CraftNeedValue{};
    std::int32_t ResultCraftItemIndex{};
    std::int64_t ResultCraftItemValue{};
    std::vector<AsLog_ItemCraftMatarialInfo> ItemCraftMatarialInfo;
    std::vector<AsLog_ItemCraftResultInfo> ItemCraftResultInfo;

    LOG_MEMBERS(UserUId, MaterialItemIndex, CraftIndex, CraftNeedValue, ResultCraftItemIndex, ResultCraftItemValue,
        ItemCraftMatarialInfo, ItemCraftResultInfo)
};

struct AsLog_ItemRandomBoxItemInfo {
    std::int32_t ItemIndex{};
    std::int64_t ItemValue{};

    LOG_MEMBERS(ItemIndex, ItemValue)
};

struct AsLog_ItemRandomBox : LogRecord<AsLog_ItemRandomBox, 3, 4> {
    std::int64_t UserUId{};
    std::string RandomBoxUId;
    eLogItemEventType EventType{};
    std::int32_t RewardItemIndex{};
    // An eItemType here, but in AsLog_ShopBuy the key NeedGoodsType holds an eNeedGoodsType and
    // the item type goes under NeedGoodsItemType. A number under this key has to be read by the
    // kind of record it stands in.
    eItemType NeedGoodsType{};
    std::int32_t NeedGoodsItemIndex{};
    std::int64_t NeedGoodsItemValue{};
    std::int64_t BeforeNeedGoodsValue{};
    std::int64_t AfterNeedGoodsValue{};

    LOG_MEMBERS(UserUId, RandomBoxUId, EventType, RewardItemIndex, NeedGoodsType, NeedGoodsItemIndex,
        NeedGoodsItemValue, BeforeNeedGoodsValue, AfterNeedGoodsValue)
};

struct AsLog_ShopBuy : LogRecord<AsLog_ShopBuy, 3, 5> {
    std::int64_t UserUId{};
    std::string ShopBuyUId;
    std::string FromString;
    // The enum is only declared above. With no type stated it rests on int, which is enough to
    // hold it by value and start it at 0; its full definition has to keep int.
    eShopType ShopType{};
    std::int32_t ShopPaymentId{};
    std::int32_t ShopBaseId{};
    eStoreType StoreType{};
    eNeedGoodsType NeedGoodsType{};
    eItemType NeedGoodsItemType{};
    std::int32_t NeedGoodsItemIndex{};
    std::int64_t NeedGoodsItemValue{};
    std::int64_t BeforeNeedGoodsValue{};
    std::int64_t AfterNeedGoodsValue{};
    // 64 bits wide, where RewardItemIndex in AsLog_ItemRandomBox has 32.
    std::int64_t RewardItemIndex{};
    std::int64_t RewardItemValue{};
    eItemType RewardItemType{};
    bool FirstPayment{};

    LOG_MEMBERS(UserUId, ShopBuyUId, FromString, ShopType, ShopPaymentId, ShopBaseId, StoreType, NeedGoodsType,
        NeedGoodsItemType, NeedGoodsItemIndex, NeedGoodsItemValue, BeforeNeedGoodsValue, AfterNeedGoodsValue,
        RewardItemIndex, RewardItemValue, RewardItemType, FirstPayment)
};
