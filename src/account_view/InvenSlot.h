#pragma once
#include "data/tables/ItemBaseTable.h"
#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "protocol/records/ItemRecords.h"
#include "ui/open/OpenTicketEntry.h"
#include "ui/text/LocalizationText.h"
#include "ui/text/TextTimer.h"

namespace Brenvik::Dalmora {

// One of the player's items was used or sold, or is to leave the lists: whoever shows it draws itself anew. The record is
// the one that the inventory keeps, with the count that is left.
struct ItemChanged {
    std::shared_ptr<AcNetData_ItemInfo> item;
    bool isGone = false;
};

// One item wherever it is shown (style="itemSlot"). One that the tables do not know is left out: the slot hides.
class InvenSlot final : public Component {
public:
    void SetSlot(const std::shared_ptr<AcNetData_ItemInfo>& item); // the player's own: a press tells more of it
    void SetCoupon(const std::shared_ptr<AcNetData_ItemInfo>& coupon); // and what can be paid out for it
    void SetSlot(const std::shared_ptr<AcNetData_ItemInfo>& ticket, const TicketTable& table); // asks whether to use it

    // Just to look at: what was won or bought, what is in a package.
    void SetSlot(const AcNetData_ItemAcquireInfo& reward);
    void SetSlot(const Table::ItemBaseTableData& item, std::int64_t count);

private:
    enum class Mark { None, IfNew };
    bool ShowOwned(const AcNetData_ItemInfo& item, Mark mark);
    void ShowItem(const Table::ItemBaseTableData& item, std::int64_t count);
    void ShowGoods(const Table::ItemBaseTableData& item, std::int64_t count);
    void SetLimitedTime(std::optional<float> seconds); // none: it stays
    void OnPress(std::function<void()> press);
    void JustShow();

    Field<Button> _button{this, "_button"};
    Field<LocalizationText> _name{this, "_name"}, _subName{this, "_subName"};
    Field<SceneObject> _item{this, "_item"}, _goods{this, "_goods"}; // anything but money, and money
    Field<Image> _icon{this, "_icon"}, _goodsIcon{this, "_goodsIcon"};
    Field<SceneObject> _iconEffect{this, "_iconEffect"}, _goodsIconEffect{this, "_goodsIconEffect"};
    Field<Text> _itemCount{this, "_itemCount"}, _goodsCount{this, "_goodsCount"};
    Field<SceneObject> _equipIcon{this, "_equipIcon"}, _expired{this, "_expired"};
    OptionalField<SceneObject> _new{this, "_new"};
    Field<TextTimer> _textTimer{this, "_textTimer"};
};

}
