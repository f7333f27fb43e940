#pragma once
#include "foundation_ext/json/JsonValue.h"

namespace Orvo::Json {

// An object or array that holds itself cannot be written.
class CircularReferenceException : public std::logic_error {
public:
    CircularReferenceException() : logic_error("a value that holds itself") { }
};

// Turns values into a text without white space. Undefined members are left out, undefined elements become null.
class JsonBuilder {
public:
    std::string Stringify(const JsonValue& value);

private:
    void Write(const JsonValue& value);
    void WriteText(std::string_view text);
    void WriteObject(const JsonObject& object);
    void WriteArray(const JsonArray& array);
    void Enter(const JsonValue& container);

    std::vector<JsonValue> _path; // from the root to what is being written
    std::string _text;
};

}
