/*
 * Splits each number into tens and units for its two texts, so 7 is shown as 0 and 7.
 */
#include "ui/text/DisitalTime.h"
#include "engine/Layout.h"

static Registered<DisitalTime> const registerDisitalTime{"DisitalTime"};

static void Write(const FieldList<Text>& digits, int value)
{
    digits[0].SetText(std::to_string(value / 10));
    digits[1].SetText(std::to_string(value % 10));
}

void DisitalTime::SetTime(int hour, int min, int sec)
{
    Write(_hour, hour);
    Write(_min, min);
    Write(_sec, sec);
}
