#pragma once
#include "engine/Living.h"
#include <functional>

// A box with one button, as the session itself puts up. Whoever closes the box, by whatever key, runs the action;
// without one the box just closes.
void ShowNotice(int sentenceId, Ref<const Living> owner = {}, std::function<void()> action = {});

// Lifts the loading overlay, in whatever scene we are.
void CloseOverlay();
