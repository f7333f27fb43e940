#pragma once
#include "engine/draw/Picture.h"

// None if the bytes are no sound JPEG, or one larger than any texture (4096 pixels a side).
std::optional<Picture> ReadJpeg(std::span<const std::uint8_t> bytes);
