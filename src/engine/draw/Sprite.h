#pragma once
#include "engine/draw/Picture.h"
#include "engine/draw/Rect.h"
#include <filesystem>
#include <map>
#include <memory>
#include <string>
#include <string_view>

class Texture;

// Part of a texture. It keeps the texture alive: with the last sprite of it the texture is freed.
struct Sprite {
    struct Borders {
        float left = 0, top = 0, right = 0, bottom = 0;
        friend bool operator==(const Borders&, const Borders&) = default;
    };

    std::shared_ptr<const Texture> texture;
    Rect region; // in pixels of the texture, from its top left corner
    Borders borders; // in pixels; these parts keep their size when the sprite is stretched
    float pixelsPerUnit = 1;

    explicit operator bool() const { return bool(texture); }
    Vec2 Size() const { return {region.width / pixelsPerUnit, region.height / pixelsPerUnit}; }
    friend bool operator==(const Sprite&, const Sprite&) = default;

    // A picture of its own, such as a downloaded one.
    static Sprite Of(Picture picture);
};

// The sprites of one atlas by name. An atlas is a PNG and a text file beside it, art.png and art.atlas:
//   scale 1.5                            pixels for each unit
//   button 2 2 96 96 32 32 32 32         name, x, y, width, height, and the borders left, top, right, bottom
// The PNG is read when one of its sprites is first drawn, so that nothing is decoded where nothing is drawn.
class SpriteAtlas {
public:
    // Throws, naming file and line.
    explicit SpriteAtlas(const std::filesystem::path& listFile);
    // From the text of such a list; the name is for its errors.
    SpriteAtlas(const std::string& list, std::shared_ptr<const Texture> texture, const std::string& name);

    // An empty sprite if there is none of this name.
    Sprite Find(std::string_view name) const;
    const std::map<std::string, Sprite, std::less<>>& All() const { return _sprites; }

private:
    std::map<std::string, Sprite, std::less<>> _sprites;
};
