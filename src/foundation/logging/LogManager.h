#pragma once
#include "foundation/functional/Sequence.h"
#include "foundation/logging/Logger.h"
#include "foundation/SceneSingleton.h"
#include <map>

namespace Orvo::Logging {

// Gives out loggers by dotted names: "Game.Table.Sound" gets that of "Game.Table" if it has none itself, and the root
// logger in the end. A scene has to carry the manager before anybody asks it.
class LogManager : public SceneSingleton<LogManager> {
public:
    using LoggerPtr = std::shared_ptr<ILogger>;

    LogManager();
    bool IsGlobal() const override { return true; }
    void OnDestroy() override;

    // Each part may be left out, and what was there then stays.
    void Init(LoggerPtr rootLogger, const Sequence<std::pair<std::string, LoggerPtr>>& loggers = {});

    ILogger& GetLogger(std::string_view name) const;
    ILogger& GetLogger(const std::type_info& type) const { return GetLogger(FullName(type)); }

private:
    LoggerPtr _rootLogger;
    std::map<std::string, LoggerPtr, std::less<>> _loggers;
};

}
