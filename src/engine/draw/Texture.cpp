#include "engine/draw/Texture.h"
#include <utility>

Picture Texture::Read() const
{
    if (!_png)
        return _file.empty() ? std::exchange(_picture, {}) : ReadPngFile(_file);
    return ReadPng({reinterpret_cast<const std::uint8_t*>(_png->data()), _png->size()}).value_or(Picture{});
}

Picture Texture::TakePixels() const
{
    auto picture = Read();
    for (std::size_t i = 0; i < picture.pixels.size(); i += 4)
        for (std::size_t part = i; part < i + 3; ++part)
            picture.pixels[part] = std::uint8_t((picture.pixels[part] * picture.pixels[i + 3] + 127) / 255);
    return picture;
}
