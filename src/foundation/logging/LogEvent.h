#pragma once
#include "engine/SceneObject.h"
#include "foundation/Format.h"
#include "foundation/TypeName.h"

namespace Orvo::Logging {

enum class LogLevel { Debug, Info, Warn, Error, Fatal };
const char* NameOf(LogLevel level);

// Refers to whatever was logged; its text is made only when an appender wants it.
class LogMessage {
public:
    template <class T>
    LogMessage(const T& value) : _value(std::addressof(value))
                               , _type(&typeid(T))
                               , _text(TextOf<T>)
    {
    }
    bool IsNone() const { return *_type == typeid(nullptr); }
    const void* Value() const { return _value; }
    const std::type_info& Type() const { return *_type; }
    std::string Text() const { return _text(_value); }

private:
    template <class T>
    static std::string TextOf(const void* value)
    {
        if constexpr (HasText<T>)
            return ToText(*static_cast<const T*>(value));
        else
            return FullName(typeid(T));
    }

    const void* _value;
    const std::type_info* _type;
    std::string (*_text)(const void*);
};

// One message that passed its logger; lasts as long as the appenders work on it.
struct LogEvent {
    LogLevel Level;
    std::string_view Tag;
    LogMessage Message;
    DateTime TimeStamp;
    int FrameCount;
    std::uint64_t Time; // game time in milliseconds
    const SceneObject* Context;

    std::string_view ContextName() const { return Context ? std::string_view{Context->name} : std::string_view{}; }
};

class ILayout {
public:
    virtual ~ILayout() = default;
    virtual std::string Format(const LogEvent& event) const = 0;
    virtual const std::string& Header() const = 0;
    virtual const std::string& Footer() const = 0;
};

class IAppender {
public:
    virtual ~IAppender() = default;
    virtual void Append(const LogEvent& event) = 0;
    virtual void Dispose() { }
};

}
