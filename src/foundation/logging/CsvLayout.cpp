/*
 * Turns log events into delimited records. The constructor resolves each field text into a
 * function that reads one value from an event, so unknown names and refused formats fail there and
 * not while logging. Format then checks the message's type, runs the functions in field order, and
 * quotes and joins their results. Message types come from a table shared by the whole program, so
 * a type has to be registered before a layout names it.
 */
#include "foundation/logging/CsvLayout.h"
#include <regex>

namespace Orvo::Logging {

// The table is created on the first call, so static registrations in other source files can fill
// it whatever order they are initialised in.
std::map<std::string, MessageType, std::less<>>& MessageType::All()
{
    static std::map<std::string, MessageType, std::less<>> all;
    return all;
}

static void RefuseLineEnd(char character, const char* message, const char* name)
{
    if (character == '\r' || character == '\n')
        throw ArgumentError(message, name);
}

static MessageType FindType(const std::string& name)
{
    auto const found = MessageType::All().find(name);
    if (found == MessageType::All().end())
        throw ArgumentError("지정한 메세지 타입과 일치하는 타입을 찾을 수 없습니다.", name);
    return found->second;
}

// Formats a sample value only to see whether the format is accepted; the text is dropped, and a
// failure is reported with the format and the type's name.
static void TryFormat(const FormatArgument& value, const std::type_info& type, const std::string& format)
{
    try {
        value.Text(format);
    } catch (const FormatError&) {
        throw FormatError(Orvo::Format("{0}은 유효한 {1} 형식 포맷이 아닙니다.", format, ShortName(type)));
    }
}

// The base copies header, footer and separator before settings is moved from, because bases are
// initialised ahead of members.
CsvLayout::CsvLayout(CsvLayoutSettings settings)
    : LayoutBase(settings.header, settings.footer, settings.recordSeparator)
    , _settings(std::move(settings))
{
    // A line end in any of these three roles would break a record across lines.
    RefuseLineEnd(_settings.delimiter, "LF(U+000A)와 CR(U+000D)은 분리자로 사용할 수 없습니다.", "delimiter");
    RefuseLineEnd(_settings.quote, "LF(U+000A)와 CR(U+000D)은 인용 부호로 사용할 수 없습니다.", "quote");
    RefuseLineEnd(_settings.escape, "LF(U+000A)와 CR(U+000D)은 이스케이프 문자로 사용할 수 없습니다.", "escape");
    // The range test relies on All being the first mode and None_ the last, so a new mode belongs
    // between them.
    if (_settings.quoteMode < QuoteMode::All || _settings.quoteMode > QuoteMode::None_)
        throw ArgumentError("유효한 QuoteMode 값이 아닙니다.", "quoteMode");
    // Has to be set before the fields are read, since MessageColumn looks names up through it.
    _messageType = FindType(_settings.messageType);
    for (auto& field : _settings.fields)
        _columns.push_back(ReadColumn(field));
    if (_columns.empty())
        throw ArgumentOutOfRangeError("필드 값이 하나 이상 있어야 합니다.", "fields", 0);
}

// Splits a field into name and format. "Rate{0.00}" has its braces at 4 and 9, which gives the
// format "0.00" and the name "Rate".
CsvLayout::Column CsvLayout::ReadColumn(const std::string& column) const
{
    if (column.empty())
        throw ArgumentError("빈 필드는 허용되지 않습니다.", "fields");
    auto const open = column.find('{');
    std::optional<std::string> format;
    if (open != column.npos) {
        auto const close = column.find('}');
        if (close == column.npos || close < open)
            throw FormatError(column + "은 유효한 필드 형식이 아닙니다.");
        format = column.substr(open + 1, close - open - 1);
    }
    bool const isEvent = column[0] == '%';
    // isEvent counts as 0 or 1 here and so skips the percent sign: "%TimeStamp{HH:mm}" takes 9
    // characters from position 1. Without a brace the length runs past the end and substr cuts it
    // short.
    auto const name = column.substr(isEvent, open - isEvent);
    if (name.empty())
        throw ArgumentError(column + "은 유효한 필드 형식이 아닙니다.", "fields");
    return isEvent ? EventColumn(name, format) : MessageColumn(name, format);
}

CsvLayout::Column CsvLayout::EventColumn(const std::string& name, const std::optional<std::string>& format)
{
    using Text = std::string (*)(const LogEvent&);
    Text const nothing = [](const LogEvent&) { return std::string(); };
    static std::map<std::string, Text> const texts{
        {"Level", [](const LogEvent& event) { return std::string(NameOf(event.Level)); }},
        {"Tag", [](const LogEvent& event) { return std::string(event.Tag); }},
        {"FrameCount", [](const LogEvent& event) { return std::to_string(event.FrameCount); }},
        {"Time", [](const LogEvent& event) { return std::to_string(event.Time); }},
        {"Context", [](const LogEvent& event) { return std::string(event.ContextName()); }}, {"FullClassName", nothing},
        {"ClassName", nothing}, {"MethodName", nothing}};

    // Kept out of the table because it is the one event value that takes a format.
    if (name == "TimeStamp") {
        TryFormat(DateTime{}, typeid(DateTime), format.value_or(""));
        return [format](const LogEvent& event) { return ToText(event.TimeStamp, format.value_or("")); };
    }
    auto const found = texts.find(name);
    if (found == texts.end())
        throw ArgumentError(name + "은 지원되는 로그 이벤트 이름이 아닙니다.", "fields");
    if (format)
        throw ArgumentError(name + "은 포맷이 지원되는 로그 이벤트가 아닙니다.", "fields");
    return found->second;
}

CsvLayout::Column CsvLayout::MessageColumn(const std::string& name, const std::optional<std::string>& format) const
{
    // With no message, find describes the field of an empty one, so name and type can be checked
    // before any event arrives.
    auto const field = _messageType.find(nullptr, name);
    if (!field)
        throw ArgumentError(
            Orvo::Format("{0}는 {1}에 대한 유효한 필드 이름이 아닙니다.", name, _settings.messageType), "fields");
    if (format && !field->isNumber)
        throw ArgumentError(name + "은 포맷이 지원되는 형식이 아닙니다.", "fields");
    TryFormat(field->value, *field->type, format.value_or(""));
    // The result of find is used unchecked: Format has compared the types by then, and the name
    // was found above.
    return [find = _messageType.find, name, format](
               const LogEvent& event) { return find(event.Message.Value(), name)->value.Text(format.value_or("")); };
}

std::string CsvLayout::Format(const LogEvent& event) const
{
    // Must come before the columns run, because find casts the untyped message pointer to the
    // registered type.
    if (event.Message.Type() != *_messageType.type)
        throw InvalidTypeException(
            Orvo::Format("evt.Message의 타입이 지정한 타입({0})과 일치하지 않습니다.", _settings.messageType));
    std::string record;
    for (auto& column : _columns) {
        auto const value = column(event);
        record += NeedsQuotes(value) ? Quoted(value) : value;
        record += _settings.delimiter;
    }
    // Drops the delimiter after the last value. The constructor insists on at least one column, so
    // there is always one to drop.
    record.pop_back();
    return record + _endOfLine;
}

bool CsvLayout::NeedsQuotes(const std::string& value) const
{
    // The whole value has to match: -0.5 and 1e3 count as numbers, while 007, +1 and an empty text
    // do not and get quotes.
    static std::regex const number{R"(-?(0|[1-9][0-9]*)(\.[0-9]+)?([eE][+-]?[0-9]+)?)"};
    switch (_settings.quoteMode) {
    case QuoteMode::All:
        return true;
    case QuoteMode::Auto:
        return value.find_first_of({_settings.delimiter, _settings.quote, '\r', '\n'}) != value.npos;
    case QuoteMode::NonNumeric:
        return !std::regex_match(value, number);
    case QuoteMode::None_:
        break;
    }
    return false;
}

// With the default settings, a"b becomes "a""b".
std::string CsvLayout::Quoted(const std::string& value) const
{
    std::string quoted{_settings.quote};
    for (char c : value) {
        if (c == _settings.quote)
            quoted += _settings.escape;
        quoted += c;
    }
    return quoted + _settings.quote;
}

}
