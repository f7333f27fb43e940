/*
 * Finds pictures by name in the atlases of the art folder and in those that others add. Reading a
 * Sprite from a layout goes through FindSprite, which also has the texture prepared early if
 * decodesAhead is on. The lists and this flag lie in one Atlases object of the application, and
 * DecodeWhenDrawn turns the flag off for a scope.
 */
#include "engine/controls/Sprites.h"
#include "engine/Application.h"
#include "engine/draw/Texture.h"

namespace {
struct Atlases {
    Atlases()
    {
        auto const folder = Application::Current().Settings().assets / "art";
        // The iterator below would throw on a missing folder; this way there are simply no
        // atlases.
        if (!std::filesystem::exists(folder))
            return;
        for (auto const& entry : std::filesystem::directory_iterator{folder})
            if (entry.path().extension() == ".atlas")
                all.emplace_back(entry.path());
    }
    std::vector<SpriteAtlas> all;
    std::vector<std::weak_ptr<const SpriteAtlas>> added;
    bool decodesAhead = false;
};
}

void DecodeSpritesAhead() { Application::Current().Single<Atlases>().decodesAhead = true; }

void DecodeAhead(const Texture& texture)
{
    if (Application::Current().Single<Atlases>().decodesAhead && !texture.WasRead())
        texture.Prepare();
}

DecodeWhenDrawn::DecodeWhenDrawn()
    : _before(std::exchange(Application::Current().Single<Atlases>().decodesAhead, false))
{
}

// Puts back what was set before rather than true, so that scopes can be nested.
DecodeWhenDrawn::~DecodeWhenDrawn() { Application::Current().Single<Atlases>().decodesAhead = _before; }

static Sprite Find(std::string_view name)
{
    auto const& atlases = Application::Current().Single<Atlases>();
    // Atlases of the folder go first, so an added one cannot replace a name of theirs.
    for (auto const& atlas : atlases.all)
        if (auto const sprite = atlas.Find(name))
            return sprite;
    for (auto const& kept : atlases.added)
        if (auto const atlas = kept.lock())
            if (auto const sprite = atlas->Find(name))
                return sprite;
    return {};
}

Sprite FindSprite(std::string_view name)
{
    auto const sprite = Find(name);
    if (sprite)
        DecodeAhead(*sprite.texture);
    return sprite;
}

void AddSprites(std::weak_ptr<const SpriteAtlas> atlas)
{
    auto& added = Application::Current().Single<Atlases>().added;
    std::erase_if(added, [](auto& kept) { return kept.expired(); });
    added.push_back(std::move(atlas));
}

void ReadValue(std::string_view text, Sprite& value)
{
    value = FindSprite(text);
    if (!value && !text.empty())
        throw std::invalid_argument("no picture " + std::string{text});
}
