#include "engine/draw/WebPicture.h"
#include "engine/draw/Texture.h"

// Its bytes are kept, which are fewer than its pixels.
Sprite SpriteOf(const WebRequest& request)
{
    auto const picture = request.Succeeded() ? ReadPicture(request.Body()) : std::nullopt;
    if (!picture)
        return {};
    return {std::make_shared<Texture>(std::make_shared<const std::string>(request.Body())),
        {0, 0, float(picture->width), float(picture->height)}, {}, 1};
}
