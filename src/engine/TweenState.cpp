#include "engine/TweenState.h"
#include <utility>

std::vector<std::shared_ptr<Tween::State>>& Tween::State::All()
{
    return Application::Current().Single<std::vector<std::shared_ptr<State>>>();
}

void Tween::State::List()
{
    if (!std::exchange(listed, true))
        All().push_back(shared_from_this());
}

bool Tween::State::Lost() const
{
    auto const lost = [](auto& part) { return part.tween->Lost(); };
    return hasTarget ? !target : !parts.empty() && std::ranges::all_of(parts, lost);
}

void Tween::State::Begin()
{
    if (std::exchange(_begun, true))
        return;
    if (mover) {
        float const distance = mover->Begin();
        if (speed > 0)
            seconds = distance / speed;
    }
    onStart();
}

void Tween::State::Move(float at)
{
    if (mover)
        mover->Apply(ease(seconds > 0 ? std::clamp(at / seconds, 0.f, 1.f) : 1));
}

// Values only, for the way back: parts that have not begun keep their hands off.
void Tween::State::Show(float at)
{
    if (!_begun || Lost())
        return;
    Move(at);
    for (auto part = parts.rbegin(); part != parts.rend(); ++part)
        part->tween->ShowWithDelay(at - part->start);
}

void Tween::State::ShowWithDelay(float at)
{
    float const within = std::max(0.f, at - delay);
    int const loop = seconds > 0 ? std::min(static_cast<int>(within / seconds), std::abs(loops) - 1) : 0;
    float const inLoop = within - static_cast<float>(loop) * seconds;
    Show(Turned(loop) ? seconds - inLoop : inLoop);
}

void Tween::State::RewindParts()
{
    for (auto part = parts.rbegin(); part != parts.rend(); ++part)
        part->tween->Rewind();
}

void Tween::State::Rewind()
{
    ++_life;
    if (mover && _begun && !Lost())
        mover->Apply(ease(0));
    RewindParts();
    time = 0;
    _loopsDone = 0;
    over = false;
}

// One loop from where it was up to `at`.
void Tween::State::RunLoop(float at)
{
    Move(at);
    int const now = _life;
    for (std::size_t i = 0; i < parts.size() && now == _life; ++i) {
        auto const part = parts[i];
        if (at >= part.start - 1e-6f)
            part.tween->Seek(at - part.start);
    }
}

void Tween::State::Seek(double to)
{
    if (over || Lost())
        return;
    time = to;
    if (to < delay)
        return;
    int const now = _life;
    Begin();
    while (now == _life) {
        double const since = to - delay - double{seconds} * _loopsDone;
        bool const ends = since >= seconds - 1e-6;
        float const at = ends ? seconds : static_cast<float>(since);
        Turned(_loopsDone) ? Show(seconds - at) : RunLoop(at);
        if (now != _life)
            return;
        if (!ends)
            return onUpdate();
        if (++_loopsDone == loops)
            return End();
        onLoop();
        if (now == _life && !Turned(_loopsDone))
            RewindParts();
        if (seconds <= 0)
            return; // an endless loop of no length takes one turn a frame
    }
}

void Tween::State::End()
{
    int now = _life;
    onUpdate();
    if (now != _life)
        return;
    now = ++_life;
    over = true;
    playing = false;
    then();
    if (now == _life)
        finally();
}

void Tween::State::Complete()
{
    if (over)
        return;
    if (loops == Endless)
        loops = _loopsDone + 1;
    Seek(speed > 0 ? 1e30 : Length());
}

void Tween::State::Kill()
{
    if (over)
        return;
    ++_life;
    over = true;
    playing = false;
    if (!Lost())
        finally();
}
