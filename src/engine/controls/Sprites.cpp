#include "engine/controls/Sprites.h"
#include "engine/Application.h"

namespace {
struct Atlases {
    Atlases()
    {
        auto const folder = Application::Current().Settings().assets / "art";
        if (!std::filesystem::exists(folder))
            return;
        for (auto const& entry : std::filesystem::directory_iterator{folder})
            if (entry.path().extension() == ".atlas")
                all.emplace_back(entry.path());
    }
    std::vector<SpriteAtlas> all;
};
}

Sprite FindSprite(std::string_view name)
{
    for (auto const& atlas : Application::Current().Single<Atlases>().all)
        if (auto const sprite = atlas.Find(name))
            return sprite;
    return {};
}

void ReadValue(std::string_view text, Sprite& value)
{
    value = FindSprite(text);
    if (!value && !text.empty())
        throw std::invalid_argument("no picture " + std::string{text});
}
