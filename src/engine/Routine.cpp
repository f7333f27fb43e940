/*
 * Runs coroutines step by step, along with the frames. The promise of the outermost routine is the
 * root: it holds the wait and, in current, the innermost routine, which is the one to resume.
 * Awaiting another routine makes that one current, and its end brings the parent back.
 * RoutineHandle::Start takes the first step at once; after that RunAll steps those whose wait is
 * over, in the order they were started. Stopping only sets a flag, and FreeStopped later lets go
 * of the runs.
 */
#include "engine/Routine.h"
#include "engine/Application.h"
#include "engine/Log.h"

Routine::~Routine()
{
    if (_handle)
        _handle.destroy();
}

Routine Routine::promise_type::get_return_object()
{
    current = Handle::from_promise(*this);
    return Routine{current};
}

void Routine::promise_type::Final::await_suspend(Handle handle) noexcept
{
    auto& promise = handle.promise();
    if (promise.parent)
        promise.root->current = promise.parent;
}

void Routine::promise_type::Child::await_suspend(Handle parent)
{
    auto& promise = child.promise();
    promise.parent = parent;
    // Children of children get the same root, since Run and Ready look only there.
    promise.root = parent.promise().root;
    promise.root->current = child;
}

void Routine::promise_type::Child::await_resume()
{
    // The error comes up in the parent at its co_await, where it can be caught; otherwise it
    // climbs on to the root.
    if (child.promise().error)
        std::rethrow_exception(child.promise().error);
}

std::suspend_always Routine::promise_type::Until(Wait next)
{
    root->wait = next;
    root->waiting = true;
    return {};
}

// A wait that follows another goes on from the planned time, so that many short ones do not add up the frames'
// remainders.
double Routine::promise_type::From(Clock clock, double now) const
{
    // With frames of 0.016, a wait until 1.000 that ends at 1.010 lets the next 0.5 seconds end at
    // 1.500, not 1.510. After a lag of a whole frame or more the count starts from now.
    auto const& last = root->last;
    return last.clock == clock && now - last.until < Application::Current().FrameSeconds() ? last.until : now;
}

std::suspend_always Routine::promise_type::await_transform(NextFrame) { return Until({}); }
std::suspend_always Routine::promise_type::await_transform(EndOfFrame) { return Until({.part = FramePart::End}); }
std::suspend_always Routine::promise_type::await_transform(Seconds time)
{
    return Until({Clock::Game, From(Clock::Game, Application::Current().Now()) + time.seconds});
}
std::suspend_always Routine::promise_type::await_transform(RealSeconds time)
{
    return Until({Clock::Real, From(Clock::Real, Application::Current().RealNow()) + time.seconds});
}

bool Routine::Ready(FramePart part) const
{
    auto const& wait = _handle.promise().wait;
    auto const& application = Application::Current();
    double const now = wait.clock == Clock::Real ? application.RealNow() : application.Now();
    return wait.part == part && (wait.clock == Clock::None || wait.until <= now + 1e-6);
}

bool Routine::Run()
{
    auto& promise = _handle.promise();
    promise.last = promise.wait;
    promise.waiting = false;
    while (!_handle.done() && !promise.waiting) // a loop, so that 100,000 that end at once do not fill the stack
        promise.current.resume();
    if (promise.error)
        std::rethrow_exception(std::exchange(promise.error, {}));
    return !_handle.done();
}

struct RoutineHandle::Run {
    Ref<Component> owner;
    Routine routine;
    std::int64_t frame = 0; // in which it last ran: it takes one step a frame
    bool stopped = false, inside = false;

    void Step()
    {
        auto& application = Application::Current();
        frame = application.FrameCount();
        inside = true;
        // Becomes true only if Run returns true, so a routine that threw counts as stopped once
        // Guard comes back.
        bool more = false;
        application.Guard(&*owner, [&] { more = routine.Run(); });
        inside = false;
        stopped = stopped || !more;
    }
};

template <class Run>
static std::vector<std::shared_ptr<Run>>& Runs()
{
    return Application::Current().Single<std::vector<std::shared_ptr<Run>>>();
}

RoutineHandle Component::StartRoutine(Routine routine)
{
    if (!_enabled) {
        Log::Write(LogLevel::Warning, "a routine cannot start on a hidden object", _object);
        return {};
    }
    _runsRoutines = true;
    return RoutineHandle::Start(*this, std::move(routine));
}

RoutineHandle RoutineHandle::Start(Component& owner, Routine routine)
{
    auto const run = std::make_shared<Run>(Run{&owner, std::move(routine)});
    // Listed before its first step, so that StopAllOf finds it even when called from within that
    // step.
    Runs<Run>().push_back(run);
    run->Step();
    RoutineHandle handle;
    handle._run = run;
    return handle;
}

void RoutineHandle::Stop()
{
    if (auto const run = _run.lock())
        run->stopped = true;
    _run.reset();
}

bool RoutineHandle::Running() const
{
    auto const run = _run.lock();
    return run && !run->stopped;
}

void RoutineHandle::StopAllOf(const Component& owner)
{
    // InMemory rather than the plain test, so that the routines of an owner already doomed are
    // found too.
    for (auto& run : Runs<Run>())
        if (run->owner.InMemory() && &*run->owner == &owner)
            run->stopped = true;
}

void RoutineHandle::RunAll(FramePart part)
{
    auto& runs = Runs<Run>();
    auto const frame = Application::Current().FrameCount();
    // A step may start routines and make the list grow, hence the index and the count taken
    // beforehand; the new ones wait for a later pass.
    for (std::size_t i = 0, count = runs.size(); i < count; ++i) {
        auto const run = runs[i];
        // A run that was started earlier in this frame is passed over in the middle, but may still
        // go on at the frame's end.
        bool const hadItsTurn = run->frame == frame && part == FramePart::Middle;
        if (!run->stopped && !hadItsTurn && run->routine.Ready(part))
            run->Step();
    }
}

// Never from inside a routine: its frame must outlive its own step.
void RoutineHandle::FreeStopped()
{
    std::erase_if(Runs<Run>(), [](auto& run) { return run->stopped && !run->inside; });
}
