/*
 * Declares a window that is opened by an OpenGameInfo. What Take keeps from that data decides
 * later, when the window is enabled, whether it closes by itself.
 */
#pragma once
#include "account_view/QPBoost.h"
#include "engine/Routine.h"
#include "table/Room.h"
#include "ui/open/OpenGameInfo.h"
#include "ui/Opens.h"
#include "ui/text/LocalizationText.h"
#include "ui/UIWindow.h"
#include "ui/widgets/BalanceImage.h"

namespace Brenvik::Dalmora {

// The stakes and limits of a table. At the entry it shows for some seconds only.
class GameInfoUI final : public UIWindow, public Opens<OpenGameInfo> {
public:
    void Take(const OpenGameInfo& data) override;
    void OnEnable() override;

private:
    void ShowLimits(const Room& room);
    Routine CloseLater(float seconds);

    Field<LocalizationText> _localTitle{this, "_localTitle"}, _chaalLimitText{this, "_chaalLimitText"};
    Field<Text> _bootAmountValue{this, "_bootAmountValue"}, _maxBlindsValue{this, "_maxBlindsValue"},
        _chaalLimitValue{this, "_chaalLimitValue"}, _potLimitValue{this, "_potLimitValue"},
        _dealerTipValue{this, "_dealerTipValue"};
    FieldList<BalanceImage> _balanceImages{this, "_balanceImages"};
    Field<QPBoost> _qPBoost{this, "_qPBoost"};
    // Set by Take and read by OnEnable. Zero or less starts no routine, so the window stays until
    // something else closes it.
    float _seconds = 0;
};

}
