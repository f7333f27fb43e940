#pragma once
#include "engine/controls/Text.h"
#include "ui/NearField.h"
#include "ui/text/eGamePlayGoodsType.h"
#include <functional>

// An amount, set at once (Fix...) or counted to from the one before (Set...). A new value ends the count that still
// runs; one with a delay does so when its delay is over.
class Numbering final : public Component {
public:
    void FixValue(std::int64_t value);
    void SetValue(std::int64_t value, float delayTime = 0);
    void FixQPValue(std::int64_t value);
    void SetQPValue(std::int64_t value, float delayTime = 0);
    void FixBalanceValue(eGamePlayGoodsType type, std::int64_t value);
    void SetBalanceValue(eGamePlayGoodsType type, std::int64_t value, float delayTime = 0);
    // A change of an amount: green with a "+", or red.
    void FixSignValue(std::int64_t value);
    void SetSignValue(std::int64_t value);

private:
    using Writer = std::function<void(std::int64_t)>; // puts an amount into the text
    void Fix(std::int64_t value, const Writer& write);
    void Count(std::int64_t value, float delayTime, Writer write);
    void Show(std::int64_t value, const Writer& write);
    void Write(const std::string& amount);
    Writer Chips();
    Writer Points(eGamePlayGoodsType type);
    Writer Change();

    NearField<Text> _text{this, "_text"};
    Setting<bool> _dot{this, "dot", true}; // points with their decimals
    Setting<bool> zero{this, "zero"}; // nothing is written for 0
    Setting<float> duration{this, "duration", 0.7f};
    std::int64_t currentValue = 0; // as it is shown now
    int _given = 0, _shown = 0; // the values in the order in which they were given, and the one that shows
};
