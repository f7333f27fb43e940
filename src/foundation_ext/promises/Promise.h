#pragma once
#include "engine/Component.h"
#include "foundation/Errors.h"
#include "foundation_ext/promises/PromiseSteps.h"
#include <vector>

namespace Orvo {

enum class PromiseState { Pending, Fulfilled, Rejected };

// A value or an error that arrives once, perhaps in a later frame:
//     Promise<>::CreateFromRoutine(this, Deal()).Then([this](NoValue) { return _cards.size(); }).Catch(...);
// Handlers run in later frames, for as long as the owner is shown; after that, what is pending stays so. An error goes
// down the chain to the first handler for errors. A routine waits for a promise with
//     while (promise.State() == PromiseState::Pending)
//         co_await NextFrame{};
// Copies are the same promise; a default one is none.
template <class T = NoValue>
class Promise {
public:
    using Value = T;
    using Executor =
        std::function<void(std::function<void(T)> resolve, std::function<void(std::exception_ptr)> reject)>;

    Promise() = default;
    explicit Promise(Ref<Component> owner);
    // The executor runs at once and settles the promise then, or later.
    Promise(Ref<Component> owner, const Executor& fn);

    static Promise Create(Ref<Component> owner, const Executor& fn) { return {owner, fn}; }
    static Promise Resolve(Ref<Component> owner, T arg);
    static Promise Reject(Ref<Component> owner, std::exception_ptr error);
    // All values in their order, or the first error.
    static Promise<std::vector<T>> All(Ref<Component> owner, std::vector<Promise> promises);
    static Promise CreateFromRoutine(Ref<Component> owner, Routine routine) requires std::same_as<T, NoValue>;
    // For what the engine does in the background, such as a WebRequest or SceneLoading: it is the value, once done.
    static Promise CreateFromAsyncOperation(Ref<Component> owner, T asyncOperation);

    explicit operator bool() const { return _outcome != nullptr; }
    Ref<Component> Owner() const { return Here().owner; }
    PromiseState State() const { return Here().state; }
    bool HasValue() const { return State() == PromiseState::Fulfilled; }
    bool HasError() const { return State() == PromiseState::Rejected; }
    const T& Result() const { return Here().value; }
    std::exception_ptr Error() const { return Here().error; }

    // What a handler gives is the value of the next promise, or a default one if it gives nothing. Either may be
    // nullptr.
    template <class Use, class Recover = std::nullptr_t>
    auto Then(Use onFulfilled, Recover onRejected = {}) const
    {
        using Next = typename PromiseStepResult<Use, T>::Type;
        return Follow<Next>(PromiseStep<Next, T>(std::move(onFulfilled)), ForErrors<Next>(std::move(onRejected)));
    }

    // The handler gives a promise, and the next one ends as that does.
    template <class Use, class Recover = std::nullptr_t>
    auto ThenPromise(Use onFulfilled, Recover onRejected = {}) const
    {
        using Inner = typename PromiseStepResult<Use, T>::Type;
        using Next = typename Inner::Value;
        return FollowInner<Next>(
            PromiseStep<Inner, T>(std::move(onFulfilled)), ForErrors<Next>(std::move(onRejected)));
    }

    template <class Recover>
    Promise Catch(Recover onRejected) const
    {
        return Follow<T>([](const T& value) { return value; }, ForErrors<T>(std::move(onRejected)));
    }

    // The end of a chain: an error that nobody handled is logged with the owner.
    template <class Use, class Recover = std::nullptr_t>
    void Done(Use onFulfilled, Recover onRejected = {}) const
    {
        Follow<NoValue>(PromiseStep<NoValue, T>(std::move(onFulfilled)), ForErrors<NoValue>(std::move(onRejected)))
            .Catch([owner = Owner()](std::exception_ptr error) { owner->StartRoutine(RaiseInNextFrame(error)); });
    }

private:
    template <class>
    friend class Promise;

    struct Outcome {
        Ref<Component> owner;
        PromiseState state = PromiseState::Pending;
        T value{};
        std::exception_ptr error{};
        std::int64_t settledIn = -1; // the frame in which a handler settled it: the next one has to wait for another
    };
    template <class Next>
    using OnValue = std::function<Next(const T&)>;
    template <class Next>
    using OnError = std::function<Next(const std::exception_ptr&)>;

    template <class Next, class Recover>
    static OnError<Next> ForErrors(Recover recover)
    {
        return PromiseStep<Next, std::exception_ptr>(std::move(recover));
    }

    Outcome& Here() const
    {
        if (!_outcome)
            throw NullReferenceError();
        return *_outcome;
    }
    void Fulfil(T value) const;
    void Refuse(std::exception_ptr error) const;
    void NeedPending(const char* message) const;
    bool IsReady() const { return State() != PromiseState::Pending && _outcome->settledIn != CurrentFrame(); }

    template <class Next>
    Promise<Next> Follow(OnValue<Next> use, OnError<Next> recover) const;
    template <class Next>
    Promise<Next> FollowInner(OnValue<Promise<Next>> use, OnError<Next> recover) const;
    // The next promise ends as this one did, after the handlers had their say.
    template <class Next>
    void Settle(const Promise<Next>& next, const OnValue<Next>& use, const OnError<Next>& recover) const;

    template <class Next>
    static Routine Wait(Promise from, Promise<Next> next, OnValue<Next> use, OnError<Next> recover);
    template <class Next>
    static Routine WaitInner(Promise from, Promise<Next> next, OnValue<Promise<Next>> use, OnError<Next> recover);
    static Routine Gather(std::vector<Promise> promises, Promise<std::vector<T>> all);
    static Routine Run(Routine routine, Promise promise, T value);
    static Routine WaitForOperation(T operation);

    std::shared_ptr<Outcome> _outcome;
};

}

#include "foundation_ext/promises/PromiseRoutines.h"
