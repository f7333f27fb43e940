/*
 * Reads JSON by recursive descent in one pass over the text. ReadValue picks a reader from the
 * first character, and ReadList drives objects and arrays, which come back to ReadValue for their
 * contents. The Pass methods move the byte offset and the row and column together, so a fault can
 * name its place at once. Here does not check for the end, so IsAtEnd or NeedMore has to come
 * before it.
 */
#include "foundation_ext/json/JsonParser.h"
#include "foundation/Unicode.h"
#include "foundation/Utils.h"
#include <charconv>
#include <locale>
#include <sstream>

namespace Orvo::Json {

void JsonParser::FailAt(Place place, const char* message) const
{
    throw SyntaxErrorException(message, std::string{_text}, place.row, place.column);
}

void JsonParser::Pass(int count)
{
    _at += static_cast<std::size_t>(count);
    _place.column += count;
}

char32_t JsonParser::PassCharacter()
{
    auto const character = Decode(_text, _at);
    _place.column += character > 0xFFFF ? 2 : 1;
    return character;
}

// A carriage return with a line feed counts as one line end. The place just behind it is kept for
// NeedMore.
void JsonParser::PassLineEnd()
{
    _at += _text.substr(_at).starts_with("\r\n") ? 2 : 1;
    _lastLineEnd = {_place.row, _place.column + 1};
    _place = {_place.row + 1, 1};
}

// A text that stops behind a line end stops on that line.
void JsonParser::NeedMore() const
{
    // For a bracket followed by a line feed and nothing else, the fault is at row 1, column 3, not
    // at row 2, column 1.
    if (IsAtEnd())
        FailAt(_at > 0 && _place.column == 1 ? _lastLineEnd : _place,
            "파싱이 종료되지 않았는데 문자열의 끝에 도달했습니다.");
}

void JsonParser::PassSpace()
{
    while (!IsAtEnd())
        if (Here() == ' ' || Here() == '\t')
            Pass();
        else if (Here() == '\r' || Here() == '\n')
            PassLineEnd();
        else if (Here() == '/' && _settings.AllowComment)
            PassComment();
        else
            return;
}

void JsonParser::NeedMoreAfterSpace()
{
    PassSpace();
    NeedMore();
}

void JsonParser::PassComment()
{
    // Kept so that a malformed or unclosed comment is reported where it starts.
    auto const slash = _place;
    Pass();
    NeedMore();
    if (Here() == '*')
        return PassBlockComment(slash);
    if (Here() != '/')
        FailAt(slash, "유효한 주석 형식이 아닙니다.");
    // The line end itself is left to PassSpace, which counts the row.
    while (!IsAtEnd() && Here() != '\r' && Here() != '\n')
        PassCharacter();
}

void JsonParser::PassBlockComment(Place slash)
{
    // Passes the opening star, so that it cannot also serve as the closing one.
    Pass();
    NeedMore();
    while (!IsAtEnd())
        if (Here() == '\r' || Here() == '\n') {
            PassLineEnd();
        } else if (PassCharacter() == '*') {
            NeedMore();
            // The slash is looked at but not passed unless it closes, so in a run of stars the
            // last can still end the comment.
            if (Here() == '/')
                return Pass();
        }
    FailAt(slash, "유효한 주석 형식이 아닙니다.");
}

void JsonParser::PassWord(std::string_view word)
{
    for (char const letter : word) {
        NeedMore();
        if (Here() != letter)
            Fail("예상한 토큰과 일치하지 않습니다.");
        Pass();
    }
}

JsonValue JsonParser::Parse(std::string_view text, const JsonValue::Receiver& receiver)
{
    // The text and the receiver belong to the caller, so neither is held after the call, even when
    // it throws.
    struct Forget {
        JsonParser& parser;
        ~Forget() { parser._text = {}, parser._at = 0, parser._receiver = nullptr; }
    } const forget{*this};
    _text = text, _receiver = &receiver;
    // The depth needs its reset because a fault inside ReadList leaves by exception, before the
    // count goes down again.
    _at = 0, _place = {}, _depth = 0;
    PassSpace();
    if (IsAtEnd())
        return nullptr;
    // The receiver is not called for the root, only for members and elements.
    auto value = ReadValue();
    PassSpace();
    if (!IsAtEnd())
        Fail("유효한 JSON 형식이 아닙니다.");
    return value;
}

// The caller must have made sure that a character is there.
JsonValue JsonParser::ReadValue()
{
    switch (Here()) {
    case '"':
        return ReadString();
    case '[':
        return ReadArray();
    case '{':
        return ReadObject();
    case 't':
        PassWord("true");
        return true;
    case 'f':
        PassWord("false");
        return false;
    case 'n':
        PassWord("null");
        return nullptr;
    }
    if (Here() == '-' || IsDigitHere())
        return ReadNumber();
    Fail("유효한 JSON 형식이 아닙니다.");
}

template <class Read>
void JsonParser::ReadList(char close, const char* commaError, Read read)
{
    // Bounds the recursion, since each nested list takes more of the stack.
    if (_depth == MaxDepth)
        Fail("중첩이 너무 깊습니다.");
    ++_depth;
    Pass();
    NeedMoreAfterSpace();
    while (Here() != close) {
        read();
        NeedMoreAfterSpace();
        // Back to the loop condition, which then ends the list.
        if (Here() == close)
            continue;
        if (Here() != ',')
            Fail("유효한 JSON 형식이 아닙니다.");
        auto const comma = _place;
        Pass();
        NeedMoreAfterSpace();
        // With the setting on, the loop condition sees the bracket and ends; with it off, the
        // fault is placed at the comma.
        if (Here() == close && !_settings.AllowTrailingComma)
            FailAt(comma, commaError);
    }
    Pass();
    --_depth;
}

JsonValue JsonParser::ReadObject()
{
    JsonObject object;
    ReadList('}', "마지막 멤버 뒤에 구분자를 기술해서는 안 됩니다.", [&] { ReadMember(object); });
    return object;
}

void JsonParser::ReadMember(const JsonValue& object)
{
    if (Here() != '"')
        Fail("유효한 객체 형식이 아닙니다.");
    auto const name = ReadString();
    NeedMoreAfterSpace();
    PassWord(":");
    NeedMoreAfterSpace();
    // Inner members have been through the receiver by now, so it gets a container already filled.
    auto value = ReadValue();
    if (*_receiver)
        value = (*_receiver)(name, value);
    // Tested after the receiver, which can thus drop a member by giving null or undefined. A
    // repeated name replaces the earlier value, unless the later one is dropped here.
    if (value && !JsonValue::IsUndefined(value))
        object.Add(name, std::move(value));
}

JsonValue JsonParser::ReadArray()
{
    JsonArray array;
    ReadList(']', "마지막 요소 뒤에 구분자를 기술해서는 안 됩니다.", [&] {
        auto value = ReadValue();
        // The length before adding is the position of this element. Null stays, or later elements
        // would move up.
        array.Add(*_receiver ? (*_receiver)(std::to_string(array.Length()), value) : std::move(value));
    });
    return array;
}

std::string JsonParser::ReadString()
{
    // Numbers use the same buffer, so the finished string is returned as a copy.
    _buffer.clear();
    _firstHalf = 0;
    Pass();
    for (;;) {
        NeedMore();
        auto const place = _place;
        auto const character = PassCharacter();
        // Raw line ends are refused here too, so a string cannot change the row.
        if (character < 0x20)
            FailAt(place, "유효한 문자가 아닙니다.");
        if (character == '"')
            return _buffer;
        if (character == '\\')
            ReadEscape();
        else
            Encode(character, _buffer);
    }
}

void JsonParser::ReadEscape()
{
    constexpr std::string_view letters = "\"\\/bfnrt", meanings = "\"\\/\b\f\n\r\t";
    NeedMore();
    if (Here() == 'u')
        return ReadEscapedUnit();
    auto const which = letters.find(Here());
    if (which == letters.npos)
        Fail("유효한 이스케이프 문자가 아닙니다.");
    _buffer += meanings[which];
    Pass();
}

char32_t JsonParser::ReadUnit()
{
    char32_t unit = 0;
    Pass(); // the letter u
    for (int digit = 0; digit < 4; ++digit) {
        NeedMore();
        if (!Utils::IsHexDigit(Here()))
            Fail("유니코드 문자 표시에는 16진수 형식만 쓸 수 있습니다.");
        // Each digit moves the earlier ones up by four bits: 00E9 goes 0, 0, E, E9.
        unit = unit << 4 | Utils::HexToByte(Here());
        Pass();
    }
    return unit;
}

// Characters beyond 16 bits come as two halves, each with its own escape.
void JsonParser::ReadEscapedUnit()
{
    // The backslash has already been passed, so its offset and column are one back.
    auto const backslash = _at - 1;
    Place const place{_place.row, _place.column - 1};
    auto unit = ReadUnit();
    if (unit < 0x20)
        FailAt(place, "유효한 유니코드 문자가 아닙니다.");
    // A second half counts only if its escape starts right where the first ended. D83D and DE00
    // give 10000 + 3D * 400 + 200 = 1F600, all in hex.
    if (_firstHalf && _firstHalfEnd == backslash && unit >= 0xDC00 && unit < 0xE000) {
        _buffer.resize(_buffer.size() - std::string_view{"\uFFFD"}.size()); // which stood for the first half alone
        unit = 0x10000 + (_firstHalf - 0xD800) * 0x400 + (unit - 0xDC00);
    }
    Encode(unit, _buffer);
    _firstHalf = unit >= 0xD800 && unit < 0xDC00 ? unit : 0;
    _firstHalfEnd = _at;
}

void JsonParser::ReadDigits()
{
    NeedMore();
    if (!IsDigitHere())
        Fail("유효한 숫자 형식이 아닙니다.");
    for (; IsDigitHere(); Pass())
        _buffer += Here();
}

// After a leading zero another digit is refused, so 01 fails while 0.5 and 0e1 go on.
bool JsonParser::EndsZero() const
{
    return IsAtEnd() || std::string_view{" \t\r\n}],.eE"}.find(Here()) != std::string_view::npos
        || (Here() == '/' && _settings.AllowComment);
}

// from_chars tells a number that is too small in the same way as one that is too large; a stream takes it as zero.
static bool ToNumber(const std::string& text, double& number)
{
    if (std::from_chars(text.data(), text.data() + text.size(), number).ec == std::errc{})
        return true;
    std::istringstream stream{text};
    // The classic locale reads a point as the decimal sign whatever the global locale is.
    stream.imbue(std::locale::classic());
    return bool(stream >> number);
}

double JsonParser::ReadNumber()
{
    // A number out of range is reported at its first character, not where reading stopped.
    auto const begin = _place;
    auto const take = [this] {
        _buffer += Here();
        Pass();
    };
    _buffer.clear();
    if (Here() == '-')
        take();
    NeedMore();
    if (Here() == '0') {
        take();
        if (!EndsZero())
            Fail("유효한 숫자 형식이 아닙니다.");
    } else {
        ReadDigits();
    }
    if (!IsAtEnd() && Here() == '.') {
        take();
        ReadDigits();
    }
    // Setting bit 32 turns E into e, so one comparison covers both.
    if (!IsAtEnd() && (Here() | 32) == 'e') {
        take();
        NeedMore();
        if (Here() == '+' || Here() == '-')
            take();
        ReadDigits();
    }
    double number = 0;
    if (!ToNumber(_buffer, number))
        FailAt(begin, "유효한 숫자 범위가 아닙니다.");
    return number;
}

}
