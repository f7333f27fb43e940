#pragma once

class Surface;

// Hands on what the window system brought since the last call.
void TakeWindowEvents(const Surface& surface);
