#include "engine/draw/Texture.h"
#include <utility>

static Picture TimesAlpha(Picture picture)
{
    for (std::size_t i = 0; i < picture.pixels.size(); i += 4)
        for (std::size_t part = i; part < i + 3; ++part)
            picture.pixels[part] = std::uint8_t((picture.pixels[part] * picture.pixels[i + 3] + 127) / 255);
    return picture;
}

static Picture Decoded(const std::filesystem::path& file, const std::shared_ptr<const std::string>& png)
{
    if (!png)
        return TimesAlpha(ReadPngFile(file));
    return TimesAlpha(ReadPng({reinterpret_cast<const std::uint8_t*>(png->data()), png->size()}).value_or(Picture{}));
}

void Texture::Prepare() const
{
    if ((_png || !_file.empty()) && !std::exchange(_wasPrepared, true))
        _prepared = std::async(std::launch::async, Decoded, _file, _png);
}

Picture Texture::TakePixels() const
{
    if (_prepared.valid())
        return _prepared.get();
    return _png || !_file.empty() ? Decoded(_file, _png) : TimesAlpha(std::exchange(_picture, {}));
}
