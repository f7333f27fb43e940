#include "engine/draw/WebPicture.h"
#include "engine/draw/Texture.h"

// Its bytes are kept, which are fewer than its pixels.
Sprite SpriteOf(const WebRequest& request)
{
    if (!request.Succeeded())
        return {};
    auto const size = ReadPictureSize(request.Body());
    return {std::make_shared<Texture>(std::make_shared<const std::string>(request.Body())),
        {0, 0, float(size.width), float(size.height)}, {}, 1};
}
