#include "net/LongWait.h"
#include "engine/Application.h"

int& LongWait::Count(For reason)
{
    return Application::Current().Single<Running>().count[static_cast<std::size_t>(reason)];
}

LongWait::LongWait(For reason) : _reason(reason) { ++Count(reason); }

LongWait::~LongWait() { --Count(_reason); }

bool LongWait::Is(For reason) { return Count(reason) > 0; }

bool LongWait::Any()
{
    auto const& count = Application::Current().Single<Running>().count;
    return std::ranges::any_of(count, [](int running) { return running > 0; });
}
