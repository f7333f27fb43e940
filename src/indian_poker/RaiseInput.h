#pragma once
#include "engine/controls/Button.h"
#include "engine/controls/Slider.h"
#include "engine/Watch.h"
#include "indian_poker/LowDial.h"
#include "indian_poker/RaiseRange.h"
#include "ui/effects/DirectSkeleton.h"

namespace Brenvik::Dalmora {

// Where the own seat chooses how much it raises. Slider, presets and dial all lead to one amount, which is what the
// block shows and what is sent.
class RaiseInput final : public Component {
public:
    void Init(std::int64_t boot, eGamePlayGoodsType type);

    struct Turn {
        std::int64_t balance, call, pot, previousBet; // the balance in whole points
    };
    void SetBetSlider(const Turn& turn);
    void SetButtons(bool flag); // off: the block is hidden
    std::int64_t Amount() const { return betNeedValue; }
    bool IsAllIn() const { return betNeedValue >= _range.balance; }

    Handlers<> confirmed;

    void Awake() override;
    void OnDisable() override;

private:
    enum class Dial { Rebuild, Keep };
    void SetValue(std::int64_t value, Dial dial = Dial::Rebuild);
    void Choose(std::int64_t amount); // a preset
    void ChooseStep(int step);
    void ShowStep();
    void ShowPresets();
    void ShowPreset(Button& button, Text& text, std::int64_t amount) const;
    void TurnDial(std::int64_t offset);
    void ShowAllIn(bool isAllIn);
    void Write(Text& text, std::int64_t value) const;

    Field<Button> _chaalButton{this, "_chaalButton"}, _plusButton{this, "_plusButton"},
        _minusButton{this, "_minusButton"}, _allInButton{this, "_allInButton"}, _potButton{this, "_potButton"};
    FieldList<Text> _chaalValue{this, "_chaalValue"}; // everywhere where the amount stands
    Field<Slider> _betSlider{this, "_betSlider"};
    Field<SceneObject> _panel{this, "_panel"}, _firstButtons{this, "_firstButtons"},
        _raiseButtons{this, "_raiseButtons"};
    FieldList<Button> _bootButtons{this, "_bootButtons"}, _chaalButtons{this, "_chaalButtons"}; // the smallest first
    FieldList<Text> _bootValues{this, "_bootValues"}, _chaalValues{this, "_chaalValues"};
    Field<Text> _allInValueText{this, "_allInValueText"}, _potValueText{this, "_potValueText"};
    Field<LowDial> _lowDial{this, "_lowDial"};
    Field<DirectSkeleton> _skeletonAllin{this, "_skeletonAllin"};
    Field<SceneObject> _handleQP{this, "_handleQP"}, _handleSQP{this, "_handleSQP"};

    Turn _turn{};
    RaiseRange _range;
    std::int64_t bootValue = 0;
    std::int64_t betNeedValue = 0; // the amount
    std::int64_t _dialBase = 0; // for which the dial was built
    eGamePlayGoodsType _type{};
    RoutineHandle _flame;
    WatchGroup disposalbles;
};

}
