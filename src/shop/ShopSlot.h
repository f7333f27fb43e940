#pragma once
#include "account_view/BuyButton.h"
#include "ui/text/TextTimer.h"

namespace Brenvik::Dalmora {

// Goods of the shop on their card, with all that one has to know before buying (style="goods").
class ShopSlot final : public Component {
public:
    // Goods that cannot be had any more hide.
    void SetSlot(const Table::ShopBaseTableData& data, Callback<> bought);

    void Start() override;

private:
    void Render();
    bool ShowSaleTime();
    bool ShowLimit();
    void ShowRenewal();
    void ShowReward();
    void ShowBonus(int currency);
    void SendAsGift();

    Setting<bool> _isCodaUI{this, "inWebStore"}; // beside the web store's offer: nothing but the way to buy
    Field<BuyButton> _buyButton{this, "_buyButton"};
    Field<Button> _lensButton{this, "_lensButton"}, _giftButton{this, "_giftButton"};
    Field<Image> _icon{this, "_icon"};
    OptionalField<Text> _itemCount{this, "_itemCount"};
    Field<SceneObject> _remainCountObj{this, "_remainCountObj"};
    Field<Text> _remainCount{this, "_remainCount"};
    OptionalField<SceneObject> _bonus{this, "_bonus"};
    OptionalField<Text> _bonusValue{this, "_bonusValue"}, _bonusRateValue{this, "_bonusRateValue"};
    Field<SceneObject> _soldOut{this, "_soldOut"}, _soldOutDes{this, "_soldOutDes"}, _soldOutClock{this, "_soldOutClock"};
    Field<TextTimer> _renewTextTimer{this, "_renewTextTimer"}, _remainTimeValue{this, "_remainTimeValue"};
    Field<SceneObject> _remainTime{this, "_remainTime"}, _giftDisable{this, "_giftDisable"};

    const Table::ShopBaseTableData* _data = nullptr;
};

}
