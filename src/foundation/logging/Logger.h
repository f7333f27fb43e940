/*
 * Defines the front that callers log through and the logger behind it. The short forms of ILogger
 * all lead to the virtual Write, where Logger compares levels and builds the event. Message and
 * origin only refer to the caller's data, so they are good for the duration of the call and not
 * for keeping.
 */
#pragma once
#include "foundation/logging/LogEvent.h"

namespace Orvo::Logging {

// What a line may say about its origin: a tag, an object, or {tag, object}.
struct LogOrigin {
    LogOrigin() = default;
    LogOrigin(const SceneObject* context) : context(context) { }
    // Lets a literal convert to an origin in one step; by way of string_view it would take two,
    // which an implicit conversion may not. The tag must not be null, as its length is measured.
    LogOrigin(const char* tag, const SceneObject* context = nullptr) : tag(tag), context(context) { }
    LogOrigin(std::string_view tag, const SceneObject* context = nullptr) : tag(tag), context(context) { }
    LogOrigin(const std::string& tag, const SceneObject* context = nullptr) : tag(tag), context(context) { }

    // A view and not a copy: the text has to outlive the origin.
    std::string_view tag;
    const SceneObject* context = nullptr;
};

class ILogger {
public:
    virtual ~ILogger() = default;
    virtual void Write(LogLevel level, const LogMessage& message, const LogOrigin& origin) = 0;
    virtual void Dispose() = 0;

    void Debug(const LogMessage& message, const LogOrigin& origin = {}) { Write(LogLevel::Debug, message, origin); }
    void Info(const LogMessage& message, const LogOrigin& origin = {}) { Write(LogLevel::Info, message, origin); }
    void Warn(const LogMessage& message, const LogOrigin& origin = {}) { Write(LogLevel::Warn, message, origin); }
    void Error(const LogMessage& message, const LogOrigin& origin = {}) { Write(LogLevel::Error, message, origin); }
    void Fatal(const LogMessage& message, const LogOrigin& origin = {}) { Write(LogLevel::Fatal, message, origin); }
};

// Hands every message at or above its level to its appenders.
class Logger : public ILogger {
public:
    using Appenders = std::vector<std::shared_ptr<IAppender>>;

    Logger(LogLevel level, std::shared_ptr<IAppender> appender);
    Logger(LogLevel level, Appenders appenders);

    void Write(LogLevel level, const LogMessage& message, const LogOrigin& origin) override;
    void Dispose() override;

private:
    LogLevel _level;
    // Shared, so one appender may serve several loggers.
    Appenders _appenders;
};

}
