/*
 * Enters fields in their component and turns attribute texts into values, throwing with the text
 * at fault when one does not fit. The number readers share Number, which hands back what it did
 * not read: WholeNumber wants that rest empty, while Numbers goes on through it to the next number
 * of a row.
 */
#include "engine/Field.h"
#include <charconv>

FieldBase::FieldBase(Component* owner, const char* name, Need need) : _name(name), _need(need)
{
    // The component keeps this address, so a field has to stay where it was constructed.
    owner->_fields.push_back(this);
}

void FieldBase::ThrowMissing() const { throw Gone(std::string{"field not there: "} + _name); }

[[noreturn]] static void ThrowBad(std::string_view text, const char* wanted)
{
    throw std::invalid_argument("\"" + std::string{text} + "\" is no " + wanted);
}

void ThrowBadWord(std::string_view text, const std::string& wanted)
{
    throw std::invalid_argument("\"" + std::string{text} + "\" is none of " + wanted);
}

template <class T>
static std::string_view Number(std::string_view text, T& value, const char* wanted)
{
    // from_chars ignores the locale and takes neither leading spaces nor a plus sign, so " 5" and
    // "+5" throw.
    auto const [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
    if (error != std::errc{})
        ThrowBad(text, wanted);
    return text.substr(static_cast<std::size_t>(end - text.data()));
}

template <class T>
static void WholeNumber(std::string_view text, T& value, const char* wanted)
{
    if (!Number(text, value, wanted).empty())
        ThrowBad(text, wanted);
}

void ReadValue(std::string_view text, bool& value)
{
    value = text == "true";
    if (!value && text != "false")
        ThrowBad(text, "flag");
}
void ReadValue(std::string_view text, int& value) { WholeNumber(text, value, "whole number"); }
void ReadValue(std::string_view text, float& value) { WholeNumber(text, value, "number"); }
void ReadValue(std::string_view text, std::string& value) { value = text; }

static int Numbers(std::string_view text, std::span<float> values)
{
    std::size_t count = 0;
    for (auto rest = text; !rest.empty() && count < values.size(); ++count) {
        rest = Number(rest, values[count], "row of numbers");
        // After the last number nothing but the end is found (npos); the minimum keeps the cut
        // within the text.
        rest.remove_prefix(std::min(rest.find_first_not_of(' '), rest.size()));
        // More numbers than asked for are a fault, fewer are not: the caller gets the count and
        // decides.
        if (count + 1 == values.size() && !rest.empty())
            ThrowBad(text, "row of so many numbers");
    }
    return static_cast<int>(count);
}

void ReadValue(std::string_view text, Vec2& value)
{
    float numbers[2];
    int const count = Numbers(text, numbers);
    if (count == 0)
        ThrowBad(text, "pair of numbers");
    // With one number, count - 1 is 0 and "5" gives 5, 5.
    value = {numbers[0], numbers[count - 1]};
}

void ReadValue(std::string_view text, Vec3& value)
{
    // The zeros matter when two numbers are given: "1 2" becomes 1, 2, 0.
    float numbers[3] = {};
    int const count = Numbers(text, numbers);
    if (count == 0)
        ThrowBad(text, "place");
    value = count == 1 ? Vec3{numbers[0], numbers[0], numbers[0]} : Vec3{numbers[0], numbers[1], numbers[2]};
}

void ReadValue(std::string_view text, Colour& value)
{
    std::uint32_t bits = 0;
    bool const isLong = text.size() == 9;
    // Comparing the end pointer catches a bad digit in the middle, where from_chars stops without
    // an error.
    if (text.empty() || text[0] != '#' || (!isLong && text.size() != 7)
        || std::from_chars(text.data() + 1, text.data() + text.size(), bits, 16).ptr != text.data() + text.size())
        ThrowBad(text, "colour");
    // Without alpha the colour is opaque: #ff8000 becomes ff8000ff, so green is 0x80 / 255, about
    // 0.5.
    if (!isLong)
        bits = bits << 8 | 0xff;
    auto const part = [bits](int shift) { return static_cast<float>(bits >> shift & 0xff) / 255; };
    value = {part(24), part(16), part(8), part(0)};
}
