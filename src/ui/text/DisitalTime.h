#pragma once
#include "engine/controls/Text.h"

// Hours, minutes and seconds, with a text for each digit.
class DisitalTime final : public Component {
public:
    void SetTime(int hour, int min, int sec); // each from 0 to 99

private:
    FieldList<Text> _hour{this, "_hour"}, _min{this, "_min"}, _sec{this, "_sec"}; // the tens first
};
