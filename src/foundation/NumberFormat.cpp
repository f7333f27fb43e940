#include "foundation/Format.h"
#include <algorithm>
#include <charconv>
#include <cmath>
#include <optional>

namespace Orvo {

namespace {
// 0.DIGITS times ten to the power of `point`. Rounding works on these decimal digits, halves away from zero, so that
// 0.145 shows as 15 %, as a player expects, though the nearest binary fraction lies below it.
struct Number {
    bool negative = false;
    std::string digits;
    int point = 0;
    int precision = 0; // the significant digits that the number's type holds
    std::optional<std::uint64_t> bits; // of a whole number

    void Round(int decimals);
};

struct Form {
    int whole = 1; // at least so many digits before the point
    int least = 0, most = 0; // and behind it
    bool grouped = false;
};
}

void Number::Round(int decimals)
{
    int const kept = point + decimals;
    if (kept >= static_cast<int>(digits.size()))
        return;
    bool const up = kept >= 0 && digits[kept] >= '5';
    digits.resize(std::max(kept, 0));
    while (up && digits.ends_with('9'))
        digits.pop_back();
    if (up && digits.empty()) {
        digits = "1";
        ++point;
    } else if (up) {
        ++digits.back();
    }
}

static std::string Whole(const Number& number, const Form& form)
{
    std::string digits = number.digits.substr(0, std::max(number.point, 0));
    digits.append(std::max(0, number.point - static_cast<int>(digits.size())), '0');
    digits.insert(0, std::max(0, form.whole - static_cast<int>(digits.size())), '0');
    for (int at = static_cast<int>(digits.size()) - 3; form.grouped && at > 0; at -= 3)
        digits.insert(at, 1, ',');
    return digits;
}

static std::string Fraction(const Number& number, const Form& form)
{
    std::string digits(std::max(0, -number.point), '0');
    if (number.point < static_cast<int>(number.digits.size()))
        digits += number.digits.substr(std::max(number.point, 0));
    digits.resize(form.most, '0');
    while (static_cast<int>(digits.size()) > form.least && digits.ends_with('0'))
        digits.pop_back();
    return digits.empty() ? digits : "." + digits;
}

static std::string Plain(Number number, const Form& form, const std::string& before = {}, const std::string& after = {})
{
    number.Round(form.most);
    if (number.digits.find_first_not_of('0') == std::string::npos)
        number = {}; // a zero has no sign
    return (number.negative ? "-" : "") + before + Whole(number, form) + Fraction(number, form) + after;
}

static std::string General(Number number, int precision)
{
    number.Round(precision - number.point);
    int const exponent = number.digits.empty() ? 0 : number.point - 1;
    if (exponent >= -4 && exponent < precision)
        return Plain(number, {.most = precision + 4});
    number.point = 1;
    return Plain(number, {.most = precision}) + (exponent < 0 ? "E-" : "E+") + (std::abs(exponent) < 10 ? "0" : "")
        + std::to_string(std::abs(exponent));
}

static std::string Hexadecimal(std::uint64_t bits, std::size_t width, bool upper)
{
    std::string text;
    for (; bits || text.size() < std::max<std::size_t>(width, 1); bits >>= 4)
        text.insert(0, 1, (upper ? "0123456789ABCDEF" : "0123456789abcdef")[bits & 15]);
    return text;
}

static std::string Standard(Number number, char letter, std::optional<int> digits)
{
    int const decimals = digits.value_or(2);
    switch (letter & ~32) { // either case
    case 'G':
        return General(number, digits.value_or(0) ? *digits : number.precision);
    case 'F':
        return Plain(number, {.least = decimals, .most = decimals});
    case 'N':
        return Plain(number, {.least = decimals, .most = decimals, .grouped = true});
    case 'P':
        number.point += 2;
        return Plain(number, {.least = decimals, .most = decimals, .grouped = true}, "", " %");
    case 'D':
        if (number.bits)
            return Plain(number, {.whole = digits.value_or(1)});
        break;
    case 'X':
        if (number.bits)
            return Hexadecimal(*number.bits, digits.value_or(1), letter == 'X');
        break;
    }
    throw FormatError(std::string("no such number format: ") + letter);
}

static std::string Literal(std::string_view text)
{
    std::string literal;
    for (std::size_t i = 0; i < text.size(); ++i)
        if (text[i] == '\\' && i + 1 < text.size())
            literal += text[++i];
        else if (text[i] != '\'' && text[i] != '"')
            literal += text[i];
    return literal;
}

// Reads digits such as "#,##0.0##".
static Form ReadForm(std::string_view digits)
{
    auto const point = std::min(digits.find('.'), digits.size());
    auto const whole = digits.substr(0, point), fraction = digits.substr(std::min(point + 1, digits.size()));
    auto const always = whole.substr(std::min(whole.find('0'), point));
    return {.whole = static_cast<int>(always.size() - std::ranges::count(always, ',')),
        .least = static_cast<int>(fraction.rfind('0') + 1),
        .most = static_cast<int>(fraction.size()),
        .grouped = whole.find(',') != whole.npos};
}

// A pattern is one group of digits, with any text before and behind it.
static std::string Pattern(Number number, std::string_view pattern)
{
    auto const begin = pattern.find_first_of("#0.");
    if (begin == pattern.npos)
        return Literal(pattern);
    auto const end = std::min(pattern.find_first_not_of("#0.,", begin), pattern.size());
    if (pattern.find('%') != pattern.npos)
        number.point += 2;
    auto const form = ReadForm(pattern.substr(begin, end - begin));
    return Plain(number, form, Literal(pattern.substr(0, begin)), Literal(pattern.substr(end)));
}

static std::string Text(const Number& number, std::string_view format)
{
    if (format.empty())
        return General(number, number.precision);
    int digits = 0;
    auto const end = format.data() + format.size();
    bool const letter = (format[0] | 32) >= 'a' && (format[0] | 32) <= 'z';
    if (letter && format.size() == 1)
        return Standard(number, format[0], {});
    if (letter && format.size() <= 3 && std::from_chars(format.data() + 1, end, digits).ptr == end)
        return Standard(number, format[0], digits);
    return Pattern(number, format);
}

std::string IntegerText(bool negative, std::uint64_t magnitude, std::uint64_t bits, std::string_view format)
{
    auto const digits = magnitude ? std::to_string(magnitude) : "";
    return Text({negative, digits, static_cast<int>(digits.size()), 20, bits}, format);
}

std::string RealText(double value, int precision, std::string_view format)
{
    if (std::isnan(value))
        return "NaN";
    if (std::isinf(value))
        return value < 0 ? "-Infinity" : "Infinity";
    char text[32]; // d.ddde+xx
    auto const end =
        std::to_chars(text, std::end(text), std::abs(value), std::chars_format::scientific, precision - 1).ptr;
    auto const exponent = std::find(text, end, 'e');
    int power = 0;
    std::from_chars(exponent + (exponent[1] == '+' ? 2 : 1), end, power);
    return Text({value < 0, text[0] + std::string(text + 2, exponent), power + 1, precision, {}}, format);
}

}
