#pragma once
#include "engine/controls/Text.h"
#include "engine/Watch.h"
#include "table/Room.h"
#include "ui/text/LocalizationText.h"

namespace Brenvik::Dalmora {

// Counts down to the next hand; at a private table it also tells the stakes.
class StartGameInfo final : public Component {
public:
    void OnPanel(const Room& room);

    void OnDisable() override { _countdown.Clear(); }

private:
    void ShowStakes(const Room& room);

    Field<LocalizationText> _localTitle{this, "_localTitle"}, _starting{this, "_starting"};
    Field<Text> _bootAmountValue{this, "_bootAmountValue"}, _chaalLimitValue{this, "_chaalLimitValue"},
        _potLimitValue{this, "_potLimitValue"};
    Field<SceneObject> _panel{this, "_panel"}; // the stakes
    WatchGroup _countdown;
};

}
