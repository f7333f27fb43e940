/*
 * Gives promises the current frame number and a routine that rethrows an unhandled error a frame
 * later.
 */
#include "foundation_ext/promises/PromiseSteps.h"
#include "engine/Application.h"
#include <stdexcept>

namespace Orvo {

std::int64_t CurrentFrame() { return Application::Current().FrameCount(); }

Routine RaiseInNextFrame(std::exception_ptr error)
{
    co_await NextFrame{};
    // std::rethrow_exception must not be given a null pointer.
    if (!error)
        throw std::runtime_error("a promise was rejected without an error");
    std::rethrow_exception(error);
}

}
