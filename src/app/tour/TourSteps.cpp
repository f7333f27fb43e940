/*
 * Collects the steps that static objects in other files register, and hands out those whose names
 * share a prefix.
 */
#include "app/tour/TourSteps.h"

static TourSteps::List& AllTourSteps()
{
    // Made at the first call, so it exists whichever file's static objects are built first.
    static TourSteps::List steps;
    return steps;
}

TourSteps::TourSteps(TourStage stage, const std::string& name, Run run)
{
    if (!AllTourSteps().try_emplace({stage, name}, run).second)
        throw std::logic_error("Two steps of the tour are called " + name + ".");
}

TourSteps::List TourSteps::Named(const std::string& prefix)
{
    // A copy: what is erased here stays in the full list.
    auto steps = AllTourSteps();
    std::erase_if(steps, [&](auto& step) { return !step.first.second.starts_with(prefix); });
    return steps;
}
