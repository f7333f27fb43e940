/*
 * Resolves dotted logger names to loggers. The constructor sets up a root that writes from Debug
 * upwards to the console appender, so lookups have an answer before Init swaps in other loggers.
 */
#include "foundation/logging/LogManager.h"
#include "engine/Layout.h"
#include "foundation/functional/Queries.h"
#include "foundation/logging/ConsoleAppender.h"
#include "foundation/logging/Layouts.h"

namespace Orvo::Logging {

static Registered<LogManager> const registerLogManager{"LogManager"};

LogManager::LogManager()
{
    auto const layout = std::make_shared<SimpleLayout>("", "", "");
    _rootLogger = std::make_shared<Logger>(LogLevel::Debug, std::make_shared<ConsoleAppender>(layout));
}

void LogManager::OnDestroy()
{
    // The map is emptied first, so a lookup made while these are being disposed ends at the root.
    for (auto& [name, logger] : std::exchange(_loggers, {}))
        logger->Dispose();
    SceneSingleton::OnDestroy();
}

void LogManager::Init(LoggerPtr rootLogger, const Sequence<std::pair<std::string, LoggerPtr>>& loggers)
{
    if (rootLogger)
        _rootLogger = std::move(rootLogger);
    // The new map replaces the old one whole; names that it lacks fall back to a shorter name or
    // the root.
    if (loggers)
        _loggers = Functional::ToDictionary(
            loggers, [](const auto& pair) { return pair.first; }, [](const auto& pair) { return pair.second; });
}

ILogger& LogManager::GetLogger(std::string_view name) const
{
    while (true) {
        if (auto const found = _loggers.find(name); found != _loggers.end())
            return *found->second;
        auto const dot = name.rfind('.');
        // No dot is left, so even the first part of the name had no logger.
        if (dot == name.npos)
            return *_rootLogger;
        name = name.substr(0, dot);
    }
}

}
