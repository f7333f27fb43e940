/*
 * Filters messages by level and passes the rest on to the appenders. Write stamps a message with
 * times, frame and origin once, so that all appenders get the same event; after Dispose the list
 * is empty and messages go nowhere.
 */
#include "foundation/logging/Logger.h"
#include "engine/Application.h"
#include <cmath>

namespace Orvo::Logging {

const char* NameOf(LogLevel level)
{
    // Indexed by the level's number, so the order has to follow LogLevel.
    static constexpr const char* names[] = {"Debug", "Info", "Warn", "Error", "Fatal"};
    return names[static_cast<int>(level)];
}

static LogLevel Checked(LogLevel level)
{
    if (level < LogLevel::Debug || level > LogLevel::Fatal)
        throw ArgumentError("유효한 LogLevel 값이 아닙니다.", "level");
    return level;
}

Logger::Logger(LogLevel level, std::shared_ptr<IAppender> appender) : _level(Checked(level))
{
    if (!appender)
        throw ArgumentNullError("appender");
    _appenders.push_back(std::move(appender));
}

Logger::Logger(LogLevel level, Appenders appenders) : _level(Checked(level)), _appenders(std::move(appenders))
{
    for (auto& appender : _appenders)
        if (!appender)
            throw ArgumentError("null 값을 가질 수 없습니다.", "appenders");
}

void Logger::Write(LogLevel level, const LogMessage& message, const LogOrigin& origin)
{
    // This comes before the check for null, so a null message below the level is dropped without
    // an exception.
    if (level < _level)
        return;
    if (message.IsNone())
        throw ArgumentNullError("message");
    auto& application = Application::Current();
    // Now() is scaled by 1000 and rounded: 2.5 becomes 2500.
    LogEvent const event{level, origin.tag, message, application.LocalTime(),
        static_cast<int>(application.FrameCount()), static_cast<std::uint64_t>(std::llround(application.Now() * 1000)),
        origin.context};
    // Each appender gets a Guard call of its own, with the origin's object as context.
    for (auto& appender : _appenders)
        application.Guard(origin.context, [&] { appender->Append(event); });
}

void Logger::Dispose()
{
    for (auto& appender : std::exchange(_appenders, {}))
        appender->Dispose();
}

}
