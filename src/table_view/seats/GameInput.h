#pragma once
#include "engine/controls/Button.h"
#include "engine/controls/Text.h"
#include "protocol/game/Betting.h"
#include "table_view/seats/BetControls.h"
#include "ui/text/LocalizationText.h"
#include "ui/text/Numbering.h"
#include "ui/widgets/MultiImageToggle.h"

namespace Brenvik::Dalmora {

// The own seat's bets. In the own turn a tap sends one at once; before that it lights up, and goes out when the turn
// comes. The bar always shows what it will cost.
class GameInput : public Component {
public:
    void Start() override;
    virtual void Init(TeenPattiPlayer& player);
    virtual void Reset();

protected:
    Ref<TeenPattiPlayer> player;
    WatchGroup disposalbles;

private:
    struct Bet {
        OptionalField<Toggle>* toggle;
        eBettingType type;
    };
    std::vector<Bet> Bets();
    void Choose(Toggle& toggle, eBettingType type);
    void Double(bool isRaise);
    void See();
    void Refresh(const BetControls& can);
    void ShowPrice(const BetControls& can);
    void Allow(OptionalField<Toggle>& toggle, bool isShown, bool can);
    void ShowReservation(eBettingType type);

    OptionalField<Toggle> _autoToggle{this, "_autoToggle"};
    OptionalField<Toggle> _blindToggle{this, "_blindToggle"}, _packToggle{this, "_packToggle"},
        _sideShowToggle{this, "_sideShowToggle"}, _showToggle{this, "_showToggle"},
        _noLimitAllinToggle{this, "_noLimitAllinToggle"}, _potLimitAllinToggle{this, "_potLimitAllinToggle"};
    OptionalField<Button> _plusButton{this, "_plusButton"}, _minusButton{this, "_minusButton"};
    Field<Button> _seeButton{this, "_seeButton"};
    FieldList<LocalizationText> _blindText{this, "_blindText"}; // blind, or chaal
    FieldList<Text> _blindValue{this, "_blindValue"}; // X1, X2
    FieldList<Numbering> _betChip{this, "_betChip"};
    double _sentAt = -1;
};

}
