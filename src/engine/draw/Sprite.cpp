#include "engine/draw/Sprite.h"
#include "engine/draw/Texture.h"
#include <fstream>
#include <sstream>
#include <stdexcept>

Sprite Sprite::Of(Picture picture)
{
    Rect const all{0, 0, float(picture.width), float(picture.height)};
    return {std::make_shared<Texture>(std::move(picture)), all, {}, 1};
}

SpriteAtlas::SpriteAtlas(const std::filesystem::path& listFile)
{
    std::ifstream file{listFile};
    auto const fail = [&](int line) {
        throw std::runtime_error{"Sprite atlas " + listFile.string() + ", line " + std::to_string(line)};
    };
    auto picture = listFile;
    auto const texture = std::make_shared<Texture>(picture.replace_extension(".png"), Texture::Kind::Atlas);
    std::string line, word;
    float scale = 0;
    if (!std::getline(file, line) || !(std::istringstream{line} >> word >> scale) || word != "scale" || scale <= 0)
        fail(1);
    for (int number = 2; std::getline(file, line); ++number) {
        Sprite sprite{texture, {}, {}, scale};
        auto& [x, y, width, height] = sprite.region;
        auto& [left, top, right, bottom] = sprite.borders;
        std::istringstream fields{line};
        if (!(fields >> word >> x >> y >> width >> height >> left >> top >> right >> bottom))
            fail(number);
        _sprites[word] = sprite;
    }
}

Sprite SpriteAtlas::Find(std::string_view name) const
{
    auto const found = _sprites.find(name);
    return found == _sprites.end() ? Sprite{} : found->second;
}
