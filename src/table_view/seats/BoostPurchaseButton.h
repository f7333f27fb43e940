#pragma once
#include "data/tables/BuffBaseTable.h"
#include "data/tables/ShopBaseTable.h"
#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/Tween.h"
#include "ui/text/LocalizationText.h"

namespace Brenvik::Dalmora {

// Sells the boost of a table. Now and then it says what that is, until the player has it.
class BoostPurchaseButton final : public Component {
public:
    void SetButton(int shopBaseId, bool isPrivate); // hidden if there is no such boost here
    void OnConversation();

    void Awake() override;
    void OnDisable() override { sequence.Rewind(); }

private:
    const Table::BuffBaseTableData* Buff() const;
    void Press();
    void AskForMore(int sentence, const std::string& name = {});
    void OpenPurchase();

    Field<Button> _button{this, "_button"};
    Field<Image> _icon{this, "_icon"}, _rewardIcon{this, "_rewardIcon"};
    Field<Text> _value{this, "_value"}, _price{this, "_price"};
    Field<LocalizationText> _itemName{this, "_itemName"};
    Field<SceneObject> _panel{this, "_panel"}; // what it says
    Tween sequence;
    const Table::ShopBaseTableData* data = nullptr;
};

}
