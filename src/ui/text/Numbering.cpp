/*
 * Writes an amount into a text at once or step by step. Each public method pairs a Writer, which
 * chooses the format, with Fix or Count, which decide when it is called. They share currentValue
 * and two counters: a new value takes the next number from _given, and a count may write only
 * while its number is not below _shown.
 */
#include "ui/text/Numbering.h"
#include "engine/Layout.h"
#include "engine/Tween.h"
#include "ui/text/ConvertNumber.h"

static Registered<Numbering> const registerNumbering{"Numbering"};

static constexpr Colour green{0.50f, 0.88f, 0.68f}, red{1, 0.45f, 0.42f};

void Numbering::FixValue(std::int64_t value) { Fix(value, Chips()); }
void Numbering::SetValue(std::int64_t value, float delayTime) { Count(value, delayTime, Chips()); }
void Numbering::FixQPValue(std::int64_t value) { FixBalanceValue(eGamePlayGoodsType::TYPE_QP, value); }
void Numbering::SetQPValue(std::int64_t value, float delayTime)
{
    SetBalanceValue(eGamePlayGoodsType::TYPE_QP, value, delayTime);
}
void Numbering::FixBalanceValue(eGamePlayGoodsType type, std::int64_t value) { Fix(value, Points(type)); }
void Numbering::SetBalanceValue(eGamePlayGoodsType type, std::int64_t value, float delayTime)
{
    Count(value, delayTime, Points(type));
}
void Numbering::FixSignValue(std::int64_t value) { Fix(value, Change()); }
void Numbering::SetSignValue(std::int64_t value) { Count(value, 0, Change()); }

Numbering::Writer Numbering::Chips()
{
    return [this](std::int64_t value) { Write(ConvertNumber::GetChipNumber(value)); };
}

Numbering::Writer Numbering::Points(eGamePlayGoodsType type)
{
    return [this, type](std::int64_t value) {
        Write(ConvertNumber::GetBalanceNumber(type, value, static_cast<int>(_text->fontSize), _dot));
    };
}

Numbering::Writer Numbering::Change()
{
    return [this](std::int64_t value) {
        // The colour follows each step: a count from -5 to 10 is red up to 0 and green from 1 on.
        _text->colour = value > 0 ? green : red;
        Write((value > 0 ? "+" : "") + ConvertNumber::GetChipNumber(value));
    };
}

void Numbering::Write(const std::string& amount)
{
    _text->markup = true; // decimals are smaller
    _text->SetText(amount);
}

void Numbering::Show(std::int64_t value, const Writer& write)
{
    currentValue = value;
    write(value);
}

void Numbering::Fix(std::int64_t value, const Writer& write)
{
    // This number is above that of every count so far, so running and waiting ones write no more.
    _shown = ++_given;
    if (value != 0 || !zero)
        return Show(value, write);
    currentValue = 0;
    Write("");
}

void Numbering::Count(std::int64_t value, float delayTime, Writer write)
{
    // The text goes blank at once, and the delay is not waited for.
    if (value == 0 && zero)
        return Fix(value, write);
    int const number = ++_given;
    auto const showIfLatest = [this, number, write](std::int64_t now) {
        if (number < _shown)
            return;
        // Taken at the first write, not at the call: while count 2 waits for its delay, count 1
        // goes on writing, and it falls silent once _shown is 2.
        _shown = number;
        Show(now, write);
    };
    Tween::To<std::int64_t>(
        this, [this] { return currentValue; }, showIfLatest, value, duration)
        .Ease(Easing::Linear)
        .After(delayTime)
        .Finally(this, [showIfLatest, value] { showIfLatest(value); });
}
