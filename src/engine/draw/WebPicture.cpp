#include "engine/draw/WebPicture.h"
#include "engine/draw/Jpeg.h"

Sprite SpriteOf(const WebRequest& request)
{
    if (!request.Succeeded())
        return {};
    std::span const bytes{reinterpret_cast<const std::uint8_t*>(request.Body().data()), request.Body().size()};
    auto picture = ReadPng(bytes);
    if (!picture)
        picture = ReadJpeg(bytes);
    return picture ? Sprite::Of(std::move(*picture)) : Sprite{};
}
