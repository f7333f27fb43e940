#pragma once
#include "engine/Living.h"
#include <functional>
#include <string>

// A box with one button. Whoever closes the box, by whatever key, runs the action; without one the box just closes.
void TellPlayer(int sentenceId, Ref<const Living> owner = {}, std::function<void()> action = {});
void TellPlayer(const std::string& text, Ref<const Living> owner = {}, std::function<void()> action = {});

// A box with two buttons; one without an action just closes it.
void AskPlayer(
    int sentenceId, Ref<const Living> owner, std::function<void()> yesAction, std::function<void()> noAction = {});
void AskPlayer(const std::string& text, Ref<const Living> owner, std::function<void()> yesAction,
    std::function<void()> noAction = {});
