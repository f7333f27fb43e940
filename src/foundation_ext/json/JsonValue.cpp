/*
 * Implements JSON values as handles on shared content: copying a JsonValue copies the handle, and
 * a change through one is seen through all that share it. Null is a handle without content, while
 * undefined has content that holds nothing. Here guards the way to the content and throws for
 * null, so methods call it, or ValueType, before they use _content directly. Equals and DeepCopy
 * walk whole trees and bound their depth, as containers can hold themselves.
 */
#include "foundation_ext/json/JsonValue.h"
#include "foundation/Format.h"
#include "foundation/Unicode.h"
#include <cmath>
#include <limits>
#include <map>
#include <variant>

namespace Orvo::Json {

namespace {
// The map's keys are views of the names in the list, whose nodes do not move when others come or
// go. A filled Members must not be copied, since the new map would still point into the old list.
struct Members {
    std::list<JsonMember> inOrder;
    std::map<std::string_view, std::list<JsonMember>::iterator> byName;
};
using Elements = std::vector<JsonValue>;
}

// In the order of JsonValueType.
struct JsonValue::Content : std::variant<std::monostate, Members, Elements, std::string, double, bool> {
    using variant::variant;

    template <class T>
    T* As()
    {
        return std::get_if<T>(static_cast<variant*>(this));
    }

    // What an operation changes; only one kind supports it.
    template <class T, class Error>
    T& Need()
    {
        // The caller picks the error: Set throws NullReferenceError on the wrong kind, Add and
        // Remove throw NotSupportedError.
        if (auto const it = As<T>())
            return *it;
        throw Error();
    }
};

void ThrowTooDeep() { throw InvalidOperationError("중첩이 너무 깊습니다."); }

JsonValue JsonValue::MakeUndefined() { return JsonValue{std::make_shared<Content>()}; }
JsonValue JsonValue::MakeTruth(bool value) { return JsonValue{std::make_shared<Content>(value)}; }

JsonValue::JsonValue(std::string text) : _content(std::make_shared<Content>(std::move(text))) { }

JsonValue::JsonValue(const char* text)
{
    // A null pointer is an error here and does not become a JSON null.
    if (!text)
        throw ArgumentNullError("value");
    _content = std::make_shared<Content>(std::string{text});
}

JsonValue JsonValue::FromNumber(double number) { return JsonValue{std::make_shared<Content>(number)}; }

JsonValue::Content& JsonValue::Here() const
{
    if (!_content)
        throw NullReferenceError();
    return *_content;
}

// The index is the type, so the variant's order is part of the contract. Null has no index and
// throws in Here.
JsonValueType JsonValue::ValueType() const { return static_cast<JsonValueType>(Here().index()); }

JsonValueType JsonValue::GetTypeOf(const JsonValue& value) { return value ? value.ValueType() : JsonValueType::Null; }

std::string JsonValue::AsString() const
{
    // Containers give a fixed label, not their JSON.
    switch (ValueType()) {
    case JsonValueType::Object:
        return "[JsonObject]";
    case JsonValueType::Array:
        return "[JsonArray]";
    case JsonValueType::String:
        return *_content->As<std::string>();
    case JsonValueType::Number:
        return ToText(*_content->As<double>());
    case JsonValueType::Boolean:
        return *_content->As<bool>() ? "true" : "false";
    default:
        return "undefined";
    }
}

double JsonValue::AsNumber() const
{
    if (auto const truth = Here().As<bool>())
        return *truth;
    // Text is not parsed: a string gives NaN even if it holds digits, as do containers and
    // undefined.
    auto const number = _content->As<double>();
    return number ? *number : std::numeric_limits<double>::quiet_NaN();
}

bool JsonValue::AsBoolean() const
{
    // Containers are true even when empty, and so is the string "false", as only an empty string
    // is false.
    switch (ValueType()) {
    case JsonValueType::Undefined:
        return false;
    case JsonValueType::String:
        return !_content->As<std::string>()->empty();
    case JsonValueType::Number:
        return !std::isnan(AsNumber()) && AsNumber() != 0;
    case JsonValueType::Boolean:
        return *_content->As<bool>();
    default:
        return true;
    }
}

// Another kind gives a null handle, while calling this on null throws. The result shares the
// content, so changes through it show in this value.
JsonObject JsonValue::AsObject() const { return JsonObject{Here().As<Members>() ? _content : nullptr}; }
JsonArray JsonValue::AsArray() const { return JsonArray{Here().As<Elements>() ? _content : nullptr}; }

// Counts UTF-16 units of UTF-8 text: the letter a followed by U+1F600 gives 3.
static int CountUnits(std::string_view text)
{
    int units = 0;
    for (std::size_t at = 0; at < text.size();)
        units += Decode(text, at) > 0xFFFF ? 2 : 1;
    return units;
}

int JsonValue::Length() const
{
    if (auto const members = Here().As<Members>())
        return static_cast<int>(members->inOrder.size());
    if (auto const elements = _content->As<Elements>())
        return static_cast<int>(elements->size());
    auto const text = _content->As<std::string>();
    return text ? CountUnits(*text) : 0;
}

bool JsonValue::HasProperty(std::string_view name) const
{
    auto const members = Here().As<Members>();
    return members && members->byName.contains(name);
}

bool JsonValue::HasProperty(std::string_view name, JsonValueType type) const
{
    return HasProperty(name) && IsTypeOf((*this)[name], type);
}

const JsonValue JsonValue::operator[](std::string_view name) const
{
    // Undefined and null throw, but a missing name or a value that is no object gives Undefined. A
    // chain of lookups therefore fails one step after the missing part.
    if (ValueType() == JsonValueType::Undefined)
        throw NullReferenceError();
    return HasProperty(name) ? _content->As<Members>()->byName.at(name)->second : Undefined;
}

const JsonValue JsonValue::operator[](int index) const
{
    if (ValueType() == JsonValueType::Undefined)
        throw NullReferenceError();
    auto const elements = _content->As<Elements>();
    return elements && index >= 0 && index < Length() ? (*elements)[static_cast<std::size_t>(index)] : Undefined;
}

static void Put(Members& members, std::string_view name, JsonValue value)
{
    // A known name keeps its place in the order: a, b and then a again still lists a first.
    if (auto const found = members.byName.find(name); found != members.byName.end()) {
        found->second->second = std::move(value);
        return;
    }
    auto const added = members.inOrder.emplace(members.inOrder.end(), std::string{name}, std::move(value));
    // The key must view the name in the new node, not the argument, whose text may be gone after
    // the call.
    members.byName.emplace(added->first, added);
}

void JsonValue::Set(std::string_view name, JsonValue value) const
{
    Put(Here().Need<Members, NullReferenceError>(), name, std::move(value));
}

void JsonValue::Add(std::string_view name, JsonValue value) const
{
    // Replaces the value of a name already there, just as Set does.
    Put(Here().Need<Members, NotSupportedError>(), name, std::move(value));
}

void JsonValue::Set(int index, JsonValue value) const
{
    // Comes before the index check, so the wrong kind throws even for a negative index, which is
    // otherwise ignored.
    auto& elements = Here().Need<Elements, NullReferenceError>();
    if (index < 0)
        return;
    auto const place = static_cast<std::size_t>(index);
    // Setting index 5 in an array of three makes its length 6, with default values at 3 and 4.
    if (place >= elements.size())
        elements.resize(place + 1);
    elements[place] = std::move(value);
}

void JsonValue::Add(JsonValue value) const { Here().Need<Elements, NotSupportedError>().push_back(std::move(value)); }

void JsonValue::Remove(std::string_view name) const
{
    auto& members = Here().Need<Members, NotSupportedError>();
    auto const found = members.byName.find(name);
    if (found == members.byName.end())
        return;
    auto const place = found->second;
    members.byName.erase(found); // first, for its name stands in the member
    members.inOrder.erase(place);
}

void JsonValue::Remove(int index) const
{
    auto& elements = Here().Need<Elements, NotSupportedError>();
    if (index >= 0 && index < Length())
        elements.erase(elements.begin() + index);
}

// Plain values compare by content, containers by identity. Elements needs its own exclusion
// because a vector of values can be compared and would otherwise go element by element.
bool JsonValue::IsSame(const Content& a, const Content& b)
{
    return a.index() == b.index()
        && std::visit(
            [&b]<class T>(const T& value) {
                if constexpr (std::equality_comparable<T> && !std::same_as<T, Elements>)
                    return value == std::get<T>(b);
                else
                    return &value == std::get_if<T>(&b);
            },
            a);
}

bool operator==(const JsonValue& a, const JsonValue& b)
{
    // Two nulls match by their empty pointers; null and undefined do not match.
    return a._content == b._content || (a && b && JsonValue::IsSame(*a._content, *b._content));
}

bool JsonValue::Equals(const JsonValue& a, const JsonValue& b) { return Equals(a, b, 0); }

// Compares containers by content, unlike the operator. Member order does not count.
bool JsonValue::Equals(const JsonValue& a, const JsonValue& b, int depth)
{
    if (GetTypeOf(a) != GetTypeOf(b))
        return false;
    // The types match by now, so if a is null, b is too.
    if (!IsObject(a) && !IsArray(a))
        return !a || IsSame(*a._content, *b._content);
    // Two separate rings of the same shape would go on for ever, so they end in this error.
    if (depth == MaxDepth)
        ThrowTooDeep();
    // With equal counts, finding each name of a in b is enough; b cannot have another.
    if (a.Length() != b.Length())
        return false;
    if (IsArray(a)) {
        for (int i = 0; i < a.Length(); ++i)
            if (!Equals(a[i], b[i], depth + 1))
                return false;
        return true;
    }
    for (auto const& [name, value] : a.AsObject())
        if (!b.HasProperty(name) || !Equals(value, b[name], depth + 1))
            return false;
    return true;
}

namespace {
// Copies depth first, so the receiver gets children before the container that holds them, and what
// it returns goes into the copy. The path pairs each open source container with its copy.
class Copier {
public:
    explicit Copier(const JsonValue::Receiver& receiver) : _receiver(receiver) { }

    JsonValue Copy(const JsonValue& value)
    {
        bool const isArray = JsonValue::IsArray(value);
        // Plain values are not duplicated; the copy shares their content.
        if (!isArray && !JsonValue::IsObject(value))
            return value;
        // Only open containers are searched, so one that stands in two separate places becomes two
        // copies.
        for (auto const& [from, to] : _path) // a ring becomes the same ring
            if (from == value)
                return to;
        if (_path.size() == MaxDepth)
            ThrowTooDeep();
        JsonValue const copy = isArray ? JsonValue{JsonArray()} : JsonValue{JsonObject()};
        // Entered before its contents are copied, so that a ring inside can refer to this copy
        // while it is still being filled.
        _path.emplace_back(value, copy);
        isArray ? CopyElements(value, copy) : CopyMembers(value.AsObject(), copy);
        _path.pop_back();
        return copy;
    }

    JsonValue Received(const std::string& key, const JsonValue& value) const
    {
        return _receiver ? _receiver(key, value) : value;
    }

private:
    void CopyElements(const JsonValue& from, const JsonValue& to)
    {
        // Going by index with a fresh length each time holds up if the receiver changes the array.
        // Null and undefined elements are kept.
        for (int i = 0; i < from.Length(); ++i)
            to.Add(Received(std::to_string(i), Copy(from[i])));
    }

    void CopyMembers(const JsonObject& from, const JsonValue& to)
    {
        for (auto const& name : from.Keys()) { // a list of its own, since the receiver may change the object
            // A name the receiver has removed meanwhile reads as undefined.
            auto const value = Received(name, Copy(from[name]));
            if (value && !JsonValue::IsUndefined(value))
                to.Add(name, value);
        }
    }

    const JsonValue::Receiver& _receiver;
    std::vector<std::pair<JsonValue, JsonValue>> _path; // from the root to here, with the copies
};
}

JsonValue JsonValue::DeepCopy(const JsonValue& value, const Receiver& receiver)
{
    Copier copier{receiver};
    // The root goes through the receiver last, under an empty key.
    return copier.Received("", copier.Copy(value));
}

JsonObject::JsonObject() : JsonValue(std::make_shared<Content>(Members{})) { }

// Adding members leaves these iterators valid; removing one ends only those that point to it.
std::list<JsonMember>::const_iterator JsonObject::begin() const { return Here().As<Members>()->inOrder.begin(); }
std::list<JsonMember>::const_iterator JsonObject::end() const { return Here().As<Members>()->inOrder.end(); }

std::vector<std::string> JsonObject::Keys() const
{
    std::vector<std::string> keys;
    for (auto const& [name, value] : *this)
        keys.push_back(name);
    return keys;
}

std::vector<JsonValue> JsonObject::Values() const
{
    std::vector<JsonValue> values;
    for (auto const& [name, value] : *this)
        values.push_back(value);
    return values;
}

JsonArray::JsonArray() : JsonArray(std::vector<JsonValue>{}) { }
JsonArray::JsonArray(std::vector<JsonValue> values) : JsonValue(std::make_shared<Content>(std::move(values))) { }

// Unlike those of an object, these iterators may become invalid when an element is added.
std::vector<JsonValue>::const_iterator JsonArray::begin() const { return Here().As<Elements>()->begin(); }
std::vector<JsonValue>::const_iterator JsonArray::end() const { return Here().As<Elements>()->end(); }

}
