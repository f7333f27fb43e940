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

static std::string ReadText(const std::filesystem::path& file)
{
    std::ifstream text{file};
    return {std::istreambuf_iterator<char>{text}, {}};
}

SpriteAtlas::SpriteAtlas(const std::filesystem::path& listFile)
    : SpriteAtlas(ReadText(listFile),
        std::make_shared<Texture>(std::filesystem::path{listFile}.replace_extension(".png"), Texture::Kind::Atlas),
        listFile.string())
{
}

SpriteAtlas::SpriteAtlas(const std::string& list, std::shared_ptr<const Texture> texture, const std::string& name)
{
    std::istringstream file{list};
    auto const fail = [&](int line) {
        throw std::runtime_error{"Sprite atlas " + name + ", line " + std::to_string(line)};
    };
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
