#pragma once
#include "engine/draw/Sprite.h"
#include "engine/Web.h"

inline constexpr WebLimits pictureLimits{.bytes = 4 << 20, .seconds = 20, .isSound = IsPicture};

// The picture that a request within these limits has brought, PNG or JPEG; an empty sprite if it has failed.
Sprite SpriteOf(const WebRequest& request);
