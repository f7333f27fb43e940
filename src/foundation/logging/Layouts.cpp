/*
 * Builds log lines from events, either in a fixed shape or after a pattern. A pattern is
 * translated once, at construction, into a format text with numbered placeholders, so pattern
 * errors show up there and each event needs only one Format call.
 */
#include "foundation/logging/Layouts.h"
#include "foundation/Utils.h"

namespace Orvo::Logging {

// An empty text gets no line end, so a missing header stays empty and FileAppender can skip it.
static std::string Line(const std::string& text, const std::optional<std::string>& end)
{
    return text.empty() ? text : text + end.value_or("");
}

LayoutBase::LayoutBase(const std::string& header, const std::string& footer, std::optional<std::string> endOfLine)
    : _header(Line(header, endOfLine))
    , _footer(Line(footer, endOfLine))
    , _endOfLine(endOfLine.value_or("\n"))
{
}

std::string SimpleLayout::Format(const LogEvent& event) const
{
    std::string tag{event.Tag};
    return (tag.empty() ? tag : tag + ": ") + event.Message.Text() + _endOfLine;
}

namespace {
// Turns a pattern into a format text for the nine values that Format gives.
class PatternCompiler {
public:
    // The pattern is only viewed, so it has to outlive the compiler.
    explicit PatternCompiler(std::string_view pattern) : _pattern(pattern) { }

    std::string Compile()
    {
        // Literal braces are doubled, or Format would take them for placeholders: "a{b" becomes
        // "a{{b".
        while (_at < _pattern.size())
            if (char const c = _pattern[_at++]; c == '%')
                ReadPlaceholder();
            else
                _format.append(c == '{' || c == '}' ? 2 : 1, c);
        return _format;
    }

private:
    void ReadPlaceholder()
    {
        auto const width = ReadWidth();
        // The symbol's position is the placeholder's number: "%-5l" becomes "{0,-5}" and
        // "%d{HH:mm}" becomes "{3:HH:mm}".
        auto const symbol = std::string_view{"lTmdftnx%"}.find(Next());
        if (symbol == std::string_view::npos)
            Fail("% 기호 뒤에는 숫자 혹은 정해진 심볼 문자만 쓸 수 있습니다.", _at);
        ++_at;
        _format += '{' + std::to_string(symbol) + (width.empty() ? "" : "," + width);
        // Only d takes a format; after any other symbol a brace is plain text.
        if (_pattern[_at - 1] == 'd' && _at < _pattern.size() && _pattern[_at] == '{')
            _format += ReadDateFormat();
        _format += '}';
    }

    std::string ReadWidth()
    {
        auto const begin = _at;
        // The comma steps over the minus before the next character is tested for a digit.
        if (Next() == '-' && !Utils::IsDigit((++_at, Next())))
            Fail("- 기호 뒤에는 반드시 숫자가 필요합니다.", _at);
        while (Utils::IsDigit(Next()))
            ++_at;
        return std::string{_pattern.substr(begin, _at - begin)};
    }

    std::string ReadDateFormat()
    {
        _dateBegin = _at++;
        auto const begin = _at;
        while (Next() != '}')
            ++_at;
        // The length uses _at before it moves past the closing brace.
        std::string const format{_pattern.substr(begin, _at++ - begin)};
        try {
            // Tried on a sample date so that a bad format fails now and not at the first event.
            ToText(DateTime{}, format);
        } catch (const FormatError&) {
            Fail("유효한 DateTime 형식 포맷이 아닙니다.", _dateBegin);
        }
        return format.empty() ? format : ":" + format;
    }

    char Next() const
    {
        if (_at >= _pattern.size())
            Fail("유효한 패턴 문자열이 아닙니다.", _dateBegin);
        return _pattern[_at];
    }

    [[noreturn]] static void Fail(const char* message, std::size_t position)
    {
        throw FormatError(Orvo::Format("{0}(위치: {1})", message, position));
    }

    std::string_view _pattern;
    std::size_t _at = 0, _dateBegin = 0;
    std::string _format;
};
}

PatternLayout::PatternLayout(const std::string& pattern, const std::string& header, const std::string& footer,
    std::optional<std::string> endOfLine)
    : LayoutBase(header, footer, std::move(endOfLine))
    , _format(PatternCompiler{pattern}.Compile())
{
    // An empty pattern compiles without error, so this test can follow the initialisers.
    if (pattern.empty())
        throw ArgumentError("빈 문자열일 수 없습니다.", "pattern");
}

std::string PatternLayout::Format(const LogEvent& event) const
{
    // The order of these values must match the symbols in ReadPlaceholder, position by position.
    return Orvo::Format(_format, NameOf(event.Level), event.Tag, event.Message.Text(), event.TimeStamp,
        event.FrameCount, event.Time, _endOfLine, event.ContextName(), "%");
}

}
