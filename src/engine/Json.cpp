/*
 * Writes JSON by appending to one string and reads it through nlohmann's parser. Readers are bare
 * pointers into the parsed document, so whoever called Parse must hold its result as long as they
 * are used. A value of the wrong kind reads as zero, false or empty instead of failing.
 */
#include "engine/Json.h"
#include <charconv>
#include <nlohmann/json.hpp>

using nlohmann::json;

template <class T>
static void AppendNumber(std::string& text, T value)
{
    // to_chars writes the shortest digits that read back as the same value, so a float 0.1 stays
    // 0.1; 40 characters hold the longest.
    char digits[40];
    text.append(digits, std::to_chars(digits, digits + sizeof digits, value).ptr);
}

void JsonWriter::Write(double value) { AppendNumber(_text, value); }
void JsonWriter::Write(float value) { AppendNumber(_text, value); }

// Text from outside may hold bytes that are no UTF-8: they become replacement signs.
void JsonWriter::Write(const std::string& value)
{
    _text += json(value).dump(-1, ' ', false, json::error_handler_t::replace);
}

void JsonWriter::Separate()
{
    // One flag is enough for nested brackets: Open sets it, and Close clears it because the closed
    // value was itself an element of whatever surrounds it.
    if (!_isFirst)
        _text += ',';
    _isFirst = false;
}

void JsonWriter::Name(std::string_view name)
{
    // The name goes in unescaped, so it must hold no quote, backslash or control character.
    Separate();
    ((_text += '"') += name) += "\":";
}

void JsonWriter::Open(char bracket)
{
    _text += bracket;
    _isFirst = true;
}

void JsonWriter::Close(char bracket)
{
    _text += bracket;
    _isFirst = false;
}

static const json& Node(const void* node) { return *static_cast<const json*>(node); }

std::shared_ptr<const void> JsonReader::Parse(std::string_view text)
{
    // The false turns exceptions off; a bad text gives a discarded value instead.
    auto document = std::make_shared<json>(json::parse(text, nullptr, false));
    return document->is_discarded() ? nullptr : document;
}

JsonReader JsonReader::Member(std::string_view name) const
{
    auto const& node = Node(_node);
    // A missing member gives an empty reader and is skipped, but one that is null is found and
    // read as zero or empty.
    auto const found = node.is_object() ? node.find(name) : node.end();
    return JsonReader{found == node.end() ? nullptr : &*found};
}

JsonReader JsonReader::At(std::size_t index) const { return JsonReader{&Node(_node)[index]}; }

// Anything but an array counts as empty, which also keeps At from indexing it.
std::size_t JsonReader::Size() const { return Node(_node).is_array() ? Node(_node).size() : 0; }

std::uint64_t JsonReader::Integer() const
{
    auto const& node = Node(_node);
    if (node.is_number_unsigned())
        return node.get<std::uint64_t>();
    // -1 becomes 2^64 - 1 and is -1 again once cast to a signed type; 3.5 gives 0.
    return node.is_number_integer() ? static_cast<std::uint64_t>(node.get<std::int64_t>()) : 0;
}

void JsonReader::Read(bool& value) const { value = Node(_node).is_boolean() && Node(_node).get<bool>(); }
void JsonReader::Read(double& value) const { value = Node(_node).is_number() ? Node(_node).get<double>() : 0; }
void JsonReader::Read(float& value) const { value = Node(_node).is_number() ? Node(_node).get<float>() : 0; }
void JsonReader::Read(std::string& value) const
{
    value = Node(_node).is_string() ? Node(_node).get<std::string>() : std::string{};
}
