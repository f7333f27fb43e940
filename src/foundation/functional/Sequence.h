#pragma once
#include "foundation/Errors.h"
#include <coroutine>
#include <iterator>
#include <memory>
#include <optional>
#include <ranges>
#include <utility>

namespace Orvo {

// One walk over a sequence. It is written as a coroutine that yields the elements; nothing of it runs before the first
// Advance, and an error ends it.
template <class T>
class Cursor {
public:
    struct promise_type {
        const T* current = nullptr;

        Cursor get_return_object() { return Cursor{std::coroutine_handle<promise_type>::from_promise(*this)}; }
        std::suspend_always initial_suspend() noexcept { return {}; }
        std::suspend_always final_suspend() noexcept { return {}; }
        std::suspend_always yield_value(const T& element) noexcept
        {
            current = std::addressof(element);
            return {};
        }
        void return_void() { }
        void unhandled_exception() { throw; }
    };

    Cursor(Cursor&& other) noexcept : _frame(std::exchange(other._frame, nullptr)) { }
    Cursor& operator=(Cursor&& other) noexcept
    {
        std::swap(_frame, other._frame);
        return *this;
    }
    ~Cursor()
    {
        if (_frame)
            _frame.destroy();
    }

    bool Advance()
    {
        if (_frame.done())
            return false;
        _frame.resume();
        return !_frame.done();
    }
    const T& Current() const { return *_frame.promise().current; }
    [[noreturn]] void Reset() { throw NotSupportedError(); } // start another walk instead

private:
    explicit Cursor(std::coroutine_handle<promise_type> frame) : _frame(frame) { }

    std::coroutine_handle<promise_type> _frame;
};

template <class Container>
concept IndexableList = requires(const Container& list)
{
    list[list.size()];
};

// A reference to anything that can be walked over, any number of times: a container or the result of an operator. A
// container with a name is referred to and has to outlive it; a temporary one is kept.
template <class T>
class Sequence {
public:
    Sequence() = default; // none

    template <std::ranges::input_range Container>
    requires(!std::derived_from<std::remove_cvref_t<Container>, Sequence>) Sequence(Container&& container)
        : _start(Walk<std::remove_cvref_t<Container>>)
    {
        using Kind = std::remove_cvref_t<Container>;
        if constexpr (std::is_lvalue_reference_v<Container>)
            _object = {std::shared_ptr<void>{}, std::addressof(container)};
        else
            _object = std::make_shared<Kind>(std::move(container));
        if constexpr (IndexableList<Kind>)
            _count = [](const void* object) { return static_cast<int>(static_cast<const Kind*>(object)->size()); };
    }

    // A sequence whose walks are made by calling a coroutine with these arguments.
    template <class... Arguments>
    static Sequence Lazy(Cursor<T> (*items)(Arguments...), auto... arguments)
    {
        auto const start = [=] { return items(arguments...); };
        Sequence lazy;
        lazy._object = std::make_shared<decltype(start)>(start);
        lazy._start = [](std::shared_ptr<const void> object) {
            return (*static_cast<decltype(&start)>(object.get()))();
        };
        return lazy;
    }

    explicit operator bool() const { return _object != nullptr; }
    friend bool operator==(const Sequence& a, const Sequence& b) { return a._object == b._object; }

    Cursor<T> Start() const { return _start(_object); }
    bool IsList() const { return _count; }
    int ListCount() const { return _count(_object.get()); }

    class Iterator {
    public:
        using value_type = T;
        using difference_type = std::ptrdiff_t;

        explicit Iterator(Cursor<T> cursor) : _cursor(std::move(cursor)) { ++*this; }
        const T& operator*() const { return _cursor.Current(); }
        Iterator& operator++()
        {
            _more = _cursor.Advance();
            return *this;
        }
        void operator++(int) { ++*this; }
        friend bool operator==(const Iterator& at, std::default_sentinel_t) { return !at._more; }

    private:
        Cursor<T> _cursor;
        bool _more = false;
    };
    Iterator begin() const { return Iterator{Start()}; }
    std::default_sentinel_t end() const { return {}; }

private:
    // Lists are read by position and each element is copied, so that they may grow meanwhile.
    template <class Container>
    static Cursor<T> Walk(std::shared_ptr<const void> object)
    {
        auto const& items = *static_cast<const Container*>(object.get());
        if constexpr (IndexableList<Container>) {
            for (std::size_t i = 0; i < items.size(); ++i) {
                T const element = items[i];
                co_yield element;
            }
        } else {
            for (const T& element : items)
                co_yield element;
        }
    }

    std::shared_ptr<const void> _object;
    Cursor<T> (*_start)(std::shared_ptr<const void>) = nullptr;
    int (*_count)(const void*) = nullptr;
};

template <class Source>
using ElementOf = std::ranges::range_value_t<Source>;

template <class Source>
Sequence<ElementOf<Source>> AsSequence(Source&& source)
{
    return std::forward<Source>(source);
}

}
