#include "foundation/Format.h"
#include <algorithm>
#include <charconv>

namespace Orvo {

namespace {
struct Placeholder {
    std::size_t argument = 0;
    int width = 0; // below 0 the padding goes behind the text
    std::string_view format;
};
}

static constexpr int widest = 10'000;

template <class T>
static T ReadNumber(std::string_view text)
{
    while (text.starts_with(' '))
        text.remove_prefix(1);
    while (text.ends_with(' '))
        text.remove_suffix(1);
    T number{};
    auto const end = text.data() + text.size();
    if (text.empty() || std::from_chars(text.data(), end, number) != std::from_chars_result{end, {}})
        throw FormatError("no number in a placeholder: " + std::string(text));
    return number;
}

static Placeholder ReadPlaceholder(std::string_view text)
{
    Placeholder placeholder;
    auto const colon = std::min(text.find(':'), text.size());
    auto const comma = std::min(text.find(','), colon);
    placeholder.argument = ReadNumber<std::size_t>(text.substr(0, comma));
    if (comma < colon)
        placeholder.width = ReadNumber<int>(text.substr(comma + 1, colon - comma - 1));
    if (colon < text.size())
        placeholder.format = text.substr(colon + 1);
    if (placeholder.width > widest || placeholder.width < -widest)
        throw FormatError("a placeholder is too wide");
    return placeholder;
}

// Widths count as the texts' authors do, in 16-bit units: two for a character beyond the basic plane.
static int Width(std::string_view text)
{
    int width = 0;
    for (unsigned char byte : text)
        width += (byte & 0xC0) != 0x80 ? 1 + (byte >= 0xF0) : 0;
    return width;
}

static void Append(std::string& result, const std::string& text, int width)
{
    auto const padding = static_cast<std::size_t>(std::max(0, std::abs(width) - Width(text)));
    result.append(width > 0 ? padding : 0, ' ').append(text).append(width < 0 ? padding : 0, ' ');
}

std::string FormatList(std::string_view format, std::span<const FormatArgument> arguments)
{
    std::string result;
    while (!format.empty()) {
        auto const brace = format.find_first_of("{}");
        result += format.substr(0, brace);
        if (brace == format.npos)
            break;
        format.remove_prefix(brace);
        if (format.size() > 1 && format[1] == format[0]) {
            result += format[0];
            format.remove_prefix(2);
            continue;
        }
        auto const end = format.find('}');
        if (end == 0 || end == format.npos)
            throw FormatError("a single brace in a format text");
        auto const [argument, width, form] = ReadPlaceholder(format.substr(1, end - 1));
        if (argument >= arguments.size())
            throw FormatError("no value for placeholder " + std::to_string(argument));
        Append(result, arguments[argument].Text(form), width);
        format.remove_prefix(end + 1);
    }
    return result;
}

}
