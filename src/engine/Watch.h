#pragma once
#include <functional>
#include <memory>
#include <vector>

// Reports a value when it changes, once a frame. A group is a member of its owner and ends with it; Clear() makes it
// ready for new watches. Both are safe inside a report.
class WatchGroup {
public:
    WatchGroup() = default;
    WatchGroup(const WatchGroup&) = delete;
    WatchGroup& operator=(const WatchGroup&) = delete;
    ~WatchGroup() { Clear(); }
    void Clear();

    // Reports the first value at once.
    template <class Get, class Tell>
    void Watch(Get get, Tell tell)
    {
        auto first = get();
        Add(Changes(get, tell, first));
        tell(first);
    }

    template <class Get, class Tell>
    void WatchChanges(Get get, Tell tell)
    {
        Add(Changes(get, tell, get()));
    }

    void After(float seconds, std::function<void()> run);
    void Every(float seconds, std::function<void()> run); // first after one full period

private:
    friend class Application;
    struct Entry;
    static void LookAll();
    void Add(std::function<void()> look);

    template <class Get, class Tell, class Value>
    static std::function<void()> Changes(Get get, Tell tell, Value first)
    {
        return [get, tell, last = std::move(first)]() mutable {
            auto now = get();
            if (now == last)
                return;
            last = now;
            tell(now);
        };
    }

    std::vector<std::shared_ptr<Entry>> _entries;
};
