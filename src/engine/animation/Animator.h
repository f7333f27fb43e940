#pragma once
#include "engine/animation/Figure.h"
#include <set>

// A figure that finds its motions by itself: its file has states, with ways from one to another that triggers and
// switches open. Whatever asks for another state, it changes at the next update, and at most once in each. Whenever it
// is shown it begins in its first state.
class Animator final : public Figure {
public:
    struct Hooks {
        Handlers<> enter, update, leave; // hiding it leaves no state
    };
    Hooks& At(const std::string& state); // throws if there is no such state
    const std::string& State() const { return _state->name; } // empty before the first update

    void Enter(std::string_view state); // from its start, even if it is the present one

    void SetTrigger(std::string name) { _triggers.insert(std::move(name)); } // stays until a way uses it
    void ResetTriggers() { _triggers.clear(); }
    void SetSwitch(const std::string& name, bool on);

    void OnEnable() override;
    void LateUpdate() override;

private:
    static const Animation::State nowhere;

    const Animation::State* Next();
    bool IsOpen(const Animation::Way& way) const;
    void Change(const Animation::State& state);

    const Animation::State* _state = &nowhere;
    const Animation::State* _wanted = nullptr;
    std::set<std::string> _triggers, _switches;
    std::map<std::string, Hooks> _hooks;
};
