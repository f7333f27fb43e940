#pragma once
#include "engine/DateTime.h"
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

// JSON of plain records. A record names its members once, in order, and that list reads and writes:
//     void Members(auto& member) { member("_userId", _userId); member("_cards", _cards); }
// Members of a base come first by calling its list. Enumerations travel as numbers, 64-bit integers exactly; dates do
// not travel. Reading leaves alone what the text does not have.

class JsonWriter;
class JsonReader;

template <class T>
concept JsonRecord = std::is_class_v<T> && requires(T record, JsonWriter& writer)
{
    record.Members(writer);
};

class JsonWriter {
public:
    template <class T>
    void operator()(std::string_view name, T& value)
    {
        if constexpr (!std::is_same_v<std::remove_const_t<T>, DateTime>) {
            Name(name);
            Write(value);
        }
    }

    void Write(bool value) { _text += value ? "true" : "false"; }
    void Write(double value);
    void Write(float value);
    void Write(const std::string& value);
    template <class T>
    requires std::is_integral_v<T>
    void Write(T value) { _text += std::to_string(value); }
    template <class T>
    requires std::is_enum_v<T>
    void Write(T value) { Write(static_cast<std::underlying_type_t<T>>(value)); }
    template <class T>
    void Write(std::vector<T>& list)
    {
        Open('[');
        for (auto&& element : list) {
            Separate();
            Write(element);
        }
        Close(']');
    }
    template <class T>
    void Write(std::shared_ptr<T>& record)
    {
        Write(*record);
    }
    template <JsonRecord T>
    void Write(T& record)
    {
        Open('{');
        record.Members(*this);
        Close('}');
    }

    const std::string& Text() const { return _text; }

private:
    void Name(std::string_view name);
    void Open(char bracket);
    void Close(char bracket);
    void Separate();

    std::string _text;
    bool _isFirst = true;
};

class JsonReader {
public:
    template <class T>
    void operator()(std::string_view name, T& value)
    {
        if constexpr (!std::is_same_v<T, DateTime>)
            if (JsonReader const member = Member(name))
                member.Read(value);
    }

    void Read(bool& value) const;
    void Read(double& value) const;
    void Read(float& value) const;
    void Read(std::string& value) const;
    template <class T>
    requires std::is_integral_v<T> || std::is_enum_v<T>
    void Read(T& value) const { value = static_cast<T>(Integer()); }
    template <class T>
    void Read(std::vector<T>& list) const
    {
        list.clear();
        for (std::size_t i = 0; i < Size(); ++i) {
            T element{};
            At(i).Read(element);
            list.push_back(std::move(element));
        }
    }
    template <class T>
    void Read(std::shared_ptr<T>& record) const
    {
        Read(*(record = std::make_shared<T>()));
    }
    template <JsonRecord T>
    void Read(T& record) const
    {
        auto self = *this;
        record.Members(self);
    }

    explicit operator bool() const { return _node; }
    static std::shared_ptr<const void> Parse(std::string_view text); // none if it is no JSON
    explicit JsonReader(const void* node) : _node(node) { }

private:
    JsonReader Member(std::string_view name) const;
    JsonReader At(std::size_t index) const;
    std::size_t Size() const;
    std::uint64_t Integer() const; // negative ones in two's complement

    const void* _node;
};

template <class T>
std::string ToJson(T& value)
{
    JsonWriter writer;
    writer.Write(value);
    return writer.Text();
}

// False if the text cannot be read; then value is as it was.
template <class T>
bool FromJson(std::string_view text, T& value)
{
    auto const document = JsonReader::Parse(text);
    if (!document)
        return false;
    T read{};
    JsonReader{document.get()}.Read(read);
    value = std::move(read);
    return true;
}
