#include "engine/Watch.h"
#include "engine/Application.h"

struct WatchGroup::Entry {
    std::function<void()> look;
    bool over = false;
};

void WatchGroup::Add(std::function<void()> look)
{
    std::erase_if(_entries, [](auto& entry) { return entry->over; });
    _entries.push_back(std::make_shared<Entry>(Entry{std::move(look)}));
    Application::Current().Single<std::vector<std::shared_ptr<Entry>>>().push_back(_entries.back());
}

void WatchGroup::Clear()
{
    for (auto& entry : _entries)
        entry->over = true;
    _entries.clear();
}

void WatchGroup::After(float seconds, std::function<void()> run)
{
    double const due = Application::Current().Now() + seconds;
    Add(nullptr);
    std::weak_ptr<Entry> const self = _entries.back();
    _entries.back()->look = [due, run = std::move(run), self] {
        if (Application::Current().Now() + 1e-6 < due)
            return;
        self.lock()->over = true;
        run();
    };
}

void WatchGroup::Every(float seconds, std::function<void()> run)
{
    Add([due = Application::Current().Now() + seconds, seconds, run = std::move(run)]() mutable {
        if (Application::Current().Now() + 1e-6 < due)
            return;
        due += seconds;
        run();
    });
}

void WatchGroup::LookAll()
{
    auto& entries = Application::Current().Single<std::vector<std::shared_ptr<Entry>>>();
    for (std::size_t i = 0, count = entries.size(); i < count; ++i) {
        auto const entry = entries[i];
        if (!entry->over)
            Application::Current().Guard(nullptr, entry->look);
    }
    std::erase_if(entries, [](auto& entry) { return entry->over; });
}
