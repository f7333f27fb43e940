/*
 * Ties the request to open the window to the fields it fills. The request comes in through Take,
 * and ShowStakes copies the room's values into the texts, so the window keeps no hold on the room
 * and does not follow later changes.
 */
#pragma once
#include "engine/Routine.h"
#include "indian_poker/IndianPokerRoom.h"
#include "indian_poker/OpenIndianPokerInfo.h"
#include "ui/Opens.h"
#include "ui/text/LocalizationText.h"
#include "ui/UIWindow.h"
#include "ui/widgets/BalanceImage.h"

namespace Brenvik::Dalmora {

// What the table plays for, what packing costs, and how long a deck lasts.
class IndianPokerInfoUI final : public UIWindow, public Opens<OpenIndianPokerInfo> {
public:
    void Take(const OpenIndianPokerInfo& data) override;
    void OnEnable() override;

private:
    void ShowStakes(const IndianPokerRoom& room);
    Routine CloseLater(float seconds);

    Field<LocalizationText> _localTitle{this, "_localTitle"};
    Field<Text> _bootAmountValue{this, "_bootAmountValue"}, _resuffleValue{this, "_resuffleValue"},
        _minChaalValue{this, "_minChaalValue"}, _packPenaltyValue{this, "_packPenaltyValue"};
    FieldList<BalanceImage> _balanceImages{this, "_balanceImages"};
    // Set by Take and read by OnEnable; at 0 the window does not close by itself.
    float _seconds = 0;
};

}
