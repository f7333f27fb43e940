#pragma once
#include <chrono>

class Surface;

// Hands on what the window system brought since the last call.
void TakeWindowEvents(const Surface& surface);
// Returns when the window system brings something, or after this time.
void WaitForWindowEvent(std::chrono::nanoseconds longest);
