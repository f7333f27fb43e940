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
    _playing.Kill();
    for (auto& banner : _directSkeleton->Children())
        banner->SetActive(false);
    _directSkeleton->SetActive(false);
}

void DirectSkeleton::Play(const std::string& ani, bool loop)
{
    CloseSkeleton();
    auto const banner = _directSkeleton->Find(ani);
    if (!banner)
        throw std::runtime_error("no animation " + ani);
    banner->scale = {0.6f, 0.6f, 1};
    banner->alpha = 0;
    banner->SetActive(true);
    _directSkeleton->SetActive(true);
    _playing = Tween::Sequence().Append(Tween::Scale(banner, 1, 0.3f).Ease(Easing::OutBack));
    _playing.Join(Tween::Fade(banner, 1, 0.2f));
    if (loop)
        _playing.Append(Tween::Scale(banner, 1.08f, 0.5f).Ease(Easing::InOutSine).Loop(Endless, Loops::BackAndForth));
    else
        _playing.Wait(_seconds).Append(Tween::Fade(banner, 0, 0.2f)).Then(this, [this] { CloseSkeleton(); });
}

}
