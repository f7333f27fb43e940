#pragma once
#include "engine/draw/Picture.h"

// None if the bytes are no sound JPEG, one larger than any texture (4096 pixels a side), or one of so many passes that
// it was made to cost time.
std::optional<Picture> ReadJpeg(std::span<const std::uint8_t> bytes);
Picture ReadJpegSize(std::span<const std::uint8_t> bytes); // without its pixels
