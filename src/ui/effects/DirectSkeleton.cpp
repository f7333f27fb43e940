#include "ui/effects/DirectSkeleton.h"
#include "engine/Layout.h"

namespace Brenvik::Dalmora {

static Registered<DirectSkeleton> const registerDirectSkeleton{"DirectSkeleton"};

Routine DirectSkeleton::OnSkeleton(std::string ani, bool loop, float dealyTime)
{
    Ref<DirectSkeleton> const self = this; // the caller may outlive it
    co_await Seconds{dealyTime};
    if (self)
        Play(ani, loop);
}

void DirectSkeleton::CloseSkeleton()
{
    _directSkeleton->Stop();
    _directSkeleton->Object().SetActive(false);
}

void DirectSkeleton::Play(const std::string& ani, bool loop)
{
    _directSkeleton->Object().SetActive(true);
    if (loop)
        _directSkeleton->Loop(ani);
    else
        _directSkeleton->Play(ani).Then(this, [this] { CloseSkeleton(); });
}

}
