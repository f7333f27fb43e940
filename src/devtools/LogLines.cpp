#include "engine/controls/Text.h"
#include "engine/Layout.h"
#include "engine/ReadLog.h"
#include <deque>
#include <mutex>

namespace {
// The last lines of the log since it appeared, for screens that tell there what they do.
class LogLines final : public Component {
    void OnEnable() override
    {
        ReadLog([this](LogLevel, std::string_view line, std::string_view) { Add(std::string{line}); });
    }
    void OnDisable() override { ReadLog({}); }

    // From any thread.
    void Add(std::string line)
    {
        std::scoped_lock const lock{_door};
        _lines.push_back(std::move(line));
        if (_lines.size() > static_cast<std::size_t>(*_count))
            _lines.pop_front();
    }

    std::string All()
    {
        std::scoped_lock const lock{_door};
        std::string all;
        for (auto const& line : _lines)
            all += (all.empty() ? "" : "\n") + line;
        return all;
    }
    void Update() override { Object().Get<Text>()->SetText(All()); }

    Setting<int> _count{this, "count", 28};
    std::mutex _door;
    std::deque<std::string> _lines;
};
Registered<LogLines> const registerLogLines{"LogLines"};
}
