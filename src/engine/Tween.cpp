#include "engine/Tween.h"
#include "engine/Application.h"
#include <utility>

namespace {
struct Mover {
    virtual ~Mover() = default;
    virtual float Begin() = 0; // reads where it starts; gives the distance
    virtual void Apply(float part) = 0;
};

}

static float Distance(float a, float b) { return std::abs(b - a); }
static float Distance(double a, double b) { return static_cast<float>(std::abs(b - a)); }
static float Distance(std::int64_t a, std::int64_t b)
{
    return static_cast<float>(std::abs(static_cast<double>(b - a)));
}
static float Distance(Vec2 a, Vec2 b) { return (b - a).Length(); }
static float Distance(Vec3 a, Vec3 b) { return (b - a).Length(); }
static float Distance(Colour, Colour) { return 1; }

static double Lerp(double from, double to, float t) { return from + (to - from) * t; }
static std::int64_t Lerp(std::int64_t from, std::int64_t to, float t)
{
    return t >= 1 ? to : from + static_cast<std::int64_t>(static_cast<double>(to - from) * t);
}

namespace {
template <class T>
struct ValueMover final : Mover {
    std::function<T()> get;
    std::function<void(T)> set;
    T to, from{};

    ValueMover(std::function<T()> get, std::function<void(T)> set, T to)
        : get(std::move(get))
        , set(std::move(set))
        , to(to)
    {
    }
    float Begin() override
    {
        from = get();
        return Distance(from, to);
    }
    void Apply(float part) override { set(Lerp(from, to, part)); }
};

struct Part {
    float start;
    std::shared_ptr<Tween::State> tween;
};
}

struct Tween::State : std::enable_shared_from_this<Tween::State> {
    Ref<const Living> target;
    bool hasTarget = false;
    std::unique_ptr<Mover> mover;
    std::vector<Part> parts; // of a sequence, by their start
    float seconds = 0; // of one loop, without a tween's own delay
    float lastStart = 0; // where Join adds
    float delay = 0, timeScale = 1, speed = 0;
    int loops = 1;
    Loops loopKind = Loops::Restart;
    std::function<float(float)> ease = [](float t) { return ::Ease(Easing::Default, t); };
    std::string id;
    bool ignoresTimeScale = false;
    Handlers<> onStart, onUpdate, onLoop, then, finally;

    double time = 0;
    int loopsDone = 0;
    bool begun = false, playing = true, over = false, listed = false, inSequence = false;
    int life = 0; // grows when a callback restarts or ends it, so that what runs around the callback stops

    bool Lost() const
    {
        auto const lost = [](auto& part) { return part.tween->Lost(); };
        return hasTarget ? !target : !parts.empty() && std::ranges::all_of(parts, lost);
    }
    double Length() const { return loops == Endless ? 1e30 : delay + double{seconds} * loops; }

    void Begin()
    {
        if (std::exchange(begun, true))
            return;
        if (mover) {
            float const distance = mover->Begin();
            if (speed > 0)
                seconds = distance / speed;
        }
        onStart();
    }

    // Values only: parts that have not begun keep their hands off.
    void Show(float at)
    {
        if (!begun || Lost())
            return;
        if (mover)
            mover->Apply(ease(seconds > 0 ? std::clamp(at / seconds, 0.f, 1.f) : 1));
        for (auto part = parts.rbegin(); part != parts.rend(); ++part)
            part->tween->ShowAt(at - part->start);
    }
    void ShowAt(float at)
    {
        float const within = std::max(0.f, at - delay);
        int const loop = seconds > 0 ? std::min(static_cast<int>(within / seconds), std::abs(loops) - 1) : 0;
        Show(Turned(loop) ? seconds - (within - loop * seconds) : within - loop * seconds);
    }
    bool Turned(int loop) const { return loopKind == Loops::BackAndForth && loop % 2 == 1; }

    void RewindParts()
    {
        for (auto part = parts.rbegin(); part != parts.rend(); ++part)
            part->tween->RewindState();
    }
    void RewindState()
    {
        ++life;
        if (mover && begun && !Lost())
            mover->Apply(ease(0));
        RewindParts();
        time = 0;
        loopsDone = 0;
        over = false;
    }

    // One loop from where it was up to `at`, with everything that happens on the way.
    void RunLoop(float at)
    {
        if (mover)
            mover->Apply(ease(seconds > 0 ? std::clamp(at / seconds, 0.f, 1.f) : 1));
        int const now = life;
        for (std::size_t i = 0; i < parts.size() && now == life; ++i) {
            auto const part = parts[i];
            if (at >= part.start - 1e-6f)
                part.tween->Seek(at - part.start);
        }
    }

    void Advance(float loopTime) { Turned(loopsDone) ? Show(seconds - loopTime) : RunLoop(loopTime); }

    void Seek(double to)
    {
        if (over || Lost())
            return;
        time = to;
        if (to < delay)
            return;
        int const now = life;
        Begin();
        while (now == life) {
            double const since = to - delay - double{seconds} * loopsDone;
            bool const ends = since >= seconds - 1e-6;
            Advance(ends ? seconds : static_cast<float>(since));
            if (now != life)
                return;
            if (!ends)
                return onUpdate();
            ++loopsDone;
            if (loopsDone == loops)
                return onUpdate(), now == life ? End() : void();
            onLoop();
            if (now == life && !Turned(loopsDone))
                RewindParts();
            if (seconds <= 0)
                return; // an endless loop of no length takes one turn a frame
        }
    }

    void End()
    {
        ++life;
        over = true;
        playing = false;
        int const now = life;
        then();
        if (now == life || over)
            finally();
    }

    void List()
    {
        if (std::exchange(listed, true))
            return;
        Application::Current().Single<std::vector<std::shared_ptr<State>>>().push_back(shared_from_this());
    }
};

static auto& All() { return Application::Current().Single<std::vector<std::shared_ptr<Tween::State>>>(); }

template <class T>
Tween Tween::To(Ref<const Living> owner, std::function<T()> get, std::function<void(T)> set, T to, float seconds)
{
    auto tween = Delay(owner, seconds);
    tween._state->mover = std::make_unique<ValueMover<T>>(std::move(get), std::move(set), to);
    return tween;
}
template Tween Tween::To(Ref<const Living>, std::function<float()>, std::function<void(float)>, float, float);
template Tween Tween::To(Ref<const Living>, std::function<double()>, std::function<void(double)>, double, float);
template Tween Tween::To(
    Ref<const Living>, std::function<std::int64_t()>, std::function<void(std::int64_t)>, std::int64_t, float);
template Tween Tween::To(Ref<const Living>, std::function<Vec2()>, std::function<void(Vec2)>, Vec2, float);
template Tween Tween::To(Ref<const Living>, std::function<Vec3()>, std::function<void(Vec3)>, Vec3, float);
template Tween Tween::To(Ref<const Living>, std::function<Colour()>, std::function<void(Colour)>, Colour, float);

Tween Tween::Delay(Ref<const Living> owner, float seconds)
{
    auto tween = Sequence();
    tween._state->target = owner;
    tween._state->hasTarget = true;
    tween._state->seconds = std::max(0.f, seconds);
    return tween;
}

Tween Tween::Sequence()
{
    Tween tween{std::make_shared<State>()};
    tween._state->List();
    return tween;
}

template <class T>
static Tween ToMember(Ref<SceneObject> target, T SceneObject::*member, T to, float seconds)
{
    return Tween::To<T>(
        target, [=] { return (*target).*member; }, [=](T value) { (*target).*member = value; }, to, seconds);
}

Tween Tween::Position(Ref<SceneObject> target, Vec3 to, float seconds)
{
    return ToMember(target, &SceneObject::position, to, seconds);
}
Tween Tween::PositionX(Ref<SceneObject> target, float to, float seconds)
{
    return To<float>(
        target, [=] { return target->position.x; }, [=](float x) { target->position.x = x; }, to, seconds);
}
Tween Tween::PositionY(Ref<SceneObject> target, float to, float seconds)
{
    return To<float>(
        target, [=] { return target->position.y; }, [=](float y) { target->position.y = y; }, to, seconds);
}
Tween Tween::WorldPosition(Ref<SceneObject> target, Vec3 to, float seconds)
{
    return To<Vec3>(
        target, [=] { return target->WorldPosition(); }, [=](Vec3 at) { target->SetWorldPosition(at); }, to, seconds);
}
Tween Tween::Size(Ref<SceneObject> target, Vec2 to, float seconds)
{
    return ToMember(target, &SceneObject::size, to, seconds);
}
Tween Tween::Scale(Ref<SceneObject> target, Vec3 to, float seconds)
{
    return ToMember(target, &SceneObject::scale, to, seconds);
}
Tween Tween::Rotation(Ref<SceneObject> target, Vec3 to, float seconds)
{
    return ToMember(target, &SceneObject::rotation, to, seconds);
}
Tween Tween::Fade(Ref<SceneObject> target, float to, float seconds)
{
    return ToMember(target, &SceneObject::alpha, to, seconds);
}

Tween Tween::RotationShortest(Ref<SceneObject> target, Vec3 to, float seconds)
{
    auto const get = [target, to] { // the start, turned by whole turns until it lies within half a turn of the end
        auto const near = [](float from, float to) { return to + std::remainder(from - to, 360.f); };
        auto const from = target->rotation;
        return Vec3{near(from.x, to.x), near(from.y, to.y), near(from.z, to.z)};
    };
    return To<Vec3>(
        target, get, [target](Vec3 angles) { target->rotation = angles; }, to, seconds);
}

static void Put(Tween::State& sequence, std::shared_ptr<Tween::State> part, float start)
{
    part->playing = false;
    part->inSequence = true;
    sequence.parts.push_back({start, part});
    sequence.lastStart = start;
    sequence.seconds = std::max(sequence.seconds, start + static_cast<float>(part->Length()));
}

Tween Tween::Append(Tween part) const
{
    Put(*_state, part._state, _state->seconds);
    return *this;
}
Tween Tween::Join(Tween part) const
{
    Put(*_state, part._state, _state->lastStart);
    return *this;
}
Tween Tween::Wait(float seconds) const
{
    _state->seconds += seconds;
    _state->lastStart = _state->seconds;
    return *this;
}
Tween Tween::Call(Ref<const Living> owner, std::function<void()> run) const
{
    return Append(Delay(owner, 0).Then(owner, std::move(run)));
}

Tween Tween::Ease(Easing easing) const
{
    return Ease([easing](float t) { return ::Ease(easing, t); });
}
Tween Tween::Ease(std::function<float(float)> curve) const
{
    _state->ease = std::move(curve);
    return *this;
}
Tween Tween::After(float seconds) const
{
    if (_state->hasTarget) {
        _state->delay = seconds;
        return *this;
    }
    for (auto& part : _state->parts)
        part.start += seconds;
    return Wait(seconds);
}
Tween Tween::Loop(int times, Loops loops) const
{
    _state->loops = times;
    _state->loopKind = loops;
    return *this;
}
Tween Tween::BySpeed() const
{
    _state->speed = _state->seconds;
    return *this;
}
Tween Tween::IgnoreTimeScale() const
{
    _state->ignoresTimeScale = true;
    return *this;
}
Tween Tween::Id(std::string id) const
{
    _state->id = std::move(id);
    return *this;
}
Tween Tween::Paused() const
{
    _state->playing = false;
    return *this;
}

Tween Tween::OnStart(Ref<const Living> owner, std::function<void()> run) const
{
    _state->onStart.Add(owner, std::move(run));
    return *this;
}
Tween Tween::OnUpdate(Ref<const Living> owner, std::function<void()> run) const
{
    _state->onUpdate.Add(owner, std::move(run));
    return *this;
}
Tween Tween::OnLoop(Ref<const Living> owner, std::function<void()> run) const
{
    _state->onLoop.Add(owner, std::move(run));
    return *this;
}
Tween Tween::Then(Ref<const Living> owner, std::function<void()> run) const
{
    _state->then.Add(owner, std::move(run));
    return *this;
}
Tween Tween::Finally(Ref<const Living> owner, std::function<void()> run) const
{
    _state->finally.Add(owner, std::move(run));
    return *this;
}

void Tween::Play() const
{
    if (!_state || _state->over)
        return;
    _state->playing = true;
    _state->List();
}

void Tween::Pause() const
{
    if (_state)
        _state->playing = false;
}

void Tween::Restart() const
{
    if (!_state)
        return;
    _state->RewindState();
    Play();
}

void Tween::Rewind() const
{
    if (!_state)
        return;
    _state->RewindState();
    _state->playing = false;
}

void Tween::Kill() const
{
    auto const state = _state;
    if (!state || state->over)
        return;
    ++state->life;
    state->over = true;
    state->playing = false;
    if (!state->Lost())
        state->finally();
}

void Tween::Complete() const
{
    auto const state = _state;
    if (!state || state->over)
        return;
    if (state->loops == Endless)
        state->loops = state->loopsDone + 1;
    state->Seek(state->speed > 0 ? 1e30 : state->Length());
}

void Tween::SetTimeScale(float scale) const
{
    if (_state)
        _state->timeScale = scale;
}

bool Tween::Playing() const { return _state && _state->playing && !_state->over && !_state->Lost(); }

void Tween::StepAll(double seconds, double realSeconds)
{
    auto& all = All();
    for (std::size_t i = 0, count = all.size(); i < count && i < all.size(); ++i) {
        auto const tween = all[i];
        if (!tween->playing || tween->over)
            continue;
        double const passed = (tween->ignoresTimeScale ? realSeconds : seconds) * tween->timeScale;
        auto const* owner = tween->target.Get();
        Application::Current().Guard(owner, [&] { tween->Seek(tween->time + passed); });
    }
    std::erase_if(all, [](auto& tween) {
        tween->listed = tween->playing && !tween->over && !tween->Lost();
        return !tween->listed;
    });
}

template <class Match>
static std::vector<std::shared_ptr<Tween::State>> Matching(Match match)
{
    std::vector<std::shared_ptr<Tween::State>> found;
    for (auto& tween : All())
        if (!tween->over && !tween->inSequence && match(*tween))
            found.push_back(tween);
    return found;
}

void Tween::KillAll()
{
    for (auto& tween : Matching([](auto&) { return true; }))
        Tween{tween}.Kill();
}
void Tween::KillId(const std::string& id)
{
    for (auto& tween : Matching([&](auto& tween) { return tween.id == id; }))
        Tween{tween}.Kill();
}
void Tween::KillTarget(Ref<const Living> target)
{
    for (auto& tween : Matching([&](auto& tween) { return tween.hasTarget && tween.target == target; }))
        Tween{tween}.Kill();
}

void Tween::RewindTarget(Ref<const Living> target)
{
    for (auto& tween : Matching([&](auto& tween) { return tween.hasTarget && tween.target == target; })) {
        Tween{tween}.Rewind();
        Tween{tween}.Kill();
    }
}

void Tween::EndAll() { All().clear(); }
