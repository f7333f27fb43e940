#pragma once
#include "foundation/logging/Layouts.h"
#include <functional>
#include <map>
#include <optional>

namespace Orvo::Logging {

enum class QuoteMode { All, Auto, NonNumeric, None_ };

struct CsvLayoutSettings {
    std::string messageType; // the full name it was registered with
    std::vector<std::string> fields; // "Chips", "Rate{0.00}", "%Level", "%TimeStamp{HH:mm}"
    char delimiter = ',', quote = '"', escape = '"';
    QuoteMode quoteMode = QuoteMode::Auto;
    std::string header, footer;
    std::optional<std::string> recordSeparator;
};

// A field of a message, as a column needs it.
struct MessageField {
    FormatArgument value;
    const std::type_info* type;
    bool isNumber;
};

// The types whose messages can be written field by field. A type lists its fields once:
//     struct Win { int Chips; void Columns(auto& column) { column("Chips", Chips); } };
//     static LogMessageType<Win> const registerWin{"Game.Win"};
struct MessageType {
    const std::type_info* type;
    std::optional<MessageField> (*find)(const void* message, std::string_view field); // no message: an empty one

    static std::map<std::string, MessageType, std::less<>>& All();
};

template <class T>
struct LogMessageType {
    static_assert(!std::is_polymorphic_v<T>, "a message is a plain value");

    explicit LogMessageType(const char* name) { MessageType::All().insert({name, {&typeid(T), Find}}); }

private:
    static std::optional<MessageField> Find(const void* message, std::string_view wanted)
    {
        static T empty{};
        std::optional<MessageField> found;
        auto const column = [&](std::string_view name, const auto& value) {
            using Value = std::remove_cvref_t<decltype(value)>;
            if (name == wanted)
                found = {value, &typeid(Value), WholeNumber<Value> || std::floating_point<Value>};
        };
        (message ? *const_cast<T*>(static_cast<const T*>(message)) : empty).Columns(column);
        return found;
    }
};

// Writes a record for each event, from its own properties and the fields of its message.
class CsvLayout : public LayoutBase {
public:
    class InvalidTypeException : public std::runtime_error {
    public:
        using runtime_error::runtime_error;
    };

    explicit CsvLayout(CsvLayoutSettings settings);
    std::string Format(const LogEvent& event) const override;

private:
    using Column = std::function<std::string(const LogEvent&)>;
    Column ReadColumn(const std::string& column) const;
    Column MessageColumn(const std::string& name, const std::optional<std::string>& format) const;
    static Column EventColumn(const std::string& name, const std::optional<std::string>& format);
    bool NeedsQuotes(const std::string& value) const;
    std::string Quoted(const std::string& value) const;

    CsvLayoutSettings _settings;
    MessageType _messageType;
    std::vector<Column> _columns;
};

}
