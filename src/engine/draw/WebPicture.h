#pragma once
#include "engine/draw/Sprite.h"
#include "engine/Web.h"

inline constexpr WebLimits pictureLimits{.bytes = 4 << 20, .seconds = 20};

// The picture that a request has brought, PNG or JPEG; an empty sprite if it is none.
Sprite SpriteOf(const WebRequest& request);
