/*
 * Checks what the ready-made processes are given, so that a missing function or process shows at
 * construction.
 */
#include "foundation_ext/processing/ReadyProcesses.h"

namespace Orvo::Processing {

CallFunction::CallFunction(std::function<void()> fn) : _fn(std::move(fn))
{
    if (!_fn)
        throw ArgumentNullError("fn");
}

TimeScale::TimeScale(std::shared_ptr<IProcess> process) : _process(std::move(process))
{
    if (!_process)
        throw ArgumentNullError("process");
}

void TimeScale::SetScale(float scale)
{
    // Refuses NaN as well; 0 is allowed and holds time still.
    if (!(scale >= 0))
        throw ArgumentOutOfRangeError("0보다 작을 수 없습니다.", "Scale", scale);
    _scale = scale;
}

}
