#pragma once
#include "engine/Living.h"
#include <algorithm>
#include <functional>
#include <memory>
#include <utility>

// A function that belongs to somebody and is silent once its owner is gone.
template <class... A>
class Callback {
public:
    Callback() = default;
    // `first` runs before it, even if the owner is gone.
    Callback(Ref<const Living> owner, std::function<void(A...)> run, std::function<void()> first = {})
        : _owner(owner)
        , _run(std::move(run))
        , _first(std::move(first))
    {
    }

    explicit operator bool() const { return _run && _owner.InMemory(); }
    void operator()(A... arguments) const
    {
        if (_first)
            _first();
        if (*this)
            _run(arguments...);
    }

private:
    Ref<const Living> _owner;
    std::function<void(A...)> _run;
    std::function<void()> _first;
};

// An ordered list of callbacks. It is replaced, never changed, so a run goes on over the list as it was at its start:
// a handler taken out meanwhile still runs in that run. A fault ends the run.
template <class... A>
class Handlers {
public:
    Handlers() = default;
    Handlers(Ref<const Living> owner, std::function<void(A...)> run) { Add(owner, std::move(run)); }

    void Add(Ref<const Living> owner, std::function<void(A...)> run)
    {
        auto list = Copy();
        list.push_back(std::make_shared<const Callback<A...>>(owner, std::move(run)));
        Replace(std::move(list));
    }
    void Clear() { _list = nullptr; }

    Handlers& operator+=(const Handlers& more)
    {
        auto list = Copy(), added = more.Copy();
        list.insert(list.end(), added.begin(), added.end());
        Replace(std::move(list));
        return *this;
    }
    // Takes out the last occurrence of that run of handlers.
    Handlers& operator-=(const Handlers& less)
    {
        auto list = Copy(), taken = less.Copy();
        if (taken.empty())
            return *this;
        auto const at = std::find_end(list.begin(), list.end(), taken.begin(), taken.end());
        if (at != list.end())
            list.erase(at, at + static_cast<std::ptrdiff_t>(taken.size()));
        Replace(std::move(list));
        return *this;
    }

    explicit operator bool() const { return _list && !_list->empty(); }
    void operator()(A... arguments) const
    {
        if (auto const run = _list)
            for (auto& entry : *run)
                (*entry)(arguments...);
    }

private:
    using List = std::vector<std::shared_ptr<const Callback<A...>>>;
    List Copy() const // without those whose owner is gone
    {
        auto list = _list ? *_list : List{};
        std::erase_if(list, [](auto& entry) { return !*entry; });
        return list;
    }
    void Replace(List list) { _list = std::make_shared<const List>(std::move(list)); }

    std::shared_ptr<const List> _list;
};
