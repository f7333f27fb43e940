#pragma once
#include "engine/draw/Sprite.h"

// The pictures that come with the client: all atlases in the folder art/ of its assets. An empty sprite if there is
// none of this name.
Sprite FindSprite(std::string_view name);
// Pictures from elsewhere, which are found as long as somebody keeps the atlas.
void AddSprites(std::weak_ptr<const SpriteAtlas> atlas);

void ReadValue(std::string_view text, Sprite& value); // by name; an unknown one throws
