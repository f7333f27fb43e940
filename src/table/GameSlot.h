#pragma once
#include "engine/controls/Text.h"
#include "engine/controls/Toggle.h"
#include "engine/Watch.h"
#include "table/MainGameSlot.h"

namespace Brenvik::Dalmora {

// The slot of the Teen Patti window. It also counts down the time for which auto-play was bought.
class GameSlot final : public MainGameSlot {
public:
    void Start() override;
    void Refresh() override;

private:
    eGameCategory Category() const override { return eGameCategory::CATEGORY_TEENPATTI; }
    enum class TimeLeft { Some, None, Unwanted };
    void ShowTimeLeft(TimeLeft time);
    void CountDown(DateTime end);

    // A window without auto-play has none of these.
    OptionalField<Toggle> _autoToggle{this, "_autoToggle"}; // its pictures are its own children
    OptionalField<Text> _remainTime{this, "_remainTime"};
    OptionalField<SceneObject> _none{this, "_none"}; // no time left
    WatchGroup _countdown;
};

}
