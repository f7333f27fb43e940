#pragma once
#include "engine/Living.h"
#include <coroutine>
#include <exception>
#include <memory>
#include <utility>

class Component;

// What a routine can wait for. An await gives nothing back, since g++ 12 compiles forms like `if (co_await x)` wrongly;
// wait for a condition with `while (!_done) co_await NextFrame{};`.
struct NextFrame { };
struct EndOfFrame { }; // after the picture was drawn
struct Seconds {
    explicit Seconds(float seconds) : seconds(seconds) { }
    float seconds;
};
struct RealSeconds { // not stretched by the time scale
    explicit RealSeconds(float seconds) : seconds(seconds) { }
    float seconds;
};

enum class FramePart { Middle, End };

// A member function that waits in plain sight: `Routine Dealer::Deal(bool skip)`. Never a lambda, which would lose its
// captures at the first wait; arguments by value.
class [[nodiscard]] Routine {
public:
    struct promise_type;
    using Handle = std::coroutine_handle<promise_type>;

    explicit Routine(Handle handle) : _handle(handle) { }
    Routine(Routine&& other) noexcept : _handle(std::exchange(other._handle, {})) { }
    ~Routine();

private:
    friend struct promise_type;
    friend class RoutineHandle;
    enum class Clock { None, Game, Real };
    struct Wait {
        Clock clock = Clock::None;
        double until = 0;
        FramePart part = FramePart::Middle;
    };
    bool Run(); // to the next wait, through those that it waits for; false when over
    bool Ready(FramePart part) const;

    Handle _handle;
};

struct Routine::promise_type {
    promise_type* root = this;
    Handle parent, current;
    Wait wait, last;
    bool waiting = false;
    std::exception_ptr error;

    struct Final {
        bool await_ready() noexcept { return false; }
        void await_suspend(Handle handle) noexcept;
        void await_resume() noexcept { }
    };
    struct Child {
        Handle child;
        bool await_ready() { return false; }
        void await_suspend(Handle parent);
        void await_resume();
    };

    Routine get_return_object();
    std::suspend_always initial_suspend() noexcept { return {}; }
    Final final_suspend() noexcept { return {}; }
    void return_void() { }
    void unhandled_exception() { error = std::current_exception(); }

    std::suspend_always await_transform(NextFrame);
    std::suspend_always await_transform(EndOfFrame);
    std::suspend_always await_transform(Seconds time);
    std::suspend_always await_transform(RealSeconds time);
    Child await_transform(const Routine& routine) { return {routine._handle}; }

private:
    std::suspend_always Until(Wait wait);
    double From(Clock clock, double now) const;
};

// A routine that was started. Holding it keeps nothing alive.
class RoutineHandle {
public:
    void Stop();
    bool Running() const;

private:
    friend class Application;
    friend class Component;
    struct Run;
    static RoutineHandle Start(Component& owner, Routine routine);
    static void StopAllOf(const Component& owner);
    static void RunAll(FramePart part);
    static void FreeStopped();

    std::weak_ptr<Run> _run;
};
