#pragma once
#include "data/tables/ShopBaseTable.h"
#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "protocol/eGameResult.h"

namespace Brenvik::Dalmora {

// Shows the price of goods and sells them: for a currency of the game, in the device's store or in the web store.
class BuyButton final : public Component {
public:
    // `bought` follows once they are paid for, except in the web store. Goods for a friend are a gift, and `message` asks
    // whether to send it.
    void SetButton(const Table::ShopBaseTableData& data, Callback<> bought = {}, std::int64_t friendUserId = 0,
        std::string message = {});

private:
    struct Binding {
        const Table::ShopBaseTableData* goods;
        Callback<> bought;
        std::int64_t friendUserId;
        std::string message;
    };
    void ShowPrice(const Table::ShopBaseTableData& goods);
    void Press(const Binding& binding);
    void OfferWebStore(const Binding& binding);
    void Purchase(const Binding& binding);
    void AskWhetherToBuy(const Binding& binding);
    void BuyItem(const Binding& binding);
    void BuyInStore(const Binding& binding);
    void GoToWebStore(const Table::ShopBaseTableData& goods);

    Setting<bool> _checkCodaShop{this, "webStore"}; // offers the web store beside the device's, where there is one
    Setting<bool> _check{this, "opensPackage", true}; // shows first what is in a package
    Setting<bool> _setValue{this, "showsPrice", true};
    Field<Text> _needCash{this, "_needCash"};
    Field<SceneObject> _needItem{this, "_needItem"};
    Field<Text> _needItemCount{this, "_needItemCount"};
    Field<Image> _needIcon{this, "_needIcon"};
    Field<Button> _buyButton{this, "_buyButton"};
};

}
