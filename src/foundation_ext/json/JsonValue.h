#pragma once
#include "foundation/Errors.h"
#include <concepts>
#include <functional>
#include <list>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace Orvo::Json {

enum class JsonValueType { Undefined, Object, Array, String, Number, Boolean, Null };

// How deeply objects and arrays may be nested to be read, written, compared or copied.
constexpr int MaxDepth = 500;
[[noreturn]] void ThrowTooDeep();

// A handle to a value, shared by all that hold it. A handle to nothing is JSON's null, and a call on it throws. Reading
// what an object or an array does not have gives undefined:
//     if (JsonValue::IsNumber(answer["chips"]))
//         chips = answer["chips"].AsNumber();
// A ring of values is never freed unless somebody takes it apart.
class JsonValue {
public:
    JsonValue() = default;
    JsonValue(std::nullptr_t) { }
    JsonValue(std::string text);
    JsonValue(std::string_view text) : JsonValue(std::string{text}) { }
    JsonValue(const char* text);
    JsonValue(std::same_as<bool> auto value) : JsonValue(value ? True : False) { }
    template <class T>
    requires(std::is_arithmetic_v<T> && !std::same_as<T, bool>) JsonValue(T number)
        : JsonValue(FromNumber(static_cast<double>(number)))
    {
    }

    static const JsonValue Undefined, True, False;

    explicit operator bool() const { return _content != nullptr; } // false for null alone

    // The same value, or equal texts, numbers or truths. Objects and arrays are equal to themselves only.
    friend bool operator==(const JsonValue& a, const JsonValue& b);
    friend bool operator==(const JsonValue& value, const char* text)
    {
        return text ? value == JsonValue{text} : !value;
    }

    static JsonValueType GetTypeOf(const JsonValue& value);
    static bool IsTypeOf(const JsonValue& value, JsonValueType type) { return GetTypeOf(value) == type; }
    static bool IsUndefined(const JsonValue& value) { return IsTypeOf(value, JsonValueType::Undefined); }
    static bool IsObject(const JsonValue& value) { return IsTypeOf(value, JsonValueType::Object); }
    static bool IsArray(const JsonValue& value) { return IsTypeOf(value, JsonValueType::Array); }
    static bool IsString(const JsonValue& value) { return IsTypeOf(value, JsonValueType::String); }
    static bool IsNumber(const JsonValue& value) { return IsTypeOf(value, JsonValueType::Number); }
    static bool IsBoolean(const JsonValue& value) { return IsTypeOf(value, JsonValueType::Boolean); }
    static bool IsNull(const JsonValue& value) { return IsTypeOf(value, JsonValueType::Null); }

    // Compares what objects and arrays hold; the order of members does not matter.
    static bool Equals(const JsonValue& a, const JsonValue& b);

    // Copies objects and arrays with all that they hold. The receiver, if any, gets each copied member or element with
    // its name or position, and at last the whole with an empty name, and gives what is to stand there. Members that
    // end up null or undefined are left out.
    using Receiver = std::function<JsonValue(const std::string& key, const JsonValue& value)>;
    static JsonValue DeepCopy(const JsonValue& value, const Receiver& receiver = {});

    JsonValueType ValueType() const;
    std::string AsString() const;
    std::string ToString() const { return AsString(); }
    double AsNumber() const; // not a number, unless it is one or a truth
    bool AsBoolean() const; // false for an empty text, zero and undefined
    class JsonObject AsObject() const; // none if it is something else
    class JsonArray AsArray() const;
    int Length() const; // of a text in 16-bit units, or how much an object or array holds

    // Members and elements. The results cannot be assigned to, since that would change nothing: call Set.
    bool HasProperty(std::string_view name) const;
    bool HasProperty(std::string_view name, JsonValueType type) const;
    const JsonValue operator[](std::string_view name) const;
    const JsonValue operator[](int index) const;
    void Set(std::string_view name, JsonValue value) const;
    void Set(int index, JsonValue value) const; // an array grows as far as needed
    void Add(std::string_view name, JsonValue value) const;
    void Add(JsonValue value) const;
    void Remove(std::string_view name) const;
    void Remove(int index) const;

protected:
    struct Content;

    explicit JsonValue(std::shared_ptr<Content> content) : _content(std::move(content)) { }
    Content& Here() const;

    std::shared_ptr<Content> _content;

private:
    static JsonValue MakeUndefined();
    static JsonValue MakeTruth(bool value);
    static JsonValue FromNumber(double number);
    static bool IsSame(const Content& a, const Content& b);
    static bool Equals(const JsonValue& a, const JsonValue& b, int depth);
};

// Right here, so that they are there before any static value of whoever includes this.
inline const JsonValue JsonValue::Undefined = MakeUndefined();
inline const JsonValue JsonValue::True = MakeTruth(true);
inline const JsonValue JsonValue::False = MakeTruth(false);

using JsonMember = std::pair<const std::string, JsonValue>;

// Members stay in the order in which their names were first added.
class JsonObject final : public JsonValue {
public:
    JsonObject();
    JsonObject(std::initializer_list<JsonMember> pairs) : JsonObject(pairs.begin(), pairs.end()) { }
    JsonObject(auto from, auto to) : JsonObject() // pairs of name and value; the last one of a name counts
    {
        for (; from != to; ++from)
            Add(from->first, from->second);
    }

    std::vector<std::string> Keys() const;
    std::vector<JsonValue> Values() const;
    std::list<JsonMember>::const_iterator begin() const;
    std::list<JsonMember>::const_iterator end() const;

private:
    friend class JsonValue;
    explicit JsonObject(std::shared_ptr<Content> content) : JsonValue(std::move(content)) { }
};

class JsonArray final : public JsonValue {
public:
    JsonArray();
    JsonArray(std::initializer_list<JsonValue> values) : JsonArray(std::vector<JsonValue>{values}) { }
    explicit JsonArray(std::vector<JsonValue> values);

    std::vector<JsonValue>::const_iterator begin() const;
    std::vector<JsonValue>::const_iterator end() const;

private:
    friend class JsonValue;
    explicit JsonArray(std::shared_ptr<Content> content) : JsonValue(std::move(content)) { }
};

}
