#pragma once
#include "engine/animation/Motion.h"
#include <memory>
#include <string_view>

// What a file animations/NAME.xml holds: the motions of a figure and, for an Animator, the states that use them.
// docs/animations.md tells how to write one.
struct Animation {
    struct Way { // to another state; without conditions it opens when the motion has ended
        std::string to;
        std::string on, unless; // a trigger or a switch
        bool IsAtEnd() const { return on.empty() && unless.empty(); }
    };
    struct State {
        std::string name;
        std::string motion; // may be none
        bool loops = true;
        std::vector<Way> ways;
    };

    std::vector<Motion> motions;
    std::vector<State> states; // the first is where it begins
    std::vector<Way> ways; // out of any state

    const Motion* FindMotion(std::string_view name) const; // none if there is none
    const Motion& GetMotion(std::string_view name) const; // throws if there is none
    const State& GetState(std::string_view name) const; // the same
};

void ReadValue(std::string_view text, std::shared_ptr<const Animation>& value); // by name; a faulty file throws
