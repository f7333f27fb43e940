#pragma once
#include "engine/Log.h"

// Hears each line of the log besides its sink, for a screen that shows them. An empty one ends it.
void ReadLog(Log::Sink reader);
