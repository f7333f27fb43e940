#pragma once
#include "engine/Routine.h"
#include <functional>
#include <type_traits>

namespace Orvo {

// The value of a promise that only tells that something is over.
struct NoValue { };

// A handler as a promise keeps it: it gets A and gives R, the default one where the handler itself gives nothing that
// could be it. A missing handler stays missing.
template <class R, class A>
std::function<R(const A&)> PromiseStep(std::nullptr_t)
{
    return {};
}

template <class R, class A, class F>
std::function<R(const A&)> PromiseStep(F handler)
{
    using Given = std::invoke_result_t<F&, const A&>;
    std::function<Given(const A&)> step{std::move(handler)};
    if (!step)
        return {};
    if constexpr (std::is_convertible_v<Given, R>)
        return step;
    else
        return [step](const A& argument) {
            step(argument);
            return R{};
        };
}

template <class F, class A>
struct PromiseStepResult {
    using Given = std::invoke_result_t<F&, const A&>;
    using Type = std::conditional_t<std::is_void_v<Given>, NoValue, std::decay_t<Given>>;
};
template <class A>
struct PromiseStepResult<std::nullptr_t, A> {
    using Type = NoValue;
};

std::int64_t CurrentFrame();

// Throws where nobody catches it, so that it is logged with the owner of the routine.
Routine RaiseInNextFrame(std::exception_ptr error);

}
