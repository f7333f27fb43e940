#pragma once
#include "engine/draw/Picture.h"

// The frame that stands on the screen, for whoever has no Screen at hand; empty where nothing is drawn.
Picture TakeScreenPicture();
