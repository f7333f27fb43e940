/*
 * Writes a value depth first into one growing string, with Write choosing the form by type and
 * calling itself through WriteObject and WriteArray. Both register with Enter first and leave the
 * path at their end, so the path holds just the containers now open. Text and path belong to the
 * builder and are emptied after each call.
 */
#include "foundation_ext/json/JsonBuilder.h"
#include "foundation/Format.h"
#include <algorithm>
#include <charconv>
#include <cmath>

namespace Orvo::Json {

std::string JsonBuilder::Stringify(const JsonValue& value)
{
    // Runs after the result has been copied out, and also when an exception leaves half a text and
    // path behind.
    struct Clear {
        JsonBuilder& builder;
        ~Clear() { builder._path.clear(), builder._text.clear(); }
    } const clear{*this};
    Write(value);
    return _text;
}

// Fifteen digits read well; what they cannot hold, such as a long id, takes two more.
static std::string NumberText(double number)
{
    // JSON has no form for NaN or the infinities.
    if (!std::isfinite(number))
        return "null";
    auto const text = ToText(number);
    double back = 0;
    std::from_chars(text.data(), text.data() + text.size(), back);
    return back == number ? text : RealText(number, 17, {});
}

void JsonBuilder::Write(const JsonValue& value)
{
    switch (JsonValue::GetTypeOf(value)) {
    // Matters for the root alone, which then gives an empty text; containers deal with undefined
    // before they call Write.
    case JsonValueType::Undefined:
        return;
    case JsonValueType::Object:
        return WriteObject(value.AsObject());
    case JsonValueType::Array:
        return WriteArray(value.AsArray());
    case JsonValueType::String:
        return WriteText(value.AsString());
    case JsonValueType::Number:
        _text += NumberText(value.AsNumber());
        return;
    case JsonValueType::Boolean:
        _text += value.AsString();
        return;
    case JsonValueType::Null:
        _text += "null";
    }
}

void JsonBuilder::WriteText(std::string_view text)
{
    // Both strings run in parallel: a tab is found at index 4, where letters has t.
    constexpr std::string_view special = "\"\\/\b\t\n\f\r", letters = "\"\\/btnfr";
    _text += '"';
    for (char const character : text)
        if (auto const which = special.find(character); which != special.npos)
            (_text += '\\') += letters[which];
        else if (static_cast<unsigned char>(character) < 0x20)
            _text += "\\u00" + ToText(static_cast<int>(character), "X2");
        else
            _text += character;
    _text += '"';
}

void JsonBuilder::Enter(const JsonValue& container)
{
    // Containers compare by identity, so equal contents do not count as a ring, nor does one
    // container used twice side by side.
    if (std::ranges::find(_path, container) != _path.end())
        throw CircularReferenceException();
    if (_path.size() == MaxDepth)
        ThrowTooDeep();
    _path.push_back(container);
}

void JsonBuilder::WriteObject(const JsonObject& object)
{
    Enter(object);
    // Still the bracket at the end if nothing was written, so skipped members leave no stray
    // comma.
    char before = '{';
    for (auto const& [name, value] : object) {
        if (JsonValue::IsUndefined(value))
            continue;
        _text += std::exchange(before, ',');
        WriteText(name);
        _text += ':';
        Write(value);
    }
    _text += before == '{' ? "{}" : "}";
    _path.pop_back();
}

void JsonBuilder::WriteArray(const JsonArray& array)
{
    Enter(array);
    char before = '[';
    for (auto const& value : array) {
        _text += std::exchange(before, ',');
        Write(JsonValue::IsUndefined(value) ? nullptr : value);
    }
    _text += before == '[' ? "[]" : "]";
    _path.pop_back();
}

}
