#include "engine/animation/Animator.h"
#include "engine/Layout.h"

static Registered<Animator> const registerAnimator{"Animator"};

const Animation::State Animator::nowhere;

Animator::Hooks& Animator::At(const std::string& state) { return _hooks[File().GetState(state).name]; }

void Animator::Enter(std::string_view state) { _wanted = &File().GetState(state); }

void Animator::SetSwitch(const std::string& name, bool on)
{
    if (on)
        _switches.insert(name);
    else
        _switches.erase(name);
}

void Animator::OnEnable()
{
    Stop();
    _state = &nowhere;
    _wanted = File().states.empty() ? nullptr : &File().states.front();
}

void Animator::LateUpdate()
{
    if (auto const next = Next())
        Change(*next);
    else
        _hooks[State()].update();
    Figure::LateUpdate();
}

const Animation::State* Animator::Next()
{
    if (_wanted)
        return std::exchange(_wanted, nullptr);
    for (auto const ways : {&File().ways, &_state->ways})
        for (auto const& way : *ways)
            if (IsOpen(way)) {
                _triggers.erase(way.on);
                return &File().GetState(way.to);
            }
    return nullptr;
}

bool Animator::IsOpen(const Animation::Way& way) const
{
    auto const isSet = [this](const std::string& name) { return _triggers.contains(name) || _switches.contains(name); };
    if (way.IsAtEnd())
        return HasEnded();
    return (way.on.empty() || isSet(way.on)) && !isSet(way.unless);
}

void Animator::Change(const Animation::State& state)
{
    auto const& before = *std::exchange(_state, &state);
    if (state.motion.empty())
        Stop();
    else if (state.loops)
        Loop(state.motion);
    else
        Play(state.motion);
    _hooks[before.name].leave();
    _hooks[state.name].enter();
}
