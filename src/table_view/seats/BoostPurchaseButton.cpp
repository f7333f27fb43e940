/*
 * Offers one shop boost at a table. SetButton keeps the shop row in `data`, and Buff() follows it
 * from the row to its reward item and on to the buff. A press goes straight to the purchase window
 * if the player lacks the buff, otherwise the buff's duplicate type chooses between a refusal and
 * a question. OnConversation replays the panel's tween, which Awake builds once and leaves paused.
 */
#include "table_view/seats/BoostPurchaseButton.h"
#include "account_view/Prices.h"
#include "data/ResourcesManager.h"
#include "data/tables/ItemBaseTable.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "engine/Layout.h"
#include "foundation/Format.h"
#include "net/AcUserInfo.h"
#include "ui/open/OpenGoods.h"
#include "ui/TellPlayer.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

using Table::ItemBaseTable;

static Registered<BoostPurchaseButton> const registerBoostPurchaseButton{"BoostPurchaseButton"};

void BoostPurchaseButton::Awake()
{
    _panel->scale = {};
    // One showing takes 4.5 seconds: 1 to bounce in, 3 to be read, 0.5 to shrink away.
    sequence = Tween::Sequence()
                   .Append(Tween::Scale(_panel, 1, 1).Ease(Easing::OutBounce))
                   .Wait(3)
                   .Append(Tween::Scale(_panel, 0, 0.5f).Ease(Easing::InOutBack))
                   .Paused();
    _button->OnClick(this, [this] { Press(); });
}

void BoostPurchaseButton::SetButton(int shopBaseId, bool isPrivate)
{
    data = Table::ShopBaseTable::Instance().GetData(shopBaseId);
    auto const buff = Buff();
    // A private table sells only buffs with ApplyPrivateMode, and nothing is sold where the
    // purchase window does not exist. An id without a shop row ends here too, as Buff() is then
    // null.
    bool const isSold = buff && (buff->ApplyPrivateMode || !isPrivate) && UIManager::HasWindow<OpenBoostPurchase>();
    Object().SetActive(isSold);
    // The lines below use `buff` and `data` unchecked. A buff that was found proves that there is
    // a shop row.
    if (!isSold)
        return;
    _icon->sprite = ResourcesManager::Instance().GetSprite(buff->BuffIconImage);
    _value->SetText(Orvo::Format("+{0:0%}", buff->BuffValue));
    _itemName->SetIndex(ItemBaseTable::Instance().GetData(data->RewardItemId)->ItemNameId);
    _rewardIcon->sprite = ResourcesManager::Instance().GetSprite(data->NeedGoodsIcon);
    ShowAmount(*_price, data->NeedGoodsItemValue, data->NeedGoodsValue, PointDecimals::Shown);
}

const Table::BuffBaseTableData* BoostPurchaseButton::Buff() const
{
    // The chain may break at the shop row or at the item; either way callers get null and take it
    // as no boost.
    auto const item = data ? ItemBaseTable::Instance().GetData(data->RewardItemId) : nullptr;
    return item ? Table::BuffBaseTable::Instance().GetData(item->BuffBaseId) : nullptr;
}

static bool IsHeld(const Table::BuffBaseTableData& buff)
{
    return std::ranges::any_of(
        AcUserInfo::Instance().BuffInfoList(), [&](auto& held) { return held->_buffDataId == buff.Id; });
}

void BoostPurchaseButton::OnConversation()
{
    // Buff() is tested first because IsHeld takes a reference. A hidden button stays quiet.
    if (auto const buff = Buff(); buff && Active() && !IsHeld(*buff))
        sequence.Restart();
}

void BoostPurchaseButton::Press()
{
    auto const buff = Buff();
    if (!buff)
        return;
    if (!IsHeld(*buff))
        return OpenPurchase();
    switch (buff->DataDuplicateType) {
    case eBuffDataDuplicateType::TYPE_NONE:
        return TellPlayer(460005);
    case eBuffDataDuplicateType::TYPE_EXTENDTIME:
        return AskForMore(460006);
    case eBuffDataDuplicateType::TYPE_OVERWRITETIME:
        auto const item = ItemBaseTable::Instance().GetDatabyBuffIndex(buff->Id);
        return AskForMore(460007, item ? Table::Sentence(item->ItemNameId) : "");
    }
}

// `name` fills the sentence's placeholder; the extending case passes none and gets the empty
// default.
void BoostPurchaseButton::AskForMore(int sentence, const std::string& name)
{
    auto const open = [this] {
        UIManager::Instance().CloseUI(true);
        OpenPurchase();
    };
    AskPlayer(Orvo::Format(Table::Sentence(sentence), name), this, open);
}

void BoostPurchaseButton::OpenPurchase() { UIManager::Instance().OpenUI(OpenBoostPurchase{data->Id}); }

}
