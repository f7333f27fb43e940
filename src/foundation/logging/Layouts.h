#pragma once
#include "foundation/logging/LogEvent.h"
#include <optional>

namespace Orvo::Logging {

// A header or footer ends like the lines do, but only if that end was given.
class LayoutBase : public ILayout {
public:
    explicit LayoutBase(
        const std::string& header = {}, const std::string& footer = {}, std::optional<std::string> endOfLine = {});
    const std::string& Header() const override { return _header; }
    const std::string& Footer() const override { return _footer; }

protected:
    std::string _header, _footer, _endOfLine;
};

// "tag: message"
class SimpleLayout : public LayoutBase {
public:
    using LayoutBase::LayoutBase;
    std::string Format(const LogEvent& event) const override;
};

// Follows a pattern such as "%-5l|%d{HH:mm:ss}|%m%n". After a percent sign and a width, if any, stands one of:
// l level, T tag, m message, d time stamp, f frame count, t game time in ms, n end of line, x context, % the sign
// itself.
class PatternLayout : public LayoutBase {
public:
    explicit PatternLayout(const std::string& pattern, const std::string& header = {}, const std::string& footer = {},
        std::optional<std::string> endOfLine = {});
    std::string Format(const LogEvent& event) const override;

private:
    std::string _format;
};

}
