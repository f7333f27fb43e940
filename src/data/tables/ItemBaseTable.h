#pragma once
#include "data/Table.h"
#include "protocol/records/Enumerations.h"

enum class eItemGradeType { TYPE_NORMAL = 0 };
enum class eItemLimitType { TYPE_NONE = 0, TYPE_USE = 1 };
enum class eItemStackType { TYPE_NONE = 0, TYPE_ENABLE = 1, TYPE_EXCHANGECHIP = 2 };
enum class eUseItemIconEffectType { TYPE_OFF = 0, TYPE_ON = 1 };

namespace Brenvik::Dalmora::Table {

struct ItemBaseTableData {
    int Id = 0;
    std::string Name; // for designers
    int ItemNameId = 0;
    int ItemDescId = 0;
    eItemType ItemType{};
    int ItemSubType = 0; // for costumes an eItemEquipType
    int ItemTypeNameId = 0;
    int SafeVolumeId = 0;
    eItemGradeType ItemGradeType{};
    eItemLimitType TimeLimitType{};
    int TimeLimitMinute = 0;
    eItemStackType StackType{};
    int StackMaxCount = 0;
    bool SellType = false;
    std::int64_t SellChip = 0;
    std::string ItemModeling;
    std::string ItemIconName;
    std::int64_t NeedQP = 0; // to exchange one ticket
    std::int64_t ExchangePayTM = 0; // rupees
    eUseItemIconEffectType UseItemIconEffect{};
    int PayTMExchangeShareRewardId = 0;
    int BuffBaseId = 0;
    int PostAllGetType = 0; // other than 0: taken from the post box one by one
    bool UsePeriodLimitType = false;
    std::int64_t QuovaPointTicketValue = 0;

    bool IsWorthRupees() const // a coupon or a ticket of the wallet
    {
        return ItemType == eItemType::TYPE_PAYTMCOUPON || ItemType == eItemType::TYPE_PAYTMEXCHANGETICKET;
    }
    std::string ItemIcon() const; // the sprite to draw: a top differs between men and women

    void Columns(auto& column)
    {
        column("id", Id);
        column("name", Name);
        column("itemNameId", ItemNameId);
        column("itemDescId", ItemDescId);
        column("itemType", ItemType);
        column("itemSubType", ItemSubType);
        column("itemTypeNameId", ItemTypeNameId);
        column("safeVolumeId", SafeVolumeId);
        column("itemGradeType", ItemGradeType);
        column("timeLimitType", TimeLimitType);
        column("timeLimitMinute", TimeLimitMinute);
        column("stackType", StackType);
        column("stackMaxCount", StackMaxCount);
        column("sellType", SellType);
        column("sellChip", SellChip);
        column("itemModeling", ItemModeling);
        column("itemIcon", ItemIconName);
        column("needQP", NeedQP);
        column("exchangePayTM", ExchangePayTM);
        column("useItemIconEffect", UseItemIconEffect);
        column("payTMExchangeShareRewardId", PayTMExchangeShareRewardId);
        column("buffBaseId", BuffBaseId);
        column("postAllGetType", PostAllGetType);
        column("usePeriodLimitType", UsePeriodLimitType);
        column("quovaPointTicketValue", QuovaPointTicketValue);
    }
};

// Everything that the servers grant, sell and take back.
class ItemBaseTable final : public Table<ItemBaseTable, ItemBaseTableData> {
public:
    // Asks for the character of the player's avatar, -1 without one; the session fills this.
    std::function<int()> avatarDataId = [] { return -1; };

    const ItemBaseTableData* GetDatabyBuffIndex(int id) const { return First(&ItemBaseTableData::BuffBaseId, id); }
};

}
