#pragma once
#include "foundation/logging/LogEvent.h"

namespace Orvo::Logging {

// Writes through the game's log, so players' builds show warnings only.
class ConsoleAppender : public IAppender {
public:
    explicit ConsoleAppender(std::shared_ptr<ILayout> layout);
    void Append(const LogEvent& event) override;

private:
    std::shared_ptr<ILayout> _layout;
};

}
