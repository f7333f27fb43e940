#pragma once
#include "foundation_ext/json/JsonValue.h"

namespace Orvo::Json {

struct JsonParserSettings {
    bool AllowComment = false; // comments count as white space
    bool AllowTrailingComma = false; // after the last member or element
};

// Turns a text into values. A fault in it throws a SyntaxErrorException with its line and column, where a column is a
// 16-bit unit. Members that are null are left out.
class JsonParser {
public:
    explicit JsonParser(JsonParserSettings settings = {}) : _settings(settings) { }

    // Null for a text that holds nothing. The receiver, if any, gets each member and element with its name or position
    // and gives what is to stand there.
    JsonValue Parse(std::string_view text, const JsonValue::Receiver& receiver = {});

private:
    struct Place {
        int row = 1, column = 1;
    };

    bool IsAtEnd() const { return _at == _text.size(); }
    char Here() const { return _text[_at]; }
    bool IsDigitHere() const { return !IsAtEnd() && Here() >= '0' && Here() <= '9'; }
    void Pass(int count = 1); // characters of one byte each
    char32_t PassCharacter();
    void PassLineEnd();
    void PassSpace();
    void PassComment();
    void PassBlockComment(Place slash);
    void NeedMore() const;
    void NeedMoreAfterSpace();
    void PassWord(std::string_view word);

    JsonValue ReadValue();
    JsonValue ReadObject();
    JsonValue ReadArray();
    void ReadMember(const JsonValue& object);
    // From the opening to the closing bracket, with one call for each member or element.
    template <class Read>
    void ReadList(char close, const char* commaError, Read read);
    std::string ReadString();
    void ReadEscape();
    char32_t ReadUnit();
    void ReadEscapedUnit();
    double ReadNumber();
    void ReadDigits();
    bool EndsZero() const;

    [[noreturn]] void Fail(const char* message) const { FailAt(_place, message); }
    [[noreturn]] void FailAt(Place place, const char* message) const;

    JsonParserSettings _settings;
    std::string _buffer; // of the string or number being read
    // Only while a text is being read:
    const JsonValue::Receiver* _receiver = nullptr;
    std::string_view _text;
    std::size_t _at = 0;
    Place _place, _lastLineEnd;
    int _depth = 0;
    char32_t _firstHalf = 0; // of a character in two escapes
    std::size_t _firstHalfEnd = 0;
};

}
