#include "engine/TweenState.h"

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
struct ValueMover final : TweenMover {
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
}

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
