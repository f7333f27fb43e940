#pragma once
#include "data/tables/GameEmoticonTable.h"
#include "engine/controls/Button.h"
#include "engine/controls/ScrollView.h"
#include "foundation/Pool.h"
#include "table/Room.h"
#include "ui/open/OpenEmoticon.h"
#include "ui/Opens.h"
#include "ui/UIWindow.h"
#include "ui/widgets/BalanceImage.h"

namespace Brenvik::Dalmora {

// What it costs to throw one at this table.
std::int64_t EmoticonPrice(const Table::GameEmoticonTableData& emoticon, double multiple, eGamePlayGoodsType type);

// An emoticon with its price. Pressed, it is bought and thrown; what follows comes as a notice to the whole table.
class EmoticonSlot final : public Component {
public:
    void SetSlot(const Table::GameEmoticonTableData& emoticon, int targetSeat, const Room& room, double multiple);

    void Awake() override;

private:
    void Throw();

    Field<Button> _button{this, "_button"};
    Field<Image> _icon{this, "_icon"};
    Field<Text> _price{this, "_price"};
    Field<BalanceImage> _balanceImage{this, "_balanceImage"};
    std::uint64_t sessinKey = 0;
    std::int64_t roomIndex = 0;
    const Table::GameEmoticonTableData* data = nullptr;
    int slotNumber = 0;
};

// The emoticons for a seat: some are for others only, some for oneself.
class EmoticonUI final : public UIWindow, public Opens<OpenEmoticon> {
public:
    void Take(const OpenEmoticon& target) override;

private:
    void Fill(const Room& room, int targetSeat);

    Field<EmoticonSlot> _slot{this, "_slot"};
    Field<ScrollView> _scrollRect{this, "_scrollRect"};
    Field<SceneObject> _tPool{this, "_tPool"};
    std::optional<Orvo::Pool<EmoticonSlot>> slotPool;
    std::vector<Ref<EmoticonSlot>> _shown;
};

}
