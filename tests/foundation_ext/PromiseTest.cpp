/*
 * Checks promises that belong to a component and pass their results on as the engine runs. The
 * fixture offers one fulfilled and one rejected promise; tests chain handlers to them, step the
 * engine and compare the outcome as text. Settling can be immediate, but handlers wait for a later
 * frame, so a result must not be read right after Then. The owner matters as well: handlers rest
 * while it is inactive, and new ones are refused once it is destroyed.
 */
#include "foundation_ext/promises/Promise.h"
#include "foundation/Format.h"
#include "support/EngineTest.h"

using namespace Orvo;

namespace {
struct Owner : Component {
    // The text is taken by value because the routine goes on after its caller has returned; a
    // reference to a temporary would dangle after the co_await.
    Routine Work(std::string text, float seconds)
    {
        co_await Seconds{seconds};
        if (text.starts_with("bad"))
            throw std::runtime_error(text);
        done += text;
    }
    std::string done;
};

struct Operation {
    int framesLeft;
    bool fails = false;
    // Each call counts down, so asking changes the answer: starting from 3, three calls give false
    // and the fourth true. A failed operation is never done.
    bool IsDone() { return !fails && framesLeft-- <= 0; }
    bool HasFailed() const { return fails; }
};

std::exception_ptr Fault(const char* text) { return std::make_exception_ptr(std::runtime_error(text)); }

// An exception_ptr can only be read by throwing it again. It must not be null, which
// std::rethrow_exception does not allow.
std::string TextOf(std::exception_ptr error)
{
    try {
        std::rethrow_exception(error);
    } catch (const std::exception& fault) {
        return fault.what();
    }
}
}

class Promises : public EngineTest {
protected:
    void Frame() { application->Step(1 / 30.); }
    template <class T>
    std::string Outcome(const Promise<T>& promise)
    {
        // Lets the engine run before looking, so that waiting handlers get their turn; a promise
        // still pending after that is really held up.
        Run(1);
        if (promise.State() == PromiseState::Pending)
            return "pending";
        if (promise.HasError())
            return "error: " + TextOf(promise.Error());
        if constexpr (HasText<T>)
            return ToText(promise.Result());
        return "done";
    }

    Owner& owner = application->Scene().AddChild("owner").Add<Owner>();
    // Both texts are too long for the usual small-string buffers, so a value moved away or freed
    // too early is more likely to show.
    Promise<std::string> good = Promise<std::string>::Resolve(&owner, "a value long enough for the heap"),
                         bad = Promise<std::string>::Reject(&owner, Fault("an error long enough for the heap"));
};

TEST_F(Promises, AreSettledOnce)
{
    std::function<void(int)> resolve;
    std::function<void(std::exception_ptr)> reject;
    auto const keep = [&](auto fulfil, auto refuse) { resolve = fulfil, reject = refuse; };
    // Create calls the function before it returns, which is why resolve can be used two lines
    // further down.
    auto const promise = Promise<int>::Create(&owner, keep);
    EXPECT_EQ(promise.State(), PromiseState::Pending);
    resolve(7);
    // Gives an empty text when nothing is thrown, so a second settling that passes silently fails
    // the comparison.
    auto const message = [](auto settle) -> std::string {
        try {
            settle();
        } catch (const InvalidOperationError& error) {
            return error.what();
        }
        return "";
    };
    EXPECT_EQ(message([&] { resolve(8); }), "상태가 확정된 프로미스에 resolve를 호출할 수 없습니다.");
    EXPECT_EQ(message([&] { reject(Fault("late")); }), "상태가 확정된 프로미스에 reject를 호출할 수 없습니다.");
    EXPECT_EQ(Outcome(promise), "7");

    auto const thrown = Promise<int>::Create(&owner, [](auto, auto) { throw std::runtime_error("early"); });
    EXPECT_EQ(Outcome(thrown), "error: early");
    // The promise is already fulfilled when the exception arrives, so it can no longer become a
    // rejection. Create throws instead, unlike the case above, where nothing was settled yet.
    auto const both = [](auto fulfil, auto) {
        fulfil(1);
        throw std::runtime_error("after all");
    };
    EXPECT_THROW(Promise<int>::Create(&owner, both), InvalidOperationError);
}

TEST_F(Promises, HandOnValuesAndErrors)
{
    auto const length = [](const std::string& text) { return static_cast<int>(text.size()); };
    auto const fails = [](const std::string&) -> int { throw std::runtime_error("late"); };
    auto const minusOne = [](std::exception_ptr) { return -1; };
    std::string seen;
    auto const see = [&seen](std::exception_ptr error) { seen += TextOf(error) + ";"; };
    // An error handler in the same Then sees errors from before it, not from the handler beside
    // it: "handler fails" stays an error, while a Catch further down turns it into -1. A handler
    // that returns a value recovers the chain, and one that returns nothing, as in "only sees",
    // leaves the default 0. An empty inner promise is an error that the handler beside it does not
    // catch either.
    struct {
        const char* name;
        Promise<int> promise;
        const char* outcome;
    } const cases[] = {
        {"value", good.Then(length), "32"},
        {"handler fails", good.Then(fails, minusOne), "error: late"},
        {"no handler for errors", bad.Then(length), "error: an error long enough for the heap"},
        {"recovers", bad.Then(length, minusOne), "-1"},
        {"only sees", bad.Then(length, see), "0"},
        {"caught further down", good.Then(fails).Then([](int x) { return x; }).Catch(minusOne), "-1"},
        {"nothing to catch", good.Then(length).Catch(minusOne), "32"},
        {"inner",
            good.ThenPromise([&](auto& text) { return Promise<std::string>::Resolve(&owner, text); }).Then(length),
            "32"},
        {"inner fails", good.ThenPromise([&](auto&) { return Promise<int>::Reject(&owner, Fault("inner")); }, minusOne),
            "-1"},
        {"inner missing", good.ThenPromise([](auto&) { return Promise<int>{}; }, minusOne),
            "error: 프로미스를 반환하는 onFulfilled 함수에서 null을 반환해서는 안 됩니다."},
        {"no inner", bad.ThenPromise([](auto&) { return Promise<int>{}; }, minusOne), "-1"},
    };
    for (auto const& [name, promise, outcome] : cases)
        EXPECT_EQ(Outcome(promise), outcome) << name;
    // One entry shows that the handler ran a single time, although the engine ran on for the other
    // cases.
    EXPECT_EQ(seen, "an error long enough for the heap;");
    EXPECT_EQ(Outcome(good.Then(nullptr)), "done");
    EXPECT_EQ(Outcome(good.Catch(nullptr)), good.Result());
}

TEST_F(Promises, CallTheirHandlersInLaterFrames)
{
    int calls = 0;
    // Even on a settled promise the handlers do not run inside Then. Each link needs its own
    // frame, so two links are through after two frames.
    auto const next = good.Then([&](auto&) { ++calls; }).Then([&](NoValue) { ++calls; });
    EXPECT_EQ(calls, 0);
    Frame();
    EXPECT_EQ(calls, 1);
    Frame();
    EXPECT_EQ(calls, 2);
    EXPECT_TRUE(next.HasValue());
}

TEST_F(Promises, GatherInOrder)
{
    std::function<void(int)> resolve;
    auto const later = Promise<int>::Create(&owner, [&](auto fulfil, auto) { resolve = fulfil; });
    auto const one = Promise<int>::Resolve(&owner, 1);
    auto const all = Promise<int>::All(&owner, {later, one});
    // Rejects at once, although the first promise is still pending. The later resolve(2) must then
    // leave this settled promise alone.
    auto const failed = Promise<int>::All(&owner, {later, Promise<int>::Reject(&owner, Fault("first")), one});
    EXPECT_TRUE(failed.HasError());
    EXPECT_EQ(Outcome(all), "pending");
    resolve(2);
    EXPECT_EQ(Outcome(all), "done");
    // Results follow the order of the list, not of settling: the promise fulfilled last stands
    // first.
    EXPECT_EQ(all.Result(), (std::vector{2, 1}));
    EXPECT_TRUE(Promise<int>::All(&owner, {}).HasValue());
    // The same promise listed twice counts as two entries, so gathering must not wait for a third.
    EXPECT_TRUE(Promise<int>::All(&owner, {one, one}).HasValue());
}

TEST_F(Promises, FollowRoutinesAndWorkInTheBackground)
{
    auto const good = Promise<>::CreateFromRoutine(&owner, owner.Work("a text long enough for the heap", 0.5));
    auto const bad = Promise<>::CreateFromRoutine(&owner, owner.Work("bad", 0.5));
    Frame();
    EXPECT_EQ(good.State(), PromiseState::Pending);
    EXPECT_EQ(Outcome(good), "done");
    EXPECT_EQ(Outcome(bad), "error: bad");
    EXPECT_EQ(owner.done, "a text long enough for the heap");

    using Background = Promise<std::shared_ptr<Operation>>;
    // The background promise hands back the operation itself as its result. A null or failed
    // operation rejects without waiting for a frame.
    auto const operation = std::make_shared<Operation>(Operation{3});
    auto const wait = Background::CreateFromAsyncOperation(&owner, operation);
    EXPECT_FALSE(wait.HasValue());
    Run(1);
    EXPECT_EQ(wait.Result(), operation);
    EXPECT_TRUE(Background::CreateFromAsyncOperation(&owner, nullptr).HasError());
    EXPECT_TRUE(
        Background::CreateFromAsyncOperation(&owner, std::make_shared<Operation>(Operation{0, true})).HasError());
}

TEST_F(Promises, LogWhatNobodyHandled)
{
    bad.Done([](auto&) {}, [](std::exception_ptr) {});
    good.Done(nullptr);
    Run(1);
    EXPECT_TRUE(TakeErrors().empty());
    bad.Done([](auto&) {});
    // A rejection without an exception still counts as unhandled and is logged, which makes two
    // errors with the line before.
    Promise<int>::Reject(&owner, nullptr).Done(nullptr);
    Run(1);
    EXPECT_EQ(TakeErrors().size(), 2u);
}

TEST_F(Promises, EndWithTheirOwner)
{
    auto const pending = good.Then([](auto&) { return 1; });
    // The handler was added while the owner was active, yet it does not run as long as the owner
    // is switched off.
    application->Scene().Find("owner")->SetActive(false);
    EXPECT_EQ(Outcome(pending), "pending");
    application->Scene().Find("owner")->Destroy();
    EXPECT_THROW(good.Then([](auto&) {}), ArgumentNullError);
    EXPECT_THROW(Promise<int>::Resolve(nullptr, 1), ArgumentNullError);
}

TEST_F(Promises, RefuseAMissingPromiseOrFunction)
{
    using Make = std::function<Promise<int>(const std::string&)>;
    // A typed empty function is used because from a bare nullptr the type of the inner promise
    // could not be deduced.
    EXPECT_THROW(good.ThenPromise(Make{}), ArgumentNullError);
    EXPECT_THROW(Promise<int>::All(&owner, {Promise<int>{}}), ArgumentNullError);
    EXPECT_THROW((Promise<int>{&owner, nullptr}), ArgumentNullError);
    EXPECT_THROW(Promise<int>{}.State(), NullReferenceError);
}
