/*
 * Settles promises and carries their outcomes down a chain. Copies of a promise share one outcome,
 * so a routine can settle its own copy and whoever holds another sees the result. Follow and
 * FollowInner return a pending promise at once and start a routine on the owner, which waits for
 * the source, calls the fitting handler and settles the new promise. All and the two creators from
 * routines and operations work the same way, with Gather and Run as their routines.
 */
#pragma once
#include "foundation_ext/promises/Promise.h"

// How promises are settled. Everything that waits is a static routine that takes its promises and handlers by value.
namespace Orvo {

template <class T>
Promise<T>::Promise(Ref<Component> owner) : _outcome(std::make_shared<Outcome>(Outcome{owner}))
{
    if (!owner)
        throw ArgumentNullError("owner");
}

template <class T>
Promise<T>::Promise(Ref<Component> owner, const Executor& fn) : Promise(owner)
{
    if (!fn)
        throw ArgumentNullError("fn");
    // Both callbacks hold a copy of the promise, which keeps the outcome alive, so the executor
    // may store them and settle it after the constructor has returned.
    auto const resolve = [self = *this](T value) {
        self.NeedPending("상태가 확정된 프로미스에 resolve를 호출할 수 없습니다.");
        self.Fulfil(std::move(value));
    };
    auto const reject = [self = *this](std::exception_ptr error) {
        self.NeedPending("상태가 확정된 프로미스에 reject를 호출할 수 없습니다.");
        self.Refuse(std::move(error));
    };
    // An executor that throws before settling rejects the promise. If it had settled it already,
    // reject throws in turn and the constructor fails.
    try {
        fn(resolve, reject);
    } catch (...) {
        reject(std::current_exception());
    }
}

template <class T>
void Promise<T>::NeedPending(const char* message) const
{
    if (State() != PromiseState::Pending)
        throw InvalidOperationError(message);
}

// Sets the outcome without asking whether it is still pending; the executor's callbacks call
// NeedPending first.
template <class T>
void Promise<T>::Fulfil(T value) const
{
    _outcome->value = std::move(value);
    _outcome->state = PromiseState::Fulfilled;
}

template <class T>
void Promise<T>::Refuse(std::exception_ptr error) const
{
    _outcome->error = std::move(error);
    _outcome->state = PromiseState::Rejected;
}

template <class T>
Promise<T> Promise<T>::Resolve(Ref<Component> owner, T arg)
{
    Promise const promise{owner};
    promise.Fulfil(std::move(arg));
    return promise;
}

template <class T>
Promise<T> Promise<T>::Reject(Ref<Component> owner, std::exception_ptr error)
{
    Promise const promise{owner};
    promise.Refuse(std::move(error));
    return promise;
}

template <class T>
template <class Next>
void Promise<T>::Settle(const Promise<Next>& next, const OnValue<Next>& use, const OnError<Next>& recover) const
try {
    // Keeps IsReady false for the rest of this frame, so a chain moves on by at most one handler
    // per frame: settled in frame 10, the next promise can have its own handler run in frame 11 at
    // the earliest.
    next._outcome->settledIn = CurrentFrame();
    // An error that recover takes becomes a value, so later links see a fulfilled promise. If use
    // itself throws, the recover passed beside it is not asked; the error goes to next.
    if (HasValue())
        next.Fulfil(use ? use(_outcome->value) : Next{});
    else if (recover)
        next.Fulfil(recover(Error()));
    else
        next.Refuse(Error());
} catch (...) {
    next.Refuse(std::current_exception());
}

template <class T>
template <class Next>
Routine Promise<T>::Wait(Promise from, Promise<Next> next, OnValue<Next> use, OnError<Next> recover)
{
    // Waits before the first test, so even with a settled promise the handler does not run inside
    // the call that attached it.
    do
        co_await NextFrame{};
    while (!from.IsReady());
    from.Settle(next, use, recover);
}

template <class T>
template <class Next>
Promise<Next> Promise<T>::Follow(OnValue<Next> use, OnError<Next> recover) const
{
    Promise<Next> const next{Owner()};
    Owner()->StartRoutine(Wait<Next>(*this, next, std::move(use), std::move(recover)));
    return next;
}

template <class T>
template <class Next>
Routine Promise<T>::WaitInner(Promise from, Promise<Next> next, OnValue<Promise<Next>> use, OnError<Next> recover)
{
    do
        co_await NextFrame{};
    while (!from.IsReady());
    // Begins as a promise rejected with the source's error. If the source has a value, use
    // replaces it; otherwise it goes straight to Settle below, where recover gets the error.
    auto inner = Promise<Next>::Reject(next.Owner(), from.Error());
    try {
        if (from.HasValue())
            inner = use(from.Result());
        // An empty promise has no state to wait for. The throw is caught just below and rejects
        // next, without asking recover.
        if (!inner)
            throw InvalidOperationError("프로미스를 반환하는 onFulfilled 함수에서 null을 반환해서는 안 됩니다.");
    } catch (...) {
        next.Refuse(std::current_exception());
        co_return;
    }
    // Tests the state alone, not the frame, so an inner promise that is already settled is passed
    // on without another wait.
    while (inner.State() == PromiseState::Pending)
        co_await NextFrame{};
    inner.template Settle<Next>(
        next, [](const Next& value) { return value; }, recover);
}

template <class T>
template <class Next>
Promise<Next> Promise<T>::FollowInner(OnValue<Promise<Next>> use, OnError<Next> recover) const
{
    // Then can do without a handler by giving a default value, but here the handler has to supply
    // the promise to follow, so the caller gets the error at once.
    if (!use)
        throw ArgumentNullError("onFulfilled");
    Promise<Next> const next{Owner()};
    Owner()->StartRoutine(WaitInner<Next>(*this, next, std::move(use), std::move(recover)));
    return next;
}

template <class T>
Routine Promise<T>::Gather(std::vector<Promise> promises, Promise<std::vector<T>> all)
{
    // Counts afresh on each pass: with two of three fulfilled, arrived is 2 and the routine waits
    // a frame. An empty list skips the loop and gives an empty vector.
    for (std::size_t arrived = 0; arrived < promises.size();) {
        arrived = 0;
        for (auto const& promise : promises) {
            // Refuses without waiting for those still pending. If several are rejected by the same
            // pass, the one earliest in the list wins.
            if (promise.HasError()) {
                all.Refuse(promise.Error());
                co_return;
            }
            arrived += promise.HasValue();
        }
        if (arrived < promises.size())
            co_await NextFrame{};
    }
    std::vector<T> values;
    for (auto const& promise : promises)
        values.push_back(promise.Result());
    all.Fulfil(std::move(values));
}

template <class T>
Promise<std::vector<T>> Promise<T>::All(Ref<Component> owner, std::vector<Promise> promises)
{
    // Checked before the routine starts, so an empty promise is reported to the caller and not in
    // a later frame.
    for (auto const& promise : promises)
        if (!promise)
            throw ArgumentNullError("promises");
    Promise<std::vector<T>> const all{owner};
    owner->StartRoutine(Gather(std::move(promises), all));
    return all;
}

template <class T>
Routine Promise<T>::Run(Routine routine, Promise promise, T value)
{
    std::exception_ptr error;
    try {
        co_await routine;
    } catch (...) {
        error = std::current_exception();
    }
    if (error)
        promise.Refuse(error);
    else
        promise.Fulfil(std::move(value));
}

template <class T>
Promise<T> Promise<T>::CreateFromRoutine(Ref<Component> owner, Routine routine) requires std::same_as<T, NoValue>
{
    Promise const promise{owner};
    owner->StartRoutine(Run(std::move(routine), promise, {}));
    return promise;
}

template <class T>
Routine Promise<T>::WaitForOperation(T operation)
{
    if (!operation)
        throw ArgumentNullError("asyncOperation");
    while (!operation->IsDone()) {
        // Compiled in only where the operation has HasFailed(), so other types need not offer it.
        if constexpr (requires { operation->HasFailed(); })
            if (operation->HasFailed()) // it never gets done
                throw std::runtime_error("an operation in the background failed");
        co_await NextFrame{};
    }
}

template <class T>
Promise<T> Promise<T>::CreateFromAsyncOperation(Ref<Component> owner, T asyncOperation)
{
    Promise const promise{owner};
    // The operation goes in twice: one copy is polled, the other becomes the promise's value.
    owner->StartRoutine(Run(WaitForOperation(asyncOperation), promise, asyncOperation));
    return promise;
}

}
