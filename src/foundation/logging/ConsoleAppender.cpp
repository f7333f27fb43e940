/*
 * Sends each formatted event to the game's log and picks the call by level: below Warn goes to
 * Log, Warn to LogWarning, anything higher to LogError.
 */
#include "foundation/logging/ConsoleAppender.h"
#include "foundation/logging/Debug.h"

namespace Orvo::Logging {

ConsoleAppender::ConsoleAppender(std::shared_ptr<ILayout> layout) : _layout(std::move(layout))
{
    if (!_layout)
        throw ArgumentNullError("layout");
}

void ConsoleAppender::Append(const LogEvent& event)
{
    auto const text = _layout->Format(event);
    if (event.Level < LogLevel::Warn)
        Debug::Log(text, event.Context);
    else if (event.Level == LogLevel::Warn)
        Debug::LogWarning(text, event.Context);
    else
        Debug::LogError(text, event.Context);
}

}
