#pragma once
#include "engine/draw/Sprite.h"

// The pictures that come with the client: all atlases in the folder art/ of its assets. An empty sprite if there is
// none of this name.
Sprite FindSprite(std::string_view name);
// Pictures from elsewhere, which are found as long as somebody keeps the atlas.
void AddSprites(std::weak_ptr<const SpriteAtlas> atlas);

// From now on an atlas is decoded beside the main thread as soon as a layout names one of its pictures: where there is
// a screen to show it.
void DecodeSpritesAhead();
void DecodeAhead(const Texture& texture); // so with any other that will be drawn soon
// Not so while this lives: for layouts of which nobody knows whether they will be shown.
class DecodeWhenDrawn {
public:
    DecodeWhenDrawn();
    ~DecodeWhenDrawn();
    DecodeWhenDrawn(const DecodeWhenDrawn&) = delete;

private:
    bool _before;
};

void ReadValue(std::string_view text, Sprite& value); // by name; an unknown one throws
